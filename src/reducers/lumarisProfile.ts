import type { FoundTeacher } from '@/api/findTeacher';
import type { MyStudent, MyTeacher } from '@/api/lesson';
import type {
  Achievement,
  Endorsement,
  NewProfileQuestion,
  OtherProfile,
  ProfileQuestion,
  ProfileSchool,
  Review,
} from '@/api/profile';
import type { ProfileOption } from '@/api/user';
import * as types from '@/constants/actionTypes';
import { paging } from './paging';
import { slice } from './slice';

const profile = {
  id: 0,
  description: '' as string | null,
  /** 1 once the platform has approved the profile. */
  profileStatusId: 2,
  averageRating: '0.0',
  totalRating: 0,
  ratingCount: 0,
  answers: [] as OtherProfile['answers'],
  organization: '' as ProfileSchool | '' | null,
  experience: 1 as number | null,
  recommendations: [] as NonNullable<OtherProfile['recommendations']>,
};

/** A question as a form shows it: with an `id` of its own for the list and a `name` for its field. */
type FormQuestion = Omit<NewProfileQuestion, 'id'> & { id: string; question_id: number; name: string };

const initialState = {
  /** The role of the user whose profile is open. */
  otherLumarisRole: '' as OtherProfile['role'] | '',
  editQuestionsAndAnswers: { questionList: {} as Partial<ProfileQuestion> },
  myAchievements: { achievementList: [] as Achievement[], ...paging },
  endorsementByMe: { endorsementList: [] as Endorsement[], ...paging },
  otherUserProfileAndAnswers: {
    ...profile,
    user: {} as Partial<OtherProfile['user']>,
    hasLesson: false,
    favourite: false,
  },
  otherUserAchievements: { achievementList: [] as Achievement[], ...paging },
  review: { reviewList: [] as Review[], ...paging },
  myFavouriteTeachers: { myFavouriteList: [] as MyTeacher[], isMyFavouriteLoading: false },
  /** What can be chosen when the user edits subjects. */
  subjects: {
    subjects: [] as { title: string; data: ProfileOption[] }[],
    region: [] as ProfileOption[],
    level: [] as ProfileOption[],
  },
  myRelatedTeachers: { teacherList: [] as FoundTeacher[], ...paging, canAddTeacherFromSearch: true },
  myRelatedStudents: { studentList: [] as MyStudent[], ...paging, canAddStudentFromSearch: true },
  searchStudentList: { list: [] as MyStudent[], ...paging },
  teachProfile: profile,
  newTeachProfile: {
    teachQuestions: [] as FormQuestion[],
    organizationOptions: [] as { key: number; label: string }[],
    lastLoginCountry: '',
    /** By the question's name. */
    error: {} as Record<string, string>,
  },
  newLearnProfile: { learnQuestions: [] as FormQuestion[] },
  profileCreated: false,
};

export const lumarisProfile = slice(initialState, ({ set, setIn, setItem, errorIn, reset }) => ({
  updateProfileState: set(types.UPDATE_PROFILE_STATE),
  updateOtherUserProfileState: setIn('otherUserProfileAndAnswers', types.UPDATE_OTHER_USER_PROFILE_STATE),
  updateQuestionsAndAnswersState: setIn('editQuestionsAndAnswers', types.UPDATE_QUESTIONS_AND_ANSWERS_STATE),
  updateMyAchievementState: setIn('myAchievements', types.UPDATE_MY_ACHIEVEMENTS_STATE),
  updateMyAchievementItemState: setItem('myAchievements', 'achievementList', types.UPDATE_MY_ACHIEVEMENTS_ITEM_STATE),
  updateOtherUserAchievementState: setIn('otherUserAchievements', types.UPDATE_OTHER_USER_ACHIEVEMENTS_STATE),
  updateOtherUserAchievementItemState: setItem(
    'otherUserAchievements',
    'achievementList',
    types.UPDATE_OTHER_ACHIEVEMENTS_ITEM_STATE,
  ),
  updateEndorsementByMeState: setIn('endorsementByMe', types.UPDATE_ENDORSEMENT_BY_ME_STATE),
  updateReviewState: setIn('review', types.UPDATE_REVIEW_STATE),
  updateReviewItemState: setItem('review', 'reviewList', types.UPDATE_REVIEW_ITEM_STATE),
  updateMyFavouriteTeacherState: setIn('myFavouriteTeachers', types.UPDATE_MY_FAVOURITE_TEACHER_STATE),
  updateSubject: setIn('subjects', types.UPDATE_SUBJECT_STATE),
  resetTeachProfileState: reset(types.RESET_TEACH_PROFILE_STATE, 'teachProfile'),
  resetOtherUserProfileState: reset(
    types.RESET_OTHER_USER_PROFILE_STATE,
    'otherUserProfileAndAnswers',
    'otherUserAchievements',
  ),
  updateMyRelatedTeacherState: setIn('myRelatedTeachers', types.UPDATE_MY_RELATED_TEACHER_STATE),
  updateMyRelatedStudentState: setIn('myRelatedStudents', types.UPDATE_MY_RELATED_STUDENT_STATE),
  updateSearchStudentListState: setIn('searchStudentList', types.UPDATE_SEARCH_STUDENT_LIST_STATE),
  resetSearchStudentListState: reset(types.RESET_SEARCH_STUDENT_LIST_STATE, 'searchStudentList'),
  updateNewTeachProfileState: setIn('newTeachProfile', types.UPDATE_NEW_TEACH_PROFILE_STATE),
  updateTeachProfileError: errorIn('newTeachProfile', types.UPDATE_NEW_TEACH_PROFILE_ERROR),
  resetNewTeachProfileState: reset(types.RESET_NEW_TEACH_PROFILE_STATE, 'newTeachProfile'),
  updateNewLearnProfileState: setIn('newLearnProfile', types.UPDATE_NEW_LEARN_PROFILE_STATE),
}));
