import * as api from '@/api/profile';
import { untilGivenUp } from '@/api/client';
import type { LessonRequest } from '@/api/lesson';
import type { OtherProfile, ProfileKeys } from '@/api/profile';
import { getReferralLink } from '@/api/referral';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { lumarisProfile } from '@/reducers/lumarisProfile';
import { user } from '@/reducers/user';
import type { Thunk } from '@/store';
import { getLumarisWebUrl, isIncompleteProfileAccount, isOwnUser, isVMXStudent, isVMXTeacher } from '@/store/selectors';
import { confirm } from '@/utils/confirm';
import { generateProfileDeepLinking } from '@/utils/links';
import { backTo, open, type SceneKey } from '@/utils/navigation';
import { formatName } from '@/utils/people/names';
import { alert } from '@/utils/platform/alert';
import { share } from '@/utils/platform/share';
import { gap } from '@/utils/punctuation';
import { wayToChat } from '@/actions/chat/chat';
import { selectAddedStudent } from '@/actions/lesson/now';
import { orNull, request, wait } from '@/actions/request';
import { alone, endWith, result } from '@/actions/results';
import { addOrRmFavouriteTeacher, completeToKeep } from './favourites';
import { addTeacherOrStudentRelation, noteExplored, removeTeacherOrStudentRelation } from './relations';

const { updateOtherUserProfileState, updateProfileState } = lumarisProfile.actions;

/** A profile on the screen. */
export type ShownProfile = {
  profile: OtherProfile;
  /** Changes what shows of it. */
  change: (part: Partial<OtherProfile>) => void;
  /** The teacher was found in the deck of the search. */
  fromCarousel?: boolean;
  /** The scene to go back to once the person has been added. */
  popToScene?: SceneKey;
  /** What the student has asked the teacher for. */
  lessonRequest?: LessonRequest;
};

/** A missing key finds nobody. */
export const getOtherUserProfile = (keys: ProfileKeys & { shouldAddExploreRelation?: boolean }) =>
  api.getOtherLumarisProfileAndAnswers(keys) ?? Promise.reject(new Error('No profile was asked for.'));

/** What others wrote about a user. */
export const otherUserEndorsement = async (args: { uid: number; page: number }) =>
  (await api.getOtherUserEndorsement(args)).endorsements;

const nameOf = ({ user }: OtherProfile) => formatName(user.firstName, user.lastName);
const roleWordOf = ({ role }: OtherProfile) => (role === 'teacher' ? labels.teacher : labels.student);

const idOf = ({ role, lumarisRoleProfile: { id } }: OtherProfile) =>
  role === 'learner' ? { learnProfileId: id } : { teachProfileId: id };

/** A teacher of the deck is among those whom the student has explored. What follows goes on without it too. */
const noteShown =
  ({ profile, fromCarousel }: ShownProfile): Thunk<Promise<boolean>> =>
  async dispatch =>
    fromCarousel === true && profile.role === 'teacher' && dispatch(noteExplored(profile.lumarisRoleProfile.id));

/** Begins a booking. A teacher without times to book can be asked for a lesson. */
export const bookLesson =
  (shown: ShownProfile, askForLesson: () => void): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (isVMXTeacher(getState())) return alert(labels.onlyForStudents, messages.bookStudentIsOnlyForStudent);
    await dispatch(wait(dispatch(noteShown(shown))));
    if (isIncompleteProfileAccount(getState()))
      return confirm(
        labels.hint,
        messages.pleaseCompleteLearnProfile,
        () => {
          dispatch(user.actions.setUserState({ prop: 'upgradeAccountRole', value: 'Student' }));
          const teachId = shown.profile.lumarisRoleProfile.id;
          open('candidateProfileScreen', {
            goOn: () => open('profilePreviewScreen', { teachId, popToBook: true }),
          });
        },
        { yes: labels.upgradeAccount, no: labels.cancel },
      );
    // The teacher may have offered lessons since the profile was loaded.
    const profile = shown.profile.hasLesson ? shown.profile : await dispatch(renew(shown));
    if (!profile.hasLesson)
      return confirm(labels.bookLesson, messages.notOfferingAnyLesson, askForLesson, { yes: labels.yes });
    open('calendarSlotPickerScreen', {
      headerText: labels.selectLessonSlots,
      uid: profile.lumarisRoleProfile.user_id,
      fullProfile: profile,
      lessonRequest: shown.lessonRequest,
    });
  };

/** Becoming teacher and student, or booking a first lesson, changes whom one may write to. Without an answer all stays. */
const renew =
  ({ profile: known, change }: ShownProfile): Thunk<Promise<OtherProfile>> =>
  async dispatch => {
    const { id } = known.lumarisRoleProfile;
    const keys = known.role === 'learner' ? { learnId: id } : { teachId: id };
    const profile = await dispatch(wait(getOtherUserProfile(keys))).catch(orNull);
    if (profile) change(profile);
    return profile ?? known;
  };

export const chat =
  (shown: ShownProfile): Thunk<Promise<void>> =>
  async dispatch => {
    await dispatch(wait(dispatch(noteShown(shown))));
    wayToChat(shown.profile.canChat ? shown.profile : await dispatch(renew(shown)))?.();
  };

