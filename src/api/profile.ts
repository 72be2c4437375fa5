import type { STRING } from '@/constants/values';
import type { ChatRoom } from './chat';
import { asJson, examBoard, form, only, platform, platformWeb, returns } from './endpoint';
import type { FoundTeacher } from './findTeacher';
import type { LessonReview, MyStudent, MyTeacher } from './lesson';
import type { Page } from './page';
import {
  newPicture,
  type AnswerOption,
  type IntroVideo,
  type ProfileAnswer,
  type ProfileOption,
  type TeachingSubject,
} from './user';
import type { Video } from './video';

const { get, getBy, post } = platform;

/** A question of the profile with every answer that can be chosen. */
export type ProfileQuestion = { id: number; answer: AnswerOption[] };
/** A question that a new profile asks. */
export type NewProfileQuestion = { id: number; teach_question: string };

export type ProfileSchool = { avatarUrl: string | null; name: string; description: string | null };

/** Another user's public profile, and what the viewer may do with it. */
export type OtherProfile = {
  role: 'teacher' | 'learner';
  user: {
    id: number;
    firstName: string;
    lastName: string;
    avatarUrl: string | null;
    level: number;
    /** The profile's id as links carry it. */
    pidHashed: string;
    qualification?: string | null;
    country?: string | null;
    state?: string | null;
    city?: string | null;
    dob?: string | null;
    introVideo?: IntroVideo | null;
  };
  /** The teaching or learning profile. */
  lumarisRoleProfile: {
    id: number;
    user_id: number;
    /** 1 once the platform has approved the profile. */
    profile_status_id: number;
    average_rating: string;
    total_rating: number;
    rating_count: number;
    /** Years of teaching. */
    experience?: number | null;
    description: string | null;
    focus?: string | null;
    price?: { profileDisplayAmountPerHour: number };
  };
  /** Question 1 asks for the languages spoken. The answers that are subjects have a name and a picture. */
  answers: {
    id: number;
    teach_question: string;
    answer: { id: number; answer: string; avatarUrl?: string | null; name?: string | null }[];
  }[];
  subjects?: TeachingSubject[];
  organisation?: ProfileSchool | null;
  recommendations?: { avatarUrl: string | null }[];
  experience?: number | null;
  favourite?: boolean;
  hasLesson?: boolean;
  /** Whether the viewer may chat with the user without an administrator. */
  canChat?: boolean;
  cr?: Pick<ChatRoom, 'room_id' | 'users'> | null;
  isAddedTeacherStudent?: boolean;
  shouldShowAddTeacherStudentButton?: boolean;
  canCreateLessonForUser?: boolean;
};

/** A video with its `video_id`, or a photo with an `id` of its own. */
export type Achievement = Partial<Omit<Video, 'video_id'>> & {
  video_id?: number | null;
  id: number;
  thumbnail: string;
  publish_date: string;
  share_url?: string | null;
};
type Achievements = { items: Achievement[]; currentPage: number; maxPage?: number };

/** What a user wrote about a lesson or a meet. */
export type Review = {
  id: number;
  rating: number;
  review_text: string | null;
  updated_at: string;
  anonymous: boolean;
  avatarUrl: string | null;
  first_name: string;
  last_name: string;
  learn_profile_id: number | null;
  teach_profile_id: number | null;
  /** One of the three is set; `type` is its kind. */
  teacher_review_id?: number | null;
  student_review_id?: number | null;
  meet_review_id?: number | null;
  type?: string | number;
};

type Named = { avatarUrl: string | null; firstName: string; lastName: string };
/** The ids are those of the learning and the teaching profile. */
export type Writer = Named & { learnId?: number | null; teachId?: number | null };

/** What a user wrote about another user. */
export type Endorsement = {
  id: number;
  rating: number;
  comment: string | null;
  updatedAt: string;
  anonymous: boolean;
  /** May lack where it is anonymous. */
  from_user_id?: number | null;
  to_user_id: number;
  from_user: Writer;
  to_user: Named;
};

/** Someone whom a teacher can tell of a new lesson. */
export type Contact = {
  id: number;
  FirstName: string;
  LastName: string;
  avatarUrl: string | null;
  canBookFreeLesson: boolean;
  fixedTeacherPrice?: number | null;
};

