import { INTEGER } from '@/constants/values';
import { isPastNHourFromNow } from '@/utils/time/durations';
import { formatUTCToLocalNaturalDateTime } from '@/utils/time/dates';
import { utcDay, type DateValue } from '@/utils/time/day';

/** The server numbers the types of its notifications. These names say what the app tells apart. */
const types = {
  video: [1],
  announcement: [2],
  studentBooking: [4, 5, 6, 8],
  hostedMeet: [7, 11],
  teacherBooking: [9, 15],
  wallet: [10, 17, 23, 25, 37],
  booking: [12, 16, 38],
  withdrawal: [13, 14],
  managedSchool: [18, 19, 20],
  school: [21],
  schoolApplicants: [22],
  review: [24],
  lessonToReview: [26],
  lessonRequest: [27],
  answeredLessonRequest: [28],
  freeTeacher: [29],
  endorsement: [30],
  chat: [33],
  newTime: [34, 35, 36],
  otherNewTime: [39],
} satisfies Record<string, number[]>;

export type NotificationType = keyof typeof types;

/** A number as its name, if the app knows it. Pushes may bring it as text. */
export const notificationType = (id: number | string | null | undefined) =>
  (Object.keys(types) as NotificationType[]).find(name => types[name].includes(Number(id)));

/** A number that stands for the name. */
export const notificationTypeId = (type: NotificationType) => types[type][0];

const aboutLessons: (NotificationType | undefined)[] = [
  'lessonRequest',
  'answeredLessonRequest',
  'freeTeacher',
  'newTime',
];
export const isLessonRelatedNotificationType = (id: number) => aboutLessons.includes(notificationType(id));

type Notice = { notification_type_id: number; created_at: DateValue; read_status: boolean | number | string };

/** Whether a notification about requests for lessons and times still matters: to teachers for a day, to others until it is read. */
export const isOpenLessonNotice = (notice: Notice, isTeacher: boolean, now: Date) =>
  isLessonRelatedNotificationType(notice.notification_type_id) &&
  (isTeacher
    ? isPastNHourFromNow(utcDay(notice.created_at), INTEGER.LESSON_NOTIF_HOUR_OFFSET, now)
    : !Number(notice.read_status));

type Seen = { lastSeenDateTime?: DateValue | null; latestNotification?: { created_at: DateValue } | null };

/** Whether the latest notification came after the user last looked. */
export const hasNewNotification = ({ lastSeenDateTime, latestNotification }: Seen) =>
  lastSeenDateTime === null
    ? Boolean(latestNotification)
    : utcDay(latestNotification?.created_at).isAfter(utcDay(lastSeenDateTime));

/** The text with each UTC date that it holds in braces shown in local time. */
export const formatStringWithISODateSubstring = (text?: string | null) =>
  (text ?? '').replace(/\{([^{}]*)\}/g, (_, date) => formatUTCToLocalNaturalDateTime(date));
