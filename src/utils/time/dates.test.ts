import { setLanguage } from '@/i18n/language';
import * as dates from './dates';

afterEach(() => setLanguage('en'));

const evening = new Date(2026, 2, 5, 20, 7, 9);

test.each([
  ['05/03/2026', '05/03/2026', dates.formatShortDate],
  ['05/03/26', '2026/03/05', dates.formatShortDateSlash],
  ['05 Mar 2026', '2026年3月05日', dates.formatShortDateNaturalSpace],
  ['05 Mar 2026', '2026年3月05日', dates.formatLocalNaturalDate],
  ['Thu 05 Mar 2026', '2026年3月05日 星期四', dates.formatLocalNaturalDateWithDay],
  ['08:07pm', '晚上08:07', dates.formateShortTime],
  ['08:07pm', '晚上08:07', dates.getTimeOnlyFromISODate],
  ['05 Mar  08:07pm', '3月05日  晚上08:07', dates.formateShortTimeWithTime],
  ['05 Mar 2026 08:07pm', '2026年3月05日 晚上08:07', dates.formatUTCToLocalNaturalDateTime],
  ['20:07', '20:07', dates.formatLocal24HourMinute],
  ['2026-03-05', '2026-03-05', dates.getLocalDateOnlyForCalendar],
  ['05 Mar 2026, 08:07PM', '2026-03-05 08:07晚上', dates.formatDateTime],
])('"%s" is "%s" in Chinese', (english, chinese, format) => {
  expect(format(evening)).toBe(english);
  setLanguage('zh-CN');
  expect(format(evening)).toBe(chinese);
  setLanguage('zh-TW');
  expect(format(evening.toISOString())).toBe(chinese);
  expect([undefined, null, '', 'soon'].map(format)).toEqual(['', '', '', 'soon']);
});

test('where there is no date, there is no text', () => {
  const none = new Date('');
  expect([dates.formatShortDate(none), dates.formatTimeSpan(none, null), dates.formatDaySpan(none)]).toEqual([
    '',
    '',
    '',
  ]);
});

test('what stays in one line keeps its numbers whole', () => {
  expect(dates.formatDaySpan(evening).split('\uFEFF')).toEqual(['05', ' ', 'Mar', ' ', '2026']);
  setLanguage('zh-CN');
  expect(dates.formatDaySpan(evening).split('\uFEFF')).toEqual(['2026', '年', '3', '月', '05', '日']);
  expect(dates.formatUTCMomentInLine(evening).split('\uFEFF')).toEqual(['2026年3月05日 晚', '上', '08:07']);
});

test('a text without time zone is read as UTC where the name says so', () => {
  const instant = new Date(Date.UTC(2026, 2, 5, 20, 7));
  expect(dates.formatUTCToLocalNaturalDateTime('2026-03-05 20:07:00')).toBe(
    dates.formatUTCToLocalNaturalDateTime(instant),
  );
  expect(dates.utcDateToString('2026-03-05 20:07:00')).toBe('2026-03-05T20:07:00.000Z');
});

test('a list is put in sections by month, also across a year', () => {
  const [now, today, december, earlier] = [
    new Date(2026, 0, 31),
    new Date(2026, 0, 2),
    new Date(2025, 11, 1),
    new Date(2025, 0, 31),
  ];
  const list = [{ at: today }, { at: december }, { at: earlier }, { at: now }];
  const keys = () => dates.formatSectionListDataByDate(list, 'at', now).map(({ key }) => key);
  expect(keys()).toEqual(['This Month', 'Last Month', 'January 2025']);
  setLanguage('zh-CN');
  expect(keys()[2]).toBe('一月 2025');
});
