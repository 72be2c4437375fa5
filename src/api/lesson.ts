import { LEAST_OF_BOOKING } from '@/constants/values';
import { only, platform, returns, returnsWith } from './endpoint';
import type { Amount } from './fund';
import type { LessonRoom } from './lessonSession';
import type { Page } from './page';

const { get, getBy, post } = platform;

/** A text of the server, or a date that a screen has set. */
export type DateTime = string | Date;

/** Where a booking, or a meet, stands. */
export type BookingStatus =
  /** Requested: the teacher hasn't answered yet. */
  | 'RQ'
  /** Confirmed. */
  | 'CF'
  /** In progress. */
  | 'IP'
  /** Completed: the teacher has the fee. */
  | 'CP'
  /** Rejected by the teacher. */
  | 'RJ'
  /** Expired before the teacher answered. */
  | 'EX'
  /** Cancelled by the teacher, with the second one as older records have it. */
  | 'CT'
  | 'CTT'
  /** Cancelled by the student: a lesson in time, a place in a meet in time, either of them too late for a refund. */
  | 'CSM'
  | 'CSE'
  | 'CSL'
  /** A meet cancelled as a whole, by its host. */
  | 'CL';

/** 1 Sunday to 7 Saturday; null every day between the first and the last date. */
export type RecurringDay = number | null;

/** What a student pays for each `min_duration` of a slot. */
export type SlotPrice = {
  fee: number;
  platformFee: number;
  gst: number;
  totalFee: number;
  currencyCode: string;
  rate: number;
  oriFee?: number;
  fromCurrencyCode?: string;
  gstRate?: number;
  platformRate?: number;
  priceBeforeDiscount?: number;
  shouldShowDiscountDetails?: boolean;
};

export type Period = { start_date_time: string; end_date_time: string };

/** A daily window from `start_time` to `end_time` on the days from `start_date_time` to `end_date_time`. */
export type TimeWindow = Period & { start_time: string; end_time: string; recurring_day: RecurringDay };

/** A window that a teacher offers for a lesson. */
export type LessonSlot = TimeWindow & {
  id: number;
  lesson_id: number;
  /** 1 practice lesson, 2 lesson in slots, 3 immediate lesson. */
  lesson_type_id: number;
  min_duration: number;
  price: SlotPrice;
};

/** The student, when the slot is for one only; `crid` is the chat room with that student. */
export type ForStudent = {
  crid?: string | null;
  studentFirstName?: string | null;
  studentLastName?: string | null;
  studentAvatarUrl?: string | null;
};

export type TeachSlot = LessonSlot & ForStudent & { name: string };

/** A lesson slot as the chat's card shows it. */
export type PrivateLessonSlot = Omit<LessonSlot, 'price'> & {
  /** The bare fee for the teacher who offers the lesson. */
  price: SlotPrice | number;
  currencyCode: string;
  teacherUserId: number;
  isBooked: boolean;
  lesson_deleted_at: string | null;
  slot_deleted_at: string | null;
};

/** What a student has picked from a slot, or from a meet schedule ("ms"). */
export type ChosenSlot = {
  /** The open slot that it was taken from. */
  id?: number | string;
  date?: Date;
  startDateTime: Date;
  endDateTime: Date;
  slotId: number | null;
  slotType?: 's' | 'ms';
  meetScheduleId?: number | null;
  lessonId: number | null;
  minDuration: number;
  price: SlotPrice;
  duration: number;
};

/** A lesson that a teacher offers to students. */
export type OfferedLesson = {
  id: number;
  teachProfileId: number;
  lessonName: string;
  lessonDescription: string;
  duration: number;
  requestRequired: boolean;
  lessonTypeId: number;
  lessonTypeName: string;
  lessonTypeDescription?: string;
  price: SlotPrice;
};

/** When a lesson takes place. */
export type LessonTime = {
  startTime: DateTime;
  endTime: DateTime;
  startDate: DateTime;
  endDate: DateTime;
  recurringDay: RecurringDay;
};

export type OwnLesson = LessonTime & {
  id: number;
  duration: number;
  price: number;
  currencyCode: string;
  /** 1 listed, 2 unlisted. */
  lesson_status_id: number;
  studentUserId?: number | null;
  studentFirstName?: string | null;
  studentLastName?: string | null;
};

