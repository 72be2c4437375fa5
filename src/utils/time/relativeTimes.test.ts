import { setLanguage } from '@/i18n/language';
import { formatUTCToLocalNaturalDateTime } from './dates';
import {
  formatLastOnlineTime,
  formatLessonFromNowTime,
  formatNotificationDateTime,
  msgDateTime,
} from './relativeTimes';

afterEach(() => setLanguage('en'));

const now = new Date(2026, 2, 5, 20, 7);
const before = (days: number, hours = 0, minutes = 0) =>
  new Date(now.getTime() - ((days * 24 + hours) * 60 + minutes) * 60_000);

test.each([
  [before(400), '3+ day(s)'],
  [before(7), '3+ day(s)'],
  [before(6, 23), '6 day(s)'],
  [before(0, 1, 30), '1 hour(s)'],
  [before(0, 0, 5), '5 min(s)'],
  [before(0, -1), '0 min(s)'],
  [null, ''],
])('online on %s is told as %s', (date, text) => expect(formatLastOnlineTime(date, now)).toBe(text));

test.each([
  [before(0, 23, 59), '08:08PM'],
  [before(1), 'Yesterday'],
  [before(2), 'Tuesday'],
  [before(7), '26 Feb 2026'],
  ['', ''],
])('a message of %s is dated %s', (date, text) => expect(msgDateTime(date, now)).toBe(text));

test('a notification is dated from its 22nd hour on', () => {
  expect(formatNotificationDateTime(before(0, 21, 59), now)).toBe('a day ago');
  expect(formatNotificationDateTime(before(0, 22), now)).toBe(formatUTCToLocalNaturalDateTime(before(0, 22)));
});

test('a notification that has come since its list was drawn came just now', () => {
  expect(formatNotificationDateTime(before(0, 0, -1), now)).toBe('a few seconds ago');
});

test('a moment of the server is told from now, wherever the phone is', () => {
  expect(formatLessonFromNowTime('2026-03-05 20:07:00', new Date(Date.UTC(2026, 2, 5, 23, 7)))).toBe('3 hours ago');
});

test.each([
  ['en', 'in 3 hours', '3 hours ago'],
  ['zh-CN', '3 小时后', '3 小时前'],
  ['zh-TW', '3 小時後', '3 小時前'],
])('relative times in %s', (language, ahead, past) => {
  setLanguage(language);
  expect([formatLessonFromNowTime(before(0, -3), now), formatLessonFromNowTime(before(0, 3), now)]).toEqual([
    ahead,
    past,
  ]);
});
