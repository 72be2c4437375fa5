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
  (page: number, ask: (page: number) => ReturnType<typeof api.findTeacherByName>): Thunk<Promise<boolean>> =>
  (dispatch, getState) =>
    dispatch(
      teachers(page, async page => {
        const answer = await ask(page);
        const schools = withPage(found(getState()).organisationList, answer.organisations, page);
        dispatch(updateTeacherListState({ prop: 'organisationList', value: schools }));
        return answer.teachers;
      }),
    );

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
      find(page, async page => {
        const answer = await api.findTeacherByName({ q, page, isSearchSchoolOnly });
        if (q !== found(getState()).q) throw new Error('Another name is searched for by now.');
        return answer;
      }),
    );
  };

/** Those who fit the `wizardAnswers`. No screen asks the questions: `findTeacherByCriteria` has a form. */
export const wizardFindByAnswers =
  (page: number): Thunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const { wizardAnswers: questions } = getState().findTeacher;
    return dispatch(find(page, page => api.findTeacherByWizardAnswers({ questions, page })));
  };