export type Person = { firstName: string; lastName: string; avatarUrl: string | null };
/** The student that a lesson is made for. */
export type LessonStudent = Person & { id: number };

export type EditedLesson = {
  id: number;
  lessonTypeId: number | null;
  lessonTypeName: string;
  duration: number;
  lessonName: string;
  lessonDescription: string;
  /** 1 listed, 2 unlisted. */
  lessonStatusId: number;
  fee: number;
  requestRequired: boolean;
  min_fee: number;
  max_fee: number;
  for_user_id: number | null;
  forUser: LessonStudent | null;
  shareUrl: string;
};

export type LessonType = { value: number; description: string };

/** What a teacher may set for a lesson. */
export type LessonOptions = {
  min_fee: number;
  max_fee: number;
  /** `key` is the length in minutes. */
  durations: { key: number; label: string }[];
  price_fixed: boolean;
  duration_fixed: boolean;
  can_set_zero_fee: boolean;
  /** The minutes that the fee pays for; null when it pays for the whole lesson. */
  fixed_base_rate_duration: number | null;
  default_price: number | null;
  /** What the teacher sees of a fixed fee. */
  fixedDisplayPrice?: number | null;
  default_currency_code?: string | null;
  fixedTeacherPrice?: number | null;
  /** The school named `orgName` has set these rules. */
  isRestrictedByOrgSettings: boolean;
  orgName: string;
  default_duration: number;
  min_duration: number;
  maxDurationOption: number;
  minDurationOption: number;
  forUser?: LessonStudent | null;
};

/** `anonymous` is 1 for a review without its author's name. */
export type LessonReview = { rating: number; review_text: string | null; anonymous: number };

type BookingDetail = Period & {
  id: number;
  /** Also names the lesson's entry in the phone's calendar. */
  reference_id: string;
  lesson_id: number;
  lessonName: string;
  lessonTypeName: string;
  lesson_type_id: number;
  booking_slot_status_id: BookingStatus;
  booking_date_time: string;
  /** Minutes before the start and after the end in which the room is open. */
  startMinuteAllowance: number;
  endMinuteAllowance: number;
  /** The viewer's own reviews of the other person and of the call. */
  workReview?: LessonReview | null;
  callQualityReview?: LessonReview | null;
};

/** A booked lesson as its teacher sees it. */
export type TeacherBookingDetail = BookingDetail & {
  studentFirstName: string;
  studentLastName: string;
  studentAvatarUrl: string;
  studentUid: number;
  learn_profile_id: number;
  studentReview?: LessonReview | null;
  /** Minutes after the start from which the lesson may be completed; null forbids it. */
  completeMinuteAllowance: number | null;
  shareUrl: string;
  price?: number | null;
  currencyCode: string;
  /** The fee as it was when the lesson was booked. */
  snapshot_price?: number | null;
  snapshot_currency_code?: string | null;
  referralOrgId?: number | null;
  referralRecordId?: number | null;
  /** The referrer's share of the fee in percent. */
  referralProfitPercentage?: number | null;
};

/** A booked lesson as its student sees it. */
export type StudentBookingDetail = BookingDetail & {
  teacherFirstName: string;
  teacherLastName: string;
  teacherAvatarUrl: string;
  teacherUid: number;
  teach_profile_id: number;
  teacherReview?: LessonReview | null;
  /** A cancellation is late with fewer hours than this before the start. */
  studentCancelLateBookingHour: number;
};

/** A lesson ("bs") or a meet ("m") in a list of both. The other person is the teacher for a student, the student for a teacher. */
type BookedItem = Period & {
  id: number;
  /** Unique among lessons and meets. */
  _id: string;
  type: 'bs' | 'm';
  booking_slot_id?: number | null;
  meet_id?: number | null;
  lesson_id?: number | null;
  slot_id?: number | null;
  lesson_type_id?: number | null;
  booking_slot_status_id?: BookingStatus | null;
  meet_booking_status_id?: BookingStatus | null;
  meet_status_id?: BookingStatus | null;
  teacherFirstName?: string | null;
  teacherLastName?: string | null;
  teacherAvatarUrl?: string | null;
  studentFirstName?: string | null;
  studentLastName?: string | null;
  studentAvatarUrl?: string | null;
};

