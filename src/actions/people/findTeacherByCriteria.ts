import * as api from '@/api/findTeacher';
import type { TeacherMatch, TeacherSearch } from '@/api/findTeacher';
import { ANY, SORT } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { findTeacher } from '@/reducers/findTeacher';
import type { State, Thunk } from '@/store';
import { isIncompleteProfileAccount } from '@/store/selectors';
import { pagesOf } from '@/actions/pages';
import { load, loader, request } from '@/actions/request';
import { addOrRmFavouriteTeacher, completeToKeep } from './favourites';
import { noteExplored } from './relations';
import { confirm } from '@/utils/confirm';
import { open } from '@/utils/navigation';

const { updateFindTeacherState } = findTeacher.actions;
export const { changeSavedSearchCriteriaState, resetSavedSearchCriteriaState } = findTeacher.actions;

const saved = ({ findTeacher }: State) => findTeacher.savedSearchCriteria;

const criteria = loader();
const askForCriteria = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  if (getState().findTeacher.searchCriteria) return;
  await dispatch(
    criteria.orFail(
      api.getTeacherSearchCriteria,
      ({ languages, subjects, regions, hourlyRate, appendOptions = [] }) => {
        const value = { languages, subjects, regions: [...regions, ...appendOptions.slice(0, 1)], hourlyRate };
        dispatch(updateFindTeacherState({ prop: 'searchCriteria', value }));
      },
    ),
  );
};

/** What can be chosen in the search form, asked for once. */
export const getSearchCriteria = () => load(askForCriteria());
/** The same for somebody who is about to choose. */
export const awaitSearchCriteria = () => request(messages.unableToLoadContent, askForCriteria());

/** Shows the search form, or the teachers found. */
export const switchToSearch = (value: boolean) => updateFindTeacherState({ prop: 'switchToSearch', value });

/** The next search begins with an empty form. */
export const endSearch = (): Thunk => dispatch => {
  dispatch(resetSavedSearchCriteriaState());
  dispatch(switchToSearch(true));
};

const idsOf = (choice: typeof ANY | { id: number }[]) => (choice === ANY ? ANY : choice.map(({ id }) => id));

/** Finds teachers by what the form says, and shows them. */
export const searchByCriteria = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const { gender, languages, subjects, regions, hourlyRate, keyword } = saved(getState());
  const search: TeacherSearch = {
    gender,
    languages: idsOf(languages),
    subjects: idsOf(subjects),
    regions: idsOf(regions),
    hourlyRate,
    keyword,
    page: 1,
    createKeyword: true,
    sortBy: SORT.RELEVANCE,
  };
  if (await dispatch(findAnew(search))) dispatch(switchToSearch(false));
};

/** Begins the teachers found anew in another order. */
export const sortTeachers =
  (sortBy: string): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { foundBy } = saved(getState());
    if (foundBy && foundBy.sortBy !== sortBy) await dispatch(findAnew({ ...foundBy, createKeyword: false, sortBy }));
  };

const teachers = pagesOf(saved, 'teachers', changeSavedSearchCriteriaState);

/** Gives whether there is anybody. If not, those found before stay. */
const findAnew =
  (search: TeacherSearch): Thunk<Promise<boolean>> =>
  async dispatch => {
    const answer = await dispatch(request(messages.unableToLoadContent, () => api.searchTeacherByCriteria(search)));
    const first = answer?.teachers;
    if (!first?.data.length) {
      if (answer) dispatch(offerTeacherRequest());
      return false;
    }
    dispatch(changeSavedSearchCriteriaState({ prop: 'foundBy', value: search }));
    dispatch(changeSavedSearchCriteriaState({ prop: 'front', value: 0 }));
    return dispatch(teachers(1, async () => first));
  };

/** The next teachers by the same search. */
export const searchByCriteriaMorePage = (): Thunk<Promise<boolean>> => async (dispatch, getState) => {
  const { foundBy, page: last, maxPage } = saved(getState());
  if (!foundBy || last >= maxPage) return true;
  const page = last + 1;
  return dispatch(
    teachers(page, async () => {
      const answer = await api.searchTeacherByCriteria({ ...foundBy, page, createKeyword: false });
      return answer.teachers ?? { data: [], current_page: page, last_page: page };
    }),
  );
};

/** The names of the criteria that leave somebody out. */
export const limitsOf = ({ gender, languages, subjects, regions, hourlyRate, keyword }: ReturnType<typeof saved>) =>
  [
    { label: labels.genderShort, isOpen: gender === ANY_GENDER },
    { label: labels.spokenLanguage, isOpen: languages === ANY },
    { label: labels.subjects, isOpen: subjects === ANY },
    { label: labels.region, isOpen: regions === ANY },
    { label: labels.hourlyRate, isOpen: hourlyRate === ANY },
    { label: labels.keyword, isOpen: !keyword },
  ]
    .filter(({ isOpen }) => !isOpen)
    .map(({ label }) => label);

const ANY_GENDER = 2;

/** Says what could be wider, and that the platform's people can search too. */
const offerTeacherRequest = (): Thunk => (_, getState) => {
  const limits = limitsOf(saved(getState()));
  const advice = limits.length ? `\n\n${fillIn(messages.widenSearch, limits.join(' · '))}` : '';
  confirm('', messages.noTeachersNewRequest + advice, () => open('subjectRequestScreen'), {
    yes: labels.teacherRequest,
  });
};

/** Makes the teacher of a card a favourite, or no longer one. */
export const keepFavourite =
  ({ teachProfileId: tid, favourited: favourite }: TeacherMatch): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (isIncompleteProfileAccount(getState())) return dispatch(completeToKeep(tid));
    const isFavourite = await dispatch(addOrRmFavouriteTeacher({ tid, favourite }));
    if (isFavourite && !favourite) void dispatch(noteExplored(tid));
  };
