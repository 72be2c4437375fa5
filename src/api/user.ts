import { isEmail } from '@/utils/form/checks';
import { isTeacher, type VmxRole } from '@/utils/people/roles';
import { examBoard, form, pictureFile, platform, returns } from './endpoint';

/** Something that a profile picks from a list of the platform: a subject, a region or a level. */
export type ProfileOption = { opid: number; name: string; imgUrl?: string | null };

/** A subject that a teacher teaches. */
export type TeachingSubject = ProfileOption & {
  /** Names the subject in every change of its regions, levels and focus. */
  subjectProfileId: number;
  region: ProfileOption[];
  level: ProfileOption[];
  areaOfFocus?: string | null;
};

export type AnswerOption = { answer: string; imgUrl?: string | null };

/** A question of the profile with the answers that the user chose. */
export type ProfileAnswer = { id: number; teach_question: string; answer: AnswerOption[]; url?: string | null };

export type IntroVideo = { video_url: string; thumbnail: string };

/** A place as codes: provinces exist for Australia and China, cities for China. */
export type UserLocation = { countryId?: string | null; provinceId?: string | null; cityId?: string | null };

/** The signed-in user. What the user hasn't filled in, or what belongs to teachers, may be absent. */
export type UserRecord = UserLocation & {
  id: number;
  /** Not an e-mail address for an account whose social sign-in gave none. */
  email: string;
  firstName: string;
  lastName: string;
  vmxRole?: VmxRole;
  /** 1 for a quick registration that is neither a student nor a teacher yet. */
  basic?: number | null;
  /** 0 not verified, 1 verified, 2 a teacher who awaits approval. */
  verified?: number | null;
  /** Kept as the server writes it; part of a video's fingerprint. */
  createdAt?: { date: string } | null;
  /** Whether the account has no password, as after a social sign-in. */
  noPassword?: boolean;
  avatarUrl?: string | null;
  /** "male", "female" or "other" */
  gender?: string | null;
  /** "YYYY-MM-DD" */
  dob?: string | null;
  mobile?: string | null;
  landLine?: string | null;
  /** Names of the stored place, in the user's language. */
  country?: string | null;
  state?: string | null;
  city?: string | null;
  lastLoginCountry?: string | null;
  /** Links a student with a teacher. */
  privateStudioId?: string | null;
  subscribed?: boolean;
  hasFilledReferralCode?: boolean;
  referralEnabled?: boolean;

  /** The platform's public profile. */
  lumarisProfileId?: number | null;
  /** The profile's id as links carry it. */
  pidHashed?: string | null;
  /** Set for a user with a teaching profile. */
  teachId?: number | null;
  /** 1 once the platform has approved the profile. */
  profileStatusId?: number | null;
  userLevel?: { level: number } | null;
  /** A decimal number as text. */
  averageRating?: string | null;
  description?: string | null;
  /** The longest description and area of focus. */
  descriptionMax?: number;
  profileAnswers?: ProfileAnswer[];
  introVideo?: IntroVideo | null;

  qualification?: string | null;
  teachLocation?: string | null;
  /** The choices for `teachLocation`. */
  teachLocations?: { key: string; label: string }[];
  /** What a teacher typed for the location "Others". */
  teachAddress?: string | null;
  /** Australian business number. */
  abn?: string | null;
  /** Registered for the Australian goods and services tax. */
  gst?: boolean | null;
  subjects?: TeachingSubject[];
  focus?: string | null;
  /** Years of teaching. */
  experience?: number | null;
  /** 1 hides the teacher from the search. */
  isPrivate?: number;
  /** By the hour; 0 until the teacher sets one. */
  referenceRate?: number;
  lessonPackage?: boolean;
};

/** What the profile editor adds to the record until it is saved. */
export type EditedUser = UserRecord & {
  /** For an account that has no e-mail address. */
  newEmail?: string;
  referralCode?: string;
  /** A young student has the consent of a parent or guardian. */
  permitted?: boolean;
  isAllowFreeTrial?: boolean | null;
};

