import * as api from '@/api/event';
import { uploadEventEnrolmentVideo } from '@/api/video';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { event } from '@/reducers/event';
import type { State, Thunk } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { isEmptyOrWhiteSpace } from '@/utils/form/checks';
import { getTextError } from '@/utils/form/fieldErrors';
import { loadedBeside, mergeChanges } from '@/utils/form/mergeChanges';
import { getSelectedOption } from '@/utils/lists';
import { isNamed } from '@/utils/people/names';
import { bracketed } from '@/utils/punctuation';
import { enrolOnce, type Enrolment } from '@/actions/enrolOnce';
import { form } from '@/actions/form';
import { dropVideo, prepareVideo } from '@/actions/prepareVideo';
import { readAgain } from '@/actions/readAgain';
import { loader, wait } from '@/actions/request';
import type { Deed } from '@/actions/tries';
import { endWith, result, task } from '@/actions/results';
import { sharedWork } from '@/actions/sharedWork';
import { upload } from '@/actions/transfer';
import { chooseCard } from '@/actions/wallet/payment';

const {
  mergeEventEnrolment,
  setEventEnrolment,
  setEventToEnrol,
  updateEditEventEnrolmentError,
  updateEditEventEnrolmentState,
  updateEventStates,
} = event.actions;
export const { resetEditEventEnrolmentState, resetNewEventEnrolmentState, updateNewEventEnrolmentState } =
  event.actions;

const list = loader(isLoading => updateEventStates({ prop: 'isEventEnrolmentListLoading', value: isLoading }));
export const getEventEnrolments = () =>
  list(api.getEventEnrolmentList, ({ eventEnrolmentList }, dispatch) => {
    dispatch(updateEventStates({ prop: 'eventEnrolmentList', value: eventEnrolmentList }));
  });

/** An enrolment that has been submitted isn't changed any more. */
export const isSubmitted = ({ enrolmentStatus }: Pick<api.EventEnrolment, 'enrolmentStatus'>) =>
  ['SC', 'MI', 'EA', 'MC'].includes(enrolmentStatus ?? '');

const getDetails = async (eventEnrolmentId: number | '') =>
  (await api.getEventEnrolmentDetailsForEdit({ eventEnrolmentId })).eventEnrolment;

const eventToEnrol = loader();
export const getEventEnrolmentDetails = (eventId: number) =>
  eventToEnrol(
    () => api.getEventDetailsForEnrolment({ eventId }),
    (answer, dispatch) => {
      dispatch(setEventToEnrol(answer.event));
    },
  );

export const getChosenCategory = ({ event: { newEventEnrolment } }: State) =>
  newEventEnrolment.subEvents.find(({ key }) => key === newEventEnrolment.subEventId);

/** Tells whether a partner's code is good for events. */
export const { checkAffiliateCodeValidity } = api;

/** The list of enrolments knows categories by their groups, and a teacher's students by their names. */
function enrolmentIn(state: State): Deed<Enrolment> {
  const { eventName, subEventId, studentId, studentList } = state.event.newEventEnrolment;
  const { musicGroupName, ageGroupName, label } = getChosenCategory(state)!;
  const student = isVMXTeacher(state) && getSelectedOption(studentId, studentList)?.label;
  return {
    title: labels.eventEnrolment,
    kind: 'event',
    which: [eventName, musicGroupName, ageGroupName, student].join(),
    exactly: subEventId,
    list: async () =>
      (await api.getEventEnrolmentList()).eventEnrolmentList
        .filter(
          other =>
            other.eventName === eventName &&
            other.musicGroupName === musicGroupName &&
            other.ageGroupName === ageGroupName &&
            (!student || isNamed(student, other.firstName, other.lastName)),
        )
        .map(({ id, subEventName }) => ({ id, enrolledIn: subEventName === label ? bracketed(eventName, label) : '' })),
  };
}

/** Enrols the student in the chosen category, which is paid by card if it has a fee. */
export const payAndEnrolEvent = () =>
  task(async (dispatch, getState) => {
    const { subEventId, studentId, affiliateCode: afCode } = getState().event.newEventEnrolment;
    const isPaid = Number(getChosenCategory(getState())?.price) > 0;
    const prepare = async () =>
      isPaid
        ? dispatch(chooseCard(messages.enrolmentPaymentGatewayError, messages.initiatePaymentGatewayFail))
        : undefined;
    const enrol = async (paymentMethodNonce?: string) => {
      const enrolment = { subEventId, afCode, paymentMethodNonce };
      const { eventEnrolmentId: id } = await dispatch(
        wait(
          isVMXTeacher(getState())
            ? api.enrolEventForTeacher({ ...enrolment, studentId })
            : api.enrolEventForStudent(enrolment),
        ),
      );
      return { id };
    };
    const { id = '' } = await dispatch(enrolOnce({ ...enrolmentIn(getState()), isPaid }, enrol, prepare)).catch(
      endWith(labels.eventEnrolment, messages.eventEnrolmentFail),
    );
    dispatch(updateNewEventEnrolmentState({ prop: 'eventEnrolmentId', value: id }));
    return result('success', labels.eventEnrolment, messages.eventEnrolmentSuccess, { button: labels.next });
  });

type Performance = Pick<api.EventEnrolmentDetails, 'genreId' | 'musicTitle' | 'videoLink'>;
const getPerformance = ({ genreId, musicTitle, videoLink }: Performance) => ({
  genreId,
  musicTitle: musicTitle ?? '',
  videoLink: videoLink ?? '',
});

