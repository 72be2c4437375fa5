import { LEAST_OF_BOOKING } from '@/constants/values';
import { only, platform, returns, returnsWith } from './endpoint';
import type { Amount } from './fund';
import type {
  Booking,
  BookingPage,
  BookingStatus,
  ChosenSlot,
  DateTime,
  ForStudent,
  LessonTime,
  NewTime,
  OverlappedBookingSlot,
  Period,
  Person,
  RecurringDay,
  SlotPrice,
  TimeWindow,
  UpcomingBooking,
} from './lesson';
import type { CallRoom } from './lessonSession';
import type { Contact } from './profile';
import type { DeviceInfo } from './startUp';

const { get, getBy, post } = platform;

/** Somebody in a meet, or invited to it. */
export type MeetParticipant = {
  user_id: number;
  first_name: string;
  last_name: string;
  avatar_url: string | null;
  /** 2 for the host. */
  meet_participant_type_id?: number;
  /** Absent for who was invited and hasn't booked. */
  meet_booking_id?: number | null;
  meet_booking_status_id?: BookingStatus | null;
  meet_schedule_invitee_id?: number | null;
};

/** An invitation to a meet schedule. */
export type MeetScheduleInvitee = Omit<Contact, 'id' | 'canBookFreeLesson'> & {
  user_id: number;
  meet_schedule_invitee_id: number;
  meet_schedule_id: number;
  canBookFreeLesson?: boolean;
};

/** A price that the teacher's school has set. */
export type FixedRate = {
  currency_code: string;
  price_per_duration: number;
  per_minutes: number;
  /** The school allows no other settings. */
  restricted_by_org: boolean;
  org_name: string;
  teacher_paid_per_duration: number;
};

/** What a teacher may set for a meet. */
export type MeetSettings = {
  min_fee: number;
  max_fee: number;
  fixed_rate: FixedRate | null;
  can_set_zero_fee: boolean;
  default_price: number;
  default_duration: number;
  min_participant: number;
  max_participant: number;
  /** The numbers of participants to choose from. */
  meet_participant_options: number[];
  /** `key` is the length in minutes. */
  durations?: { key: number; label: string }[];
  /** The shortest and the longest meet that can begin now. */
  minDurationOption: number;
  maxDurationOption: number;
  /** The user that the settings were asked for. */
  forUser?: Contact | null;
};

/** A slot of a lesson ("s") or a meet schedule ("ms") that can be booked. */
export type MeetSlot = TimeWindow & {
  slot_type: 's' | 'ms';
  slot_id: number | null;
  meet_schedule_id: number | null;
  lesson_id: number | null;
  /** 3 for an immediate lesson. */
  lesson_type_id: number | null;
  min_duration: number;
  price: SlotPrice;
};
/** One that the viewer offers, some in a student's chat alone. */
export type OwnSlot = MeetSlot & ForStudent & { name: string };

/** A lesson ("l") or a meet schedule ("ms") in the host's list. */
export type HostedMeetSchedule = LessonTime & {
  _id: string;
  type: 'l' | 'ms';
  lesson_id?: number | null;
  meet_schedule_id?: number | null;
  pricePerDuration: number;
  perMinutes: number;
  currencyCode: string;
  studentUserId?: number | null;
  studentFirstName?: string | null;
  studentLastName?: string | null;
};

/** A meet schedule as its form holds it. */
export type EditedMeetSchedule = {
  meetScheduleId?: number;
  currencyCode: string;
  pricePerDuration: number;
  perMinutes: number;
  description: string;
  timeZoneName: string;
  startTime: DateTime | null;
  endTime: DateTime | null;
  startDateTime?: DateTime | null;
  endDateTime?: DateTime | null;
  minuteDuration: number;
  isRecurring: boolean;
  recurringDay: RecurringDay;
  maxParticipants: number;
  invitees: MeetScheduleInvitee[];
  inviteUrl: string;
  forUser?: Person | null;
};

/** A review of one person by another; without a `meet_review_id` it is still to be written. */
export type MeetReview = {
  meet_review_id?: number | null;
  meet_id: number;
  meet_review_type_id: number;
  reviewee_user_id: number;
  reviewee_first_name: string;
  reviewee_last_name: string;
  reviewee_avatar_url: string | null;
  rating?: number | null;
  review_text?: string | null;
  anonymous?: boolean | null;
};

