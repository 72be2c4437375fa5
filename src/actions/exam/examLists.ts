import * as api from '@/api/exam';
import { exam } from '@/reducers/exam';
import type { Thunk } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { loader } from '@/actions/request';

const lists = loader();

/** Loads the user's exams, or a teacher's candidates', in all their lists: one that moves leaves one list for another. */
export const getExamLists = (): Thunk<Promise<boolean>> => (dispatch, getState) =>
  dispatch(
    lists(isVMXTeacher(getState()) ? api.getTeacherExamList : api.getStudentExamList, (answer, dispatch) => {
      dispatch(exam.actions.setExamLists(answer));
    }),
  );
