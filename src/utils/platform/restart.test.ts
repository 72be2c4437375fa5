import { reloadAppAsync } from 'expo';
import { restart, takeOpened } from './restart';

jest.mock('expo', () => ({ reloadAppAsync: jest.fn(async () => {}) }));

test('a notification that is told of while the app begins anew opens then, and once', async () => {
  await Promise.all([restart({}), restart({ push: { t: 10 } }), restart({})]);
  expect(reloadAppAsync).toHaveBeenCalledTimes(1);
  expect(await takeOpened()).toEqual({ push: { t: 10 } });
  expect(await takeOpened()).toBe(null);
});
