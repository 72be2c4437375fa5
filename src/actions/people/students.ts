import * as api from '@/api/user';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { user as userSlice } from '@/reducers/user';
import type { Thunk } from '@/store';
import { loader, wait } from '@/actions/request';
import { endWith, inSteps, result } from '@/actions/results';
import { getProfileError, type ProfileField } from '@/actions/account/user';

const { setStudentList, updateStudentListLoading, setStudentProfile, updateStudentProfileFieldError } =
  userSlice.actions;
export const { resetStudentList, setStudentProfileState, resetStudentProfile } = userSlice.actions;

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

/** Checks a field that the teacher has left. Gives whether it is good. */
export const validateStudentProfileFields =
  (prop: ProfileField): Thunk<boolean> =>
  (dispatch, getState) => {
    const error = getProfileError(prop, getState().user.studentProfile);
    dispatch(updateStudentProfileFieldError({ prop, error }));
    return !error;
  };

/** Waits for a change to a student and brings the list up to date, however it ended. */
const report = (change: Promise<unknown>, title: string, success: string, failure: string) =>
  inSteps(async dispatch => {
    try {
      await dispatch(wait(change)).catch(endWith(title, failure));
      return result('success', title, success);
    } finally {
      void dispatch(getStudentListForTeacher());
    }
  });

/** Gives null when there is something to mend first. */
export const validateAndSaveStudentProfile = () =>
  inSteps(async (dispatch, getState) => {
    const areGood = (['firstName', 'lastName', 'countryId', 'mobile'] as const).map(prop =>
      dispatch(validateStudentProfileFields(prop)),
    );
    if (!areGood.every(Boolean)) return null;
    const { studentProfile } = getState().user;
    return dispatch(
      report(
        api.saveStudentProfile({ studentId: studentProfile.id, profile: studentProfile }),
        labels.studentProfileUpdate,
        messages.studentUpdateProfileSuccess,
        messages.studentUpdateProfileFail,
      ),
    );
  });

export const deleteStudentFromStudentList = (studentId: number) =>
  report(
    api.deleteStudent({ studentId }),
    labels.removeStudent,
    messages.removeStudentSuccess,
    messages.removeStudentFail,
  );
