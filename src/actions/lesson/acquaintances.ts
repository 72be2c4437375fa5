import * as api from '@/api/lesson';
import { getMyNotifyOption, type Contact } from '@/api/profile';
import { messages } from '@/i18n/messages';
import type { Thunk } from '@/store';
import { confirm } from '@/utils/confirm';
import { backTo, currentScene } from '@/utils/navigation';
import { load, loader } from '@/actions/request';
import { HELD } from '@/actions/pages';
import { updateLessonState } from './lesson';

const teachers = loader();
/** The student's teachers. Who has none is asked to find one, but not each time that the list renews itself. */
export const getMyLessonTeachProfiles = ({ page = 1 } = {}) =>
  teachers(api.studentGetTeachProfileList, ({ teachProfiles }, dispatch) => {
    dispatch(updateLessonState({ prop: 'myTeacherList', value: teachProfiles }));
    if (!teachProfiles.length && page !== HELD && currentScene() === 'myLessonTeacherListScreen')
      confirm('', messages.noTeacherFound, () => backTo('landingScreen'));
  });

const students = loader();
export const getMyLessonLearnProfiles = () =>
  students(api.teacherGetLearnProfileList, ({ learnProfiles }, dispatch) => {
    dispatch(updateLessonState({ prop: 'myStudentList', value: learnProfiles }));
  });

/** The students whom a teacher can tell of a lesson, or nothing if they can't be loaded. */
export const getNotifyOption = (): Thunk<Promise<Contact[] | undefined>> => async dispatch => {
  let contacts: Contact[] | undefined;
  await dispatch(
    load(async () => {
      contacts = (await getMyNotifyOption()).contacts;
    }),
  );
  return contacts;
};
