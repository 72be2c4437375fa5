import { searchStudents } from '@/api/profile';
import { lumarisProfile } from '@/reducers/lumarisProfile';
import type { State, Thunk } from '@/store';
import { pagesOf } from '@/actions/pages';

const { updateSearchStudentListState } = lumarisProfile.actions;
export const { resetSearchStudentListState } = lumarisProfile.actions;

const found = ({ lumarisProfile }: State) => lumarisProfile.searchStudentList;
const students = pagesOf(found, 'list', updateSearchStudentListState);
/** The platform's students with this in their names, for a teacher to add one. */
export const searchStudentsByName =
  ({ q, page }: { q: string; page: number }): Thunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const isWanted = (state: State) => found(state).q === q;
    if (!isWanted(getState())) dispatch(resetSearchStudentListState({ q }));
    const ask = async (page: number) => (await searchStudents({ q, page })).students;
    return dispatch(students(page, ask, isWanted));
  };
