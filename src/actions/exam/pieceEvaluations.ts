import * as api from '@/api/pieceEvaluation';
import { getSyllabusAbove } from '@/api/syllabus';
import { uploadPieceEvaVideo } from '@/api/video';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { pieceEvaluation } from '@/reducers/pieceEvaluation';
import type { State, Thunk } from '@/store';
import { isValidVideoUrl, isVMXTeacher } from '@/store/selectors';
import { isHandedIn } from '@/utils/exam/examStatus';
import { isEmptyOrWhiteSpace } from '@/utils/form/checks';
import { getTextError } from '@/utils/form/fieldErrors';
import { getSelectedOption } from '@/utils/lists';
import { back, open } from '@/utils/navigation';
import { readId } from '@/utils/readNumber';
import { form } from '@/actions/form';
import { ifThere, load, loader, request, wait } from '@/actions/request';
import { readAgain } from '@/actions/readAgain';
import { endWith, result, task } from '@/actions/results';
import { sharedWork } from '@/actions/sharedWork';
import { catchUp, getVideoLink, hasVideoToUpload, toVideo } from './pieceVideo';
import { storeVideo } from './storeVideo';

export const { resetPieceEvaluationDetails, updateEditPieceEvaluationVideoField } = pieceEvaluation.actions;
const {
  mergePieceEvaluationDetails,
  setPieceEvaluationDetails,
  setPieceEvaluations,
  setPieceNames,
  updateEditPieceEvaluationField,
  updateEditPieceEvaluationFieldError,
} = pieceEvaluation.actions;

export const getPieceEvaluations = (state: State) =>
  (isVMXTeacher(state) ? api.getTeacherPieceEvaluations : api.getStudentPieceEvaluations)();

const list = loader();
/** Loads the user's evaluations, or those of a teacher's candidates. */
export const getPieceEvaluationList = (): Thunk<Promise<boolean>> => (dispatch, getState) =>
  dispatch(
    list(
      () => getPieceEvaluations(getState()),
      ({ pieceEvaluations }, dispatch) => {
        dispatch(setPieceEvaluations(pieceEvaluations));
      },
    ),
  );

const getVideoError = (state: State) => {
  const { type, link, filePath, uploadedLink } = pieceForm.values(state).video;
  if (type === 'upload')
    return isEmptyOrWhiteSpace(filePath) && !uploadedLink ? messages.youHaveNotSelectedAnyVideo : '';
  return getTextError(link) || (isValidVideoUrl(state, link) ? '' : messages.enterAValidVideoLink);
};

/** The piece to be evaluated, with its video. */
export const pieceForm = form({
  values: ({ pieceEvaluation }: State) => pieceEvaluation.editPieceEvaluationDetailsField,
  errors: ({ pieceEvaluation }: State) => pieceEvaluation.editPieceEvaluationDetailsField.error,
  change: updateEditPieceEvaluationField,
  tell: updateEditPieceEvaluationFieldError,
  fields: ({ pieceEvaluation }) =>
    pieceEvaluation.editPieceEvaluationDetailsField.vmxBased === 'a'
      ? ['musicTypeId', 'pieceNameId', 'video']
      : ['pieceNameOwn', 'pieceComposerOwn', 'video'],
  check: (prop, state): string => {
    const piece = state.pieceEvaluation.editPieceEvaluationDetailsField;
    return {
      musicTypeId: () =>
        getSelectedOption(piece.musicTypeId, piece.musicTypes) ? '' : messages.pleaseSelectAMusicType,
      pieceNameId: () =>
        getSelectedOption(piece.pieceNameId, piece.pieceNameList) ? '' : messages.pleaseSelectAMusicTitle,
      pieceNameOwn: () => getTextError(piece.pieceNameOwn),
      pieceComposerOwn: () => getTextError(piece.pieceComposerOwn),
      video: () => getVideoError(state),
    }[prop]();
  },
});

