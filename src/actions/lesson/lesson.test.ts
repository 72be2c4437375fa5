import { connect } from '@/api/endpoint';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { teacherCompleteLesson, updateLessonState } from './lesson';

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
