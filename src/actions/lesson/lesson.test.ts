import { connect } from '@/api/endpoint';
import { NoAnswer } from '@/api/failures';
import { inShape } from '@/api/inShape';
import type { NewLessonRequest } from '@/api/lesson';
import type { OtherProfile } from '@/api/profile';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { common } from '@/reducers/common';
import { user } from '@/reducers/user';
import { store, type Thunk } from '@/store';
import { alert } from '@/utils/platform/alert';
import { sendRequest } from '@/actions/people/userRequest';
import { changeLesson, requestLessonFrom, sendLessonRequest, teacherCompleteLesson, updateLessonState } from './lesson';

jest.mock('@/utils/platform/alert', () => ({ alert: jest.fn() }));

const { dispatch, getState } = store;

test.each([
  ['completed', 200, true],
  ['refused', 422, false],
])('a lesson that is %s: the wallet is looked at, the rating only follows success', async (_, status, isRated) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const asked: string[] = [];
  connect(async ({ method }, path) => {
    asked.push(`${method} ${path}`);
    if (method === 'POST' && status !== 200) throw status;
    return { bookingSlots: { data: [] }, fund: {}, fundTxns: [] };
  });
  dispatch(user.actions.updateUserState({ prop: 'vmxRole', value: ['Teacher'] }));
  dispatch(updateLessonState({ prop: 'ratingPopUp', value: false }));
  expect(Boolean(await dispatch(teacherCompleteLesson({ id: 7 })))).toBe(isRated);
  expect(getState().lesson.ratingPopUp).toBe(isRated);
  expect(asked.some(each => each.startsWith('GET fund'))).toBe(true);
  expect(asked).toContain('GET teach-profile/booking-slot/7');
});

test.each([
  ['is cancelled all the same', 'CT', true],
  ['isn’t known of', 'CF', false],
])('a lesson whose cancellation gets no answer and %s', async (_, status, isDone) => {
  jest.spyOn(console, 'warn').mockImplementation();
  connect(async ({ method }) => {
    if (method === 'POST') throw new NoAnswer();
    return {
      bookingSlot: { id: 7, booking_slot_status_id: status },
      bookingSlots: { data: [] },
      fund: {},
      fundTxns: [],
    };
  });
  dispatch(user.actions.updateUserState({ prop: 'vmxRole', value: ['Teacher'] }));
  dispatch(common.actions.updateCommonStates({ prop: 'isShowNetworkErrorModal', value: false }));
  expect(Boolean(await dispatch(changeLesson({ id: 7, status: 'CT' })))).toBe(isDone);
  expect(getState().common.isShowNetworkErrorModal).toBe(!isDone);
});

test('a request that the server answers without repeating it counts as sent', async () => {
  jest.mocked(alert).mockClear();
  connect(async row => inShape(row, {}));
  const teacher = { lumarisRoleProfile: { user_id: 2 } } as OtherProfile;
  await dispatch(requestLessonFrom(teacher, {} as NewLessonRequest));
  expect(jest.mocked(alert).mock.calls).toEqual([[labels.lessonRequest, messages.requestLessonSuccess]]);
});

test.each([
  ['a lesson', () => sendLessonRequest({} as NewLessonRequest)],
  ['a teacher', () => sendRequest({ subjects: 'Harp', description: 'For Leo', selectedIndex: 0 })],
])('who asks for %s and gets no answer hears that it may have arrived', async (_, send) => {
  for (const kind of ['warn', 'error'] as const) jest.spyOn(console, kind).mockImplementation();
  connect(() => Promise.reject(new NoAnswer()));
  jest.mocked(alert).mockClear();
  dispatch(common.actions.updateCommonStates({ prop: 'isShowNetworkErrorModal', value: false }));
  await dispatch(send() as Thunk<Promise<unknown>>);
  expect(jest.mocked(alert).mock.calls.map(([, text]) => text)).toEqual([messages.mayBeDone]);
  expect(getState().common.isShowNetworkErrorModal).toBe(false);
});
