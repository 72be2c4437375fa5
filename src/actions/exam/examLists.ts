import * as api from '@/api/exam';
import { exam } from '@/reducers/exam';
import type { State, Thunk } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { loader } from '@/actions/request';

/** The endpoint for the user's own exams, or for those of a teacher's candidates. */
export const getExams = (state: State) => (isVMXTeacher(state) ? api.getTeacherExamList : api.getStudentExamList);

const lists = loader();

/** Loads the exams in all their lists: one that moves leaves one list for another. */
export const getExamLists = (): Thunk<Promise<boolean>> => (dispatch, getState) =>
  dispatch(
    lists(getExams(getState()), (answer, dispatch) => {
      dispatch(exam.actions.setExamLists(answer));
    }),
  );