/** An account as the staff find it. */
export type FoundUser = {
  ID: number;
  firstName: string;
  lastName: string;
  avatarUrl: string | null;
  VMXRole: string | null;
  email: string;
  teach_profile?: unknown;
  learn_profile?: unknown;
  teach_profile_url?: string | null;
  learn_profile_url?: string | null;
};

/** Without a `user_id` only `userDescription` tells who wrote it. */
export type Testimonial = {
  id: number;
  user_id: number | null;
  avatarUrl: string | null;
  firstName: string | null;
  lastName: string | null;
  country: string | null;
  userDescription: string | null;
  testimonial: string;
};

export const getQuestions = get('questions?questionId={questionId}', returns<{ questionList: ProfileQuestion }>);
export const updateAnswers = getBy(
  'answers/update?country={country}',
  asJson(only<{ questionId: number; selectedAnswers: AnswerOption[] }>({ questionId: true, selectedAnswers: true })),
  returns<{ profileAnswers: ProfileAnswer[] }>,
);
export const getLumarisProfileAndAnswers = get('role-profile', returns<unknown>);

/** By the ids of the teaching or the learning profile, or by a referral; `addex` notes that a student has explored the teacher, `ex` that the referral is of that kind. */
export const getProfileById = getBy(
  'other-role-profile',
  only<{ lid?: number; tid?: number; addex?: boolean; ref?: string; ex?: true }>({
    lid: true,
    tid: true,
    addex: true,
    ref: true,
    ex: true,
  }),
  returns<OtherProfile>,
);
const hashedIds = ['tidHashed', 'lidHashed', 'ytidHashed', 'ylidHashed'] as const;
type HashedIds = Partial<Record<(typeof hashedIds)[number], string | null>>;
export const getProfileByHashedId = getBy(
  'unhashed-other-profile',
  only<HashedIds>({ tidHashed: true, lidHashed: true, ytidHashed: true, ylidHashed: true }),
  returns<OtherProfile>,
);

export type ProfileKeys = HashedIds & {
  learnId?: number | null;
  teachId?: number | null;
  referralUuid?: string | null;
  exploredReferralUuid?: string | null;
};

/** The profile that the first key names; nothing without a key. */
export function getOtherLumarisProfileAndAnswers({
  learnId,
  teachId,
  referralUuid,
  exploredReferralUuid,
  shouldAddExploreRelation = false,
  ...hashed
}: ProfileKeys & { shouldAddExploreRelation?: boolean }) {
  if (learnId) return getProfileById({ lid: learnId });
  if (teachId) return getProfileById({ tid: teachId, addex: shouldAddExploreRelation });
  const name = hashedIds.find(id => hashed[id]);
  if (name) return getProfileByHashedId({ [name]: hashed[name] });
  if (referralUuid) return getProfileById({ ref: referralUuid });
  return exploredReferralUuid ? getProfileById({ ref: exploredReferralUuid, ex: true }) : undefined;
}

export const getTeachQuestions = get('teach-profile/questions', returns<{ questions: NewProfileQuestion[] }>);
export const getLearnQuestions = get('learn-profile/questions', returns<{ questions: NewProfileQuestion[] }>);

type NewTeachProfile = {
  answers: object;
  description: string;
  experience: number;
  organisation?: object | string | null;
  abn?: string | null;
  gst?: boolean;
};

/** Goes to the server that the start-up data names, whatever the region. */
export const createProfileAndAnswers = platformWeb.post(
  'api/new-teach-profile',
  ({ answers, description, experience, organisation, abn, gst = false }: NewTeachProfile) =>
    form({
      answers: JSON.stringify(answers),
      description,
      experience: JSON.stringify(experience),
      organization: organisation ? JSON.stringify(organisation) : null,
      abn: abn || null,
      gst: abn ? JSON.stringify(gst) : null,
    }),
  returns<string>,
  { isText: true },
);

type NewLearnProfile = {
  firstName: string;
  lastName: string;
  gender?: string | null;
  dob?: string | null;
  answers?: (string | number)[] | null;
};