/** A student in a teacher's list. */
export type Student = Pick<UserRecord, 'id' | 'firstName' | 'lastName' | 'mobile' | 'gender' | 'avatarUrl'>;

/** A student whom a teacher may enrol, as the pickers show them; `key` is the user's id. */
export type Candidate = { key: number; label: string; avatarUrl?: string | null };

/** A stored picture has a web address, a newly chosen one a path on the phone. */
export const newPicture = (avatarUrl?: string | null) =>
  avatarUrl && !/^https?:/i.test(avatarUrl) ? pictureFile(avatarUrl) : null;

/** Empty fields clear what the server has. */
export const place = ({ countryId, provinceId, cityId }: UserLocation) => ({
  countryId: countryId ?? '',
  provinceId: provinceId ?? '',
  cityId: cityId ?? '',
});

/** `role` is what a basic account becomes. */
const profileForm = ({ profile, role }: { profile: EditedUser; role?: 'Student' | 'Teacher' | '' }) =>
  form({
    email: isEmail(profile.email) ? null : profile.newEmail,
    firstName: profile.firstName,
    lastName: profile.lastName,
    gender: profile.gender || 'male',
    vmxRole: role || null,
    isAllowFreeTrial: role === 'Teacher' ? profile.isAllowFreeTrial : null,
    referralCode: role ? profile.referralCode : null,
    dob: profile.dob ?? '',
    ...place(profile),
    mobile: profile.mobile ?? '',
    privateStudioId: profile.privateStudioId || null,
    subscribed: profile.subscribed || null,
    qualification: profile.qualification || null,
    institutionType: profile.teachLocation || null,
    institutionAddress: profile.teachAddress || null,
    avatar: newPicture(profile.avatarUrl),
    ...(isTeacher(profile.vmxRole) && { abn: profile.abn ?? '', gst: profile.gst ?? false }),
  });

export const getUserProfile = platform.get('user/profile', returns<{ data: UserRecord }>);
export const saveUserProfile = platform.post('user/profile', profileForm, returns<{ data: UserRecord }>);
export const updateUserProfileItem = examBoard.post(
  'profile/items',
  ({ mobile }: { mobile?: string }) => form({ mobile: mobile || null }),
  returns<unknown>,
);
export const changeUserEmail = examBoard.post(
  'user/email',
  ({ newEmail, oldEmail, password }: { newEmail: string; oldEmail: string; password: string }) => ({
    ne: newEmail,
    oe: oldEmail,
    _p: password,
  }),
  returns<{ success: boolean }>,
);

/** Whether a teacher has the id that a student typed. */
export const checkPrivateStudioId = examBoard.get(
  'teacher/exist?privatestudioid={privateStudioId}',
  returns<{ isExist: boolean }>,
);

export const getStudentList = examBoard.get('teacher/students', returns<{ studentList: Student[] }>);
export const getStudentListForExamEnrolment = examBoard.get(
  'teacher/students?register=true',
  returns<{ studentList: Candidate[] }>,
);
export const getProfileForStudentList = examBoard.get('teacher/student/{studentId}', returns<{ data: UserRecord }>);
export const saveStudentProfile = examBoard.post(
  'teacher/student/{studentId}',
  ({ profile }: { profile: UserRecord }) =>
    form({
      firstName: profile.firstName,
      lastName: profile.lastName,
      gender: profile.gender ?? '',
      ...place(profile),
      landLine: profile.landLine || null,
      mobile: profile.mobile ?? '',
      subscribed: profile.subscribed || null,
      avatar: newPicture(profile.avatarUrl),
    }),
  returns<unknown>,
);
export const deleteStudent = examBoard.post('teacher/student/delete/{studentId}', null, returns<unknown>);

type Figures = { totalVideos: number; totalLikes: number };
export type PublicFigures = Figures & {
  user: { level: number; firstName: string; lastName: string; avatarUrl: string | null };
  qualification: string | null;
};

/** The signed-in user's videos, likes and level. */
export const getLumarisProfile = platform.get('profile', returns<Figures & { userLevel: { level: number } }>);
export const getUserLumarisProfile = platform.get('user/{userId}/profile', returns<PublicFigures>);
