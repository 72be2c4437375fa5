import { findSlot, isSlotOverlap, isSlotOverlapForBooking } from './slotPieces';

/** A time of 5 March 2026, or of another day of that month. */
const at = (time: string, day = 5) => {
  const [hour, minute = 0] = time.split(':').map(Number);
  return new Date(2026, 2, day, hour, minute);
};
const span = (times: string, day?: number) => {
  const [start, end] = times.split('-');
  return { start: at(start, day), end: at(end, day) };
};
const pieces = (...times: string[]) =>
  times.map(each => ({ newStartTime: span(each).start, newEndTime: span(each).end }));

test.each([
  ['12-13', 30, false, []],
  ['9-10', 30, false, []],
  ['10:30-11', 30, true, ['10-10:30', '11-12']],
  ['10:30-11', 45, true, ['11-12']],
  ['10:30-11', undefined, true, []],
  ['9:30-11', 30, true, ['11-12']],
  ['11-13', 30, true, ['10-11']],
  ['9-13', 30, true, []],
])('a booking of %s and at least %s minutes leave of a slot from 10 to 12', (booking, minDuration, isOverlap, left) => {
  const result = { isOverlap, leftoverTimeSlots: pieces(...left) };
  expect(isSlotOverlap(span('10-12'), span(booking), minDuration)).toEqual(result);
  expect(isSlotOverlap(span('10-12'), span(booking, 31), minDuration)).toEqual(result);
});

test.each([
  ['12-13', false, []],
  ['10:30-11', true, ['10-10:30', '11-12']],
  ['11-12', true, ['10-11']],
  ['10-11', true, ['11-12']],
  ['10-12', true, []],
  ['9:30-10:30', true, []],
])('choosing %s leaves of a slot from 10 to 12', (chosen, isOverlap, left) => {
  expect(isSlotOverlapForBooking(span('10-12'), span(chosen))).toEqual({
    isOverlap,
    leftoverTimeSlots: pieces(...left),
  });
});

test('a request finds its slot without touching the calendar', () => {
  const slot = Object.freeze({ slotId: 7, startTime: at('10'), endTime: at('10:45') });
  const calendar = { '2026-03-05': [{ ...slot, startTime: at('9') }, slot] };
  expect(findSlot(calendar, { start_date_time: at('10').toISOString() })).toEqual({
    slotId: 7,
    startDateTime: at('10'),
    endDateTime: at('10:45'),
    duration: 45,
  });
  expect(findSlot(calendar, { start_date_time: at('11') })).toBeUndefined();
  expect(findSlot(calendar, { start_date_time: at('10', 6) })).toBeUndefined();
});
