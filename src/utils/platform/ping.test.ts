import { ping } from './ping.ts';

const mockHosts: Record<string, () => Promise<number | null>> = {
  'near.example': async () => 12,
  'unknown.example': () => Promise.reject(new Error('Unknown host')),
  'slow.example': () => new Promise(() => {}),
};
jest.mock('../../../modules/ping', () => ({ ping: (host: string) => mockHosts[host]() }));

test.each([
  ['near.example', 12],
  ['http://near.example:4180', 12],
  ['https://near.example/test', 12],
  ['unknown.example', null],
  ['slow.example', null],
])('a phone pings %s', async (address, time) => {
  expect(await ping(address, 20)).toBe(time);
});
