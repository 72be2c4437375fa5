import { day, type DateValue } from './day';

type Window = {
  /** The first and the last moment at which the window may open. */
  start_date_time: DateValue;
  end_date_time: DateValue;
  /** Its time of day. */
  start_time: DateValue;
  end_time: DateValue;
  /** 1 Sunday to 7 Saturday; without it the window opens daily. */
  recurring_day?: number | null;
};

/** The next time of a window that opens again and again, or null after its last one. One that has begun still counts with `mayHaveBegun`. */
export function getFirstAvailableSlot({ start_date_time, end_date_time, start_time, end_time, recurring_day }: Window, { mayHaveBegun = false } = {}, now: DateValue = new Date()) {
  const time = day(start_time);
  const length = day(end_time).diff(time, 'minute');
  let start = day(start_date_time).hour(time.hour()).minute(time.minute()).second(time.second()).millisecond(time.millisecond());

  for (; start.valueOf() <= day(end_date_time).valueOf(); start = start.add(1, 'day')) {
    const end = start.add(length, 'minute');
    const isOver = (mayHaveBegun ? end : start).isBefore(day(now));
    const isItsDay = !recurring_day || start.day() + 1 === recurring_day;
    if (!isOver && isItsDay && !start.isBefore(day(start_date_time))) return { startTime: start.toDate(), endTime: end.toDate() };
  }
  return null;
}
