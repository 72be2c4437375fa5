import type { Booking, ChosenSlot, LessonPackageType, Period, Person, UpcomingBooking } from '@/api/lesson';
import type {
  HostedMeetSchedule,
  InvitedMeetSchedule,
  Meet,
  MeetChangeRequest,
  MeetConfig,
  MeetParticipant,
  MeetReview,
  MeetSlot,
  OwnSlot,
} from '@/api/meet';
import type { Contact } from '@/api/profile';
import { LEAST_OF_BOOKING } from '@/constants/values';
import { paging } from './paging';
import { slice } from './slice';

const meetList = { meetList: [] as Booking[], ...paging, sortingKey: 'start_date_time' as keyof Period };

const noMeet = {
  meet_id: null,
  meet_status_id: null,
  start_date_time: null,
  end_date_time: null,
  creator_to_receive_txns: null,
  is_creator: false,
  start_minute_allowance: 30,
  end_minute_allowance: 30,
  invitees: [] as MeetParticipant[],
  participants: [] as MeetParticipant[],
};

export const noMeetRoom = {
  room_id: '',
  jitsi_server_url: '',
  jitsi_config_param_string: '',
  jitoken: '',
  start_date_time: null,
  end_date_time: null,
  title: '',
  annot_server_url: '',
  color_palette: [],
  maxSmartboardTab: 9,
  redirectScene: null,
  participants: [],
  isLoadingParticipant: false,
  isCreator: false,
} as Omit<MeetConfig, 'meet_id' | 'mode'> &
  Partial<MeetConfig> & {
    /** What opens after the call. */
    redirectScene?: { scene: string; params?: object } | null;
    participants?: MeetParticipant[];
    isLoadingParticipant?: boolean;
  };

const initialState = {
  /** What the host offers, and what is booked with either side. */
  myMeetTimetable: { teachSlots: [] as OwnSlot[], bookedSlots: [] as Booking[], isLoaded: false },
  /** A booking in progress, of a meet or of lessons. */
  newMeetBooking: {
    /** Whose times these are. */
    hostUserId: null as number | null,
    slots: [] as MeetSlot[],
    unavailableSlots: [] as Period[],
    ...LEAST_OF_BOOKING,
    /** One time of a meet, or any number of lessons. */
    selectedSlots: [] as ChosenSlot[],
    lessonGoals: '',
    /** Of the chosen lessons: their minutes, how many of the shortest that makes, and what they save together in percent. */
    totalDuration: 0,
    numOfLessons: 0,
    discount: 0,
    lessonPackageTypes: [] as LessonPackageType[],
  },
  hostMeetList: meetList,
  participantMeetList: meetList,
  /** The opened meet. Its `meet_id` tells whether it is loaded. */
  meetDetail: noMeet as Meet | typeof noMeet,
  meetConfig: noMeetRoom,
  upcomingMeets: { meets: [] as UpcomingBooking[], isLoading: false },
  meetReviews: { reviews: [] as MeetReview[], isLoading: false },
  meetDetailModal: {
    visible: false,
    loading: false,
    meet: null as Meet | null,
    /** Moved to its first free time; `duration` in minutes. */
    meetSchedule: null as (InvitedMeetSchedule & { duration: number }) | null,
    /** 0 nothing can be offered, 1 a meet, 2 a meet schedule, 3 a link to be typed, 4 only for complete student profiles. */
    mode: '' as 0 | 1 | 2 | 3 | 4 | '',
    /** What was looked up: the query of a link, or else the id of a meet. */
    invitation: {} as { query?: Record<string, string>; meetId?: number },
    creatorProfile: undefined as Person | null | undefined,
  },
  /** Of a meet that begins at once. */
  immediateMeet: {
    /** The teacher's students. Null while they load, missing when they couldn't be loaded. */
    users: null as Contact[] | null | undefined,
    invitees: [] as (Pick<Contact, 'id'> & Partial<Contact>)[],
    maxInvitees: 20,
    isFree: false,
    /** The one that has begun, if there is one; unknown until it was looked up. */
    meet: undefined as Meet | null | undefined,
  },
  hostedMeetSchedules: { list: [] as HostedMeetSchedule[], isLoading: false },
  meetChangeRequests: { isLoading: false, changeRequestList: [] as MeetChangeRequest[] },
};

export const meet = slice(initialState, ({ set, setIn, reset }) => ({
  updateMeetState: set(),
  updateMyMeetTimetableState: setIn('myMeetTimetable'),
  resetMyMeetTimetableState: reset('myMeetTimetable'),
  updateNewMeetScheduleBookingState: setIn('newMeetBooking'),
  resetNewMeetScheduleBookingState: reset('newMeetBooking'),
  updateHostMeetListState: setIn('hostMeetList'),
  resetHostMeetListState: reset('hostMeetList'),
  updateParticipantMeetListState: setIn('participantMeetList'),
  resetParticipantMeetListState: reset('participantMeetList'),
  resetMeetDetailState: reset('meetDetail'),
  updateMeetConfigState: setIn('meetConfig'),
  resetMeetConfigState: reset('meetConfig'),
  updateImmediateMeetState: setIn('immediateMeet'),
  resetImmediateMeetState: reset('immediateMeet'),
  updateUpcomingMeetsState: setIn('upcomingMeets'),
  updateMeetReviewsState: setIn('meetReviews'),
  resetMeetReviewsState: reset('meetReviews'),
  updateMeetDetailModalState: setIn('meetDetailModal'),
  resetMeetDetailModalState: reset('meetDetailModal'),
  updateHostedMeetSchedulesState: setIn('hostedMeetSchedules'),
  updateMeetChangeRequestState: setIn('meetChangeRequests'),
  resetMeetChangeRequestState: reset('meetChangeRequests'),
}));
