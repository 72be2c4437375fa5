import type {
  EditedFeeCategory,
  FeeCategory,
  FeeCategorySettings,
  FeeCategoryTeacher,
  ManagedSchool,
  MembershipProfile,
  OrgMembership,
  SchoolProfile,
  SchoolStudent,
  SchoolTeacher,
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
  schoolProfile: { profileAnswers: [] } as Pick<SchoolProfile, 'profileAnswers'> &
    Partial<SchoolProfile> & { userLocation?: UserLocation },
  schoolAchievements: { achievementList: [] as Achievement[], ...paging },
  managingSchools: [] as ManagedSchool[],
  schoolProfileTeachers: { teacherList: [] as SchoolTeacher[], ...paging },
  schoolProfileStudents: { studentList: [] as SchoolStudent[], ...paging },
  pendingMembershipList: [] as MembershipProfile[],
  blacklistedMembershipList: [] as MembershipProfile[],
  /** One of the two lists above is loading. */
  isOrganisationListLoading: false,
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
  updateSchoolProfileState: setIn('schoolProfile'),
  resetSchoolProfileState: reset('schoolProfile'),
  updateSchoolAchievementState: setIn('schoolAchievements'),
  updateSchoolAchievementItemState: setItem('schoolAchievements', 'achievementList'),
  resetSchoolAchievementState: reset('schoolAchievements'),
  updateSchoolProfileTeachersState: setIn('schoolProfileTeachers'),
  resetSchoolProfileTeachersState: reset('schoolProfileTeachers'),
  updateSchoolProfileStudentsState: setIn('schoolProfileStudents'),
  resetSchoolProfileStudentsState: reset('schoolProfileStudents'),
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
