import { connect } from '@/api/endpoint';
import { NoAnswer } from '@/api/failures';
import { labels } from '@/i18n/labels';
import { store } from '@/store';
import { currentGroup, enterGroup, navigation, startNavigation } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { share } from '@/utils/platform/share';
import { cancelImmediateLessonBeforeBooking, createImmediateLesson, createImmediateMeet } from './immediate';

jest.mock('@/utils/platform/alert', () => ({ alert: jest.fn() }));
jest.mock('@/utils/platform/share', () => ({ share: jest.fn() }));
jest.mock('@/utils/platform/permissions', () => ({
  requestPrerequiredVideoChatRoomPermissions: async () => true,
}));

const plan = { start: new Date(), minutes: 30, repeat: 0, until: null };
const offer = { plan, minutes: 30, fee: 18 };
const terms = { currencyCode: 'AUD', perMinutes: 30 };
const show = jest.fn();
const beginMeet = () => createImmediateMeet({ ...offer, terms, invitees: [], maxParticipants: 1 }, show);
const beginLesson = (goOn: 'enter' | 'invite') =>
  createImmediateLesson({ ...offer, currencyCode: 'AUD', studentUid: 1 }, goOn, show);

const begun = { lesson: { id: 4, shareUrl: 'https://lesson' }, slot: { id: 5 }, lessonSession: { id: 6 } };
const room = 'meet/configs?mid={meetId}&mode={mode}';
const answers: Record<string, object> = {
  'meet-schedule': { meet: { meet_id: 7 } },
  'v2/immediate-lesson': begun,
  [room]: { meetConfig: {} },
};
const serve = (more: Record<string, undefined> = {}) =>
  connect(async ({ path }) => ({ ...answers, ...more })[path] ?? Promise.reject(500));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(navigation, 'dispatch').mockImplementation();
  startNavigation(() => true);
  enterGroup('loggedInTeacher');
  serve();
});
afterEach(() => jest.useRealTimers());

test('who begins a meet reads that it is there, and enters its room', async () => {
  void store.dispatch(beginMeet());
  await jest.advanceTimersByTimeAsync(1200);
  expect(currentGroup()).toBe('loggedInTeacher');
  expect(store.getState().common).toMatchObject({ loading: true, loadingText: expect.stringContaining('success') });
  await jest.advanceTimersByTimeAsync(100);
  expect(currentGroup()).toBe('ongoingMeet');
  expect(store.getState().common.loading).toBe(false);
});

test('a meet whose room stays closed is shown where it was begun', async () => {
  serve({ [room]: undefined });
  void store.dispatch(beginMeet());
  await jest.advanceTimersByTimeAsync(1300);
  expect(alert).toHaveBeenCalledWith(labels.enterLessonRoom, expect.anything());
  expect(currentGroup()).toBe('loggedInTeacher');
  expect(show).toHaveBeenCalledWith({ meet_id: 7 });
});

test('a lesson is begun in its room, or with its link', async () => {
  await store.dispatch(beginLesson('invite'));
  expect(share).toHaveBeenCalledWith(expect.objectContaining({ url: 'https://lesson' }));
  expect([currentGroup(), show.mock.lastCall]).toEqual(['loggedInTeacher', [begun]]);

  await store.dispatch(beginLesson('enter'));
  expect(share).toHaveBeenCalledTimes(1);
  expect(currentGroup()).toBe('ongoingLesson');
});

test.each([
  ['is over', {}, true],
  ['goes on', begun, false],
])('a lesson whose end gets no answer and %s', async (_, ongoing, isDone) => {
  connect(async ({ method }) => (method === 'POST' ? Promise.reject(new NoAnswer()) : ongoing));
  const end = store.dispatch(cancelImmediateLessonBeforeBooking({ lessonId: 4 }));
  await jest.runAllTimersAsync();
  expect(Boolean(await end)).toBe(isDone);
});
