import { loadPart } from './loadPart';

test('a lost connection only delays a part of the app, a faulty part is told at once', async () => {
  jest.useFakeTimers();
  const offline = Object.assign(new Error('Loading module failed'), { name: 'AsyncRequireError' });
  const load = jest
    .fn()
    .mockRejectedValueOnce(offline)
    .mockRejectedValueOnce(offline)
    .mockResolvedValueOnce('part')
    .mockRejectedValueOnce(new TypeError('faulty'));
  const part = loadPart(load);
  await jest.advanceTimersByTimeAsync(4000);
  expect(await part).toBe('part');
  await expect(loadPart(load)).rejects.toThrow('faulty');
  jest.useRealTimers();
});
