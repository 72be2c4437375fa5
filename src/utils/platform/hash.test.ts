import { createTimeId } from './hash';

test('ids of one moment differ and tell their time', () => {
  jest.useFakeTimers({ now: Date.UTC(2026, 0, 5) });
  const ids = Array.from({ length: 500 }, createTimeId);
  expect(new Set(ids).size).toBe(500);
  expect(ids[0]).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-1[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/);

  const [low, middle, high] = ids[0].split('-');
  const ticks = BigInt(`0x${high.slice(1)}${middle}${low}`);
  // Counted in tenths of a microsecond from 15 October 1582.
  expect(Number(ticks / 10_000n) + Date.UTC(1582, 9, 15)).toBe(Date.UTC(2026, 0, 5));
});