/** The titles of the chosen type of music. */
const loadTitles = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const { instrumentId, musicTypeId, pieceEvaluationId } = pieceForm.values(getState());
  if (musicTypeId === '') return;
  const { syllabi } = await getSyllabusAbove({ instrumentId, gradeId: 0, musicTypeId });
  const now = pieceForm.values(getState());
  if (now.pieceEvaluationId !== pieceEvaluationId || now.musicTypeId !== musicTypeId) return;
  dispatch(setPieceNames(syllabi.map(({ id, musicName }) => ({ key: id, label: musicName }))));
};

export const getSyllabiListForPieceEvaluation = () => load(loadTitles());

/** Loads the titles for somebody who finds none to choose from, or asks for the type of music first. */
export const findTitlesForPieceEvaluation = (): Thunk<Promise<unknown>> => async (dispatch, getState) =>
  pieceForm.values(getState()).musicTypeId === ''
    ? dispatch(pieceForm.check('musicTypeId'))
    : dispatch(request(messages.unableToLoadContent, loadTitles()));

const toId = (id?: number | string | null) => readId(id) ?? ('' as const);

const getDetails = async (state: State, pieceEvaluationId: number | '') => {
  const ask = isVMXTeacher(state) ? api.getTeacherPieceEvaluationDetails : api.getStudentPieceEvaluationDetails;
  const { data } = await ask({ pieceEvaluationId });
  const saved = {
    vmxBased: data.vmxBased ?? '',
    musicTypeId: toId(data.musicTypeId),
    pieceNameId: toId(data.pieceNameId),
    pieceNameOwn: data.pieceNameOwn ?? '',
    pieceComposerOwn: data.pieceComposerOwn ?? '',
    videoLink: (data.vmxBased === 'n' ? data.videoLinkOwn : data.videoLink) ?? '',
  };
  return { data, saved };
};

const details = loader();
/** Begins to edit an evaluation. */
export const getPieceEvaluationDetailsById =
  (pieceEvaluationId: number): Thunk<Promise<boolean>> =>
  (dispatch, getState) =>
    dispatch(
      details(
        () => getDetails(getState(), pieceEvaluationId),
        ({ data, saved }, dispatch, getState) => {
          const { videoLink, ...played } = saved;
          dispatch(
            setPieceEvaluationDetails({
              pieceEvaluationId,
              instrumentId: data.instrumentId,
              instrumentName: data.instrumentName,
              optionName: data.optionName,
              studentFirstName: data.studentFirstName ?? '',
              studentLastName: data.studentLastName ?? '',
              musicTypes: data.musicTypes.map(({ id, label, musicType = '' }) => ({
                key: id,
                label: label ?? musicType,
              })),
              ...played,
              video: {
                ...toVideo(getState(), videoLink),
                filePath: '',
                thumbnailPath: '',
                fileHash: '',
                isCompressed: true,
              },
              saved,
            }),
          );
          void dispatch(getSyllabiListForPieceEvaluation());
        },
      ),
    );

/** What is played, without its video. */
const getPlayed = (state: State) => {
  const { vmxBased, musicTypeId, pieceNameId, pieceNameOwn, pieceComposerOwn } = pieceForm.values(state);
  return { vmxBased, musicTypeId, pieceNameId, pieceNameOwn, pieceComposerOwn };
};

/** Takes in what others have changed since the evaluation was loaded, if that can be had. Answers whether there was anything. */
const catchUpWithEvaluation = (): Thunk<Promise<boolean | null>> => async (dispatch, getState) => {
  const { pieceEvaluationId } = pieceForm.values(getState());
  const now = await readAgain(() => getDetails(getState(), pieceEvaluationId));
  if (!now) return null;
  const { musicTypeId, video, saved } = pieceForm.values(getState());
  const { piece, isNews } = catchUp(getState(), { played: getPlayed(getState()), video, saved }, now.saved, [
    'musicTypeId',
    'pieceNameId',
  ]);
  dispatch(mergePieceEvaluationDetails(piece));
  if (piece.musicTypeId !== musicTypeId) void dispatch(getSyllabiListForPieceEvaluation());
  return isNews;
};

const evaluations = sharedWork({
  title: labels.submit,
  catchUp: catchUpWithEvaluation,
  saved: state => Object.values(pieceForm.values(state).saved),
  reload: getPieceEvaluationList,
  isHandedIn: async state => {
    const { pieceEvaluations } = await getPieceEvaluations(state);
    return pieceEvaluations.some(one => one.id === pieceForm.values(state).pieceEvaluationId && isHandedIn(one));
  },
});