export type ReceivedMeetReview = {
  meet_review_id: number;
  rating: number | null;
  review_text: string | null;
  reviewer_first_name: string;
  reviewer_last_name: string;
  reviewer_avatar_url: string | null;
};

export type MeetQualityReview = {
  meet_quality_review_id?: number | null;
  meet_id: number;
  rating?: number | null;
  review_text?: string | null;
};

export type Meet = Period & {
  meet_id: number;
  meet_status_id: BookingStatus;
  is_creator: boolean;
  creator_user_id: number;
  creator_first_name: string;
  creator_last_name: string;
  creator_avatar_url: string | null;
  /** What the host receives. */
  creator_to_receive_txns: { currencyCode: string; amount: number } | null;
  /** The viewer's own booking. */
  meet_booking_id?: number | null;
  meet_booking_status_id?: BookingStatus | null;
  meetSchedule?: { currency_code: string; price_per_duration: number; per_minutes: number } | null;
  inviteUrl?: string | null;
  max_participants?: number;
  participants: MeetParticipant[];
  /** For the host only. */
  invitees: MeetParticipant[];
  /** Minutes before the start and after the end in which the room is open. */
  start_minute_allowance: number;
  end_minute_allowance: number;
  /** Minutes after the start from which the host may complete the meet; null forbids it. */
  complete_minute_allowance: number | null;
  /** A cancellation is late with fewer hours than this before the start. */
  student_cancel_late_booking_hour: number;
  /** What others wrote about the viewer. */
  userReviews?: ReceivedMeetReview[];
  /** One for each person whom the viewer is to review. */
  authoredReviews?: MeetReview[];
  meetQualityReview?: MeetQualityReview | null;
  smartboardDisabled?: boolean;
};

/** 1 the call, 2 a second camera, 3 a spectator, 4 the smartboard alone. */
export type MeetMode = 1 | 2 | 3 | 4;

/** Where a meet takes place. */
export type MeetConfig = CallRoom & {
  meet_id: number;
  start_date_time: string | null;
  end_date_time: string | null;
  title: string;
  isCreator: boolean;
  mode?: MeetMode;
};

/** A meet schedule that a link invites to, at one of its times. */
export type InvitedMeetSchedule = TimeWindow & {
  meet_schedule_id: number;
  is_recurring: boolean;
  /** The minutes that the price pays for. */
  min_duration: number;
  price: SlotPrice;
};

/** A wish to move a meet to another time. */
export type MeetChangeRequest = Period & {
  id: number;
  meet_id: number;
  description: string | null;
  /** 1 pending, 2 approved, 3 declined. */
  change_request_status_id: number;
  requestor_user_id: number;
  requestor_first_name: string;
  requestor_last_name: string;
  requestor_avatar_url: string | null;
  request_date_time: string;
};

/** A meet of the user that a proposed time collides with. */
export type OverlappedMeet = Period & {
  meet_id: number;
  hostFirstName: string;
  hostLastName: string;
  hostAvatarUrl: string | null;
  meet_booking_status_id?: BookingStatus | null;
  meet_status_id: BookingStatus;
};

type MeetTerms = NewTime & {
  currencyCode: string;
  pricePerDuration: Amount;
  perMinutes: number;
  startTime: DateTime;
  endTime: DateTime;
  minuteDuration: number;
  isRecurring: boolean | 0;
  recurringDay: RecurringDay;
  maxParticipants: number;
};
type NewMeetSchedule = MeetTerms & {
  desc: string | null;
  requestRequired: boolean;
  invitees: (Pick<Contact, 'id'> | { user_id: number })[];
  /** 1 for a planned meet, 2 for an immediate one. */
  meetScheduleSourceId: 1 | 2;
};

const terms = {
  currencyCode: true,
  pricePerDuration: true,
  perMinutes: true,
  startTime: true,
  endTime: true,
  startDateTime: true,
  endDateTime: true,
  minuteDuration: true,
  isRecurring: true,
  recurringDay: true,
  maxParticipants: true,
} as const;
const newSchedule = only<NewMeetSchedule>({
  ...terms,
  desc: true,
  requestRequired: true,
  invitees: true,
  meetScheduleSourceId: true,
});
const timeZone = () => Intl.DateTimeFormat().resolvedOptions().timeZone;

