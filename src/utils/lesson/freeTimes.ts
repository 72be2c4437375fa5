import { LESSON_TYPE } from '@/constants/values';
import { day, type DateValue } from '@/utils/time/day';
import { clockOf, momentOf, shownBy } from '@/utils/time/clockOf';
import { roundUpDateTime } from '@/utils/time/slotTimes';
import { fillArray } from '@/utils/lists';
import { isWithinOneDay } from './lessonTimes';

export type Span = { start: Date; end: Date };
type Period = { start_date_time: DateValue; end_date_time: DateValue };

/** Open from `start_time` to `end_time` on each day of its period, or on one weekday of it: 1 Sunday to 7 Saturday. */
export type Window = Period & { start_time: DateValue; end_time: DateValue; recurring_day?: number | null };
export type Slot = Window & { min_duration?: number | null; lesson_type_id?: number | null };

/** A lesson that is over may have ended early, so it takes nothing of what begins after it did. */
export type Taken = Period & { isOver?: boolean };

/** A time that can be booked, with the slot that it belongs to. */
export type FreeTime<Item> = Span & {
  slot: Item;
  /** Its number in the calendar. */
  id: number;
  /** A booking has left it of a longer time. */
  isRest?: boolean;
};

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
export const minutesOf = ({ start, end }: Span) => (end.getTime() - start.getTime()) / MINUTE;
const toSpan = ({ start_date_time, end_date_time }: Period): Span => ({
  start: day(start_date_time).toDate(),
  end: day(end_date_time).toDate(),
});
export const overlap = (one: Span, other: Span) =>
  one.start.getTime() < other.end.getTime() && other.start.getTime() < one.end.getTime();

/** Every time at which the window is open. It keeps its weekday and time of day where its period was made. */
export function timesOf({ start_time, end_time, recurring_day, ...period }: Window): Span[] {
  const { start: first, end: last } = toSpan(period);
  const length = day(end_time).diff(start_time);
  const toTime = (start: Date): Span => ({ start, end: new Date(start.getTime() + length) });
  const isOnce = isWithinOneDay({ start: first, end: last });
  const told = day(start_time).toDate();
  if (isOnce && !recurring_day && told >= first && told <= last) return [toTime(told)];

  const clock = clockOf({ start: first, end: last });
  const [firstDay, lastDay] = [first, last].map(date => Math.floor(shownBy(clock, date.getTime()) / DAY));
  const timeOfDay = shownBy(clock, day(start_time).valueOf()) % DAY;

  const times: Span[] = [];
  for (let days = firstDay; days <= lastDay && !(isOnce && times.length); days++) {
    const start = momentOf(days * DAY + timeOfDay, clock);
    const isItsDay = !recurring_day || new Date(days * DAY).getUTCDay() + 1 === recurring_day;
    if (isItsDay && start >= first && start <= last) times.push(toTime(start));
  }
  return times;
}

/** What a taken time leaves of others. */
export const without = (times: Span[], taken: Span) =>
  times.flatMap(time =>
    overlap(time, taken)
      ? [
          { start: time.start, end: taken.start },
          { start: taken.end, end: time.end },
        ].filter(({ start, end }) => start < end)
      : [time],
  );

/**
 * What the notice leaves of a time: it begins on the next quarter of an hour, if that is long enough. A lesson that has begun
 * for whoever comes needs none.
 */
function afterNotice(time: Span, { min_duration, lesson_type_id }: Slot, earliest: Date): Span[] {
  if (time.start >= earliest || lesson_type_id === LESSON_TYPE.IMMEDIATE) return [time];
  const left = { start: roundUpDateTime(earliest, 15), end: time.end };
  // Days that end at 23:59 lack a minute.
  return left.start < left.end && minutesOf(left) >= (min_duration ?? 0) - 1 ? [left] : [];
}

/**
 * What can be booked of the slots beside the times that are taken, in order of its start. The price of a slot is for its
 * `min_duration`, which what a booking leaves has to last. The slot itself may be shorter.
 */
