import { NoAnswer } from '@/api/failures';
import { store } from '@/store';
import { tellVisit } from './tellVisit';

beforeEach(() => jest.useFakeTimers());

test('a visit is told until the server has heard it, or of the next one', async () => {
  const told: string[] = [];
  let isOnline = false;
  const tell = (visit: string) =>
    store.dispatch(
      tellVisit(async () => {
        told.push(visit);
        if (!isOnline) throw new NoAnswer();
      }),
    );
  void tell('leaves');
  await jest.advanceTimersByTimeAsync(6000);
  void tell('comes back');
  isOnline = true;
  await jest.advanceTimersByTimeAsync(60_000);
  expect(told).toEqual(['leaves', 'leaves', 'comes back', 'comes back']);
});
