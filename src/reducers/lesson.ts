import type {
  BookingChangeRequest,
  Booking,
  BookingStatus,
  ImmediateLesson,
  LessonPackageType,
  LessonRequest,
  LessonReview,
  LessonSlot,
  MyStudent,
  MyTeacher,
  OwnLesson,
  Period,
  Person,
  PrivateLessonSlot,
  StudentBookingDetail,
  TeacherBookingDetail,
  TeachSlot,
  UpcomingBooking,
} from '@/api/lesson';
import type { Contact } from '@/api/profile';
import type { timetableOf } from '@/utils/lesson/timetable';
import { paging } from './paging';
import { slice } from './slice';

const bookingList = { lessonBookingList: [] as Booking[], ...paging, sortingKey: 'start_date_time' as keyof Period };

const noBooking = {
  id: '',
  reference_id: '',
  lesson_id: '',
  lessonName: '',
  lessonTypeName: '',
  lesson_type_id: '',
  booking_slot_status_id: '',
  start_date_time: '',
  end_date_time: '',
  booking_date_time: '',
  startMinuteAllowance: 0,
  endMinuteAllowance: 0,
} as const;
const noTeacherBooking = {
  ...noBooking,
  studentFirstName: '',
  studentLastName: '',
  studentAvatarUrl: '',
  completeMinuteAllowance: 0,
} as const;
const noStudentBooking = {
  ...noBooking,
  teacherFirstName: '',
  teacherLastName: '',
  teacherAvatarUrl: '',
  studentCancelLateBookingHour: 4,
} as const;

/** What a chat shows in place of a record's id: the record, null where there is none, or how far it has come. */
export type Card<Item> = Item | 'loading' | 'failed' | null;
export type Cards<Item> = Partial<Record<number, Card<Item>>>;

const initialState = {
  shareLessonModal: {
    /** 0 nothing can be offered, 1 already booked, 2 a slot to book, 3 a link to be typed, 4 only for complete student profiles. */
    mode: null as 0 | 1 | 2 | 3 | 4 | null,
    visible: false,
    loading: false,
    /** What its link ends with. */
    hashedLessonId: '',
    bookingSlot: null as Pick<StudentBookingDetail, 'id' | 'booking_slot_status_id'> | null,
    slot: undefined as LessonSlot | null | undefined,
    teachProfile: null as Person | null,
  },
  teacherLessonBookingList: bookingList,
  studentLessonBookingList: bookingList,
  /** The opened booking. Its `id` tells whether it is loaded. */
  teacherBookingSlotDetail: noTeacherBooking as TeacherBookingDetail | typeof noTeacherBooking,
  studentBookingSlotDetail: noStudentBooking as StudentBookingDetail | typeof noStudentBooking,
  bookingSlotChangeRequests: { isLoading: false, changeRequestList: [] as BookingChangeRequest[] },
  /** Of a lesson that begins at once. */
  immediateLesson: {
    /** Anyone and the teacher's students, the first three of whom are in sight; nobody without students. */
    studentList: [] as Contact[],
    /** Below 0 for anyone. */
    selectedStudentUid: null as number | null,
    /** It costs nothing, as far as its form is filled in. */
    isFree: false,
    /** The one that has begun, if there is one; unknown until it was looked up. */
    lesson: undefined as ImmediateLesson | null | undefined,
  },
  teacherOwnLessonList: [] as OwnLesson[],
  /** What a teacher offers and what is booked with the user, of lessons alone, with both by days. */
  myTimetable: {
    teachSlots: [] as TeachSlot[],
    bookedSlots: [] as Booking[],
    dateObjects: {} as ReturnType<typeof timetableOf>,
  },
  ratingPopUp: false,
  completeLessonPopUp: false,
  myTeacherList: [] as MyTeacher[],
  myStudentList: [] as MyStudent[],
  upcomingLessonBookings: [] as UpcomingBooking[],
  packageType: [] as LessonPackageType[],
  /** What stands in chats, by the ids of lessons and of requests. */
  privateLessons: {} as Cards<PrivateLessonSlot>,
  lessonRequests: {} as Cards<LessonRequest>,
  /** Whose window is open. The teacher is named as in the chat. */
  openedCard: { isVisible: false, lessonId: 0, teacherName: '', lessonRequestId: 0 },
};

export const lesson = slice(initialState, ({ on, set, setIn, reset }) => ({
  updateLessonState: set(),
  updateShareLessonModal: setIn('shareLessonModal'),
  updateTeacherLessonBookingListState: setIn('teacherLessonBookingList'),
  resetTeacherLessonBookingListState: reset('teacherLessonBookingList'),
  updateStudentLessonBookingListState: setIn('studentLessonBookingList'),
  resetStudentLessonBookingListState: reset('studentLessonBookingList'),
  /** What the user has written after a lesson. */
  updateOwnReview: on<{ lessonId: number; prop: 'workReview' | 'callQualityReview'; value: LessonReview }>(
    (state, { lessonId, prop, value }) => {
      for (const booking of [state.teacherBookingSlotDetail, state.studentBookingSlotDetail])
        if (booking.lesson_id === lessonId) booking[prop] = value;
    },
  ),
  updateBookingStatus: on<{ id: number; status: BookingStatus }>((state, { id, status }) => {
    for (const booking of [state.teacherBookingSlotDetail, state.studentBookingSlotDetail])
      if (booking.id === id) booking.booking_slot_status_id = status;
  }),
  resetBookingSlotDetailState: reset('teacherBookingSlotDetail', 'studentBookingSlotDetail', 'ratingPopUp'),
  updateBookingSlotChangeRequestState: setIn('bookingSlotChangeRequests'),
  resetBookingSlotChangeRequestState: reset('bookingSlotChangeRequests'),
  updateMyTimetableState: setIn('myTimetable'),
  resetMyTimetableState: reset('myTimetable'),
  updateImmediateLessonState: setIn('immediateLesson'),
  resetImmediateLessonState: reset('immediateLesson'),
  /** Chooses a student, who comes in sight. */
  selectImmediateStudent: on<number | null>(({ immediateLesson }, uid) => {
    const { studentList } = immediateLesson;
    const place = studentList.findIndex(({ id }) => id === uid);
    immediateLesson.selectedStudentUid = uid;
    if (place > 2) [studentList[2], studentList[place]] = [studentList[place], studentList[2]];
  }),
  updatePrivateLesson: on<{ id: number; card: Card<PrivateLessonSlot> }>(({ privateLessons }, { id, card }) => {
    privateLessons[id] = card;
  }),
  updateLessonRequest: on<{ id: number; card: Card<LessonRequest> }>(({ lessonRequests }, { id, card }) => {
    lessonRequests[id] = card;
  }),
}));
