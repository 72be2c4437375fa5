import { connect } from '@/api/endpoint';
import { NoAnswer } from '@/api/failures';
import { common } from '@/reducers/common';
import { store } from '@/store';
import { timeChangesOfLesson, timeChangesOfMeet, type TimeChanges } from './timeChange';

const startDateTime = new Date(2026, 2, 5, 14);
const wish = { startDateTime, endDateTime: new Date(2026, 2, 5, 15), notes: '' };
const request = (status: number, start = startDateTime) => ({
  id: 61,
  change_request_status_id: status,
  start_date_time: start.toISOString(),
});

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
});

test.each<[string, (changes: TimeChanges) => ReturnType<TimeChanges['create']>, object[], object[]]>([
  ['made', ({ create }) => create(wish), [request(1)], [request(3)]],
  ['deleted', ({ remove }) => remove(61), [], [request(1)]],
  ['approved', ({ approve }) => approve(61), [request(2)], [request(1)]],
  ['rejected', ({ reject }) => reject(61), [request(3)], [request(1)]],
])('a request for another time that was %s counts so without an answer, too', async (_, change, done, undone) => {
  for (const changes of [timeChangesOfLesson(7), timeChangesOfMeet(7)])
    for (const requests of [done, undone]) {
      store.dispatch(common.actions.updateCommonStates({ prop: 'isShowNetworkErrorModal', value: false }));
      connect(async ({ method }) => {
        if (method === 'POST') throw new NoAnswer();
        return { bookingSlotChangeRequests: requests, meetChangeRequests: requests };
      });
      const end = await store.dispatch(change(changes));
      expect(end?.mode).toBe(requests === done ? 'success' : undefined);
      expect(store.getState().common.isShowNetworkErrorModal).toBe(requests !== done);
    }
});
