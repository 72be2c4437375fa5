import * as api from '@/api/lesson';
import { messages } from '@/i18n/messages';
import { confirm } from '@/utils/confirm';
import { backTo, currentScene, open } from '@/utils/navigation';
import { loader } from '@/actions/request';
import { updateLessonState } from './lesson';

const findTeacher = () => {
  backTo('landingScreen');
  open('datingScreen');
};

const teachers = loader();
/** The student's teachers. Who has none is asked to find one. */
export const getMyLessonTeachProfiles = () =>
  teachers(api.studentGetTeachProfileList, ({ teachProfiles }, dispatch) => {
    dispatch(updateLessonState({ prop: 'myTeacherList', value: teachProfiles }));
    if (!teachProfiles.length && currentScene() === 'myLessonTeacherListScreen')
      confirm('', messages.noTeacherFound, findTeacher);
  });

const students = loader();
export const getMyLessonLearnProfiles = () =>
  students(api.teacherGetLearnProfileList, ({ learnProfiles }, dispatch) => {
    dispatch(updateLessonState({ prop: 'myStudentList', value: learnProfiles }));
  });
