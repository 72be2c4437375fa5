import { getFirstAvailableSlot } from './firstAvailableSlot';

const at = (date: string, time: string) => new Date(`2026-03-${date}T${time}:00`);
/** From the 2nd, a Monday, to the 20th, from 16:00 to 17:30. */
const window = {
  start_date_time: at('02', '16:00'),
  end_date_time: at('20', '23:59'),
  start_time: at('02', '16:00'),
  end_time: at('02', '17:30'),
};

test.each([
  { what: "a daily window before today's start", now: at('05', '12:00'), starts: at('05', '16:00') },
  { what: 'one that has begun today', now: at('05', '16:30'), starts: at('06', '16:00') },
  { what: 'one that may have begun', now: at('05', '16:30'), mayHaveBegun: true, starts: at('05', '16:00') },
  { what: 'a weekly window, a day late', now: at('05', '12:00'), recurring_day: 4, starts: at('11', '16:00') },
  { what: 'a window whose days are to come', now: new Date('2026-02-01T12:00:00'), starts: at('02', '16:00') },
  { what: 'a weekly window without a day left', now: at('19', '12:00'), recurring_day: 4, starts: null },
])('$what', ({ now, mayHaveBegun, recurring_day, starts }) => {
  const slot = getFirstAvailableSlot({ ...window, recurring_day }, { mayHaveBegun }, now);
  expect(slot?.startTime ?? null).toEqual(starts);
  if (slot) expect(slot.endTime.getTime() - slot.startTime.getTime()).toBe(90 * 60_000);
});
