import * as api from '@/api/findTeacher';
import { findTeacher } from '@/reducers/findTeacher';
import type { State, Thunk } from '@/store';
import { pagesOf } from '@/actions/pages';
import { withPage } from '@/utils/lists';

const { updateTeacherListState } = findTeacher.actions;
export const { resetSearchResultState } = findTeacher.actions;

const found = ({ findTeacher }: State) => findTeacher.searchResult;
const teachers = pagesOf(found, 'filteredTeacherList', updateTeacherListState);

/** The teachers and schools with this in their names. */
export const wizardFindByName =
  ({
    q,
    page,
    isSearchSchoolOnly,
  }: {
    q: string;
    page: number;
    isSearchSchoolOnly?: boolean;
  }): Thunk<Promise<boolean>> =>
  (dispatch, getState) => {
    if (q !== found(getState()).q) {
      dispatch(resetSearchResultState());
      dispatch(updateTeacherListState({ prop: 'q', value: q }));
    }
    return dispatch(
      teachers(page, async page => {
        const answer = await api.findTeacherByName({ q, page, isSearchSchoolOnly });
        const { q: latest, organisationList } = found(getState());
        if (q !== latest) throw new Error('Another name is searched for by now.');
        const schools = withPage(organisationList, answer.organisations, page);
        dispatch(updateTeacherListState({ prop: 'organisationList', value: schools }));
        return answer.teachers;
      }),
    );
  };
