import * as api from '@/api/findTeacher';
import { findTeacher } from '@/reducers/findTeacher';
import type { State, Thunk } from '@/store';
import { searchOf } from '@/actions/pages';
import { withPage } from '@/utils/lists';

const { updateTeacherListState } = findTeacher.actions;
export const { resetSearchResultState } = findTeacher.actions;

const found = ({ findTeacher }: State) => findTeacher.searchResult;
const teachers = searchOf('q', resetSearchResultState, found, 'filteredTeacherList', updateTeacherListState);

const find =
  (q: string, page: number, ask: (page: number) => ReturnType<typeof api.findTeacherByName>): Thunk<Promise<boolean>> =>
  (dispatch, getState) =>
    dispatch(
      teachers(q, page, ask, ({ teachers, organisations }, page) => {
        const schools = withPage(found(getState()).organisationList, organisations, page);
        dispatch(updateTeacherListState({ prop: 'organisationList', value: schools }));
        return teachers;
      }),
    );

type NameSearch = { q: string; page: number; isSearchSchoolOnly?: boolean };
/** The teachers and schools with this in their names. */
export const wizardFindByName = ({ q, page, isSearchSchoolOnly }: NameSearch) =>
  find(q, page, page => api.findTeacherByName({ q, page, isSearchSchoolOnly }));

/** Those who fit the `wizardAnswers`. No screen asks the questions: `findTeacherByCriteria` has a form. */
export const wizardFindByAnswers =
  (page: number): Thunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const { wizardAnswers: questions } = getState().findTeacher;
    return dispatch(find('', page, page => api.findTeacherByWizardAnswers({ questions, page })));
  };
