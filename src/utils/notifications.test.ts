import { hasNewNotification, isOpenLessonNotice, notificationTypeId } from './notifications';

const now = new Date('2026-03-05T12:00:00Z');
const request = notificationTypeId('lessonRequest');

test.each([
  ['read, of 24 hours and 59 minutes ago', request, '2026-03-04 11:01:00', true, { teacher: true, student: false }],
  ['unread, of 25 hours ago', request, '2026-03-04 11:00:00', false, { teacher: false, student: true }],
  [
    'about something else',
    notificationTypeId('chat'),
    '2026-03-05 11:00:00',
    false,
    { teacher: false, student: false },
  ],
])('a notification that is %s', (_, notification_type_id, created_at, read_status, { teacher, student }) => {
  const notice = { notification_type_id, created_at, read_status };
  expect([true, false].map(isTeacher => isOpenLessonNotice(notice, isTeacher, now))).toEqual([teacher, student]);
});

test.each([
  ['2026-03-05 11:00:00', '2026-03-05T10:00:00Z', true],
  ['2026-03-05T11:00:00.000000Z', '2026-03-05 12:00:00', false],
])('a notification of %s, for who last looked at %s', (created_at, lastSeenDateTime, expected) => {
  expect(hasNewNotification({ latestNotification: { created_at }, lastSeenDateTime })).toBe(expected);
});
