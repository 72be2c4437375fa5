import { isChinaOrNearbyTimezone } from './region';

test("China's time zones and its neighbours' are known", () => {
  expect(['Asia/Shanghai', 'Asia/Urumqi', 'Asia/Hong_Kong'].every(isChinaOrNearbyTimezone)).toBe(true);
  expect(['Asia/Taipei', 'Europe/Shanghai', 'Asia', 'PRC', '', undefined].some(isChinaOrNearbyTimezone)).toBe(false);
});
