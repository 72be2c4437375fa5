import type {
  CriterionOption,
  CriterionSubject,
  FoundSchool,
  FoundTeacher,
  RefineOption,
  SearchCriteria,
  TeacherMatch,
  TeacherSearch,
  WizardAnswer,
} from '@/api/findTeacher';
import { ANY } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { paging } from './paging';
import { slice } from './slice';

/** Stands among the teachers: a header, a gap, a shortcut, or a `message` that asks for something. */
export type Card = { id: string; message?: string };

const byRating: RefineOption = { id: 2, label: labels.ratingSort };

const initialState = {
  wizardAnswers: [] as WizardAnswer[],
  searchResult: {
    /** The name that was searched for. */
    q: '',
    filteredTeacherList: [] as FoundTeacher[],
    organisationList: [] as FoundSchool[],
    ...paging,
  },
  refine: {
    subjectType: 1,
    /** What is being refined: 0 subjects, 1 gender, 2 language, 3 sort order. The next three lists go by it. */
    modalType: 0,
    modalTitle: [labels.subjects, labels.genderShort, labels.language, labels.sort],
    refineModalOptions: [] as RefineOption[],
    refineModalSelected: [] as RefineOption[],
    /** 1 where the selection differs from the default. */
    selectionUpdated: [0, 0, 0, 0],
    selectedSubject: [] as RefineOption[],
    selectedGender: [] as RefineOption[],
    selectedLanguage: [] as RefineOption[],
    selectedSort: [byRating],
    subjectOptions: [] as RefineOption[],
    genderOptions: [
      { id: 'male', label: labels.male },
      { id: 'female', label: labels.female },
      { id: 'any', label: labels.any },
    ] as RefineOption[],
    languageOptions: [] as RefineOption[],
    sortOptions: [{ id: 0, label: labels.nameSortAZ }, { id: 1, label: labels.nameSortZA }, byRating],
  },
  defaultRefine: {
    DEFAULT_SELECTED_SUBJECT: [] as RefineOption[],
    DEFAULT_SELECTED_GENDER: [] as RefineOption[],
    DEFAULT_SELECTED_LANGUAGE: [] as RefineOption[],
    DEFAULT_SELECTED_SORT: [byRating],
  },
  refinedResult: {
    isLoading: false,
    defaultRefinedList: [{ id: 'REFINE_HEADER' }, { id: 'NULL' }, { id: 'HELP_SHORTCUT' }] as Card[],
    refinedList: [{ id: 'NULL' }] as (FoundTeacher | FoundSchool | Card)[],
    page: 1,
    maxPage: 1,
  },
  /** What the search form offers, once it has been loaded. */
  searchCriteria: null as SearchCriteria | null,
  savedSearchCriteria: {
    /** 0 male, 1 female, 2 any. */
    gender: 2,
    languages: ANY as typeof ANY | CriterionOption[],
    subjects: ANY as typeof ANY | CriterionSubject[],
    regions: ANY as typeof ANY | CriterionOption[],
    hourlyRate: ANY as number | string,
    keyword: '',
    teachers: [] as TeacherMatch[],
    page: 1,
    maxPage: 1,
    /** What the teachers were found by. The fields above may have changed since. */
    foundBy: null as TeacherSearch | null,
    /** Which of them is in front. */
    front: 0,
  },
  /** The search tab shows the form, not the teachers found. */
  switchToSearch: true,
};

export const findTeacher = slice(initialState, ({ on, set, setIn, reset }) => ({
  updateFindTeacherState: set(),
  updateTeacherListState: setIn('searchResult'),
  resetSearchResultState: reset('searchResult'),
  updateRefineState: setIn('refine'),
  updateRefineResultState: setIn('refinedResult'),
  changeSavedSearchCriteriaState: setIn('savedSearchCriteria'),
  resetSavedSearchCriteriaState: reset('savedSearchCriteria'),
  /** A favourite is one wherever the teacher shows. */
  markFavouriteTeacher: on<{ tid: number; favourite: boolean }>(
    ({ savedSearchCriteria: { teachers } }, { tid, favourite }) => {
      for (const teacher of teachers) if (teacher.teachProfileId === tid) teacher.favourited = favourite;
    },
  ),
  /** How the user stands with a school shows wherever it was found. */
  markSchoolMembership: on<Pick<FoundSchool, 'id' | 'organisation_memberships'>>(
    ({ searchResult, refinedResult }, { id, organisation_memberships }) => {
      for (const found of [...searchResult.organisationList, ...refinedResult.refinedList])
        if ('organisation_status_id' in found && found.id === id)
          found.organisation_memberships = organisation_memberships;
    },
  ),
  /** Clears what was selected and keeps the options that the server gave. */
  changeSubjectTypeState: on<{ value: number }>((state, { value }) => {
    const { subjectOptions, languageOptions } = state.refine;
    state.refine = { ...initialState.refine, subjectOptions, languageOptions, subjectType: value };
  }),
}));
