import * as api from '@/api/pieceEvaluation';
import { getSyllabusAbove } from '@/api/syllabus';
import { uploadPieceEvaVideo } from '@/api/video';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { common } from '@/reducers/common';
import { pieceEvaluation } from '@/reducers/pieceEvaluation';
import type { State, Thunk } from '@/store';
import { isUploadedVideoLink, isValidVideoUrl, isVMXTeacher } from '@/store/selectors';
import { isSubmitted } from '@/utils/exam/examStatus';
import { isEmptyOrWhiteSpace } from '@/utils/form/checks';
import { getTextError } from '@/utils/form/fieldErrors';
import { getSelectedOption } from '@/utils/lists';
import { open } from '@/utils/navigation';
import { form } from '@/actions/form';
import { load, loader, request, wait } from '@/actions/request';
import { endWith, once, result, task } from '@/actions/results';
import { storeVideo } from './storeVideo';

export const { updateEditPieceEvaluationVideoField } = pieceEvaluation.actions;
const {
  resetPieceEvaluationDetails,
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
  reset: resetPieceEvaluationDetails,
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

const details = loader();
/** Begins to edit an evaluation. */
export const getPieceEvaluationDetailsById =
  (pieceEvaluationId: number): Thunk<Promise<boolean>> =>
  (dispatch, getState) =>
    dispatch(
      details(
        () =>
          (isVMXTeacher(getState()) ? api.getTeacherPieceEvaluationDetails : api.getStudentPieceEvaluationDetails)({
            pieceEvaluationId,
          }),
        ({ data }, dispatch, getState) => {
          const link = (data.vmxBased === 'n' ? data.videoLinkOwn : data.videoLink) ?? '';
          const isUploaded = link !== '' && isUploadedVideoLink(getState(), link);
          const noVideo = {
            link: '',
            uploadedLink: '',
            filePath: '',
            thumbnailPath: '',
            fileHash: '',
            isCompressed: true,
          };
          dispatch(
            setPieceEvaluationDetails({
              pieceEvaluationId,
              instrumentId: data.instrumentId,
              instrumentName: data.instrumentName,
              optionName: data.optionName,
              studentFirstName: data.studentFirstName ?? '',
              studentLastName: data.studentLastName ?? '',
              vmxBased: data.vmxBased || 'n',
              musicTypes: data.musicTypes.map(({ id, label }) => ({ key: id, label })),
              musicTypeId: Number(data.musicTypeId) || '',
              pieceNameId: Number(data.pieceNameId) || '',
              pieceNameOwn: data.pieceNameOwn ?? '',
              pieceComposerOwn: data.pieceComposerOwn ?? '',
              video: isUploaded
                ? { ...noVideo, type: 'upload', uploadedLink: link }
                : { ...noVideo, type: 'link', link },
            }),
          );
          void dispatch(getSyllabiListForPieceEvaluation());
        },
      ),
    );

/** What is sent of the piece. A recording that was chosen and not uploaded yet goes first, once. */
const getPiece =
  (): Thunk<Promise<Parameters<typeof api.saveStudentPieceEvaluationDetails>[0]>> => async (dispatch, getState) => {
    const { video, pieceEvaluationId, ...piece } = pieceForm.values(getState());
    const { type, link, uploadedLink } = video;
    const id = Number(pieceEvaluationId);
    // A saved piece keeps its former link until the new video has arrived.
    let videoLink = type === 'link' ? link : uploadedLink || link;
    if (type === 'upload' && !uploadedLink && !isEmptyOrWhiteSpace(video.filePath)) {
      const owner = { userId: getState().user.user.id, pieceEvaId: id };
      videoLink = await dispatch(
        storeVideo(video, (file, transfer) => uploadPieceEvaVideo({ ...owner, ...file }, transfer)),
      );
      dispatch(updateEditPieceEvaluationVideoField({ prop: 'uploadedLink', value: videoLink }));
      dispatch(updateEditPieceEvaluationVideoField({ prop: 'filePath', value: '' }));
    }
    return { ...piece, pieceEvaluationId: id, videoLink, videoLinkOwn: videoLink };
  };

const waitWith = (loadingText: string) =>
  common.actions.updateCommonStates({ prop: 'loadingText', value: loadingText });

/** Saves the piece however far it has come; only a link that leads nowhere has to be mended. */
export const validateAndSavePieceEvaluationDetails = () =>
  task(async (dispatch, getState) => {
    const { type, link } = pieceForm.values(getState()).video;
    const isFaulty = type === 'link' && !isEmptyOrWhiteSpace(link) && !isValidVideoUrl(getState(), link);
    const error = isFaulty ? messages.enterAValidVideoLink : '';
    dispatch(updateEditPieceEvaluationFieldError({ prop: 'video', error }));
    if (isFaulty) return null;
    const piece = await dispatch(getPiece());
    const save = isVMXTeacher(getState())
      ? api.saveTeacherPieceEvaluationDetails
      : api.saveStudentPieceEvaluationDetails;
    dispatch(waitWith(labels.saving));
    await dispatch(wait(save(piece))).catch(endWith(labels.error, messages.performanceEvaluationDetailsSaveFail));
    void dispatch(getPieceEvaluationList());
    return result('success', labels.success, messages.performanceEvaluationDetailsSaveSuccess);
  });

/** Leads to the terms once everything is there. */
export const validateAndShowTnCScreen = () =>
  pieceForm.submit(async () => {
    open('pieceEvaluationTnCScreen');
    return null;
  });

export const proceedToSubmitPieceEvaluation = () =>
  task(async (dispatch, getState) => {
    const piece = await dispatch(getPiece());
    const submit = isVMXTeacher(getState())
      ? api.submitTeacherPieceEvaluationDetails
      : api.submitStudentPieceEvaluationDetails;
    const lookUp = async () => {
      const { pieceEvaluations } = await getPieceEvaluations(getState());
      return pieceEvaluations.some(one => one.id === piece.pieceEvaluationId && isSubmitted(one)) || null;
    };
    dispatch(waitWith(labels.submitting));
    try {
      await dispatch(
        once(
          submit(piece).then(() => true),
          labels.submit,
          { lookUp, canRepeat: true },
        ),
      ).catch(endWith(labels.error, messages.performanceEvaluationDetailsSubmitFail));
      return result('success', labels.success, messages.performanceEvaluationDetailsSubmitSuccess);
    } finally {
      void dispatch(getPieceEvaluationList());
    }
  });
