import * as api from '@/api/profile';
import type { AnswerOption, ProfileOption, TeachingSubject, UserRecord } from '@/api/user';
import { updateTeacherSettings } from '@/api/teacherSettings';
import { getUserProfile } from '@/api/user';
import { saveIntroVid } from '@/api/video';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { lumarisProfile } from '@/reducers/lumarisProfile';
import { wayBack } from '@/utils/navigation';
import { makeid } from '@/utils/random';
import { saveProfileField } from '@/actions/account/user';
import { load, request, wait } from '@/actions/request';
import { alone, endWith, result, task, type Task } from '@/actions/results';
import { findOutIfLost } from '@/actions/tries';

const { updateNewLearnProfileState, updateQuestionsAndAnswersState, updateSubject } = lumarisProfile.actions;

/** Saves a field of the own profile and closes its editor. After a failure that stays open as it is. */
const save = <Field extends keyof UserRecord>(
  field: Field,
  send: () => Promise<Pick<UserRecord, Field>>,
  failure: string = messages.somethingWentWrongPlsTryLtr,
) =>
  task(async dispatch => {
    const leave = wayBack();
    await dispatch(wait(dispatch(saveProfileField(field, send)))).catch(endWith(labels.error, failure));
    leave();
    return null;
  });

export const updateMyDescription = (change: { description: string }) =>
  save('description', () => api.updateProfileDescription(change));
export const updateFocus = (change: { focus: string }) => save('focus', () => api.updateProfileFocus(change));
export const updateExperience = (change: { experience: string }) =>
  save('experience', () => api.updateTeachExperience(change));
export const updateReferenceRate = (change: { referenceRate: string }) =>
  save('referenceRate', () => api.updateTeachReferenceRate(change));
export const updateSelectedAnswers = (change: { questionId: number; selectedAnswers: AnswerOption[] }) =>
  save('profileAnswers', () => api.updateAnswers(change));
export const saveIntroVideo = ({ videoId }: { videoId: number }) =>
  save('introVideo', () => saveIntroVid({ vid: videoId }), messages.failedToSaveIntro);

/** Hides the teacher from the search, or shows one who is hidden. The server only turns the mark over, so it must not do that twice. */
export const setPrivateAccount = ({ isPrivate }: Pick<UserRecord, 'isPrivate'>) =>
  alone(async dispatch => {
    const wanted = isPrivate ? 0 : 1;
    const turn = async () => {
      const { teacher } = await api.updateAccountPrivacy();
      if (!teacher) throw new Error('The account is as it was.');
      return { isPrivate: wanted };
    };
    const lookUp = async () => {
      const { data } = await getUserProfile();
      return Boolean(data.isPrivate) === Boolean(wanted) ? { isPrivate: wanted } : null;
    };
    const send = () => dispatch(findOutIfLost(turn(), labels.makeMePrivate, { lookUp }));
    await dispatch(saveProfileField('isPrivate', send)).catch(
      endWith(labels.error, messages.somethingWentWrongPlsTryLtr),
    );
    return wanted ? result('success', '', labels.privateInSearch) : null;
  });

const isSubject =
  ({ opid }: ProfileOption) =>
  (other: ProfileOption) =>
    other.opid === opid;

/** The subjects taught from now on. Those that stay keep what belongs to them. */
export const updateMySubject =
  ({ selected }: { selected: ProfileOption[] }): Task =>
  (dispatch, getState) => {
    const { subjects = [] } = getState().user.user;
    const added = selected.filter(subject => !subjects.some(isSubject(subject)));
    const deleted = subjects.filter(subject => !selected.some(isSubject(subject)));
    return dispatch(save('subjects', () => api.updateMyTeachingSubject({ added, deleted })));
  };

/** Saves what belongs to one of the subjects. */
const saveOfSubject =
  (subjectProfileId: number, send: () => Promise<Partial<TeachingSubject>>): Task =>
  (dispatch, getState) =>
    dispatch(
      save('subjects', async () => {
        const part = await send();
        const { subjects } = getState().user.user;
        return {
          subjects: subjects?.map(subject =>
            subject.subjectProfileId === subjectProfileId ? { ...subject, ...part } : subject,
          ),
        };
      }),
    );

type SubjectChange = { subjectProfileId: number; selected: ProfileOption[] };
export const updateSubjectRegion = (change: SubjectChange) =>
  saveOfSubject(change.subjectProfileId, async () => {
    const { region } = await api.updateSubjectSpecificRegion(change);
    return { region };
  });
export const updateSubjectLevel = (change: SubjectChange) =>
  saveOfSubject(change.subjectProfileId, async () => {
    const { level } = await api.updateSubjectSpecificLevel(change);
    return { level };
  });
export const updateAreaOfFocus = (change: { subjectProfileId: number; focus: string }) =>
  saveOfSubject(change.subjectProfileId, async () => ({ areaOfFocus: (await api.updateSubjectFocus(change)).focus }));

/** The lowest and the highest rate that the server takes. */
export const getReferenceRateRange = () => api.referenceRateRange();

/** What the editors offer. It is kept for the next time. */
export const getAllSubject = () =>
  load(async dispatch => {
    dispatch(updateSubject({ prop: 'subjects', value: (await api.getTeachingSubject()).subjects }));
  });
export const getAllSubjectRegion = () =>
  load(async dispatch => {
    dispatch(updateSubject({ prop: 'region', value: (await api.getSubjectRegion()).region }));
  });
export const getCurrentSubjectLevel = ({ subjectProfileId }: { subjectProfileId: number }) =>
  load(async (dispatch, getState) => {
    const { level } = await api.getSubjectLevel({ subjectProfileId });
    const held = getState().lumarisProfile.subjects.level;
    dispatch(updateSubject({ prop: 'level', value: { ...held, [subjectProfileId]: level } }));
  });
export const getQuestionList = ({ questionId }: { questionId: number }) =>
  load(async (dispatch, getState) => {
    const { questionList } = await api.getQuestions({ questionId });
    const held = getState().lumarisProfile.editQuestionsAndAnswers.questionList;
    dispatch(updateQuestionsAndAnswersState({ prop: 'questionList', value: { ...held, [questionId]: questionList } }));
  });

/** Whether the teacher takes part in referrals, and whether lessons are offered in packages. No screen has a switch for them yet. */
export const updateReferralFlag = ({ referralEnabled }: { referralEnabled: boolean }) =>
  request(null, async dispatch => {
    const setting = { settingKey: 'referral_enabled', settingValue: referralEnabled } as const;
    const send = async () => ({ referralEnabled: (await updateTeacherSettings(setting)).referral_enabled });
    await dispatch(saveProfileField('referralEnabled', send));
  });
/** The server turns the flag over; gives how it stands then, or null after a failure. */
export const updateLessonPackageFlag = () =>
  request(null, async (dispatch, getState) => {
    await dispatch(saveProfileField('lessonPackage', api.updatePackageFlag));
    return { lessonPackage: Boolean(getState().user.user.lessonPackage) };
  });

/** The questions that a new profile of a student answers, for a form. No screen has one: students answer them in their profile. */
export const getLearnQuestionList = () =>
  request(messages.failedToGetStudentQuestion, async dispatch => {
    const { questions } = await api.getLearnQuestions();
    const value = questions.map(question => ({
      ...question,
      question_id: question.id,
      id: makeid(),
      name: question.teach_question.replace(/\s/g, ''),
    }));
    dispatch(updateNewLearnProfileState({ prop: 'learnQuestions', value }));
  });
