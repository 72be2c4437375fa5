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
import * as types from '@/constants/actionTypes';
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
  updateOrganisationState: set(types.UPDATE_ORG_STATE),
  updateNewOrganisationState: setIn('newOrganisation', types.UPDATE_NEW_ORG_STATE),
  resetNewOrganisationState: reset(types.RESET_NEW_ORG_STATE, 'newOrganisation'),
  updateSchoolProfileState: setIn('schoolProfile', types.UPDATE_SCHOOL_PROFILE_STATE),
  resetSchoolProfileState: reset(types.RESET_SCHOOL_PROFILE_STATE, 'schoolProfile'),
  updateSchoolAchievementState: setIn('schoolAchievements', types.UPDATE_SCHOOL_ACHIEVEMENTS_STATE),
  updateSchoolAchievementItemState: setItem(
    'schoolAchievements',
    'achievementList',
    types.UPDATE_SCHOOL_ACHIEVEMENTS_ITEM_STATE,
  ),
  resetSchoolAchievementState: reset(types.RESET_SCHOOL_ACHIEVEMENTS_STATE, 'schoolAchievements'),
  updateSchoolProfileTeachersState: setIn('schoolProfileTeachers', types.UPDATE_SCHOOL_PROFILE_TEACHERS_STATE),
  resetSchoolProfileTeachersState: reset(types.RESET_SCHOOL_PROFILE_TEACHERS_STATE, 'schoolProfileTeachers'),
  updateSchoolProfileStudentsState: setIn('schoolProfileStudents', types.UPDATE_SCHOOL_PROFILE_STUDENTS_STATE),
  resetSchoolProfileStudentsState: reset(types.RESET_SCHOOL_PROFILE_STUDENTS_STATE, 'schoolProfileStudents'),
  updateNewOrgFeeCategoryState: setIn('newOrgFeeCategory', types.UPDATE_NEW_ORG_FEE_CATEGORY_STATE),
  resetNewOrgFeeCategoryState: reset(types.RESET_NEW_ORG_FEE_CATEGORY_STATE, 'newOrgFeeCategory'),
  updateOrgFeeTeacherListForAdminState: setIn('orgTeacherForAdminList', types.UPDATE_ORG_FEE_TEACHER_LIST_ADMIN_STATE),
  resetOrgFeeTeacherListForAdminState: reset(types.RESET_ORG_FEE_TEACHER_LIST_ADMIN, 'orgTeacherForAdminList'),
  updateOrgFeeCategoryListState: setIn('orgFeeCategoryList', types.UPDATE_ORG_FEE_CATEGORY_LIST_STATE),
  /** With `doNotTouch` the change doesn't count as unsaved. */
  updateOrgFeeCategoryEditState: on<Change<typeof initialState.orgFeeCategoryEdit> & { doNotTouch?: boolean }>(
    types.UPDATE_ORG_FEE_CATEGORY_EDIT_STATE,
    (state, { prop, value, doNotTouch }) => {
      Object.assign(state.orgFeeCategoryEdit, { [prop]: value }, !doNotTouch && { hasUnsavedChanges: true });
    },
  ),
  resetOrgFeeCategoryEditState: reset(types.RESET_ORG_FEE_CATEGORY_EDIT_STATE, 'orgFeeCategoryEdit'),
}));
