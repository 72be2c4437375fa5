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

export const noAchievements = { achievementList: [] as Achievement[], ...paging };

const initialState = {
  /** The role of the user whose profile is open. */
  otherLumarisRole: '' as OtherProfile['role'] | '',
  /** The questions of the profile with all their answers, by their ids. */
  editQuestionsAndAnswers: { questionList: {} as Partial<Record<number, ProfileQuestion>> },
  myAchievements: noAchievements,
  endorsementByMe: { endorsementList: [] as Endorsement[], ...paging },
  otherUserProfileAndAnswers: {
    ...profile,
    user: {} as Partial<OtherProfile['user']>,
    hasLesson: false,
    favourite: false,
  },
  /** By the users' ids: the collections of several can be open over each other. */
  otherUserAchievements: {} as Partial<Record<number, typeof noAchievements>>,
  review: { reviewList: [] as Review[], ...paging },
  myFavouriteTeachers: { myFavouriteList: [] as MyTeacher[], isMyFavouriteLoading: false },
  /** What can be chosen when the user edits subjects. */
  subjects: {
    subjects: [] as { title: string; data: ProfileOption[] }[],
    region: [] as ProfileOption[],
    /** By the `subjectProfileId`: not every subject has the same. */
    level: {} as Partial<Record<number, ProfileOption[]>>,
  },
  myRelatedTeachers: { teacherList: [] as FoundTeacher[], ...paging, canAddTeacherFromSearch: true },
  myRelatedStudents: { studentList: [] as MyStudent[], ...paging, canAddStudentFromSearch: true },
  searchStudentList: { /** The name that was searched for. */ q: '', list: [] as MyStudent[], ...paging },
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

export const lumarisProfile = slice(initialState, ({ set, setIn, setItem, setOf, setItemOf, errorIn, reset }) => ({
  updateProfileState: set(),
  updateOtherUserProfileState: setIn('otherUserProfileAndAnswers'),
  updateQuestionsAndAnswersState: setIn('editQuestionsAndAnswers'),
  updateMyAchievementState: setIn('myAchievements'),
  updateMyAchievementItemState: setItem('myAchievements', 'achievementList'),
  updateOtherUserAchievementState: setOf('otherUserAchievements', noAchievements),
  updateOtherUserAchievementItemState: setItemOf('otherUserAchievements', 'achievementList'),
  updateEndorsementByMeState: setIn('endorsementByMe'),
  updateReviewState: setIn('review'),
  updateReviewItemState: setItem('review', 'reviewList'),
  updateMyFavouriteTeacherState: setIn('myFavouriteTeachers'),
  updateSubject: setIn('subjects'),
  resetTeachProfileState: reset('teachProfile'),
  resetOtherUserProfileState: reset('otherUserProfileAndAnswers'),
  updateMyRelatedTeacherState: setIn('myRelatedTeachers'),
  updateMyRelatedStudentState: setIn('myRelatedStudents'),
  updateSearchStudentListState: setIn('searchStudentList'),
  resetSearchStudentListState: reset('searchStudentList'),
  // No screen has a form for a whole profile: its parts are edited one by one.
  updateTeacherDetailState: setIn('teachProfile'),
  updateLearnProfileState: setIn('newLearnProfile'),
  updateNewTeachProfileState: setIn('newTeachProfile'),
  updateTeachProfileError: errorIn('newTeachProfile'),
  updateNewLearnProfileState: setIn('newLearnProfile'),
}));
