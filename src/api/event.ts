import type { STRING } from '@/constants/values';
import { form, pictureFile, platform, returns } from './endpoint';
import type { Candidate } from './user';

const { get, post } = platform;

/** "IBG": a background picture; "LEV": a page about the event, with the text of its button. */
export type EventResource = { id: number; resourceType: string; resourceName: string; link: string };

/** A competition or an audition. */
export type MusicEvent = {
  id: number;
  eventName: string;
  eventDescription: string;
  eventDate?: string | null;
  /** "s" upcoming, "a" open for enrolment, "c" past. */
  eventStatus: 's' | 'a' | 'c';
  /** 1 competition, 2 audition. */
  eventCategory: number | string;
  resources?: EventResource[];
};

type AgeGroup = { ageLower: number | null; ageUpper: number | null; ageGroupName: string };

/** A category in which students enrol. `duration` is the longest performance in minutes. */
export type SubEvent = AgeGroup & {
  key: number;
  label: string;
  musicGroupName: string;
  duration: number;
  price: number;
  currencyCode: string;
};

export type EventForEnrolment = {
  id: number;
  eventName: string;
  eventDate: string;
  eventLocation: string;
  /** 1 for an event that takes affiliation codes. */
  qrEnabled: number;
  subEvents: SubEvent[];
  studentList: Candidate[];
};

type EnrolmentStatus = keyof typeof STRING.EXAM_STATUS | '' | null;

/** An enrolment as the list shows it. */
export type EventEnrolment = AgeGroup & {
  id: number;
  eventName: string;
  subEventName: string;
  musicGroupName: string;
  enrolmentDateTime: string;
  enrolmentStatus: EnrolmentStatus;
  firstName: string | null;
  lastName: string | null;
};

export type EventEnrolmentDetails = AgeGroup & {
  id: number;
  eventId: number;
  enrolmentStatus: EnrolmentStatus;
  eventName: string;
  eventLocation: string;
  eventDate: string;
  subEventId: number;
  subEventName: string;
  ageGroupId: number;
  musicGroupId: number;
  musicGroupName: string;
  duration: number;
  genres: { key: number; label: string }[];
  genreId: number | null;
  musicTitle: string | null;
  videoLink: string | null;
  photoIdUrl: string | null;
  studentId: number;
  firstName: string | null;
  lastName: string | null;
};

type Events = { events: MusicEvent[] };

export const getHomeEventList = get('events?type=home', returns<Events>);
export const getAllEventList = get('events', returns<{ currentEvents: MusicEvent[]; pastEvents: MusicEvent[] }>);
export const getCurrentEventList = get('events?type=current', returns<Events>);
export const getPastEventList = get('events?type=past', returns<Events>);
export const getAuditionList = get('events?type=audition', returns<Events>);
export const getCompetitionList = get('events?type=competition', returns<Events>);
export const getAuditionListWithResources = get('events/resources?type=audition', returns<Events>);
export const getCompetitionListWithResources = get('events/resources?type=competition', returns<Events>);
export const getEventResources = get('event/{eventId}/resources', returns<{ resources: EventResource[] }>);

/** `afCode` is an affiliation code. A category without a fee needs no nonce. */
type NewEnrolment = { subEventId: number | string; afCode: string; paymentMethodNonce?: string };

export const getEventDetailsForEnrolment = get(
  'event/{eventId}?country={country}',
  returns<{ event: EventForEnrolment }>,
);
export const checkAffiliateCodeValidity = post(
  'event/affiliate-code/validate',
  ({ affiliateCode }: { affiliateCode: string }) => ({ afCode: affiliateCode }),
  returns<{ valid: boolean }>,
);
export const enrolEventForStudent = post(
  'student/event-enrolment',
  ({ subEventId, afCode, paymentMethodNonce }: NewEnrolment, { country }) => ({
    subEventId,
    afCode,
    paymentMethodNonce,
    country,
  }),
  returns<{ eventEnrolmentId: number }>,
);
export const enrolEventForTeacher = post(
  'teacher/event-enrolment',
  (
    { subEventId, afCode, paymentMethodNonce, studentId }: NewEnrolment & { studentId: number | string },
    { country },
  ) => ({ subEventId, afCode, paymentMethodNonce, studentId, country }),
  returns<{ eventEnrolmentId: number }>,
);

type EnrolmentForm = {
  videoLink?: string | null;
  genreId?: number | string | null;
  musicTitle?: string | null;
  photoIdFilePath?: string | null;
};

const details = ({ videoLink, genreId, musicTitle, photoIdFilePath }: EnrolmentForm) =>
  form({
    videoLink: videoLink || '',
    genreId: genreId ?? '',
    musicTitle: musicTitle || '',
    photoId: photoIdFilePath ? pictureFile(photoIdFilePath) : null,
  });

export const getEventEnrolmentList = get('event-enrolments', returns<{ eventEnrolmentList: EventEnrolment[] }>);
export const getEventEnrolmentDetailsForEdit = get(
  'event-enrolment/{eventEnrolmentId}',
  returns<{ eventEnrolment: EventEnrolmentDetails }>,
);
export const updateEventEnrolmentDetails = post('event-enrolment/{eventEnrolmentId}', details, returns<unknown>);
export const submitEventEnrolmentDetails = post(
  'event-enrolment/{eventEnrolmentId}?submit=true',
  details,
  returns<unknown>,
);
