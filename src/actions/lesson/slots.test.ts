import { connect } from '@/api/endpoint';
import type { LessonRequest } from '@/api/lesson';
import { store } from '@/store';
import { findRequestedSlot } from './slots';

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