/** Where a participant's booking stands. */
type Attendance = { meet_booking_status_id?: BookingStatus | null };

export type Booking = BookedItem & {
  name?: string | null;
  reference_id: string;
  booking_date_time: string;
  participants?: (Attendance & {
    participantFirstName: string;
    participantLastName: string;
    participantAvatarUrl: string | null;
  })[];
};

export type UpcomingBooking = BookedItem & {
  /** An immediate meet that nobody has booked. */
  isImmediate?: boolean;
  teach_profile_id?: number | null;
  participants?: (Attendance & { first_name: string; last_name: string; avatar_url: string | null })[];
};

/** A page of bookings, sorted by the field that `sorting_key` names. */
export type BookingPage = { sorting_key: keyof Period; bookingSlots: Page<Booking> };

/** A teacher or a student with the number of lessons booked with the viewer. */
export type Acquaintance = {
  profileFirstName: string;
  profileLastName: string;
  profileAvatarUrl: string | null;
  userLevel: number;
  lessonCount: number;
};
export type MyTeacher = Acquaintance & { teach_profile_id: number };
export type MyStudent = Acquaintance & { id: number; learn_profile_id: number };

/** A student's wish for a lesson; the person is the teacher. */
export type LessonRequest = Period &
  Person & {
    id: number;
    /** 1 awaiting approval, 2 accepted, 3 rejected. */
    lesson_request_status_id: number;
    description: string | null;
    for_user_id: number;
    teach_profile_id: number;
    studentFirstName: string;
    studentLastName: string;
    studentAvatarUrl: string | null;
  };

/** A wish to move a booking to another time. */
export type BookingChangeRequest = Period & {
  id: number;
  booking_slot_id: number;
  description: string | null;
  /** 1 pending, 2 approved, 3 rejected. */
  change_request_status_id: number;
  requested_by_user_id: number;
  request_date_time: string;
};

/** A lesson of the user that a proposed time collides with. */
export type OverlappedBookingSlot = Period & {
  id: number;
  booking_slot_status_id: BookingStatus;
  otherUserFirstName: string;
  otherUserLastName: string;
  otherUserAvatarUrl: string | null;
};

/** A student who can be picked for a lesson that starts at once. */
export type ImmediateStudent = {
  learn_profile_id: number;
  userId: number;
  firstName: string;
  lastName: string;
  studentAvatarUrl: string | null;
  canBookFreeLesson: boolean;
  isExploreRelationship: boolean;
  fixedTeacherPrice: number | null;
};

/** A lesson that its teacher started without a booking; it has a `bookingSlot` once a student has joined. */
export type ImmediateLesson = {
  lesson: { id: number; duration: number; price: number; shareUrl: string };
  slot: { id: number };
  bookingSlot?:
    | (Period & { id: number; booking_slot_status_id: BookingStatus; completeLessonMinuteAllowance: number | null })
    | null;
  lessonSession: LessonRoom;
  selectedStudentUid: number | null;
};

export type LessonPackageType = { id: number; discount: number };

const details = {
  min_fee: 100,
  max_fee: 500,
  default_duration: 60,
  min_duration: 30,
  minDurationOption: 1,
  maxDurationOption: 120,
};
export const getLessonTypeList = get(
  'lesson-types',
  returnsWith<{ lessonTypes: LessonType[]; details: LessonOptions }>({ details }),
);
export const getLessonTypeListV2 = get('v2/lesson-types', returnsWith<{ details: LessonOptions }>({ details }));
export const getLessonTypeListV3 = getBy(
  'v3/lesson-types',
  ({ chatRoomId, forUserId }: { chatRoomId?: string | null; forUserId?: number | null }) => ({
    crid: chatRoomId || null,
    uid: forUserId,
  }),
  returnsWith<{ details: LessonOptions }>({ details }),
);

type LessonTerms = {
  duration: number;
  fee: Amount;
  requestRequired: boolean;
  slots: LessonTime[];
  currencyCode: string;
};
const terms = { duration: true, fee: true, requestRequired: true, slots: true, currencyCode: true } as const;
type NewTypedLesson = LessonTerms & { lessonTypeId: number | null; name: string; desc: string };
type NewRequestedLesson = LessonTerms & {
  isFromLessonRequest: boolean;
  lessonRequestId: number | null;
  fixedTeacherPrice: Amount | null;
};

