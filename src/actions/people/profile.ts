import { getMyNotifyOption, searchStudents, type Contact, type OtherProfile } from '@/api/profile';
import { lumarisProfile } from '@/reducers/lumarisProfile';
import type { State, Thunk } from '@/store';
import { searchOf } from '@/actions/pages';
import { load } from '@/actions/request';

const { updateOtherUserProfileState, updateProfileState, updateSearchStudentListState } = lumarisProfile.actions;
export const { resetSearchStudentListState } = lumarisProfile.actions;

/** The students whom a teacher can tell of a lesson, or nothing if they can't be loaded. */
export const getNotifyOption = (): Thunk<Promise<Contact[] | undefined>> => async dispatch => {
  let contacts: Contact[] | undefined;
  await dispatch(
    load(async () => {
      contacts = (await getMyNotifyOption()).contacts;
    }),
  );
  return contacts;
};

const students = searchOf(
  'q',
  resetSearchStudentListState,
  ({ lumarisProfile }: State) => lumarisProfile.searchStudentList,
  'list',
  updateSearchStudentListState,
);
/** The platform's students with this in their names, for a teacher to add one. */
export const searchStudentsByName = ({ q, page }: { q: string; page: number }) =>
  students(
    q,
    page,
    page => searchStudents({ q, page }),
    ({ students }) => students,
  );

/** Keeps somebody's profile as the one that is open. No screen needs it: each holds what it shows. */
export const setOtherUserProfile =
  ({ role, user, answers, lumarisRoleProfile, ...teacher }: OtherProfile): Thunk =>
  dispatch => {
    dispatch(updateProfileState({ prop: 'otherLumarisRole', value: role }));
    if (!answers || !lumarisRoleProfile) return console.warn('The profile of another user lacks its answers.');
    const { id, description, profile_status_id, average_rating, total_rating, rating_count } = lumarisRoleProfile;
    const {
      recommendations = [],
      experience = null,
      organisation = null,
      hasLesson = false,
      favourite = false,
    } = teacher;
    const profile = {
      user,
      answers,
      id,
      description,
      profileStatusId: profile_status_id,
      averageRating: average_rating,
      totalRating: total_rating,
      ratingCount: rating_count,
      ...(role === 'teacher' && { recommendations, experience, organization: organisation, hasLesson, favourite }),
    };
    Object.entries(profile).forEach(([prop, value]) =>
      dispatch(updateOtherUserProfileState({ prop, value } as Parameters<typeof updateOtherUserProfileState>[0])),
    );
  };
