import * as api from '@/api/user';
import { user as userSlice } from '@/reducers/user';
import type { State } from '@/store';
import { renewAll } from '@/utils/renewals';
import { readAgain } from '@/actions/readAgain';
import { loader, unlessGone, wait } from '@/actions/request';
import { stepsOf } from '@/actions/results';
import { form } from '@/actions/form';
import { getProfileError } from './user';

const {
  setStudentList,
  updateStudentListLoading,
  setStudentProfile,
  setStudentProfileState,
  updateStudentProfileFieldError,
} = userSlice.actions;
export const { resetStudentList, resetStudentProfile } = userSlice.actions;

const list = loader(updateStudentListLoading);
export const getStudentListForTeacher = () =>
  list(api.getStudentList, ({ studentList }, dispatch) => {
    dispatch(setStudentList(studentList));
  });

const profile = loader();
export const getStudentProfileForTeacher = ({ studentId }: { studentId: number }) =>
  profile(
    () => api.getProfileForStudentList({ studentId }),
    ({ data }, dispatch) => {
      dispatch(setStudentProfile(data));
    },
  );

export const studentForm = form({
  values: ({ user }: State) => user.studentProfile,
  errors: ({ user }: State) => user.studentProfileError,
  change: setStudentProfileState,
  tell: updateStudentProfileFieldError,
  fields: () => ['firstName', 'lastName', 'countryId', 'mobile'],
  check: (prop, { user }) => getProfileError(prop, user.studentProfile),
});

const step = stepsOf({
  save: ['studentProfileUpdate', 'studentUpdateProfileSuccess', 'studentUpdateProfileFail'],
  remove: ['removeStudent', 'removeStudentSuccess', 'removeStudentFail'],
});

/** Changes a student. However it ended, the list is brought up to date, and the home once it is seen again. */
const change = (name: Parameters<typeof step>[0], send: () => Promise<unknown>) =>
  step(name, dispatch => {
    const renew = () => {
      void dispatch(getStudentListForTeacher());
      renewAll();
    };
    return dispatch(wait(send().finally(renew)));
  });

export const validateAndSaveStudentProfile = () =>
  studentForm.submit((dispatch, getState) => {
    const { studentProfile: edited, studentChanges } = getState().user;
    const student = { studentId: edited.id };
    const save = async () => {
      const now = await readAgain(() => api.getProfileForStudentList(student));
      return api.saveStudentProfile({ ...student, profile: { ...(now?.data ?? edited), ...studentChanges } });
    };
    return dispatch(change('save', save));
  });

export const deleteStudentFromStudentList = (studentId: number) =>
  change('remove', () => api.deleteStudent({ studentId }).catch(unlessGone));