/** The server takes the list of people to notify as a text of its own. */
const withNotifyList =
  <Lesson>(lesson: (args: Lesson) => Lesson) =>
  (args: Lesson & { notifyList: { id: number }[] }) => ({
    ...lesson(args),
    notifyList: JSON.stringify(args.notifyList),
  });

export const createLesson = post(
  'lesson',
  withNotifyList(only<NewTypedLesson>({ ...terms, lessonTypeId: true, name: true, desc: true })),
  returns<unknown>,
);
export const createLessonV3 = post(
  'v4/lesson',
  withNotifyList(
    only<NewRequestedLesson>({
      ...terms,
      isFromLessonRequest: true,
      lessonRequestId: true,
      fixedTeacherPrice: true,
    }),
  ),
  returns<{ shareUrl: string }>,
);
export const getTeachSlots = get('teach-slots', returns<{ slots: TeachSlot[]; bookedSlots: Booking[] }>);
export const getTeacherLessonList = get('v3/teach-profile/lessons', returns<{ lessons: OwnLesson[] }>);
export const getTeacherLessonDetail = get(
  'teach-profile/lesson/{id}',
  returns<{ lesson: EditedLesson; bookingSlots: LessonTime[] }>,
);
export const updateLesson = post(
  'v2/lesson/{id}',
  only<LessonTerms & { deletedSlots: LessonTime[] }>({ ...terms, deletedSlots: true }),
  returns<unknown>,
);
export const updateLessonV3 = post('v3/lesson/{id}', only<LessonTerms>(terms), returns<unknown>);

const setLessonStatus = (status: number) =>
  post('teach-profile/lesson/{id}/status', () => ({ status }), returns<unknown>);
export const teacherRelistLesson = setLessonStatus(1);
export const teacherUnlistLesson = setLessonStatus(2);
export const teacherDeleteLesson = post('teach-profile/lesson/{id}/delete', null, returns<unknown>);
export const getLessonPackage = get('lesson-package', returns<{ packageType: LessonPackageType[] }>);

/** The school that sent the student to the teacher. */
type Referred = { referralOrgId?: number | null };
type BookableSlots = {
  slots: LessonSlot[];
  unavailableSlots: Period[];
  bookingMinimumBufferInHr: number;
  minimumLessonDuration: number;
  lessonPackageTypes: LessonPackageType[];
};

/** Without a referring school the server expects the word "null". */
const referral = ({ referralOrgId }: Referred) => ({ refoid: referralOrgId ?? 'null' });

export const getLessonsByTeachProfileId = getBy(
  'lessons?tpid={teachProfileId}',
  referral,
  returns<{ lessons: OfferedLesson[]; teacherName: string }>,
);
export const getSlotsByLessonId = get(
  'lesson/{lessonId}/slots',
  returnsWith<Pick<BookableSlots, 'slots' | 'unavailableSlots' | 'bookingMinimumBufferInHr'>>({
    bookingMinimumBufferInHr: LEAST_OF_BOOKING.bookingMinimumBufferInHr,
  }),
);
/** The lesson of a shared link. Its own teacher gets `creator` and `lesson`, a student a `slot` to book or the `bookingSlot` already booked. */
export const getSlotsByHashedLessonId = get(
  'unhashed-lesson/{hashedLessonId}/slots',
  returns<
    Omit<BookableSlots, 'slots' | 'unavailableSlots'> & {
      slot?: LessonSlot | null;
      bookingSlot?: Pick<StudentBookingDetail, 'id' | 'booking_slot_status_id'> | null;
      creator?: unknown;
      lesson?: { id: number; lesson_type_id: number } | null;
      teachProfile: Person | null;
    }
  >,
);
export const getSlotsByTeachProfileId = getBy(
  'teach-profile/{teachProfileId}/lessons/slots',
  referral,
  returnsWith<BookableSlots>(LEAST_OF_BOOKING),
);
export const getSlotsByTeachProfileIdV2 = getBy(
  'v2/teach-profile/{teachProfileId}/lessons/slots',
  referral,
  returnsWith<BookableSlots>(LEAST_OF_BOOKING),
);

type ChosenLessons = { slots: ChosenSlot[]; lessonGoals: string };
type Booked = { bookingRefCode: string; bookingSlotId?: number | null };

