import * as api from '@/api/findTeacher';
import type { RefineOption } from '@/api/findTeacher';
import { messages } from '@/i18n/messages';
import { findTeacher } from '@/reducers/findTeacher';
import type { State, Thunk } from '@/store';
import { filterArticleList } from '@/actions/content/articles';
import { loader } from '@/actions/request';

const { updateRefineState, updateRefineResultState, changeSubjectTypeState } = findTeacher.actions;

// The search by filters of a list, with `RefineSelectionModal`. No screen has it: teachers are found by name
// (`findTeacherByName`) and by criteria (`findTeacherByCriteria`).

/** Where the store holds what belongs to each `modalType`. */
const kinds = [
  { options: 'subjectOptions', chosen: 'selectedSubject', standard: 'DEFAULT_SELECTED_SUBJECT' },
  { options: 'genderOptions', chosen: 'selectedGender', standard: 'DEFAULT_SELECTED_GENDER' },
  { options: 'languageOptions', chosen: 'selectedLanguage', standard: 'DEFAULT_SELECTED_LANGUAGE' },
  { options: 'sortOptions', chosen: 'selectedSort', standard: 'DEFAULT_SELECTED_SORT' },
] as const;
const [SUBJECTS, , , SORT] = kinds;

const kindOf = ({ findTeacher: { refine } }: State) => kinds[refine.modalType];
const choose = (options: RefineOption[]) => updateRefineState({ prop: 'refineModalSelected', value: options });

/** The sort order is one option, everything else takes several. */
export const takesOneOption = (state: State) => kindOf(state) === SORT;

/** Puts the options of a filter before the user, with those chosen last. */
export const switchRefineModalType =
  ({ modalType }: { modalType: number }): Thunk =>
  (dispatch, getState) => {
    const { refine } = getState().findTeacher;
    const { options, chosen } = kinds[modalType];
    const fits = ({ type }: RefineOption) => kinds[modalType] !== SUBJECTS || type === refine.subjectType;
    dispatch(updateRefineState({ prop: 'modalType', value: modalType }));
    dispatch(updateRefineState({ prop: 'refineModalOptions', value: refine[options].filter(fits) }));
    dispatch(choose(refine[chosen].filter(fits)));
  };

export const updateRefineModalSelected =
  ({ option }: { option: RefineOption }): Thunk =>
  (dispatch, getState) => {
    const { refineModalSelected: chosen } = getState().findTeacher.refine;
    const others = chosen.filter(({ id }) => id !== option.id);
    dispatch(
      choose(takesOneOption(getState()) ? [option] : others.length < chosen.length ? others : [...chosen, option]),
    );
  };

export const cancelRefineModal = (): Thunk => (dispatch, getState) => {
  dispatch(choose(getState().findTeacher.refine[kindOf(getState()).chosen]));
};

export const resetRefineModal = (): Thunk => (dispatch, getState) => {
  dispatch(choose(getState().findTeacher.defaultRefine[kindOf(getState()).standard]));
};

/** Keeps the choice and finds teachers by it. */
export const saveRefineSelected = (): Thunk<Promise<boolean>> => (dispatch, getState) => {
  const { refine, defaultRefine } = getState().findTeacher;
  const kind = kindOf(getState());
  const chosen = refine.refineModalSelected;
  const standard = defaultRefine[kind.standard];
  const isStandard = kind === SORT ? chosen[0]?.id === standard[0].id : chosen.length === standard.length;
  dispatch(updateRefineState({ prop: kind.chosen, value: chosen }));
  dispatch(
    updateRefineState({
      prop: 'selectionUpdated',
      value: refine.selectionUpdated.map((flag, place) => (kinds[place] === kind ? Number(!isStandard) : flag)),
    }),
  );
  return dispatch(refinedTeacherList({ page: 1 }));
};

const options = loader();
export const getRefineOptions = () =>
  options(api.getRefineTeacherOptions, ({ subjectOptions, languageOptions }, dispatch) => {
    dispatch(updateRefineState({ prop: 'subjectOptions', value: subjectOptions }));
    dispatch(updateRefineState({ prop: 'languageOptions', value: languageOptions }));
    void dispatch(refinedTeacherList({ page: 1 }));
  });

/** Turns to another kind of subjects, such as languages. The news follow. */
export const updateSubjectType =
  ({ subjectType }: { subjectType: number }): Thunk<Promise<boolean>> =>
  dispatch => {
    dispatch(changeSubjectTypeState({ value: subjectType }));
    dispatch(filterArticleList());
    return dispatch(refinedTeacherList({ page: 1 }));
  };

const refined = loader();
/** The teachers that fit the filters, with an invitation to teach behind the last one. */
export const refinedTeacherList =
  ({ page }: { page: number }): Thunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const { subjectType, selectedSubject, selectedGender, selectedLanguage, selectedSort } =
      getState().findTeacher.refine;
    return dispatch(
      refined(
        () =>
          api.getRefinedTeacherList({
            page,
            subjectType,
            selectedSubject,
            selectedGender,
            selectedLanguage,
            selectedSort,
          }),
        ({ refinedTeacher, refinedOrganisation }) => {
          const { defaultRefinedList, refinedList, maxPage } = getState().findTeacher.refinedResult;
          const before =
            page === 1
              ? [...defaultRefinedList, ...refinedOrganisation]
              : refinedList.filter(({ id }) => id !== 'wantToTeach');
          dispatch(
            updateRefineResultState({
              prop: 'refinedList',
              value: [...before, ...refinedTeacher.data, { id: 'wantToTeach', message: messages.becomeTeacher }],
            }),
          );
          dispatch(updateRefineResultState({ prop: 'page', value: page }));
          dispatch(updateRefineResultState({ prop: 'maxPage', value: refinedTeacher.last_page ?? maxPage }));
        },
      ),
    );
  };
