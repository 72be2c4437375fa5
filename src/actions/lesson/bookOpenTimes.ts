import { untilGivenUp } from '@/api/client';
import type { ChosenSlot } from '@/api/lesson';
import { getMeetSchedulesForBooking } from '@/api/meet';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { openTimes } from '@/utils/lesson/freeTimes';
import { formatDayAndTimes } from '@/utils/time/dates';
import { inTime, orNull, wait } from '@/actions/request';
import { result, type Task } from '@/actions/results';
import { makeNewMeetBookingOrLessonBooking } from './payment';

type Offers = {
  /** Whose calendar tells what is still open. */
  hostUserId?: number;
  /** Or the link that has offered the only time. */
  isOffered?: () => Promise<boolean>;
};
type Choice = Offers & { selectedSlots: ChosenSlot[]; keep: (left: ChosenSlot[]) => void };

/** Says which of the times are no longer open, and keeps the others. Gives null if all are, or where nobody can tell. */
export const findTaken =
  ({ selectedSlots, keep, ...offers }: Choice): Task =>
  async dispatch => {
    const left = await dispatch(wait(inTime(untilGivenUp(openOf(selectedSlots, offers))))).catch(orNull);
    if (!left || left.length === selectedSlots.length) return null;
    keep(left);
    return noLongerOpen(selectedSlots, left);
  };

/** Books and pays. After a refusal it says which of the times are no longer open. */
export const bookOpenTimes =
  (order: Choice & Parameters<typeof makeNewMeetBookingOrLessonBooking>[0]): Task =>
  async dispatch => {
    const end = await dispatch(makeNewMeetBookingOrLessonBooking(order));
    return end?.mode === 'error' ? ((await dispatch(findTaken(order))) ?? end) : end;
  };

async function openOf(chosen: ChosenSlot[], { hostUserId, isOffered }: Offers) {
  if (isOffered) return (await isOffered()) ? chosen : [];
  if (!hostUserId) return chosen;
  const open = openTimes(await getMeetSchedulesForBooking({ hostUserId }), new Date());
  return chosen.filter(({ slotId, meetScheduleId, startDateTime, endDateTime }) =>
    open.some(
      ({ slot, start, end: until }) =>
        slot.slot_id === slotId &&
        slot.meet_schedule_id === meetScheduleId &&
        start <= startDateTime &&
        endDateTime <= until,
    ),
  );
}

/** Says which of the chosen times others have booked. */
export function noLongerOpen(chosen: ChosenSlot[], left: ChosenSlot[] = []) {
  const taken = chosen.filter(time => !left.includes(time));
  const times = taken.map(({ startDateTime, endDateTime }) => formatDayAndTimes(startDateTime, endDateTime));
  const text = fillIn(messages.timesNoLongerOpen, times.join('\n'));
  return result('alert', labels.bookLesson, left.length ? `${text}\n\n${messages.othersStillChosen}` : text, {
    canRepeat: left.length > 0,
  });
}