/** The answers travel twice: in the form, and joined by commas in the query. */
export const createLearnProfile = post(
  'new-learn-profile?selectedAnswers={selectedAnswers?}',
  ({ firstName, lastName, gender, dob, answers }: NewLearnProfile) =>
    form({
      firstName,
      lastName,
      gender: gender || 'male',
      dob: dob || null,
      answers: answers ? JSON.stringify(answers) : null,
    }),
  returns<unknown>,
);
export const createLearnProfileAndAnswers = (profile: NewLearnProfile) =>
  createLearnProfile({ ...profile, selectedAnswers: profile.answers?.join() });

/** A photo that is on the server already isn't sent again. */
export const updateProfilePhoto = examBoard.post(
  'profile/photo',
  ({ path }: { path?: string | null }) => form({ avatar: newPicture(path) }),
  returns<unknown>,
);

export const updateProfileDescription = post(
  'description/update',
  ({ description }: { description: string }) => ({ description }),
  returns<{ description: string }>,
);
export const updateProfileFocus = post(
  'focus/update',
  ({ focus }: { focus: string }) => ({ focus }),
  returns<{ focus: string }>,
);
export const updateTeachExperience = post(
  'teach-profile/experience',
  ({ experience }: { experience: string }) => ({ experience }),
  returns<{ experience: number }>,
);
export const updateTeachReferenceRate = post(
  'teach-profile/reference-rate',
  ({ referenceRate }: { referenceRate: number | string }) => ({ referenceRate }),
  returns<{ referenceRate: number }>,
);
export const referenceRateRange = get('teach-profile/r-rate-range', returns<{ rateMin: number; rateMax: number }>);

/** Hides the teacher from the search, or shows one who was hidden. */
export const updateAccountPrivacy = get('teach-profile/private', returns<{ teacher?: unknown }>);
export const updatePackageFlag = get('lesson-package/update', returns<{ lessonPackage: boolean }>);
export const getMyNotifyOption = get('notification-option', returns<{ contacts: Contact[] }>);
export const getTestimonials = get('testimonials', returns<{ testimonials?: Testimonial[] }>);

type NewPassword = { oldPassword: string; newPassword: string; newPasswordConfirm: string };
export const changePassword = post(
  'password-update',
  ({ oldPassword, newPassword, newPasswordConfirm }: NewPassword) =>
    form({ oldPassword, newPassword, newPasswordConfirm }),
  returns<unknown>,
);

export const getAchievementList = get('achievements?page={page?}&country={country}', returns<Achievements>);
/** Without an id, the user's own. */
export const getOtherUserAchievementList = getBy(
  'other-achievements',
  ({ page = 1, id = '' }: { page?: number; id?: number | '' }) => ({ page, id }),
  returns<Achievements>,
);
export const deleteAchievement = getBy(
  'achievements/delete',
  ({ id, video_id }: Pick<Achievement, 'id' | 'video_id'>) =>
    video_id ? { id: video_id, type: 'video' } : { id, type: 'image' },
  returns<unknown>,
);

/** `type` is 0 for the work, 1 for the quality of the call. */
type NewReview = {
  revieweeId: number;
  reviewerId: number;
  lessonId: number;
  rating: number;
  type: 0 | 1;
  comment?: string;
  anonymous?: boolean;
};
const review = only<NewReview>({
  revieweeId: true,
  reviewerId: true,
  lessonId: true,
  rating: true,
  type: true,
  comment: true,
  anonymous: true,
});
export const submitReviewAsStudent = post('student-review', review, returns<{ review: LessonReview }>);
export const submitReviewAsTeacher = post('teacher-review', review, returns<{ review: LessonReview }>);

export const getReviewList = get('review?uid={uid}&page={page?}', returns<{ reviews: Page<Review> }>);
/** One review of the kind `type`. */
export const getVariousTypeReview = get(
  'various-review?t={type}&id={id}',
  returns<{ review?: { rating: number; comment: string | null } | null }>,
);

