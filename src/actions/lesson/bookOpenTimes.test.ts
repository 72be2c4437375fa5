import { connect } from '@/api/endpoint';
import type { ChosenSlot } from '@/api/lesson';
import { messages } from '@/i18n/messages';
import { store } from '@/store';
import { toChosen } from '@/utils/lesson/freeTimes';
import { bookOpenTimes } from './bookOpenTimes';
import { isLessonOffered } from './sharedLesson';

const at = (time: string) => new Date(`2099-03-02T${time}`);
const period = (start: string, end: string) => ({
  start_date_time: at(start).toISOString(),
  end_date_time: at(end).toISOString(),
});
/** An afternoon for lessons of half an hour. */
const slot = {
  ...period('00:00', '23:59'),
  start_time: at('14:00').toISOString(),
  end_time: at('18:00').toISOString(),
  recurring_day: null,
  slot_id: 1,
  slot_type: 's' as const,
  meet_schedule_id: null,
  lesson_id: 1,
  lesson_type_id: 2,
  min_duration: 30,
  price: { fee: 20, platformFee: 0, gst: 0, totalFee: 20, currencyCode: 'AUD', rate: 1 },
};
const [early, late] = [
  ['14:00', '14:30'],
  ['16:00', '16:30'],
].map(([start, end]) => toChosen({ start: at(start), end: at(end), slot }));

test.each<[string, object[], ChosenSlot[] | undefined, string, boolean | undefined]>([
  ['one is taken', [period('15:45', '16:15')], [early], '04:00pm', true],
  ['both are taken', [period('14:00', '18:00')], [], '02:00pm', false],
  ['their calendar still has both', [], undefined, messages.mayBeBooked, undefined],
])('a refusal of two lessons: %s', async (_, unavailableSlots, left, told, canRepeat) => {
  jest.spyOn(console, 'warn').mockImplementation();
  connect(async ({ method }, path) => {
    if (method === 'POST') throw 409;
    return path.includes('meet-schedules?')
      ? { slots: [slot], unavailableSlots, bookingMinimumBufferInHr: 24 }
      : { bookingSlots: { data: [] }, meets: [], slots: [], bookedSlots: [] };
  });
  const keep = jest.fn();
  const choice = { selectedSlots: [early, late], teacherName: 'Daniel Okafor', onBooked: jest.fn() };
  const end = await store.dispatch(bookOpenTimes({ ...choice, hostUserId: 2, keep }));
  expect(end?.content).toContain(told);
  expect(end?.canRepeat).toBe(canRepeat);
  expect(keep.mock.calls).toEqual(left ? [[left]] : []);
});

test.each<[string, object | number, string]>([
  ['somebody else has it', 404, '02:00pm'],
  ['it offers a later time', { slot: { ...slot, start_time: at('15:00').toISOString() } }, '02:00pm'],
  [
    'it offers an earlier time again',
    { slot: { ...slot, start_time: at('13:00').toISOString() } },
    messages.mayBeBooked,
  ],
  [
    'it offers an earlier time, and its calendar shows this one as taken',
    { slot: { ...slot, start_time: at('13:00').toISOString() }, unavailableSlots: [period('14:00', '14:30')] },
    '02:00pm',
  ],
  ['its calendar shows it as taken', { slot, unavailableSlots: [period('14:00', '14:30')] }, '02:00pm'],
  ['it still offers the lesson', { slot }, messages.mayBeBooked],
  ['the user has booked it', { bookingSlot: { id: 1 } }, messages.mayBeBooked],
  ['it has no answer', 500, messages.mayBeBooked],
])('a refusal of a lesson that was shared by link: %s', async (_, answer, told) => {
  jest.spyOn(console, 'warn').mockImplementation();
  connect(async ({ method }, path) => {
    if (method === 'POST') throw 409;
    if (!path.includes('/slots')) return { bookingSlots: { data: [] }, meets: [], slots: [], bookedSlots: [] };
    if (typeof answer === 'number') throw answer;
    return { slots: [], ...answer };
  });
  const choice = { selectedSlots: [early], teacherName: 'Daniel Okafor', onBooked: jest.fn(), keep: jest.fn() };
  const end = await store.dispatch(bookOpenTimes({ ...choice, isOffered: () => isLessonOffered('abcd1234', early) }));
  expect(end?.content).toContain(told);
});
