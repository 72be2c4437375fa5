import * as api from '@/api/profile';
import { STRING } from '@/constants/values';
import { lumarisProfile } from '@/reducers/lumarisProfile';
import type { State, Thunk } from '@/store';
import { isVMXStudent, isVMXTeacher } from '@/store/selectors';
import { HELD, pagesOf } from '@/actions/pages';
import { orNull, wait } from '@/actions/request';

const { updateMyRelatedTeacherState, updateMyRelatedStudentState } = lumarisProfile.actions;

const teachers = pagesOf(
  ({ lumarisProfile }: State) => lumarisProfile.myRelatedTeachers,
  'teacherList',
  updateMyRelatedTeacherState,
);
export const getMyRelatedTeacherList =
  ({ page }: { page: number }): Thunk<Promise<boolean>> =>
  dispatch =>
    dispatch(
      teachers(page, async page => {
        const { teachers, canAddTeacherFromSearch: value } = await api.getRelatedTeacherList({ page });
        dispatch(updateMyRelatedTeacherState({ prop: 'canAddTeacherFromSearch', value }));
        return teachers;
      }),
    );

const students = pagesOf(
  ({ lumarisProfile }: State) => lumarisProfile.myRelatedStudents,
  'studentList',
  updateMyRelatedStudentState,
);
export const getMyRelatedStudentList =
  ({ page }: { page: number }): Thunk<Promise<boolean>> =>
  dispatch =>
    dispatch(
      students(page, async page => {
        const { students, canAddStudentFromSearch: value } = await api.getRelatedStudentList({ page });
        dispatch(updateMyRelatedStudentState({ prop: 'canAddStudentFromSearch', value }));
        return students;
      }),
    );

/** Brings the user's list of students or teachers up to date. It also tells how many lessons they had together. */
export const refreshRelations = (): Thunk => (dispatch, getState) =>
  void dispatch((isVMXTeacher(getState()) ? getMyRelatedStudentList : getMyRelatedTeacherList)({ page: HELD }));

/** Waits for a change to who belongs together. However it ends, the user's list is brought up to date. */
const change =
  (send: typeof api.removeTeacherStudent | typeof api.addTeacherStudent) =>
  (other: Parameters<typeof api.addTeacherStudent>[0]): Thunk<Promise<boolean>> =>
  async dispatch => {
    try {
      return (await dispatch(wait(send(other)))).isAddedTeacherStudent;
    } finally {
      dispatch(refreshRelations());
    }
  };

/** Both give whether the two are teacher and student now. The caller tells of a failure. */
export const addTeacherOrStudentRelation = change(api.addTeacherStudent);
export const removeTeacherOrStudentRelation = change(api.removeTeacherStudent);

/** Notes that a student has come upon a teacher in the search. What follows goes on without it too. */
export const noteExplored =
  (teachProfileId: number): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!isVMXStudent(getState())) return false;
    const answer = await api.addTeacherStudent({ teachProfileId, relationshipType: EXPLORE }).catch(orNull);
    if (answer) void dispatch(getMyRelatedTeacherList({ page: HELD }));
    return Boolean(answer);
  };

const { EXPLORE } = STRING.TEACHER_STUDENT_RELATIONSHIP_TYPE;
