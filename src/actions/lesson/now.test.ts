import { connect } from '@/api/endpoint';
import { NoAnswer } from '@/api/failures';
import { labels } from '@/i18n/labels';
import { store } from '@/store';
import { currentGroup, enterGroup, navigation, startNavigation } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { share } from '@/utils/platform/share';
import {
  cancelImmediateLessonBeforeBooking,
  createImmediateMeet,
  createLessonAndEnterRoom,
  loadAnyOngoingImmediateLesson,
  loadImmediateMeet,
  loadMostRecentStudent,
  resetImmediateLessonState,
  selectAddedStudent,
  selectImmediateStudent,
  updateImmediateLessonState,
} from './now';

jest.mock('@/utils/platform/alert', () => ({ alert: jest.fn() }));
jest.mock('@/utils/platform/share', () => ({ share: jest.fn() }));
jest.mock('@/utils/platform/permissions', () => ({
  requestPrerequiredVideoChatRoomPermissions: async () => true,
}));

const plan = { start: new Date(), minutes: 30, repeat: 0, until: null };
const offer = { plan, minutes: 30, fee: 18 };
const terms = { currencyCode: 'AUD', perMinutes: 30 };
const beginMeet = () => createImmediateMeet({ ...offer, terms, invitees: [], maxParticipants: 1 });
const beginLesson = (enterRoom?: boolean) =>
  createLessonAndEnterRoom({ ...offer, currencyCode: 'AUD', studentUid: 1 }, enterRoom);
const lessonNow = () => store.getState().lesson.immediateLesson;

const begun = { lesson: { id: 4, shareUrl: 'https://lesson' }, slot: { id: 5 }, lessonSession: { id: 6 } };
const room = 'meet/configs?mid={meetId}&mode={mode}';
const answers: Record<string, object> = {
  'meet-schedule': { meet: {} },
  'immediate-meet': { meet: { meet_id: 7 } },
  'v2/immediate-lesson': begun,
  [room]: { meetConfig: {} },
};
const serve = (more: Record<string, object | undefined> = {}) =>
  connect(async ({ path }) => ({ ...answers, ...more })[path] ?? Promise.reject(500));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(navigation, 'dispatch').mockImplementation();
  startNavigation(() => true);
  enterGroup('loggedInTeacher');
  store.dispatch(resetImmediateLessonState());
  serve();
});
afterEach(() => jest.useRealTimers());

test.each([
  ['looked up', {}],
  [
    'told only in the answer to its creation',
    { 'meet-schedule': { meet: { meet_id: 7 } }, 'immediate-meet': undefined },
  ],
])('who begins a meet reads that it is there, and enters its room: %s', async (_, more) => {
  serve(more);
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
  expect(store.getState().meet.immediateMeet.meet).toEqual({ meet_id: 7 });
});

test('a lesson is begun in its room, or with its link', async () => {
  await store.dispatch(beginLesson(false));
  expect(share).toHaveBeenCalledWith(expect.objectContaining({ url: 'https://lesson' }));
  expect([currentGroup(), lessonNow().lesson]).toEqual(['loggedInTeacher', begun]);

  await store.dispatch(beginLesson());
  expect(share).toHaveBeenCalledTimes(1);
  expect(currentGroup()).toBe('ongoingLesson');
});

test('what has just begun stays in view when an earlier look-up answers late', async () => {
  let answerLate = (_: object) => {};
  connect(({ path }) =>
    path === 'immediate-lesson' ? new Promise(resolve => (answerLate = resolve)) : Promise.resolve(begun),
  );
  const earlier = store.dispatch(loadAnyOngoingImmediateLesson());
  await store.dispatch(beginLesson(false));
  answerLate({});
  await earlier;
  expect(lessonNow().lesson).toEqual(begun);
});

test('nothing is under way where the server finds nothing', async () => {
  connect(() => Promise.reject(404));
  await store.dispatch(loadAnyOngoingImmediateLesson());
  await store.dispatch(loadImmediateMeet());
  expect([lessonNow().lesson, store.getState().meet.immediateMeet.meet]).toEqual([null, null]);
});

test('whoever is chosen is among the first three, also when the students are loaded again', async () => {
  const withStudents = (...ids: number[]) => {
    connect(async () => ({ studentList: ids.map(userId => ({ userId })) }));
    return store.dispatch(loadMostRecentStudent());
  };
  const shown = () => [lessonNow().selectedStudentUid, ...lessonNow().studentList.map(({ id }) => id)];
  await withStudents();
  expect(shown()).toEqual([null]);
  await withStudents(5, 6, 7, 8);
  expect(shown()).toEqual([5, -1, 5, 6, 7, 8]);
  store.dispatch(selectImmediateStudent(8));
  expect(shown()).toEqual([8, -1, 5, 8, 7, 6]);
  await withStudents(5, 6, 7, 8, 9);
  expect(shown()).toEqual([8, -1, 5, 8, 7, 6, 9]);
  await withStudents(5, 6);
  expect(shown()).toEqual([5, -1, 5, 6]);
});

test.each([
  ['is chosen', false, false, 6],
  ['is chosen for a free one', true, true, 6],
  ["isn't chosen for a free one that they can't have", true, false, 5],
])('a student who was added for a lesson %s', async (_, isFree, canBookFreeLesson, chosen) => {
  connect(async () => ({ studentList: [{ userId: 5 }, { userId: 7 }, { userId: 6, canBookFreeLesson }] }));
  store.dispatch(selectImmediateStudent(5));
  store.dispatch(updateImmediateLessonState({ prop: 'isFree', value: isFree }));
  await store.dispatch(selectAddedStudent(6));
  expect(lessonNow().selectedStudentUid).toBe(chosen);
});

test.each([
  ['is over makes place for another one', {}, undefined],
  ['goes on stays in view', begun, begun],
])('a lesson whose end gets no answer and %s', async (_, ongoing, shown) => {
  connect(async ({ method }) => (method === 'POST' ? Promise.reject(new NoAnswer()) : ongoing));
  void store.dispatch(cancelImmediateLessonBeforeBooking({ lessonId: 4 }));
  await jest.runAllTimersAsync();
  expect(lessonNow().lesson).toEqual(shown);
});