export const bookLesson = post(
  'booking',
  ({
    lessonId,
    slots,
    price,
    referralOrgId,
  }: Referred & { lessonId: number; slots: ChosenSlot[]; price: SlotPrice }) => ({
    lid: lessonId,
    slots,
    price,
    refoid: referralOrgId,
  }),
  returns<Booked>,
);
export const bookLessonV2 = post(
  'v2/booking',
  ({ slots, discount, referralOrgId, lessonGoals }: Referred & ChosenLessons & { discount?: number }) => ({
    slots,
    discount,
    refoid: referralOrgId,
    lessonGoals,
  }),
  returns<Booked>,
);
const chosenLessons = only<ChosenLessons>({ slots: true, lessonGoals: true });
export const bookLessonV3 = post('v3/booking', chosenLessons, returns<Booked>);
export const bookLessonFree = post('free/booking', chosenLessons, returns<Booked>);

export type NewTime = { startDateTime: DateTime; endDateTime: DateTime };

type BookingOverlap = { overlappedBookingSlot: OverlappedBookingSlot | null };
/** The booking that is to be moved doesn't count. */
type Except = { excludeBookingSlotId?: number | null };

export const checkOverlappingBookingSlotViaChangeRequestId = post(
  'booking-slot/overlap',
  ({ bookingSlotChangeRequestId, excludeBookingSlotId }: Except & { bookingSlotChangeRequestId: number }) => ({
    bscrid: bookingSlotChangeRequestId,
    exbsid: excludeBookingSlotId || null,
  }),
  returns<BookingOverlap>,
);
export const checkOverlappingBookingSlotViaDateTime = post(
  'booking-slot/overlap',
  ({ startDateTime, endDateTime, excludeBookingSlotId }: Except & NewTime) => ({
    start: startDateTime,
    end: endDateTime,
    exbsid: excludeBookingSlotId || null,
  }),
  returns<BookingOverlap>,
);

export const getTeacherLessonBookings = get('teach-profile/booking-slots?page={page}', returns<BookingPage>);
export const getStudentLessonBookings = get('learn-profile/booking-slots?page={page}', returns<BookingPage>);
export const getTeacherUpcomingLessonBookings = get(
  'teach-profile/booking-slots/upcoming',
  returns<{ bookingSlots: UpcomingBooking[]; immediateLesson?: UpcomingBooking | null }>,
);
export const getStudentUpcomingLessonBookings = get(
  'learn-profile/booking-slots/upcoming',
  returns<{ bookingSlots: UpcomingBooking[]; immediateLessons?: UpcomingBooking[] | null }>,
);
export const studentGetLessonBookingSlotForCalendar = get(
  'learn-profile/booking-slots/all',
  returns<{ bookingSlots: Booking[] }>,
);

const patience = { retryLimit: 1, timeout: 10_000 };
type WithChangeRequests<Detail> = { bookingSlot: Detail; bookingSlotChangeRequests: BookingChangeRequest[] };
const allowances = { startMinuteAllowance: 0, endMinuteAllowance: 0 };
export const getTeacherLessonBookingSlot = get(
  'teach-profile/booking-slot/{id}',
  returnsWith<WithChangeRequests<TeacherBookingDetail>>({ bookingSlot: allowances }),
  { patience },
);
export const getStudentLessonBookingSlot = get(
  'learn-profile/booking-slot/{id}',
  returnsWith<WithChangeRequests<StudentBookingDetail>>({
    bookingSlot: { ...allowances, studentCancelLateBookingHour: 4 },
  }),
  { patience },
);

const setStatusAsTeacher = (status: BookingStatus) =>
  post('teach-profile/booking-slot/{id}/status', () => ({ status }), returns<unknown>);
export const teacherApproveLessonBookingSlot = setStatusAsTeacher('CF');
export const teacherCancelLessonBookingSlot = setStatusAsTeacher('CT');
export const teacherCompleteLessonBookingSlot = setStatusAsTeacher('CP');
export const teacherRejectLessonBookingSlot = setStatusAsTeacher('RJ');

const setStatusAsStudent = (status: BookingStatus) =>
  post('learn-profile/booking-slot/{id}/status', () => ({ status }), returns<unknown>);
