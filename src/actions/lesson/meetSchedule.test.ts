import { connect } from '@/api/endpoint';
import { NoAnswer } from '@/api/failures';
import { store } from '@/store';
import { addMeetScheduleInvitee, removeAndDeleteMeetSchedule } from './meetSchedule';
import { timeChangesOfLesson, timeChangesOfMeet } from './timeChange';

const meetScheduleId = 3;
beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
});

test.each([
  ['an offer', removeAndDeleteMeetSchedule({ meetScheduleId })],
  ['what was asked for a lesson', timeChangesOfLesson(1).remove(2)],
  ['what was asked for a meet', timeChangesOfMeet(1).remove(2)],
])('%s counts as deleted where the server knows of none, but not where it is in trouble', async (_, erase) => {
  for (const [status, mode] of [
    [404, 'success'],
    [500, 'error'],
  ] as const) {
    connect(async ({ method }) => Promise.reject(method === 'GET' ? 503 : status));
    expect(await store.dispatch(erase)).toMatchObject({ mode });
  }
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
