import { searchStudents } from '@/api/profile';
import { lumarisProfile } from '@/reducers/lumarisProfile';
import type { State } from '@/store';
import { searchOf } from '@/actions/pages';

const { updateSearchStudentListState } = lumarisProfile.actions;
export const { resetSearchStudentListState } = lumarisProfile.actions;

const students = searchOf(
  'q',
  resetSearchStudentListState,
  ({ lumarisProfile }: State) => lumarisProfile.searchStudentList,
  'list',
  updateSearchStudentListState,
);
/** The platform's students with this in their names, for a teacher to add one. */
export const searchStudentsByName = ({ q, page }: { q: string; page: number }) =>
  students(
    q,
    page,
    page => searchStudents({ q, page }),
    ({ students }) => students,
  );
