import { day, type DateValue } from '@/utils/time/day';
import { timesOf, type Span } from './freeTimes';
import { clockOf, here, momentOf, shownBy, type Clock } from '@/utils/time/clockOf';
import { atTimeOf } from '@/utils/time/timeChoices';
import { getNextDayOfWeek, minutesAfter, roundUpDateTime } from '@/utils/time/slotTimes';

/** What a form asks about the times of a lesson. Its date, its end and its last day follow from these. */
export type Plan = {
  start: Date;
  minutes: number;
  /** 0 once, null daily, 1 each Sunday to 7 each Saturday. */
  repeat: number | null;
  /** The end of the last day of a plan that repeats. */
  until: Date | null;
  /** Nobody has chosen the start: it moves on with the time. */
  isProposed?: boolean;
  /** As what it is offered already, if it is. */
  offered?: 'once' | 'series';
  /** That of the place where the lesson was offered, if not here. Its days begin at midnight there. */
  clock?: Clock;
};

/** The first start that a day offers: of today the next five minutes, of others midnight. */
export const earliestOn = (date: DateValue, now: Date) =>
  roundUpDateTime(day(date).isSame(day(now), 'day') ? minutesAfter(now, 1) : day(date).startOf('day'), 5);

/** A plan for another day begins anew. */
export const planOn = (date: DateValue, minutes: number, now: Date): Plan => ({
  start: earliestOn(date, now),
  minutes,
  repeat: 0,
  until: null,
  isProposed: true,
});

/** Once, at the time that a student has asked for, or as soon as possible. */
export function planFor(
  request: Record<'start_date_time' | 'end_date_time', DateValue> | undefined,
  minutes: number,
  now: Date,
): Plan {
  const start = day(request?.start_date_time);
  if (!request || !start.isAfter(now)) return planOn(now, minutes, now);
  return { start: start.toDate(), minutes: day(request.end_date_time).diff(start, 'minute'), repeat: 0, until: null };
}

/** A series that is offered already goes on, so its first day may be over. Anything else stands with its first lesson. */
const goesOn = ({ offered, repeat }: Plan) => offered === 'series' && repeat !== 0;

/** Its first lesson, which can be some days after the first day. */
const firstOf = ({ start, repeat }: Plan) => (repeat ? getNextDayOfWeek(repeat, start) : start);

/** The earliest time of day that it can have. */
export const earliestFor = (plan: Plan, now: Date) =>
  goesOn(plan) ? day(plan.start).startOf('day').toDate() : earliestOn(firstOf(plan), now);

/** Whether it is too late to begin. */
export const hasPassed = (plan: Plan, now: Date) => !goesOn(plan) && !day(firstOf(plan)).isAfter(now);

/** The plan as it can be sent: a start that nobody has chosen keeps ahead of the time. */
export const upToDate = (plan: Plan, now: Date): Plan =>
  plan.isProposed && hasPassed(plan, now) ? { ...plan, start: earliestOn(now, now) } : plan;

/** Whether its weekday comes up before it ends. */
export const takesPlace = (plan: Plan) => !plan.until || firstOf(plan) <= plan.until;

/** Proposes half a year. A single time is the start, or the next one of a series that has begun. */
export function repeated(plan: Plan, repeat: Plan['repeat'], now: Date): Plan {
  const hasBegun = !day(plan.start).isAfter(now);
  const from = day(hasBegun ? now : plan.start);
  const until = from.add(6, 'month').endOf('day').toDate();
  if (repeat !== 0) return { ...plan, repeat, until };
  const times = hasBegun && plan.offered === 'series' ? startsOf(toTimes({ ...plan, until })) : [];
  return { ...plan, start: times.find(start => from.isBefore(start)) ?? plan.start, repeat, until: null };
}

/** Moves its first day. What doesn't go on begins anew. */
export function movedTo(date: Date, plan: Plan, now: Date): Plan {
  if (!goesOn(plan)) return planOn(date, plan.minutes, now);
  const moved = { ...plan, start: atTimeOf(date, plan.start) };
  return plan.until && plan.until >= earliestEnd(moved, now) ? moved : repeated(moved, plan.repeat, now);
}

