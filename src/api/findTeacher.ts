import { asJson, form, only, platform, returns } from './endpoint';
import type { Page } from './page';

const { get, getBy, post } = platform;

/** A teacher as the people grids show one. */
export type FoundTeacher = {
  /** The teaching profile. */
  id: number;
  firstname: string;
  lastname: string;
  avatarURL: string | null;
  user_level_id: number;
  /** 1 once the platform has approved the profile. */
  profile_status_id: number;
  languages: string[];
  /** Addresses of pictures. */
  subjects: string[];
  /** A decimal number; "0.0" without ratings. */
  average_rating: string;
  featuredArticles?: { id: number; sources: { url: string }[] }[];
};

export type FoundSchool = {
  id: number;
  /** Only schools have it. */
  organisation_status_id: number;
  name: string;
  avatar_url: string | null;
  active_teach_profiles_count: number;
  subjects: (string | null)[];
  /** Those of the signed-in user. */
  organisation_memberships: { membership_status_id: number; org_membership_type_id: number }[];
};

/** A teacher as the swipe deck shows one. */
export type TeacherMatch = {
  id: number;
  teachProfileId: number;
  firstName: string;
  lastName: string;
  avatarUrl: string | null;
  qualification: string | null;
  rating: number;
  lastLoginAtUtc: string | null;
  /** Addresses of pictures. */
  subjects: string[];
  price: { profileDisplayAmountPerHour: number };
  favourited: boolean;
};

export type CriterionOption = { id: number; value: string; imgUrl?: string | null };
export type CriterionSubject = { id: number; name: string; imgUrl: string | null; subject_type: string };

/** What the search form offers. `hourlyRate` holds upper limits; the last is open-ended and ends in "+". */
export type SearchCriteria = {
  languages: CriterionOption[];
  subjects: { data: CriterionSubject[] }[];
  regions: CriterionOption[];
  hourlyRate: (number | string)[];
};

type Chosen = 'any' | number[];
export type TeacherSearch = {
  /** 0 male, 1 female, 2 any. */
  gender: number;
  languages: Chosen;
  subjects: Chosen;
  regions: Chosen;
  hourlyRate: number | string;
  keyword: string;
  page: number;
  createKeyword: boolean;
  sortBy: string;
};

/** An option of the refine window; `type` is the kind of a subject. */
export type RefineOption = { id: number | string; label: string; avatarUrl?: string | null; type?: number };
type Refinement = {
  page: number;
  subjectType: number;
  selectedSubject: RefineOption[];
  selectedGender: RefineOption[];
  selectedLanguage: RefineOption[];
  selectedSort: RefineOption[];
};

export type WizardQuestion = { id: number };
export type WizardAnswer = { id: number; answers: unknown[] };

type Found = { teachers: Page<FoundTeacher>; organisations: FoundSchool[] };

export const getWizardQuestions = get('wizard-questions', returns<{ questions: WizardQuestion[] }>);
export const findTeacherByWizardAnswers = post(
  'wizard-filter',
  ({ questions, page = 1 }: { questions: WizardAnswer[]; page?: number }, { lang }) =>
    form({ lang, page, questions: JSON.stringify(questions) }),
  returns<Found>,
);
export const findTeacherByName = getBy(
  'find-by-name',
  ({ q, page = 1, isSearchSchoolOnly = false }: { q: string; page?: number; isSearchSchoolOnly?: boolean }) => ({
    page,
    q,
    s_only: isSearchSchoolOnly,
  }),
  returns<Found>,
);

export const getRefineTeacherOptions = get(
  'refine-option',
  returns<{ subjectOptions: RefineOption[]; languageOptions: RefineOption[] }>,
);
export const getRefinedTeacherList = getBy(
  'refine-result',
  asJson(
    only<Refinement>({
      page: true,
      subjectType: true,
      selectedSubject: true,
      selectedGender: true,
      selectedLanguage: true,
      selectedSort: true,
    }),
  ),
  returns<{ refinedTeacher: Page<FoundTeacher>; refinedOrganisation: FoundSchool[] }>,
);

/** `appendOptions` holds a region that stands behind the others. */
export const getTeacherSearchCriteria = get(
  'search-criteria',
  returns<SearchCriteria & { appendOptions?: CriterionOption[] }>,
);
export const searchTeacherByCriteria = getBy(
  'search-criteria/find',
  asJson(
    only<TeacherSearch>({
      gender: true,
      languages: true,
      subjects: true,
      regions: true,
      hourlyRate: true,
      keyword: true,
      page: true,
      createKeyword: true,
      sortBy: true,
    }),
  ),
  returns<{ teachers?: Page<TeacherMatch> }>,
);
