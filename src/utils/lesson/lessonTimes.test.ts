import {
  canCompleteLesson,
  getLessonRequestStatus,
  getPrivateLessonStatus,
  isAllowToStartLesson,
  isStudentLateCancelLesson,
  isWithinOneDay,
  shouldShowChangeRequestAlertTooltip,
} from './lessonTimes';

/** A time of 5 March 2026, or of another day of that month. */
const at = (time: string, day = 5) => {
  const [hour, minute = 0, second = 0] = time.split(':').map(Number);
  return new Date(2026, 2, day, hour, minute, second);
};

const lesson = { startDateTime: at('10'), endDateTime: at('11') };

test.each([
  ['9:44:59', false],
  ['9:45', true],
  ['11:05', true],
  ['11:05:01', false],
])('at %s the room is open: %s', (now, isOpen) => {
  expect(isAllowToStartLesson({ ...lesson, startMinuteAllowance: 15, endMinuteAllowance: 5 }, at(now))).toBe(isOpen);
});

test('without a time no room is open', () => {
  expect(
    isAllowToStartLesson(
      { startDateTime: null, endDateTime: null, startMinuteAllowance: 15, endMinuteAllowance: 5 },
      at('10'),
    ),
  ).toBe(false);
});

test.each([
  ['10:44:59', 45, false],
  ['10:45', 45, true],
  ['9', 61, true],
  ['12', null, false],
])('at %s with %s minutes to wait the lesson can be completed: %s', (now, completeMinuteAllowance, canComplete) => {
  expect(canCompleteLesson({ ...lesson, completeMinuteAllowance }, at(now))).toBe(canComplete);
});

test('a student cancels late when fewer hours remain', () => {
  const isLate = (now: Date) => isStudentLateCancelLesson({ startTime: at('10'), minHour: 4 }, now);
  expect([at('6'), at('6:00:01'), at('11')].map(isLate)).toEqual([false, true, true]);
});

test('a request expires a quarter of an hour after its start, however it was answered', () => {
  const statusAt = (time: string) =>
    [1, 2, 3].map(lesson_request_status_id =>
      getLessonRequestStatus({ start_date_time: at('10'), lesson_request_status_id }, at(time)),
    );
  expect([statusAt('10:15'), statusAt('10:15:01')]).toEqual([
    ['awaitingApproval', 'accepted', 'rejected'],
    ['expired', 'expired', 'expired'],
  ]);
});

test.each([
  ['10:15', {}, 'pendingBooking'],
  ['10:15:01', {}, 'expired'],
  ['12', { slot_deleted_at: '2026-03-04' }, 'deleted'],
  ['9', { lesson_deleted_at: '2026-03-04', isBooked: true }, 'booked'],
])('at %s an offered lesson with %j is %s', (now, more, status) => {
  const offered = {
    start_time: at('10').toISOString(),
    isBooked: false,
    lesson_deleted_at: null,
    slot_deleted_at: null,
  };
  expect(getPrivateLessonStatus({ ...offered, ...more }, at(now))).toBe(status);
});

test('a slot of 25 hours is still one day', () => {
  expect([at('11', 6), at('12', 6)].map(end => isWithinOneDay({ start: at('10'), end }))).toEqual([true, false]);
});

test.each([
  [1, 'other', 'CF', true],
  [1, 'own', 'CF', false],
  [2, 'own', 'RQ', true],
  [2, 'other', 'RQ', false],
  [1, 'other', 'CP', false],
])('a change request of status %d by the %s user, booking %s', (change_request_status_id, by, statusId, isShown) => {
  expect(
    shouldShowChangeRequestAlertTooltip(
      { change_request_status_id, requested_by_user_id: by === 'own' ? 1 : 2 },
      statusId,
      1,
    ),
  ).toBe(isShown);
});
