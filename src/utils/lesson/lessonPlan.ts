import { day, type DateValue } from '@/utils/time/day';
import { timesOf, type Span } from './freeTimes';
import { isWithinOneDay } from './lessonTimes';
import { roundUpDateTime } from '@/utils/time/slotTimes';

/** What a form asks about the times of a lesson. Its date, its end and its last day follow from these. */
export type Plan = {
  start: Date;
  minutes: number;
  /** 0 once, null daily, 1 each Sunday to 7 each Saturday. */
  repeat: number | null;
  /** The end of the last day of a plan that repeats. */
  until: Date | null;
};

/** The first start that a day offers: of today the next five minutes, of others midnight. */
export const earliestOn = (date: DateValue, now: DateValue = new Date()) =>
  roundUpDateTime(day(date).isSame(day(now), 'day') ? now : day(date).startOf('day'), 5);

/** A plan for another day begins anew. */
export const planOn = (date: DateValue, minutes: number, now?: DateValue): Plan => ({
  start: earliestOn(date, now),
  minutes,
  repeat: 0,
  until: null,
});

/** Proposes half a year. */
export const repeated = (plan: Plan, repeat: Plan['repeat']): Plan => ({
  ...plan,
  repeat,
  until: repeat === 0 ? null : day(plan.start).add(6, 'month').endOf('day').toDate(),
});

export const endOf = ({ start, minutes }: Pick<Plan, 'start' | 'minutes'>) =>
  day(start).add(minutes, 'minute').toDate();

/** The plan as the server takes it. Once and daily differ by the last day alone, which never lies before the first end. */
export function toTimes(plan: Plan) {
  const { start, repeat, until } = plan;
  const endTime = endOf(plan);
  const lastDay = until ?? day(start).endOf('day').toDate();
  return {
    startTime: start,
    endTime,
    startDate: day(start).startOf('day').toDate(),
    endDate: lastDay < endTime ? endTime : lastDay,
    recurringDay: repeat || null,
  };
}

type Times = Record<'startTime' | 'endTime' | 'startDate' | 'endDate', DateValue> & { recurringDay: number | null };

/** The plan of a lesson that exists, by this phone's clock: early on a Monday in Melbourne is a Sunday in London. */
export function toPlan({ startTime, endTime, startDate, endDate, recurringDay }: Times): Plan {
  const window = { start_date_time: startDate, end_date_time: endDate, start_time: startTime, end_time: endTime };
  const firstOn = (recurring_day: number | null) => timesOf({ ...window, recurring_day })[0]?.start;
  const isOnce = !recurringDay && isWithinOneDay({ start: startDate, end: endDate });
  return {
    // The start may tell the time of day alone.
    start: firstOn(null) ?? day(startTime).toDate(),
    minutes: day(endTime).diff(startTime, 'minute'),
    repeat: isOnce ? 0 : recurringDay && (firstOn(recurringDay)?.getDay() ?? recurringDay - 1) + 1,
    until: isOnce ? null : day(endDate).toDate(),
  };
}

/** The same weekday and time again: a week later, or the first that is still to come. */
export function sameAgain({ start, end }: Span, now: DateValue = new Date()): Span {
  const inWeeks = (weeks: number) => day(start).add(weeks, 'week');
  let weeks = Math.max(1, day(now).diff(start, 'week'));
  while (!inWeeks(weeks).isAfter(now)) weeks++;
  return {
    start: inWeeks(weeks).toDate(),
    end: inWeeks(weeks)
      .add(end.getTime() - start.getTime())
      .toDate(),
  };
}
