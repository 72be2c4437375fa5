import * as api from '@/api/findTeacher';
import { findTeacher } from '@/reducers/findTeacher';
import type { State, Thunk } from '@/store';
import { pagesOf } from '@/actions/pages';
import { withPage } from '@/utils/lists';

const { updateTeacherListState } = findTeacher.actions;
export const { resetSearchResultState } = findTeacher.actions;

const found = ({ findTeacher }: State) => findTeacher.searchResult;
const teachers = pagesOf(found, 'filteredTeacherList', updateTeacherListState);

const find =
  (q: string, page: number, ask: (page: number) => ReturnType<typeof api.findTeacherByName>): Thunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const isWanted = (state: State) => found(state).q === q;
    if (!isWanted(getState())) dispatch(resetSearchResultState({ q }));
    const askBoth = async (page: number) => {
      const { teachers, organisations } = await ask(page);
      const schools = withPage(found(getState()).organisationList, organisations, page);
      if (isWanted(getState())) dispatch(updateTeacherListState({ prop: 'organisationList', value: schools }));
      return teachers;
    };
    return dispatch(teachers(page, askBoth, isWanted));
  };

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