/** The first day by whose end it can stop: after its start, and not over yet where it is offered. */
export function earliestEnd(plan: Plan, now: Date) {
  const second = day(plan.start).add(1, 'day');
  const until = (day(now).isAfter(second) ? day(now) : second).endOf('day');
  return (
    toTimes({ ...plan, until: until.toDate() }).endDate > day(now).toDate() ? until : until.add(1, 'day')
  ).toDate();
}

export const endOf = ({ start, minutes }: Pick<Plan, 'start' | 'minutes'>) =>
  day(start).add(minutes, 'minute').toDate();

const DAY = 24 * 3_600_000;

/** Early on a Monday in Melbourne is a Sunday in London: how many weekdays this phone is ahead of the clock. */
const weekdaysAhead = (clock: Clock, date: Date) =>
  date.getDay() - new Date(shownBy(clock, date.getTime())).getUTCDay();
const turned = (weekday: number, days: number) => ((weekday + days + 6) % 7) + 1;

/** The plan as the server takes it. Once and daily differ by the last day alone, which never lies before the first end. */
export function toTimes(plan: Plan) {
  const { start, repeat, until, clock = here } = plan;
  const endTime = endOf(plan);
  const timeOfDay = shownBy(clock, start.getTime()) % DAY;
  /** The midnight before the latest start until then, or some days after it. */
  const midnight = (latest: Date, later = 0) =>
    momentOf((Math.floor((shownBy(clock, latest.getTime()) - timeOfDay) / DAY) + later) * DAY, clock);
  const lastDay = new Date(midnight(until ?? start, 1).getTime() - 1);
  return {
    startTime: start,
    endTime,
    startDate: midnight(start),
    endDate: lastDay < endTime ? endTime : lastDay,
    recurringDay: repeat ? turned(repeat, -weekdaysAhead(clock, start)) : null,
  };
}

/** A lesson that takes place once, as it is sent. No screen uses it: their forms hold a `Plan`. */
export const getSlotDateTime = (start: DateValue, end: DateValue) => ({
  ...toTimes({ start: day(start).toDate(), minutes: day(end).diff(start, 'minute'), repeat: 0, until: null }),
  isRecurring: false,
});

type Times = Record<'startTime' | 'endTime' | 'startDate' | 'endDate', DateValue> & { recurringDay?: number | null };

const startsOf = ({ startTime, endTime, startDate, endDate, recurringDay }: Times) =>
  timesOf({
    start_date_time: startDate,
    end_date_time: endDate,
    start_time: startTime,
    end_time: endTime,
    recurring_day: recurringDay,
  }).map(({ start }) => start);

/** The plan of a lesson that exists, by the days and weekdays of this phone. */
export function toPlan(times: Times): Plan {
  const { startTime, endTime, startDate, endDate, recurringDay } = times;
  const days = startsOf({ ...times, recurringDay: null });
  // The start may tell the time of day alone.
  const start = days[0] ?? day(startTime).toDate();
  const clock = clockOf({ start: day(startDate).toDate(), end: day(endDate).toDate() });
  const isOnce = !recurringDay && days.length < 2;
  return {
    start,
    minutes: day(endTime).diff(startTime, 'minute'),
    repeat: isOnce ? 0 : recurringDay ? turned(recurringDay, weekdaysAhead(clock, start)) : null,
    until: isOnce
      ? null
      : day(days.at(-1) ?? endDate)
          .endOf('day')
          .toDate(),
    offered: isOnce ? 'once' : 'series',
    clock,
  };
}

/** Whether a slot without a weekday takes place daily, and if not, when its only day ends. No screen uses it beside `toPlan`. */
export function isRecurringNextDay({
  startDateTime: startDate,
  endDateTime: endDate,
  slotStart,
}: Record<'startDateTime' | 'endDateTime' | 'slotStart', DateValue>) {
  const { start, repeat } = toPlan({
    startDate,
    endDate,
    startTime: slotStart,
    endTime: slotStart,
    recurringDay: null,
  });
  const recurring = repeat === null;
  return { recurring, newEndDateTime: recurring ? null : day(start).endOf('day').toDate() };
}

/** The same weekday and time again: a week later, or the first that is still to come. */
export function sameAgain({ start, end }: Span, now: Date): Span {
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
