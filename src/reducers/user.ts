import type { ReferralCode } from '@/api/referral';
import type { EditedUser, PublicFigures, Student, UserRecord } from '@/api/user';
import { slice, type Change } from './slice';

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
const nobody: UserRecord = {
  id: 0,
  email: '',
  firstName: '',
  lastName: '',
  profileAnswers: [],
  teachLocations: [],
  subjects: [],
};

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
  /** What the teacher has changed there. */
  studentChanges: {} as Partial<EditedUser>,
  studentProfileError: {} as Partial<Record<ProfileField, string>>,
  /** Something has been changed in `userToBeEdited` or `studentProfile`. */
  hasUserChanged: false,
  lumarisProfile: { totalVideos: 0, totalLikes: 0, level: 0 },
  /** Other users', by their ids. */
  userLumarisProfile: {} as Partial<Record<number, PublicFigures>>,
  editEmailFields: {
    newEmail: '',
    retypeNewEmail: '',
    password: '',
    error: { newEmail: '', retypeNewEmail: '', password: '' },
  },
  referralCode: { code: '', flyers: [] } as ReferralCode,
};

export const user = slice(initialState, ({ on, set, replace, setIn, error, errorIn, reset }) => ({
  setUserProfile: on<UserRecord>((state, profile) => {
    state.user = profile;
    state.userToBeEdited = profile;
    state.hasUserChanged = false;
  }),
  updateUserState: setIn('user'),
  setUserState: set(),
  setUserProfileState: setIn('userToBeEdited', 'hasUserChanged'),
  updateUserProfileFieldError: error('userProfileError'),
  resetUserProfileFieldError: reset('userProfileError', 'upgradeAccountRole'),

  setStudentList: replace('studentList'),
  updateStudentListLoading: replace('isStudentListLoading'),
  resetStudentList: reset('studentList', 'isStudentListLoading'),
  setStudentProfile: on<UserRecord>((state, profile) => {
    state.studentProfile = profile;
    state.studentChanges = {};
    state.hasUserChanged = false;
  }),
  setStudentProfileState: on<Change<EditedUser>>((state, { prop, value }) => {
    for (const record of [state.studentProfile, state.studentChanges]) Object.assign(record, { [prop]: value });
    state.hasUserChanged = true;
  }),
  updateStudentProfileFieldError: error('studentProfileError'),
  resetStudentProfile: reset('studentProfile', 'studentChanges', 'studentProfileError', 'hasUserChanged'),

  updateUserLumarisProfileState: setIn('userLumarisProfile'),
  resetUserLumarisProfileState: reset('userLumarisProfile'),

  updateEditEmailField: setIn('editEmailFields'),
  updateEditEmailFieldError: errorIn('editEmailFields'),
  resetEditEmailField: reset('editEmailFields'),
}));
