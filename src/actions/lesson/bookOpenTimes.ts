import type { ChosenSlot } from '@/api/lesson';
import { getMeetSchedulesForBooking } from '@/api/meet';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { openTimes } from '@/utils/lesson/freeTimes';
import { formatDayAndTimes } from '@/utils/time/dates';
import { orNull, wait } from '@/actions/request';
import { result, type Task } from '@/actions/results';
import { makeNewMeetBookingOrLessonBooking } from './payment';

type Choice = Parameters<typeof makeNewMeetBookingOrLessonBooking>[0] & {
  /** Whose calendar tells what is still open. */
  hostUserId?: number;
  keep: (left: ChosenSlot[]) => void;
};

/** Books and pays. After a refusal it says which of the times are no longer open, and keeps the others for another try. */
export const bookOpenTimes =
  ({ hostUserId, keep, ...choice }: Choice): Task =>
  async dispatch => {
    const end = await dispatch(makeNewMeetBookingOrLessonBooking(choice));
    if (end?.mode !== 'error' || !hostUserId) return end;

    const calendar = await dispatch(wait(getMeetSchedulesForBooking({ hostUserId }))).catch(orNull);
    if (!calendar) return end;
    const open = openTimes(calendar, new Date());
    const isOpen = ({ slotId, meetScheduleId, startDateTime, endDateTime }: ChosenSlot) =>
      open.some(
        ({ slot, start, end: until }) =>
          slot.slot_id === slotId &&
          slot.meet_schedule_id === meetScheduleId &&
          start <= startDateTime &&
          endDateTime <= until,
      );
    const left = choice.selectedSlots.filter(isOpen);
    const taken = choice.selectedSlots.filter(time => !left.includes(time));
    if (!taken.length) return end;

    keep(left);
    const times = taken.map(({ startDateTime, endDateTime }) => formatDayAndTimes(startDateTime, endDateTime));
    const text = fillIn(messages.timesNoLongerOpen, times.join('\n'));
    return result('alert', labels.bookLesson, left.length ? `${text}\n\n${messages.othersStillChosen}` : text, {
      canRepeat: left.length > 0,
    });
  };
