import { LEAST_OF_BOOKING } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { hasPassed, type Plan } from '@/utils/lesson/lessonPlan';
import { day } from '@/utils/time/day';

/** Says who can book a lesson to which nobody is invited. Who doesn't know the teacher has to book ahead. */
export function openTo(plan: Plan, now: Date) {
  const { bookingMinimumBufferInHr: hours } = LEAST_OF_BOOKING;
  const isSoon = plan.repeat === 0 && !hasPassed(plan, now) && day(plan.start).diff(now, 'hour') < hours;
  return isSoon ? fillIn(messages.onlyOwnStudentsCanBook, hours) : labels.openForAnyoneToBook;
}
