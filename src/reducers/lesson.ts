import type {
  BookingChangeRequest,
  Booking,
  BookingStatus,
  DateTime,
  LessonOptions,
  LessonPackageType,
  LessonReview,
  LessonSlot,
  LessonStudent,
  LessonTime,
  LessonType,
  MyStudent,
  MyTeacher,
  OwnLesson,
  Person,
  RecurringDay,
  StudentBookingDetail,
  TeacherBookingDetail,
  UpcomingBooking,
} from '@/api/lesson';
import type { Amount } from '@/api/fund';
import type { Contact } from '@/api/profile';
import { paging } from './paging';
import { slice } from './slice';

const bookingList = { lessonBookingList: [] as Booking[], ...paging, sortingKey: '' };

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

const initialState = {
  newLesson: {
    selectedLessonTypeId: null as number | null,
    selectedLessonTypeDesc: '',
    selectedLessonDuration: 30,
    lessonName: '',
    lessonDescription: '',
    fee: 100 as Amount,
    requestRequired: false,
    slots: [] as LessonTime[],
    isFromLessonRequest: false,
    lessonRequestId: null as number | null,
    startTime: null as Date | null,
    endTime: null as Date | null,
    /** 0 once. */
    recurringDay: null as RecurringDay,
    startDate: null as Date | null,
    endDate: null as Date | null,
    recurringDayLabel: null as string | null,
    fixedTeacherPrice: null as Amount | null,
    forUser: null as LessonStudent | null,
    forUserId: undefined as number | undefined,
  },
  lessonOptions: {
    lessonTypes: [] as LessonType[],
    details: {
      min_fee: 100,
      max_fee: 500,
      durations: [],
      price_fixed: false,
      duration_fixed: false,
      can_set_zero_fee: false,
      fixed_base_rate_duration: null,
      default_price: null,
      isRestrictedByOrgSettings: false,
      orgName: '',
      default_duration: 60,
      min_duration: 30,
      maxDurationOption: 120,
      minDurationOption: 1,
    } as LessonOptions,
  },
  shareLessonModal: {
    /** 0 nothing can be offered, 1 already booked, 2 a slot to book, 3 a link to be typed, 4 only for complete student profiles. */
    mode: null as 0 | 1 | 2 | 3 | 4 | null,
    visible: false,
    loading: false,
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
  editLessonDetail: {
    id: '' as number | '',
    lessonTypeId: null as number | null,
    lessonTypeName: '',
    duration: 30,
    lessonName: '',
    lessonDescription: '',
    /** 1 listed, 2 unlisted. */
    lessonStatusId: '' as number | '',
    fee: '' as Amount,
    requestRequired: false,
    slots: [] as LessonTime[],
    deletedSlots: [] as LessonTime[],
    min_fee: 100,
    max_fee: 500,
    for_user_id: null as number | null,
    forUser: null as LessonStudent | null,
    startTime: null as DateTime | null,
    endTime: null as DateTime | null,
    /** 0 once. */
    recurringDay: null as RecurringDay,
    startDate: null as DateTime | null,
    endDate: null as DateTime | null,
    recurringDayLabel: null as string | null,
    shareUrl: '',
  },
  /** Of a lesson that is to begin at once; null while nobody is chosen. */
  immediateLesson: { student: null as (Pick<Contact, 'id'> & Partial<Contact>) | null },
  teacherOwnLessonList: [] as OwnLesson[],
  isLessonLoading: false,
  ratingPopUp: false,
  completeLessonPopUp: false,
  myTeacherList: [] as MyTeacher[],
  myStudentList: [] as MyStudent[],
  upcomingLessonBookings: [] as UpcomingBooking[],
  packageType: [] as LessonPackageType[],
};

export const lesson = slice(initialState, ({ on, set, setIn, reset }) => ({
  updateLessonState: set(),
  updateNewLessonState: setIn('newLesson'),
  resetNewLessonState: reset('newLesson'),
  updateLessonOptionState: setIn('lessonOptions'),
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
  updateEditLessonDetailState: setIn('editLessonDetail'),
  resetEditLessonDetailState: reset('editLessonDetail'),
  updateImmediateLessonState: setIn('immediateLesson'),
  resetImmediateLessonState: reset('immediateLesson'),
}));