/** One endorsement: by its id, or the one that `toUid` has from `fromUid` or from the user. */
export const getUserEndorsement = get(
  'endorsement?id={eId?}&fromUid={fromUid?}&toUid={toUid?}',
  returns<{ endorsement?: { rating: number; comment: string | null; maxChar: number } | null }>,
);
export const submitUserEndorsement = post(
  'endorsement',
  ({ toUid, rating, comment }: { toUid: number; rating: number; comment: string }) => form({ toUid, rating, comment }),
  returns<unknown>,
);
export const getAllMyEndorsement = getBy(
  'endorsement-all',
  ({ page = 1 }: { page?: number }) => ({ page }),
  returns<{ endorsements: Page<Endorsement> }>,
);
export const getOtherUserEndorsement = get(
  'endorsement-other?uid={uid}&page={page}',
  returns<{ endorsements: Page<Endorsement> }>,
);

const subjectChange = asJson(
  only<{ subjectProfileId: number; selected: ProfileOption[] }>({ subjectProfileId: true, selected: true }),
);
export const getTeachingSubject = get('subjects', returns<{ subjects: { title: string; data: ProfileOption[] }[] }>);
export const updateMyTeachingSubject = getBy(
  'subject-all/update',
  asJson(only<{ added: ProfileOption[]; deleted: ProfileOption[] }>({ added: true, deleted: true })),
  returns<{ subjects: TeachingSubject[] }>,
);
export const getSubjectRegion = get('subject-region', returns<{ region: ProfileOption[] }>);
export const updateSubjectSpecificRegion = getBy(
  'subject-region/update',
  subjectChange,
  returns<{ region: ProfileOption[] }>,
);
export const getSubjectLevel = get(
  'subject-level?subjectProfileId={subjectProfileId}',
  returns<{ level: ProfileOption[] }>,
);
export const updateSubjectSpecificLevel = getBy(
  'subject-level/update',
  subjectChange,
  returns<{ level: ProfileOption[] }>,
);
export const updateSubjectFocus = get(
  'subject-focus/update?subjectProfileId={subjectProfileId}&focus={focus}',
  returns<{ focus: string }>,
);

export const addFavouriteTeacher = get('favourite/new?tid={tid}', returns<{ favourite: boolean }>);
export const removeFavouriteTeacher = get('favourite/delete?tid={tid}', returns<{ favourite: boolean }>);
/** `favourite` tells whether the teacher is one now. */
export const updateFavouriteTeacher = ({ tid, favourite }: { tid: number; favourite: boolean }) =>
  (favourite ? removeFavouriteTeacher : addFavouriteTeacher)({ tid });
export const getFavouriteList = get('favourite/all', returns<{ favouriteList: MyTeacher[] }>);

export const getRelatedTeacherList = get(
  'learn-profile/related-teachers?page={page}',
  returns<{ teachers: Page<FoundTeacher>; canAddTeacherFromSearch: boolean }>,
);
export const getRelatedStudentList = get(
  'teach-profile/related-students?page={page}',
  returns<{ students: Page<MyStudent>; canAddStudentFromSearch: boolean }>,
);

/** The other one of the two; the user's own side isn't sent. */
type Relation = { teachProfileId?: number | null; learnProfileId?: number | null };
type RelationshipType =
  (typeof STRING.TEACHER_STUDENT_RELATIONSHIP_TYPE)[keyof typeof STRING.TEACHER_STUDENT_RELATIONSHIP_TYPE];
export const addTeacherStudent = post(
  'teacher-student',
  ({ teachProfileId, learnProfileId, relationshipType }: Relation & { relationshipType?: RelationshipType }) => ({
    tpid: teachProfileId,
    lpid: learnProfileId,
    rtype: relationshipType,
  }),
  returns<{ isAddedTeacherStudent: boolean }>,
);
export const removeTeacherStudent = post(
  'teacher-student/delete',
  ({ teachProfileId, learnProfileId }: Relation) => ({ tpid: teachProfileId, lpid: learnProfileId }),
  returns<{ isAddedTeacherStudent: boolean }>,
);

export const searchStudents = get('students?page={page}&q={q}', returns<{ students: Page<MyStudent> }>);
export const searchUserByName = get('search-by-name?name={name}&page={page}', returns<{ users: Page<FoundUser> }>);
