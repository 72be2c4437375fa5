import type {
  EditedFeeCategory,
  FeeCategory,
  FeeCategorySettings,
  FeeCategoryTeacher,
  ManagedSchool,
  OrgMembership,
  SchoolProfile,
} from '@/api/organisation';
import type { Achievement } from '@/api/profile';
import type { UserLocation } from '@/api/user';
import { paging } from './paging';
import { slice, type Change } from './slice';

const limits = {
  min_fee: 100,
  max_fee: 500,
  min_profit_percentage: 5,
  max_profit_percentage: 50,
  defaultProfitPercentage: 20,
};

const initialState = {
  newOrganisation: {
    schoolName: '',
    description: '',
    yearFounded: '',
    profitPercentage: 10,
    avatarPath: '',
    address: '',
    discountPercentage: 5,
  },
  /** Whose profile and collection these are. */
  shownSchoolId: null as number | null,
  schoolProfile: { profileAnswers: [] } as Pick<SchoolProfile, 'profileAnswers'> &
    Partial<SchoolProfile> & { userLocation?: UserLocation },
  schoolAchievements: { achievementList: [] as Achievement[], ...paging },
  managingSchools: [] as ManagedSchool[],
  joinedOrgMemberships: [] as OrgMembership[],
  orgFeeCategoryList: { isLoading: false, list: [] as FeeCategory[] },
  orgFeeCategoryEdit: {
    organisationId: null,
    label: '',
    price: 100,
    teacherPrice: 80,
    currencyCode: '',
    profitPercentage: 20,
    isDefault: false,
    duration: 60,
    canTeacherChangePrice: false,
    teach_profiles: [],
    teachProfileIds: [],
    params: limits,
    hasUnsavedChanges: false,
  } as EditedFeeCategory & { hasUnsavedChanges?: boolean },
  newOrgFeeCategory: {
    organisationId: null as number | null,
    label: '',
    price: 100 as number | string,
    teacherPrice: 80 as number | string,
    profitPercentage: 20,
    isDefault: false,
    canTeacherChangePrice: false,
    teachProfiles: [] as FeeCategoryTeacher[],
    teachProfileIds: [] as number[],
  },
  /** `refreshed` once they have come from the server. */
  orgFeeCategorySettings: { ...limits, duration: 60, currency_code: '', refreshed: false } as FeeCategorySettings & {
    refreshed: boolean;
  },
  orgTeacherForAdminList: { teacherList: [] as FeeCategoryTeacher[], ...paging },
};

export const organisation = slice(initialState, ({ on, set, setIn, setItem, reset }) => ({
  updateOrganisationState: set(),
  updateNewOrganisationState: setIn('newOrganisation'),
  resetNewOrganisationState: reset('newOrganisation'),
  /** Makes room for a school. What is there of it stays. */
  showSchool: on<number>((state, id) => {
    if (state.shownSchoolId === id) return;
    const { schoolProfile, schoolAchievements } = initialState;
    Object.assign(state, { shownSchoolId: id, schoolProfile, schoolAchievements });
  }),
  /** What comes of another school than the one shown is too late. */
  keepSchoolProfile: on<SchoolProfile>((state, profile) => {
    if (state.shownSchoolId === profile.id) Object.assign(state.schoolProfile, profile);
  }),
  updateSchoolAchievementState: setIn('schoolAchievements'),
  updateSchoolAchievementItemState: setItem('schoolAchievements', 'achievementList'),
  updateNewOrgFeeCategoryState: setIn('newOrgFeeCategory'),
  resetNewOrgFeeCategoryState: reset('newOrgFeeCategory'),
  updateOrgFeeTeacherListForAdminState: setIn('orgTeacherForAdminList'),
  resetOrgFeeTeacherListForAdminState: reset('orgTeacherForAdminList'),
  updateOrgFeeCategoryListState: setIn('orgFeeCategoryList'),
  /** With `doNotTouch` the change doesn't count as unsaved. */
  updateOrgFeeCategoryEditState: on<Change<typeof initialState.orgFeeCategoryEdit> & { doNotTouch?: boolean }>(
    (state, { prop, value, doNotTouch }) => {
      Object.assign(state.orgFeeCategoryEdit, { [prop]: value }, !doNotTouch && { hasUnsavedChanges: true });
    },
  ),
  resetOrgFeeCategoryEditState: reset('orgFeeCategoryEdit'),
}));