/** Makes the teacher a favourite or no longer one. The heart changes at once, and back again if it fails. */
export const toggleFavourite =
  (shown: ShownProfile): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { profile, change } = shown;
    const { favourite = false, lumarisRoleProfile } = profile;
    if (isIncompleteProfileAccount(getState())) return dispatch(completeToKeep(lumarisRoleProfile.id));
    change({ favourite: !favourite });
    const isFavourite = await dispatch(addOrRmFavouriteTeacher({ tid: lumarisRoleProfile.id, favourite }));
    change({ favourite: isFavourite });
    if (isFavourite && !favourite) void dispatch(noteShown(shown));
  };

/** Once a link, a code or a search has led here: offers to add the person, or to keep the teacher as a favourite. */
export const offerRelation =
  (shown: ShownProfile): Thunk =>
  (dispatch, getState) => {
    const { profile } = shown;
    const { shouldShowAddTeacherStudentButton, isAddedTeacherStudent, role, favourite } = profile;
    if (isOwnUser(getState(), profile.user.id) || !shouldShowAddTeacherStudentButton || isAddedTeacherStudent) return;
    if (isVMXStudent(getState()) && role === 'teacher') {
      if (!favourite)
        confirm(labels.favourite, messages.wouldYouLikeToAddThisTeacherAsFavourite, () =>
          dispatch(toggleFavourite(shown)),
        );
    } else
      confirm(
        role === 'teacher' ? labels.addTeacher : labels.addStudent,
        fillIn(messages.wouldYouWantToAddSomeoneAsYourRole, nameOf(profile), roleWordOf(profile)),
        () => dispatch(addRelation(shown)),
      );
  };

const addRelation = (shown: ShownProfile) =>
  alone(async dispatch => {
    const { profile, change, popToScene } = shown;
    const names = [nameOf(profile), roleWordOf(profile)] as const;
    const isAddedTeacherStudent = await dispatch(addTeacherOrStudentRelation(idOf(profile))).catch(
      endWith(labels.error, fillIn(messages.unableToAddSomeoneToYourRoleList, ...names)),
    );
    change({ isAddedTeacherStudent });
    await dispatch(renew(shown));
    if (popToScene === 'selectLessonTypeScreen')
      await dispatch(wait(untilGivenUp(dispatch(selectAddedStudent(profile.user.id))))).catch(orNull);
    const goOn = () => popToScene && backTo(popToScene);
    alert('', fillIn(messages.youHaveSuccessfullyAddedSomeoneAsYourRoleList, ...names), [
      { text: labels.ok, onPress: goOn },
    ]);
    return null;
  });

const removeRelation = (shown: ShownProfile) =>
  alone(async dispatch => {
    const { profile, change } = shown;
    const names = [nameOf(profile), roleWordOf(profile)] as const;
    const isAddedTeacherStudent = await dispatch(removeTeacherOrStudentRelation(idOf(profile))).catch(
      endWith(labels.error, fillIn(messages.unableToRemoveSomeoneFromYourRoleList, ...names)),
    );
    change({ isAddedTeacherStudent });
    await dispatch(renew(shown));
    return result('success', '', fillIn(messages.youHaveRemovedSomeoneAsYourRole, ...names));
  });

/** Says what the two are to each other. A teacher can end it. */
export const tellRelation =
  (shown: ShownProfile): Thunk =>
  dispatch => {
    const { profile } = shown;
    const text = fillIn(messages.someoneIsYourRole, nameOf(profile), roleWordOf(profile));
    if (profile.role === 'teacher') alert('', text);
    else
      confirm('', text + gap() + messages.deletePrivateStudent, () => dispatch(removeRelation(shown)), {
        yes: labels.delete,
        isDestructive: true,
      });
  };

const hashedIdOf = ({ role, user: { pidHashed } }: OtherProfile) =>
  role === 'teacher' ? { tidHashed: pidHashed } : { lidHashed: pidHashed };

/** Shows the code that leads others here. The one of another teacher also tells who has recommended the teacher. */
export const showQrCode =
  (profile: OtherProfile): Thunk<unknown> =>
  (dispatch, getState) => {
    const { avatarUrl, level, qualification, country, state, city, id } = profile.user;
    const { average_rating, id: teachProfileId } = profile.lumarisRoleProfile;
    const basicInfo = {
      userName: nameOf(profile),
      averageRating: Number(average_rating),
      avatarUrl,
      level,
      qualification,
      country,
      state,
      city,
    };
    if (profile.role === 'learner' || isOwnUser(getState(), id))
      return open('qrCodeScreen', { basicInfo, ...hashedIdOf(profile), enableSwitch: false });
    return dispatch(
      request(messages.somethingWrong, async () => {
        const { referralLinks } = await getReferralLink({ teachProfileId, isExploredReferral: true });
        open('referralQRCodeScreen', { basicInfo, referralLinks });
      }),
    );
  };

/** Hands the link to somebody's profile to another app. */
export const shareProfileLink = (userName: string, url: string, message = `${labels.lpLabel}${userName}`) =>
  share({ message, url, title: userName, dialogTitle: labels.scanToSee });

export const shareProfile =
  (profile: OtherProfile): Thunk =>
  (_, getState) => {
    const url = generateProfileDeepLinking(hashedIdOf(profile), getLumarisWebUrl(getState()));
    if (url) void shareProfileLink(nameOf(profile), url);
  };

/** The links by which the user recommends a teacher. No screen uses this name: their code brings them. */
export { getReferralLink as getReferralProfileLink };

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
