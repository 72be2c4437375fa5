import { clockOf, here, shownBy } from './clockOf';
import { moveTo } from './moveTo';

test.each([
  'America/Los_Angeles',
  'America/New_York',
  'Europe/London',
  'Europe/Athens',
  'Asia/Kolkata',
  'Asia/Shanghai',
  'Australia/Adelaide',
  'Australia/Melbourne',
  'Pacific/Auckland',
])('half a year of whole days tells the clock of %s', zone => {
  for (const month of [0, 3, 6, 9]) {
    moveTo(zone);
    const period = { start: new Date(2027, month, 9), end: new Date(2027, month + 6, 9, 23, 59, 59, 999) };
    const noons = Array.from({ length: 180 }, (_, days) => new Date(2027, month, 9 + days, 12).getTime());
    const shown = noons.map(noon => shownBy(here, noon));
    moveTo('Asia/Tokyo');
    const clock = clockOf(period);
    expect(noons.map(noon => shownBy(clock, noon))).toEqual(shown);
  }
});