const meetSettings = {
  min_fee: 10,
  max_fee: 1000,
  default_duration: 60,
  min_participant: 1,
  max_participant: 20,
  minDurationOption: 1,
  maxDurationOption: 120,
};
export const getMeetSettings = get(
  'meet-settings?uid={forUserId?}',
  returnsWith<{ meetSettings: MeetSettings }>({ meetSettings }),
);
export const createMeetSchedule = post(
  'meet-schedule',
  (schedule: NewMeetSchedule) => ({ ...newSchedule(schedule), tz: timeZone() }),
  returns<{ inviteUrl: string; meet?: Meet | null }>,
);
export const getHostedMeetScheduleList = get('host/meet-schedules', returns<{ meetSchedules: HostedMeetSchedule[] }>);
export const getMeetSchedule = get(
  'meet-schedule?msid={meetScheduleId}',
  returnsWith<{ meetSchedule: EditedMeetSchedule; meetSettings: MeetSettings }>({ meetSettings }),
);
export const updateMeetSchedule = post(
  'meet-schedule/{meetScheduleId}',
  (schedule: MeetTerms) => ({ ...only<MeetTerms>(terms)(schedule), timeZoneName: timeZone() }),
  returns<unknown>,
);
export const deleteMeetSchedule = post('meet-schedule/{meetScheduleId}/delete', null, returns<unknown>);

type Invitees = { invitees?: MeetScheduleInvitee[] };
export const createMeetScheduleInvitee = post(
  'meet-schedule-invitee',
  ({ meetScheduleId, inviteeUserId }: { meetScheduleId: number; inviteeUserId: number }) => ({
    meetScheduleId,
    inviteeUserId,
  }),
  returns<Invitees>,
);
export const deleteMeetScheduleInvitee = post(
  'meet-schedule-invitee/{meetScheduleInviteeId}/delete',
  ({ meetScheduleId }: { meetScheduleId: number }) => ({ meetScheduleId }),
  returns<Invitees>,
);

/** The meet that the query fields of an invitation link name, or else the one with the id. */
export const getInvitedMeetDetail = getBy(
  'invitation/meet',
  ({ query, meetId }: { query?: Record<string, string> | null; meetId?: number | null }) => query ?? { m: meetId },
  returns<{
    isCreator?: boolean;
    meetId?: number | null;
    meetScheduleId?: number | null;
    meet?: Meet | null;
    meetSchedule?: InvitedMeetSchedule | null;
    creatorProfile: Person | null;
  }>,
);

export const getHostBookingsMeetSchedules = get(
  'host/bookings-meet-schedules',
  returns<{ slots: OwnSlot[]; bookedSlots: Booking[] }>,
);
export const getMeetSchedulesForBooking = get(
  'booking/meet-schedules?huid={hostUserId}',
  returnsWith<{
    slots: MeetSlot[];
    unavailableSlots: Period[];
    bookingMinimumBufferInHr: number;
    minimumLessonDuration: number;
  }>(LEAST_OF_BOOKING),
);
export const createMeetBooking = post(
  'meet-booking',
  ({ slot }: { slot: ChosenSlot }) => ({ slot }),
  returns<{ meetId?: number | null }>,
);
export const getHostMeetsAndBookings = get('host/bookings-meets?page={page}', returns<BookingPage>);
export const getParticipantMeetsAndBookings = get('participant/bookings-meets?page={page}', returns<BookingPage>);
export const getParticipantMeetsAndBookingsForCalendar = get(
  'participant/bookings-meets/calendar',
  returns<{ bookingSlots: Booking[] }>,
);
export const getScheduledMeet = get(
  'scheduled/meet?mid={meetId}',
  returnsWith<{ meet: Meet; meetChangeRequests: MeetChangeRequest[] }>({
    meet: { start_minute_allowance: 30, end_minute_allowance: 30 },
  }),
);
export const getImmediateMeet = get('immediate-meet', returns<{ meet?: Meet | null }>);
export const getHostUpcomingMeet = get(
  'host/meets/upcoming',
  returns<{ meets: UpcomingBooking[]; immediateLesson?: UpcomingBooking | null }>,
);
export const getParticipantUpcomingMeet = get(
  'participant/meets/upcoming',
  returns<{ meets: UpcomingBooking[]; immediateLessons?: UpcomingBooking[] | null }>,
);
export const getMeetParticipants = get('meet-participants?mid={meetId}', returns<{ participants: MeetParticipant[] }>);

const setBookingStatus = (status: BookingStatus) =>
  post(
    'meet-bookings/status',
    ({ meetBookingIds, isCreator }: { meetBookingIds: number[]; isCreator: boolean }) => ({
      mbids: meetBookingIds,
      status,
      creator: isCreator,
    }),
    returns<unknown>,
  );
