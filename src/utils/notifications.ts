import { formatUTCToLocalNaturalDateTime } from '@/utils/time/dates';
import { day, type DateValue } from '@/utils/time/day';

export const isLessonRelatedNotificationType = (typeId: number) => [27, 28, 29, 34, 35, 36].includes(typeId);

type Seen = { lastSeenDateTime?: DateValue; latestNotification?: { created_at: DateValue } | null };

/** Whether the latest notification came after the user last looked. */
export const hasNewNotification = ({ lastSeenDateTime, latestNotification }: Seen) =>
  day(latestNotification?.created_at).isAfter(day(lastSeenDateTime));

/** The text with each UTC date that it holds in braces shown in local time. */
export const formatStringWithISODateSubstring = (text?: string | null) =>
  (text ?? '').replace(/\{([^{}]*)\}/g, (_, date) => formatUTCToLocalNaturalDateTime(date));
