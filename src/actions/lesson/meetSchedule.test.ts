import { connect } from '@/api/endpoint';
import { NoAnswer } from '@/api/failures';
import { store } from '@/store';
import { addMeetScheduleInvitee, removeAndDeleteMeetSchedule } from './meetSchedule';

const meetScheduleId = 3;
beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
});

test.each([
  [404, 'success', 'Lesson is deleted successfully.'],
  [500, 'error', expect.stringContaining('Unable to delete lesson.')],
])('an offer is gone once the server says %i to its deletion: %s', async (status, mode, content) => {
  connect(async (_, path) => Promise.reject(path.endsWith('/delete') ? status : 503));
  expect(await store.dispatch(removeAndDeleteMeetSchedule({ meetScheduleId }))).toMatchObject({ mode, content });
});

test('who has been invited by a lost answer is seen in the schedule', async () => {
  const invitees = [{ user_id: 6 }];
  connect(async ({ method }) =>
    method === 'POST' ? Promise.reject(new NoAnswer('lost')) : { meetSchedule: { invitees }, meetSettings: {} },
  );
  const keep = jest.fn();
  await store.dispatch(addMeetScheduleInvitee({ meetScheduleId, inviteeUserId: 6 }, keep));
  await new Promise(process.nextTick);
  expect(keep).toHaveBeenCalledWith([expect.objectContaining({ user_id: 6 })]);
});