export function freeTimes<Item extends Slot>(
  slots: readonly Item[],
  taken: readonly Taken[],
  earliest = new Date(0),
): FreeTime<Item>[] {
  const spans = taken.map(period => ({ ...toSpan(period), isOver: period.isOver }));
  const times = slots.flatMap(slot =>
    timesOf(slot).flatMap(time => afterNotice(time, slot, earliest).map(open => ({ ...open, slot }))),
  );
  let id = times.length;
  const free = times.flatMap(({ slot, ...time }, place): FreeTime<Item>[] => {
    const clashes = spans.filter(span => overlap(span, time) && !(span.isOver && span.start < time.start));
    if (!clashes.length) return [{ ...time, slot, id: place + 1 }];
    return clashes
      .reduce<Span[]>(without, [time])
      .filter(piece => minutesOf(piece) >= (slot.min_duration || Infinity))
      .map(piece => ({ ...piece, slot, id: ++id, isRest: true }));
  });
  return free.sort(byStart);
}
const byStart = (one: Span, other: Span) => one.start.getTime() - other.start.getTime();

/**
 * Where a booking can begin within a free time, and how many minutes it can last from `start`: by quarters of an hour,
 * up to the end. A meet is booked as a whole.
 */
export function choicesIn(
  free: Span & { slot: { slot_type: 's' | 'ms'; min_duration?: number | null } },
  start: Date = free.start,
) {
  const whole = Math.floor(minutesOf(free));
  const shortest = free.slot.slot_type === 's' ? Math.min(free.slot.min_duration || whole, whole) : whole;
  const left = Math.floor(minutesOf({ start, end: free.end }));
  return {
    starts: fillArray(0, whole - shortest, 15).map(minutes => new Date(free.start.getTime() + minutes * MINUTE)),
    lengths: [...fillArray(shortest, left - 1, 15), left],
  };
}

type Divisible = Parameters<typeof choicesIn>[0];

/** How long a booking from `start` can last, if so many minutes are wanted. */
export function lengthIn(free: Divisible, wanted: number, start?: Date) {
  const { lengths } = choicesIn(free, start);
  return lengths.findLast(length => length <= wanted) ?? lengths[0];
}

/**
 * The minutes to propose of a free time: all of it while it holds a single lesson, and else the shortest. A lesson that has
 * begun is for whoever takes all of it.
 */
export function proposedLength(free: Divisible & { slot: { lesson_type_id: number | null } }) {
  const { lengths } = choicesIn(free);
  const [shortest, whole] = [lengths[0], lengths.at(-1)!];
  // Days that end at 23:59 lack a minute.
  return whole + 1 < 2 * shortest || free.slot.lesson_type_id === LESSON_TYPE.IMMEDIATE ? whole : shortest;
}

type Bookable<Price> = {
  slot_id: number | null;
  slot_type: 's' | 'ms';
  meet_schedule_id: number | null;
  lesson_id: number | null;
  min_duration: number;
  price: Price;
};

/** The slot of a lesson as calendars have it, beside those of meets. */
export const besideMeets = <LessonSlot extends { id: number }>(slot: LessonSlot) => ({
  ...slot,
  slot_id: slot.id,
  slot_type: 's' as const,
  meet_schedule_id: null,
});

/** A free time as it is booked. */
export const toChosen = <Price>({ start, end, slot, id }: Span & { slot: Bookable<Price>; id?: number }) => ({
  id,
  date: start,
  startDateTime: start,
  endDateTime: end,
  duration: Math.floor(minutesOf({ start, end })),
  slotId: slot.slot_id,
  slotType: slot.slot_type,
  meetScheduleId: slot.meet_schedule_id,
  lessonId: slot.lesson_id,
  minDuration: slot.min_duration,
  price: slot.price,
});

type Booking<Item> = {
  slots: readonly Item[];
  unavailableSlots: readonly Period[];
  bookingMinimumBufferInHr: number;
};

/** What can be booked with a teacher. Beside lessons that are `chosen` already only lessons can be. */
export function openTimes<Item extends Slot & { slot_type: 's' | 'ms' }>(
  { slots, unavailableSlots, bookingMinimumBufferInHr }: Booking<Item>,
  now: Date,
  chosen?: readonly { startDateTime: Date; endDateTime: Date }[],
) {
  const taken = chosen?.map(({ startDateTime, endDateTime }) => ({
    start_date_time: startDateTime,
    end_date_time: endDateTime,
  }));
  return freeTimes(
    taken ? slots.filter(({ slot_type }) => slot_type === 's') : slots,
    [...unavailableSlots, ...(taken ?? [])],
    day(now).add(bookingMinimumBufferInHr, 'hour').toDate(),
  );
}