/** Uploads a recording that was chosen and not uploaded yet, once. */
const uploadChosenVideo = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const { video, pieceEvaluationId } = pieceForm.values(getState());
  if (!hasVideoToUpload(video)) return;
  const owner = { userId: getState().user.user.id, pieceEvaId: pieceEvaluationId };
  const videoLink = await dispatch(
    storeVideo(video, (file, transfer) => uploadPieceEvaVideo({ ...owner, ...file }, transfer), 2),
  );
  dispatch(updateEditPieceEvaluationVideoField({ prop: 'uploadedLink', value: videoLink }));
  dispatch(updateEditPieceEvaluationVideoField({ prop: 'filePath', value: '' }));
};

/** What is sent of the piece. */
function getPiece(state: State) {
  const { video, pieceEvaluationId } = pieceForm.values(state);
  const videoLink = getVideoLink(video);
  return { ...getPlayed(state), pieceEvaluationId, videoLink, videoLinkOwn: videoLink };
}

/** Saves the piece however far it has come; only a link that leads nowhere has to be mended. */
export const validateAndSavePieceEvaluationDetails = () =>
  task(async (dispatch, getState) => {
    const { type, link } = pieceForm.values(getState()).video;
    const isFaulty = !isEmptyOrWhiteSpace(link) && !isValidVideoUrl(getState(), link);
    const error = isFaulty && type === 'link' ? messages.enterAValidVideoLink : '';
    for (const prop of pieceForm.fields(getState()))
      dispatch(pieceForm.tell({ prop, error: prop === 'video' ? error : '' }));
    if (error) return null;
    // Nobody sees it behind the other kind of video.
    if (isFaulty) dispatch(updateEditPieceEvaluationVideoField({ prop: 'link', value: '' }));
    await dispatch(uploadChosenVideo());
    const save = isVMXTeacher(getState())
      ? api.saveTeacherPieceEvaluationDetails
      : api.saveStudentPieceEvaluationDetails;
    await dispatch(evaluations.save(state => save(getPiece(state)))).catch(
      endWith(labels.error, messages.performanceEvaluationDetailsSaveFail),
    );
    void dispatch(getPieceEvaluationList());
    return result('success', labels.success, messages.performanceEvaluationDetailsSaveSuccess);
  });

/** Leads to the terms once everything is there, and the person has seen it. */
export const validateAndShowTnCScreen = () =>
  task(async (dispatch, getState) => {
    await dispatch(evaluations.review());
    // Without the titles nobody can tell whether one is chosen.
    if (!pieceForm.values(getState()).pieceNameList.length) await dispatch(wait(ifThere(dispatch(loadTitles()))));
    return dispatch(
      pieceForm.submit(async () => {
        open('pieceEvaluationTnCScreen');
        return null;
      }),
    );
  });

/** From the terms, which don't show the piece. */
export const proceedToSubmitPieceEvaluation = () =>
  task(async (dispatch, getState) => {
    await dispatch(uploadChosenVideo());
    // Whoever has typed a title has no need to say that the piece isn't from the syllabus.
    if (!pieceForm.values(getState()).vmxBased) dispatch(pieceForm.change({ prop: 'vmxBased', value: 'n' }));
    const submit = isVMXTeacher(getState())
      ? api.submitTeacherPieceEvaluationDetails
      : api.submitStudentPieceEvaluationDetails;
    await dispatch(evaluations.handIn(state => submit(getPiece(state)), back)).catch(
      endWith(labels.error, messages.performanceEvaluationDetailsSubmitFail),
    );
    return result('success', labels.success, messages.performanceEvaluationDetailsSubmitSuccess);
  });

// No screen uses these names: what is loaded goes by the user's role.
export {
  getPieceEvaluationList as getStudentPieceEvaluationList,
  getPieceEvaluationList as getTeacherPieceEvaluationList,
  getPieceEvaluationDetailsById as getStudentPieceEvaluationDetailsById,
  getPieceEvaluationDetailsById as getTeacherPieceEvaluationDetailsById,
};
