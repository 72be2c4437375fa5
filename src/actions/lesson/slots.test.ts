import { connect } from '@/api/endpoint';
import type { ChosenSlot, LessonRequest } from '@/api/lesson';
import { meet } from '@/reducers/meet';
import { store } from '@/store';
import { calculateLessonPackageDiscount, findRequestedSlot, getLessonSlots, getLessonSlotsV2 } from './slots';

test("the time that a student has asked for is never found in another teacher's calendar", async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const [start, end] = ['2099-03-02T14:00:00Z', '2099-03-02T14:30:00Z'];
  const period = { start_date_time: start, end_date_time: end };
  const slot = { ...period, start_time: start, end_time: end, slot_id: 1, slot_type: 's', min_duration: 30 };
  const calendar = { slots: [slot], unavailableSlots: [], bookingMinimumBufferInHr: 24, minimumLessonDuration: 30 };
  connect(async (_, path) => (path.includes('huid=2') ? calendar : Promise.reject(500)));
  const find = (teacher: number) => store.dispatch(findRequestedSlot(teacher, period as LessonRequest));
  expect(await find(2)).toMatchObject({ slotId: 1 });
  expect(await find(3)).toBeUndefined();
});

test('of one lesson only whole times can be booked, of all those of a teacher what a booking leaves, too', async () => {
  const at = (day: number, hour: number) => new Date(2099, 2, day, hour).toISOString();
  const period = (start: string, end: string) => ({ start_date_time: start, end_date_time: end });
  const slot = { ...period(at(2, 0), at(3, 23)), start_time: at(2, 9), end_time: at(2, 12), id: 1, min_duration: 60 };
  connect(async () => ({
    slots: [slot],
    unavailableSlots: [period(at(2, 9), at(2, 10))],
    bookingMinimumBufferInHr: 24,
  }));
  const starts = (days: Awaited<ReturnType<ReturnType<typeof getLessonSlotsV2>>>) =>
    Object.entries(days ?? {}).map(([date, free]) => [date, ...free.map(({ start }) => start.getHours())]);
  expect(starts(await store.dispatch(getLessonSlots({ lessonId: 1 })))).toEqual([['2099-03-03', 9]]);
  expect(starts(await store.dispatch(getLessonSlotsV2({ teachProfileId: 2 })))).toEqual([
    ['2099-03-02', 10],
    ['2099-03-03', 9],
  ]);
});

test('two lessons of 45 minutes are as long as three of the shortest', () => {
  const value = [{ duration: 45 }, { duration: 45 }] as ChosenSlot[];
  store.dispatch(meet.actions.resetNewMeetScheduleBookingState());
  store.dispatch(meet.actions.updateNewMeetScheduleBookingState({ prop: 'selectedSlots', value }));
  store.dispatch(calculateLessonPackageDiscount());
  expect(store.getState().meet.newMeetBooking).toMatchObject({ totalDuration: 90, numOfLessons: 3, discount: 0 });
});