export const studentEarlyCancelLessonBookingSlot = setStatusAsStudent('CSM');
export const studentLateCancelLessonBookingSlot = setStatusAsStudent('CSL');

export const studentGetTeachProfileList = get('learn-profile/teachers', returns<{ teachProfiles: MyTeacher[] }>);
export const teacherGetLearnProfileList = get('teach-profile/students', returns<{ learnProfiles: MyStudent[] }>);

export type NewLessonRequest = {
  startDate: DateTime;
  endDate: DateTime;
  duration: number;
  description: string;
  toUid: number;
  /** The form for requests also tells how it stood. */
  modalVisible?: true;
  today?: DateTime;
  defaultFormat?: string;
};

export const getLessonRequest = get(
  'lesson-request?lessonRequestId={lessonRequestId}',
  returns<{ lessonRequest?: LessonRequest | null }>,
);
const newLessonRequest = only<NewLessonRequest>({
  startDate: true,
  endDate: true,
  duration: true,
  description: true,
  toUid: true,
  modalVisible: true,
  today: true,
  defaultFormat: true,
});
export const requestLesson = post(
  'lesson-request',
  ({ lessonRequest }: { lessonRequest: NewLessonRequest }) => newLessonRequest(lessonRequest),
  returns<{
    lessonRequest?: LessonRequest | null;
    /** Whether the teacher is one of the student's favourites now. */ favourite?: boolean;
  }>,
);

export const createBookingSlotChangeRequest = post(
  'booking-slot-change-request',
  ({ bookingSlotId, startDateTime, endDateTime, notes }: NewTime & { bookingSlotId: number; notes: string }) => ({
    bsid: bookingSlotId,
    startDateTime,
    endDateTime,
    details: notes,
  }),
  returns<unknown>,
);
export const getBookingSlotChangeRequests = get(
  'booking-slot-change-requests?bsid={bookingSlotId}',
  returns<{ bookingSlotChangeRequests: BookingChangeRequest[] }>,
);
export const deleteBookingSlotChangeRequest = post(
  'booking-slot-change-request/{bookingSlotChangeRequestId}/delete',
  null,
  returns<unknown>,
);

const answerChangeRequest = (status: number) =>
  post('booking-slot-change-request/{bookingSlotChangeRequestId}/status', () => ({ status }), returns<unknown>);
export const acceptBookingSlotChangeRequest = answerChangeRequest(2);
export const declineBookingSlotChangeRequest = answerChangeRequest(3);

type NewPrivateLesson = {
  fee: Amount;
  slot: Omit<LessonTime, 'recurringDay'>;
  currencyCode: string;
  duration: number;
  roomId: string;
};
const privateLesson = { fee: true, slot: true, currencyCode: true, duration: true, roomId: true } as const;
export const createPrivateLessonSlot = post(
  'private/lesson',
  only<NewPrivateLesson>(privateLesson),
  returns<{ lessonId: number }>,
);
export const createPrivateLessonSlotV2 = post(
  'v2/private/lesson',
  only<NewPrivateLesson & { fixedTeacherPrice?: Amount | null }>({ ...privateLesson, fixedTeacherPrice: true }),
  returns<{ lessonId: number }>,
);
export const getPrivateLessonSlot = get('private/lesson/{lessonId}', returns<{ slot?: PrivateLessonSlot | null }>);

/** `studentUid` is -1 for a lesson that anyone may join. */
export type NewImmediateLesson = {
  startTime: DateTime;
  endTime: DateTime;
  duration: number;
  lessonFee: Amount;
  isFree: boolean;
  studentUid: number | null;
  currencyCode: string;
};

export const getImmediateStudent = get('immediate-students', returns<{ studentList?: ImmediateStudent[] | null }>);
export const lessonCreateAndEnter = post(
  'v2/immediate-lesson',
  only<NewImmediateLesson>({
    startTime: true,
    endTime: true,
    duration: true,
    lessonFee: true,
    isFree: true,
    studentUid: true,
    currencyCode: true,
  }),
  returns<Partial<ImmediateLesson>>,
);
export const getAnyOngoingImmediateLesson = get('immediate-lesson', returns<Partial<ImmediateLesson>>);
export const cancelBeforeBooking = post('immediate-lesson/{lessonId}/cancel', null, returns<unknown>);
