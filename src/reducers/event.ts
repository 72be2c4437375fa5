import type {
  EventEnrolment,
  EventEnrolmentDetails,
  EventForEnrolment,
  EventResource,
  MusicEvent,
  SubEvent,
} from '@/api/event';
import type { Candidate } from '@/api/user';
import { slice } from './slice';

const initialState = {
  homeEventList: [] as MusicEvent[],
  currentEventList: [] as MusicEvent[],
  pastEventList: [] as MusicEvent[],
  auditionList: [] as MusicEvent[],
  competitionList: [] as MusicEvent[],
  isCurrentEventListLoading: false,
  isPastEventListLoading: false,
  isHomeEventListLoading: false,
  isEventEnrolmentListLoading: false,
  isAuditionListLoading: false,
  isCompetitionListLoading: false,
  eventEnrolmentList: [] as EventEnrolment[],
  eventDetails: {
    eventId: '' as number | '',
    eventName: '',
    eventDescription: '',
    backgroundUri: '',
    eventStatus: '' as MusicEvent['eventStatus'] | '',
    eventDate: '',
    eventCategory: '' as number | string,
    eventLinks: [] as EventResource[],
  },
  newEventEnrolment: {
    eventId: '' as number | '',
    eventName: '',
    eventDate: '',
    eventLocation: '',
    /** The event takes affiliation codes. */
    qrEnabled: false,
    subEvents: [] as SubEvent[],
    /** Whom a teacher can enrol. */
    studentList: [] as Candidate[],
    subEventId: '' as number | '',
    studentId: '' as number | '',
    affiliateCode: '',
    /** Once the student is enrolled. */
    eventEnrolmentId: '' as number | '',
  },
  editEventEnrolment: {
    eventEnrolmentId: '' as number | '',
    eventName: '',
    subEventName: '',
    ageGroupName: '',
    ageUpper: null as number | null,
    ageLower: null as number | null,
    musicGroupName: '',
    duration: '' as number | '',
    firstName: '' as string | null,
    lastName: '' as string | null,
    studentId: '' as number | '',
    genres: [] as { key: number; label: string }[],
    genreId: null as number | null,
    musicTitle: '' as string | null,
    videoLink: '' as string | null,
    videoFilePath: '',
    videoFileHash: '' as string | undefined,
    videoThumbnailPath: '',
    /** The chosen video is as small as it gets. */
    isVideoCompressed: true,
    photoIdUrl: '' as string | null,
    photoIdFilePath: '',
    /** The performance as the server has it, as far as is known here; null is what has been decided here. */
    saved: { genreId: null as number | null, musicTitle: '' as string | null, videoLink: '' as string | null },
    error: { genreId: '', musicTitle: '', photoIdFilePath: '', videoFilePath: '' },
  },
};

export const event = slice(initialState, ({ on, set, setIn, errorIn, reset }) => ({
  updateEventStates: set(),
  updateEventDetailsState: setIn('eventDetails'),
  resetEventDetailsState: reset('eventDetails'),
  setEventToEnrol: on<EventForEnrolment>((state, { id: eventId, qrEnabled, ...event }) => {
    state.newEventEnrolment = {
      ...initialState.newEventEnrolment,
      ...event,
      eventId,
      qrEnabled: qrEnabled === 1,
    };
  }),
  updateNewEventEnrolmentState: setIn('newEventEnrolment'),
  resetNewEventEnrolmentState: reset('newEventEnrolment'),
  setEventEnrolment: on<EventEnrolmentDetails>((state, { id: eventEnrolmentId, ...enrolment }) => {
    state.editEventEnrolment = { ...initialState.editEventEnrolment, ...enrolment, eventEnrolmentId };
  }),
  /** Takes in what others have changed since. */
  mergeEventEnrolment: on<Partial<typeof initialState.editEventEnrolment>>(({ editEventEnrolment }, details) => {
    Object.assign(editEventEnrolment, details);
  }),
  updateEditEventEnrolmentState: setIn('editEventEnrolment'),
  updateEditEventEnrolmentError: errorIn('editEventEnrolment'),
  resetEditEventEnrolmentState: reset('editEventEnrolment'),
}));