export const approveMeetBookings = setBookingStatus('CF');
export const rejectMeetBookings = setBookingStatus('RJ');
export const cancelMeetBookingsAsHost = setBookingStatus('CT');
export const earlyCancelMeetBookingsAsParticipant = setBookingStatus('CSE');
export const lateCancelMeetBookingsAsParticipant = setBookingStatus('CSL');

const setMeetStatus = (status: BookingStatus) =>
  post('meet/status', ({ meetId }: { meetId: number }) => ({ meetId, status }), returns<unknown>);
export const completeMeet = setMeetStatus('CP');
export const cancelMeet = setMeetStatus('CL');

type MeetLog = {
  meetId: number;
  jitsiServerUrl: string;
  annotServerUrl: string;
  configParamString: string;
  mode: MeetMode;
  deviceInfo: DeviceInfo;
};
const logged = only<MeetLog>({
  meetId: true,
  jitsiServerUrl: true,
  annotServerUrl: true,
  configParamString: true,
  mode: true,
  deviceInfo: true,
});
const log = (meetLogTypeId: number) =>
  post('meet-log', (entry: MeetLog) => ({ ...logged(entry), meetLogTypeId }), returns<unknown>);

export const getMeetRoomConfigurations = get(
  'meet/configs?mid={meetId}&mode={mode}',
  returns<{ meetConfig: MeetConfig }>,
);
export const enterMeet = log(1);
export const exitMeet = log(2);

type Review = { rating: number; reviewText: string };
type NewReview = Review & { meetId: number; forUserId: number; meetReviewTypeId: number; anonymous: boolean };
export const getAuthoredMeetReviews = get('meet-reviews/authored?mid={meetId}', returns<{ reviews: MeetReview[] }>);
export const createMeetReview = post(
  'meet-review',
  only<NewReview>({
    meetId: true,
    forUserId: true,
    meetReviewTypeId: true,
    rating: true,
    reviewText: true,
    anonymous: true,
  }),
  returns<unknown>,
);
export const updateMeetReview = post(
  'meet-review/{meetReviewId}',
  only<Review & { anonymous: boolean }>({ rating: true, reviewText: true, anonymous: true }),
  returns<unknown>,
);
export const createMeetQualityReview = post(
  'meet-quality-review',
  only<Review & { meetId: number }>({ meetId: true, rating: true, reviewText: true }),
  returns<unknown>,
);
export const updateMeetQualityReview = post(
  'meet-quality-review/{meetQualityReviewId}',
  only<Review>({ rating: true, reviewText: true }),
  returns<unknown>,
);

export const getMeetChangeRequests = get(
  'meet-change-requests?mid={meetId}',
  returns<{ meetChangeRequests: MeetChangeRequest[] }>,
);
export const createMeetChangeRequest = post(
  'meet-change-request',
  ({ meetId, startDateTime, endDateTime, notes }: NewTime & { meetId: number; notes: string }) => ({
    mid: meetId,
    startDateTime,
    endDateTime,
    details: notes,
  }),
  returns<unknown>,
);
export const deleteMeetChangeRequest = post('meet-change-request/{meetChangeRequestId}/delete', null, returns<unknown>);

const answerChangeRequest = (status: number) =>
  post('meet-change-request/{meetChangeRequestId}/status', () => ({ status }), returns<unknown>);
export const acceptMeetChangeRequest = answerChangeRequest(2);
export const declineMeetChangeRequest = answerChangeRequest(3);

type MeetOverlap = { overlappedBookingSlot: OverlappedBookingSlot | null; overlappedMeet: OverlappedMeet | null };
/** The meet that is to be moved doesn't count. */
type Except = { excludeMeetId?: number | null };

export const checkOverlappingMeetViaChangeRequestId = post(
  'meet/overlap',
  ({ meetChangeRequestId, excludeMeetId }: Except & { meetChangeRequestId: number }) => ({
    mcrid: meetChangeRequestId,
    exmid: excludeMeetId || null,
  }),
  returns<MeetOverlap>,
);
export const checkOverlappingMeetViaDateTime = post(
  'meet/overlap',
  ({ startDateTime, endDateTime, excludeMeetId }: Except & NewTime) => ({
    start: startDateTime,
    end: endDateTime,
    exmid: excludeMeetId || null,
  }),
  returns<MeetOverlap>,
);
