import { act, screen } from '@testing-library/react';
import { updateCommonStates } from '@/actions/common';
import { getMeetDetailForModal } from '@/actions/lesson/sharedMeet';
import { getSingleLessonSlot, updateShareLessonModal } from '@/actions/lesson/sharedLesson';
import { NoAnswer } from '@/api/failures';
import { connect } from '@/api/endpoint';
import { inShape } from '@/api/inShape';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { store } from '@/store';
import { navigation, startNavigation } from '@/utils/navigation';
import { MeetDisplayModal } from './MeetDisplayModal';
import { renderInApp } from '@dev/renderInApp';
import { ShareLessonModal } from './ShareLessonModal';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

const now = new Date('2026-03-05T12:00:00');
const host = { firstName: 'Daniel', lastName: 'Okafor', avatarUrl: null };
/** Daily from 16:00 to 17:30, for 50 dollars each half hour. */
const window = {
  start_date_time: '2026-03-01T00:00:00',
  end_date_time: '2026-03-31T00:00:00',
  start_time: '2026-03-01T16:00:00',
  end_time: '2026-03-01T17:30:00',
  recurring_day: null,
};
const offered = { ...window, id: 1, lesson_id: 2, min_duration: 30, price: { totalFee: 33.333, currencyCode: 'AUD' } };

/** What the server answers to the invitation; a number is a refusal. */
const answerWith = (answer: object | number) =>
  connect(async row => {
    if (typeof answer === 'number') throw answer;
    return inShape(row, JSON.parse(JSON.stringify(answer)));
  });

beforeEach(() => {
  jest.useFakeTimers({ now });
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  startNavigation(() => true);
});

const buttons = () =>
  screen
    .getAllByRole('button')
    .map(button => button.textContent)
    .filter(Boolean);

test.each([
  ['a booking', { bookingSlot: { id: 1, booking_slot_status_id: 'CF' } }, messages.lessonAcceptedC, labels.enterLesson],
  [
    'a booking that waits for approval',
    { bookingSlot: { id: 1, booking_slot_status_id: 'RQ' } },
    messages.lessonAwaitingApprovalC,
    labels.enterLesson,
  ],
  [
    'a completed lesson',
    { bookingSlot: { id: 1, booking_slot_status_id: 'CP' } },
    messages.lessonCompletedC,
    labels.viewLesson,
  ],
  ['one lesson of a free slot', { slot: offered }, '04:00pm - 04:30pm', labels.payAndBookLesson],
  ['the price of that lesson', { slot: offered }, 'AUD $33.33', labels.payAndBookLesson],
  [
    'a slot whose days the calendar alone tells',
    { slot: { ...offered, start_date_time: undefined, end_date_time: undefined }, slots: [offered] },
    '04:00pm - 04:30pm',
    labels.payAndBookLesson,
  ],
  [
    'a slot whose days are over',
    { slot: { ...offered, end_date_time: '2026-03-04T00:00:00' } },
    messages.lessonExpiredTitle,
    labels.ok,
  ],
  ['neither slot nor booking', {}, messages.lessonExpiredTitle, labels.ok],
  ['a lost link', 404, messages.lessonExpiredTitle, labels.ok],
  ['an incomplete profile', 303, labels.incompleteProfile, labels.upgradeAccount],
])('the link of a shared lesson: %s', async (_, answer, text, button) => {
  renderInApp(<ShareLessonModal />);
  answerWith(typeof answer === 'number' ? answer : { ...answer, teachProfile: host });
  await act(async () => {
    await store.dispatch(getSingleLessonSlot('abcd1234'));
  });
  act(() => jest.advanceTimersByTime(250));
  expect(screen.getByText(text)).toBeTruthy();
  expect(buttons()).toEqual([button]);
});

test.each<[string, object | number]>([
  ['books', { slot: offered }],
  ['has booked', { bookingSlot: { id: 1, booking_slot_status_id: 'CF' } }],
  ['has an incomplete profile', 303],
])('who %s and lacks the scene that would follow can only close the window', async (_, answer) => {
  startNavigation(() => false);
  renderInApp(<ShareLessonModal />);
  answerWith(answer);
  await act(async () => {
    await store.dispatch(getSingleLessonSlot('abcd1234'));
  });
  act(() => jest.advanceTimersByTime(250));
  expect(buttons()).toEqual([labels.ok]);
});

test('the link of an own lesson leads to it', async () => {
  const go = jest.spyOn(navigation, 'dispatch').mockImplementation();
  answerWith({ creator: true, lesson: { id: 2, lesson_type_id: 2 } });
  await store.dispatch(getSingleLessonSlot('abcd1234'));
  expect(go).toHaveBeenCalledWith(
    expect.objectContaining({ payload: { name: 'teacherEditLessonScreen', params: { lessonId: 2 } } }),
  );
});

test("a lesson without its slot can't be paid", () => {
  renderInApp(<ShareLessonModal />);
  act(() => {
    store.dispatch(updateShareLessonModal({ prop: 'slot', value: null }));
    store.dispatch(updateShareLessonModal({ prop: 'mode', value: 2 }));
    store.dispatch(updateShareLessonModal({ prop: 'visible', value: true }));
  });
  expect(buttons()).toEqual([labels.ok]);
});

test('a lost connection leaves the window to the notice that tells of it', async () => {
  renderInApp(<MeetDisplayModal />);
  connect(async () => {
    throw new NoAnswer();
  });
  await act(async () => {
    await store.dispatch(getMeetDetailForModal({ query: { u: 'abcd1234' } }));
  });
  store.dispatch(updateCommonStates({ prop: 'isShowNetworkErrorModal', value: false }));
  expect(store.getState().meet.meetDetailModal).toMatchObject({ visible: false, loading: false });
});

const meet = (meet_booking_status_id: string, meet_status_id: string) => ({
  meet: { meet_id: 1, meet_booking_status_id, meet_status_id },
});

test.each([
  ['asked for', meet('RQ', 'CF'), messages.lessonAwaitingApprovalC, labels.awaitingApproval, labels.enterLesson],
  ['completed', meet('CF', 'CP'), messages.lessonCompletedC, labels.bookingCompleted, labels.viewLesson],
  ['rejected', meet('RJ', 'CP'), messages.lessonAcceptedC, null, labels.enterLesson],
  [
    'open',
    { meetSchedule: { ...offered, meet_schedule_id: 1, is_recurring: true } },
    messages.lessonNeedBookC,
    'AUD $100.00',
    labels.payAndBookLesson,
  ],
])('the invitation to a meet that is %s', async (_, answer, text, detail, button) => {
  renderInApp(<MeetDisplayModal />);
  answerWith({ ...answer, creatorProfile: host });
  await act(async () => {
    await store.dispatch(getMeetDetailForModal({ query: { u: 'abcd1234' } }));
  });
  expect(screen.getByText(text)).toBeTruthy();
  if (detail) expect(screen.getByText(detail)).toBeTruthy();
  expect(buttons()).toEqual([button]);
});