const details = loader();
export const getEditEventEnrolmentDetails = (eventEnrolmentId: number) =>
  details(
    () => getDetails(eventEnrolmentId),
    (enrolment, dispatch) => {
      dispatch(setEventEnrolment(enrolment));
      dispatch(updateEditEventEnrolmentState({ prop: 'saved', value: getPerformance(enrolment) }));
    },
  );

export const enrolmentForm = form({
  values: ({ event }: State) => event.editEventEnrolment,
  errors: ({ event }: State) => event.editEventEnrolment.error,
  change: updateEditEventEnrolmentState,
  tell: updateEditEventEnrolmentError,
  fields: () => ['genreId', 'musicTitle', 'photoIdFilePath', 'videoFilePath'],
  check: (prop, { event }) => {
    const { genreId, musicTitle, photoIdFilePath, photoIdUrl, videoFilePath, videoLink } = event.editEventEnrolment;
    return {
      genreId: isEmptyOrWhiteSpace(genreId) ? messages.pleaseSelectAGenre : '',
      musicTitle: getTextError(musicTitle ?? ''),
      photoIdFilePath: photoIdFilePath || photoIdUrl ? '' : messages.pleaseAttachYourPhotoId,
      videoFilePath: videoFilePath || videoLink ? '' : messages.pleaseAttachYourPerformanceVideo,
    }[prop];
  },
});

/** Uploads the chosen video, which then belongs to the enrolment, and gives its link. */
const sendVideo = (): Thunk<Promise<string>> => async (dispatch, getState) => {
  const enrolment = enrolmentForm.values(getState());
  const { videoFilePath: filePath, videoFileHash: fileHash, isVideoCompressed: isCompressed } = enrolment;
  const chosen = { filePath, fileHash, isCompressed };
  const { eventEnrolmentId } = enrolment;
  const studentId = isVMXTeacher(getState()) ? enrolment.studentId : null;
  const videoLink = await dispatch(
    upload({
      title: labels.uploadVideo,
      failure: messages.videoUploadFail,
      filePath,
      send: async carriage => {
        const video = await prepareVideo(getState(), chosen, carriage);
        return (await uploadEventEnrolmentVideo({ ...video, eventEnrolmentId, studentId }, carriage)).playbackUrl;
      },
      list: async () => [(await getDetails(eventEnrolmentId)).videoLink].filter(link => link !== null),
    }),
  );
  void dropVideo(chosen);
  dispatch(updateEditEventEnrolmentState({ prop: 'videoLink', value: videoLink }));
  dispatch(updateEditEventEnrolmentState({ prop: 'saved', value: { ...enrolment.saved, videoLink: null } }));
  dispatch(updateEditEventEnrolmentState({ prop: 'videoFilePath', value: '' }));
  return videoLink;
};

export const uploadEventEnrolVideo = () =>
  task(async dispatch => {
    const videoLink = await dispatch(sendVideo());
    return result('success', labels.uploadVideo, fillIn(messages.videoUploadSuccess, videoLink), {
      copy: videoLink,
      canRepeat: true,
    });
  });

/** Takes in what others have changed since the enrolment was loaded, if that can be had. Answers whether there was anything. */
const catchUpWithEnrolment = (): Thunk<Promise<boolean | null>> => async (dispatch, getState) => {
  const { eventEnrolmentId } = enrolmentForm.values(getState());
  const enrolment = await readAgain(() => getDetails(eventEnrolmentId));
  if (!enrolment) return null;
  const now = getPerformance(enrolment);
  const { saved, videoFilePath, ...values } = enrolmentForm.values(getState());
  const mine = getPerformance(values);
  // A video that was chosen here takes the place of any other.
  const merged = mergeChanges(mine, videoFilePath ? { ...saved, videoLink: null } : saved, now);
  dispatch(mergeEventEnrolment({ ...merged, photoIdUrl: enrolment.photoIdUrl, saved: loadedBeside(merged, now) }));
  return merged !== mine;
};

const performances = sharedWork({
  title: labels.eventEnrolmentDetails,
  catchUp: catchUpWithEnrolment,
  saved: state => Object.values(enrolmentForm.values(state).saved),
  reload: getEventEnrolments,
  isHandedIn: async state => isSubmitted(await getDetails(enrolmentForm.values(state).eventEnrolmentId)),
});

function getEnrolment(state: State) {
  const { photoIdFilePath, eventEnrolmentId, ...values } = enrolmentForm.values(state);
  return { ...getPerformance(values), photoIdFilePath, eventEnrolmentId };
}

export const saveEventEnrolmentDetails = () =>
  task(async dispatch => {
    await dispatch(performances.save(state => api.updateEventEnrolmentDetails(getEnrolment(state)))).catch(
      endWith(labels.eventEnrolmentDetails, messages.saveEventEnrolmentDetailFail),
    );
    return result('success', labels.eventEnrolmentDetails, messages.saveEventEnrolmentDetailSuccess);
  });

/** A video that was chosen and not uploaded yet goes first. */
const handIn = () =>
  enrolmentForm.submit(async (dispatch, getState) => {
    if (enrolmentForm.values(getState()).videoFilePath) await dispatch(sendVideo());
    await dispatch(performances.handIn(state => api.submitEventEnrolmentDetails(getEnrolment(state)))).catch(
      endWith(labels.eventEnrolmentDetails, messages.submitEventEnrolmentDetailFail),
    );
    return result('success', labels.eventEnrolmentDetails, messages.submitEventEnrolmentDetailSuccess);
  });

export const validateAndSubmitEventEnrolmentDetail = () =>
  task(async dispatch => {
    await dispatch(performances.review());
    return dispatch(handIn());
  });
