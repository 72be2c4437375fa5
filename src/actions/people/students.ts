import * as api from '@/api/user';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { user as userSlice } from '@/reducers/user';
import type { State } from '@/store';
import { loader, wait } from '@/actions/request';
import { endWith, result, task, type Task } from '@/actions/results';
import { form } from '@/actions/form';
import { getProfileError } from '@/actions/account/user';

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

/** Waits for a change to a student and brings the list up to date, however it ended. */
const report =
  (change: () => Promise<unknown>, title: string, success: string, failure: string): Task =>
  async dispatch => {
    try {
      await dispatch(wait(change())).catch(endWith(title, failure));
      return result('success', title, success);
    } finally {
      void dispatch(getStudentListForTeacher());
    }
  };

export const validateAndSaveStudentProfile = () =>
  studentForm.submit((dispatch, getState) => {
    const { studentProfile: profile } = getState().user;
    return dispatch(
      report(
        () => api.saveStudentProfile({ studentId: profile.id, profile }),
        labels.studentProfileUpdate,
        messages.studentUpdateProfileSuccess,
        messages.studentUpdateProfileFail,
      ),
    );
  });

export const deleteStudentFromStudentList = (studentId: number) =>
  task(
    report(
      () => api.deleteStudent({ studentId }),
      labels.removeStudent,
      messages.removeStudentSuccess,
      messages.removeStudentFail,
    ),
  );
