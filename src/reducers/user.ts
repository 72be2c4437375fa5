import type { ReferralCode } from '@/api/referral';
import type { EditedUser, Student, UserRecord } from '@/api/user';
import * as types from '@/constants/actionTypes';
import { slice } from './slice';

/** What of a profile can be wrong. */
export type ProfileField =
  | 'firstName'
  | 'lastName'
  | 'gender'
  | 'dob'
  | 'countryId'
  | 'mobile'
  | 'teachLocation'
  | 'teachAddress'
  | 'qualification'
  | 'abn'
  | 'privateStudioId';

/** Stands where no user has been loaded. */
const nobody: UserRecord = { id: 0, email: '', firstName: '', lastName: '' };

const initialState = {
  user: nobody,
  /** The profile editor's copy of `user`. */
  userToBeEdited: nobody as EditedUser,
  userProfileError: {} as Partial<Record<ProfileField, string>>,
  /** What a basic account is about to become. */
  upgradeAccountRole: '' as '' | 'Student' | 'Teacher',
  studentList: [] as Student[],
  isStudentListLoading: false,
  /** The student whom a teacher edits. */
  studentProfile: nobody as EditedUser,
  studentProfileError: {} as Partial<Record<ProfileField, string>>,
  /** Something has been changed in `userToBeEdited` or `studentProfile`. */
  hasUserChanged: false,
  lumarisProfile: { totalVideos: 0, totalLikes: 0, level: 0 },
  /** Another user's public figures. */
  userLumarisProfile: {
    email: '',
    firstName: '',
    lastName: '',
    qualification: '' as string | null,
    avatarUrl: '' as string | null,
    totalVideos: 0,
    totalLikes: 0,
    level: 0,
  },
  editEmailFields: {
    newEmail: '',
    retypeNewEmail: '',
    password: '',
    error: { newEmail: '', retypeNewEmail: '', password: '' },
  },
  referralCode: { code: '', flyers: [] } as ReferralCode,
};

export const user = slice(initialState, ({ on, set, replace, setIn, error, errorIn, reset }) => ({
  setUserProfile: on<UserRecord>(types.SET_USER_PROFILE, (state, profile) => {
    state.user = profile;
    state.userToBeEdited = profile;
    state.hasUserChanged = false;
  }),
  updateUserState: setIn('user', types.UPDATE_USER_STATE),
  setUserState: set(types.SET_USER_STATE),
  setUserProfileState: setIn('userToBeEdited', types.UPDATE_USER_PROFILE_STATES, 'hasUserChanged'),
  updateUserProfileFieldError: error('userProfileError', types.UPDATE_USER_PROFILE_FIELD_ERROR),
  resetUserProfileFieldError: reset(types.RESET_USER_PROFILE_ERROR, 'userProfileError', 'upgradeAccountRole'),

  setStudentList: replace('studentList', types.SET_STUDENT_LIST),
  updateStudentListLoading: replace('isStudentListLoading', types.UPDATE_STUDENT_LIST_LOADING),
  resetStudentList: reset(types.RESET_STUDENT_LIST, 'studentList', 'isStudentListLoading'),
  setStudentProfile: on<UserRecord>(types.SET_STUDENT_PROFILE, (state, profile) => {
    state.studentProfile = profile;
    state.hasUserChanged = false;
  }),
  setStudentProfileState: setIn('studentProfile', types.UPDATE_STUDENT_PROFILE_STATES, 'hasUserChanged'),
  updateStudentProfileFieldError: error('studentProfileError', types.UPDATE_STUDENT_PROFILE_FIELD_ERROR),
  resetStudentProfile: reset(types.RESET_STUDENT_PROFILE, 'studentProfile', 'studentProfileError', 'hasUserChanged'),

  updateLumarisProfileState: setIn('lumarisProfile', types.UPDATE_LUMARIS_PROFILE_STATE),
  updateUserLumarisProfileState: setIn('userLumarisProfile', types.UPDATE_USER_LUMARIS_PROFILE_STATE),
  /** Also empties the list of that user's videos. */
  resetUserLumarisProfileState: reset(types.RESET_USER_LUMARIS_PROFILE_STATE, 'userLumarisProfile'),

  updateEditEmailField: setIn('editEmailFields', types.UPDATE_EDIT_EMAIL_FIELD_STATE),
  updateEditEmailFieldError: errorIn('editEmailFields', types.UPDATE_EDIT_EMAIL_FIELD_ERROR),
  resetEditEmailField: reset(types.RESET_EDIT_EMAIL_FIELD_STATE, 'editEmailFields'),
}));
