import * as api from '@/api/exam';
import { getMusicTypes, getSyllabus, getSyllabusAbove } from '@/api/syllabus';
import { uploadExamVideo } from '@/api/video';
import { INTEGER } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { exam } from '@/reducers/exam';
import { syllabus } from '@/reducers/syllabus';
import type { State, Thunk } from '@/store';
import { isValidVideoUrl, isVMXTeacher } from '@/store/selectors';
import { isHandedIn } from '@/utils/exam/examStatus';
import { isEmptyOrWhiteSpace } from '@/utils/form/checks';
import { getSelectedOption } from '@/utils/lists';
import { back, open } from '@/utils/navigation';
import { ifThere, load, loader, orNull, request, wait } from '@/actions/request';
import { readAgain } from '@/actions/readAgain';
import { endWith, result, task } from '@/actions/results';
import { sharedWork } from '@/actions/sharedWork';
import { getExamLists, getExams } from './examLists';
import { catchUp, getVideoLink, hasVideoToUpload, toVideo } from './pieceVideo';
import { storeVideo } from './storeVideo';

export const { examFieldUpdate, examVideoFieldUpdate, resetExamDetails, updateExamDetails, updateExamState } =
  exam.actions;
const { mergeExamDetails, pieceDetailsFieldErrorUpdate, setExamDetails } = exam.actions;
const { updateMusicTypeList } = syllabus.actions;

type Piece = State['exam']['pieceDetails'][number];
type Errors = State['exam']['pieceDetailsError'][number];

/** The types of music that an instrument has. */
const loadMusicTypes =
  ({ instrumentId }: { instrumentId: number }): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { musicTypes } = await getMusicTypes({ instrumentId });
    if (getState().exam.instrumentId !== instrumentId) return;
    dispatch(updateMusicTypeList(musicTypes.map(type => ({ ...type, key: type.id, label: type.musicType }))));
  };

export const getMusicTypeList = (instrument: { instrumentId: number }) => load(loadMusicTypes(instrument));

/** Loads them for somebody who finds none to choose from. */
export const findMusicTypes = (): Thunk<Promise<unknown>> => (dispatch, getState) =>
  dispatch(request(messages.unableToLoadContent, loadMusicTypes({ instrumentId: getState().exam.instrumentId! })));

/** The titles of a piece. The first one is from the exam's own grade, the others may be from higher ones. */
const loadTitles =
  (index: number): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { instrumentId, gradeId, pieceDetails, examId } = getState().exam;
    const musicTypeId = pieceDetails[index]?.musicTypeId ?? '';
    const getTitles = index === 0 ? getSyllabus : getSyllabusAbove;
    const { syllabi } = await getTitles({ instrumentId: instrumentId!, gradeId: gradeId!, musicTypeId });
    const now = getState().exam;
    if (now.examId !== examId || now.pieceDetails[index]?.musicTypeId !== musicTypeId) return;
    const value = syllabi.map(piece => ({ ...piece, key: piece.id, label: piece.musicName }));
    dispatch(examFieldUpdate({ index, prop: 'musicSelectionList', value }));
  };

export const getSyllabiList = (index: number) => load(loadTitles(index));

/** Loads the titles for somebody who finds none to choose from, or asks for the type of music first. */
export const findTitles =
  (index: number): Thunk<Promise<unknown>> =>
  async (dispatch, getState) =>
    isEmptyOrWhiteSpace(getState().exam.pieceDetails[index].musicTypeId)
      ? dispatch(validatePieceDetailsField({ index, prop: 'musicType' }))
      : dispatch(request(messages.unableToLoadContent, loadTitles(index)));

/** Another type of music has other titles. */
export const chooseMusicType =
  (index: number, musicTypeId: number): Thunk<Promise<boolean>> =>
  async dispatch => {
    dispatch(examFieldUpdate({ index, prop: 'musicTypeId', value: musicTypeId }));
    dispatch(examFieldUpdate({ index, prop: 'musicTitleId', value: '' }));
    dispatch(examFieldUpdate({ index, prop: 'musicSelectionList', value: [] }));
    dispatch(validatePieceDetailsField({ index, prop: 'musicType' }));
    return dispatch(getSyllabiList(index));
  };

const getDetails = async (state: State, examId: number) => {
  const ask = isVMXTeacher(state) ? api.getTeacherExamDetails : api.getStudentExamDetails;
  const { pieceDetails, remarks, ...details } = (await ask({ examId })).examDetails;
  const pieces = pieceDetails.map(({ musicTypeId, musicTitleId, videoLink }) => ({
    musicTypeId: musicTypeId ?? '',
    musicTitleId: musicTitleId ?? '',
    videoLink: videoLink ?? '',
  }));
  // Browsers send line ends in their own way.
  return { ...details, remarks: (remarks ?? '').replaceAll('\r\n', '\n'), pieces };
};

const noPiece = { musicTypeId: '', musicTitleId: '', videoLink: '' } as const;

const details = loader();
/** Begins to edit an exam. */
export const getExamDetailsById =
  (examId: number): Thunk<Promise<boolean>> =>
  (dispatch, getState) =>
    dispatch(
      details(
        () => getDetails(getState(), examId),
        ({ photoIdUri, pieces, ...examDetails }, dispatch, getState) => {
          dispatch(updateMusicTypeList([]));
          dispatch(
            setExamDetails({
              ...examDetails,
              examId,
              defaultPhotoIdUri: photoIdUri,
              savedRemarks: examDetails.remarks,
              pieceDetails: pieces.map(({ videoLink, ...played }) => ({
                ...played,
                video: toVideo(getState(), videoLink),
                saved: { ...played, videoLink },
              })),
            }),
          );
          void dispatch(getMusicTypeList(examDetails));
          getState().exam.pieceDetails.forEach((piece, index) => {
            if (!isEmptyOrWhiteSpace(piece.musicTypeId)) void dispatch(getSyllabiList(index));
          });
        },
      ),
    );

/** Takes in what others have changed since the exam was loaded, if that can be had. Answers whether there was anything. */
const catchUpWithExam = (): Thunk<Promise<boolean | null>> => async (dispatch, getState) => {
  const now = await readAgain(() => getDetails(getState(), getState().exam.examId!));
  if (!now) return null;
  const { pieceDetails, remarks, savedRemarks } = getState().exam;
  const caughtUp = pieceDetails.map(({ musicTypeId, musicTitleId, video, saved }, index) =>
    catchUp(getState(), { played: { musicTypeId, musicTitleId }, video, saved }, now.pieces[index] ?? noPiece, [
      'musicTypeId',
      'musicTitleId',
    ]),
  );
  const merged = remarks === savedRemarks ? now.remarks : remarks;
  dispatch(
    mergeExamDetails({
      defaultPhotoIdUri: now.photoIdUri,
      remarks: merged,
      savedRemarks: merged === now.remarks ? merged : null,
      pieceDetails: caughtUp.map(({ piece }) => piece),
    }),
  );
  caughtUp.forEach(({ piece }, index) => {
    if (piece.musicTypeId !== pieceDetails[index].musicTypeId) void dispatch(getSyllabiList(index));
  });
  return getState().exam.remarks !== remarks || caughtUp.some(({ isNews }) => isNews);
};

const exams = sharedWork({
  title: labels.submitExam,
  catchUp: catchUpWithExam,
  saved: ({ exam }) => [exam.savedRemarks, ...exam.pieceDetails.flatMap(({ saved }) => Object.values(saved))],
  reload: getExamLists,
  isHandedIn: async state => {
    const { currentExams = [], completedExams = [] } = await getExams(state)();
    return [...currentExams, ...completedExams].some(one => one.id === state.exam.examId && isHandedIn(one));
  },
});

const getLinkError = (state: State, link: string) =>
  isEmptyOrWhiteSpace(link) || isValidVideoUrl(state, link) ? '' : messages.enterAValidVideoLink;

/** What keeps a piece from being saved: only what would be lost. */
const checkToSave = (state: State, piece: Piece): Partial<Errors> =>
  piece.video.type === 'link'
    ? { videoLink: getLinkError(state, piece.video.link), uploadedLink: '' }
    : { videoLink: '', uploadedLink: hasVideoToUpload(piece.video) ? messages.uploadVideoBeforeSaving : '' };

/** Whoever has long pieces plays three for a diploma, others more. */
const isLeftOut = ({ musicTypeId, video }: Piece, index: number) =>
  index >= 3 && isEmptyOrWhiteSpace(musicTypeId) && !hasVideoToUpload(video) && !getVideoLink(video);

/** What keeps a piece from being submitted. */
function checkToSubmit(state: State, piece: Piece, index: number): Errors {
  if (isLeftOut(piece, index)) return { musicType: '', musicTitle: '', videoLink: '', uploadedLink: '' };
  const { musicTypeId, musicTitleId, musicSelectionList, video } = piece;
  const isLink = video.type === 'link';
  return {
    musicType: getSelectedOption(musicTypeId, state.syllabus.musicTypes) ? '' : messages.pleaseSelectAMusicType,
    musicTitle: getSelectedOption(musicTitleId, musicSelectionList) ? '' : messages.pleaseSelectAMusicTitle,
    videoLink: !isLink
      ? ''
      : isEmptyOrWhiteSpace(video.link)
        ? messages.fieldCannotEmpty
        : getLinkError(state, video.link),
    uploadedLink:
      isLink || video.uploadedLink
        ? ''
        : hasVideoToUpload(video)
          ? messages.youHaveNotUploadedThisVideo
          : messages.youHaveNotUploadedAnyVideo,
  };
}

const tell =
  (index: number, errors: Partial<Errors>): Thunk =>
  dispatch => {
    for (const [prop, error] of Object.entries(errors))
      dispatch(pieceDetailsFieldErrorUpdate({ index, prop: prop as keyof Errors, error }));
  };

/** Checks a field that the person has left or chosen. */
export const validatePieceDetailsField =
  ({ index, prop }: { index: number; prop: 'musicType' | 'musicTitle' | 'videoLink' }): Thunk =>
  (dispatch, getState) => {
    const { musicTypeId, musicTitleId, video } = getState().exam.pieceDetails[index];
    const getError = {
      musicType: () => (isEmptyOrWhiteSpace(musicTypeId) ? messages.fieldCannotEmpty : ''),
      musicTitle: () => (isEmptyOrWhiteSpace(musicTitleId) ? messages.fieldCannotEmpty : ''),
      videoLink: () => getLinkError(getState(), video.link),
    }[prop];
    dispatch(tell(index, { [prop]: getError() }));
  };

/** Checks all pieces and the photo ID. The editor turns to the first one that has to be mended. */
const isGood =
  (
    checkPiece: (state: State, piece: Piece, index: number) => Partial<Errors>,
    checkPhoto: (state: State) => string = () => '',
  ): Thunk<boolean> =>
  (dispatch, getState) => {
    const state = getState();
    const errors = state.exam.pieceDetails.map((piece, index) => checkPiece(state, piece, index));
    errors.forEach((error, index) => dispatch(tell(index, error)));
    const photoError = checkPhoto(state);
    dispatch(pieceDetailsFieldErrorUpdate({ index: null, prop: 'photoId', error: photoError }));
    const faulty = [...errors.map(error => Object.values(error).some(Boolean)), Boolean(photoError)].indexOf(true);
    dispatch(updateExamState({ prop: 'pieceIndexWithError', value: faulty }));
    return faulty < 0;
  };

export const isDiploma = ({ exam: { gradeId } }: State) => Number(gradeId) >= INTEGER.GRADE_ID.PVMX;

const getPhotoError = (state: State) =>
  isDiploma(state) && isEmptyOrWhiteSpace(state.exam.defaultPhotoIdUri) && isEmptyOrWhiteSpace(state.exam.photoIdUri)
    ? messages.photoIdIsNeededForDiploma
    : '';

function editedExam(state: State) {
  const { examId, pieceDetails, remarks, photoIdUri } = state.exam;
  const pieces = pieceDetails.map(({ musicTypeId, musicTitleId, video }) => ({
    musicTypeId,
    musicTitleId,
    videoLink: getVideoLink(video),
  }));
  return { examId: examId!, details: { pieceDetails: pieces, remarks, photoIdUri } };
}

export const validateAndSavePieceDetails = () =>
  task(async (dispatch, getState) => {
    if (!dispatch(isGood(checkToSave))) return null;
    const save = isVMXTeacher(getState()) ? api.saveTeacherExamDetails : api.saveStudentExamDetails;
    await dispatch(exams.save(state => save(editedExam(state)))).catch(
      endWith(labels.error, messages.examDetailsSaveFail),
    );
    void dispatch(getExamLists());
    return result('success', labels.success, messages.examDetailsSaveSuccess);
  });

/** Uploads the chosen video of a piece. Where its link can't be noted with the exam at once, "Save" does it. */
export const uploadVideo = (index: number) =>
  task(async (dispatch, getState) => {
    const { exam: edited, user } = getState();
    const { video, saved } = edited.pieceDetails[index];
    if (isEmptyOrWhiteSpace(video.filePath)) {
      dispatch(tell(index, { uploadedLink: messages.pleaseSelectVideo }));
      return result('error', labels.videoUpload, messages.pleaseSelectVideo);
    }
    const pieceId = index + 1;
    const examId = edited.examId!;
    const piece = { userId: user.user.id, examId, pieceId };
    const videoLink = await dispatch(
      storeVideo(video, (file, transfer) => uploadExamVideo({ ...piece, ...file }, transfer)),
    );
    dispatch(examVideoFieldUpdate({ index, prop: 'uploadedLink', value: videoLink }));
    dispatch(examVideoFieldUpdate({ index, prop: 'filePath', value: '' }));
    dispatch(tell(index, { uploadedLink: '' }));
    // Without the rest of the exam the server notes the link of the first three pieces only.
    const canBeNoted = pieceId <= 3;
    const isSaved =
      canBeNoted &&
      (await dispatch(wait(api.saveUploadedVideoLink({ examId, pieceId, videoLink }).then(() => true))).catch(orNull));
    dispatch(examFieldUpdate({ index, prop: 'saved', value: { ...saved, videoLink: isSaved ? videoLink : null } }));
    if (!isSaved)
      return result(
        canBeNoted ? 'error' : 'alert',
        labels.videoUpload,
        fillIn(messages.videoNotSavedYet, labels.save),
        { canRepeat: true },
      );
    return result('success', labels.videoUpload, fillIn(messages.videoUploadSuccess, videoLink), {
      copy: videoLink,
      canRepeat: true,
    });
  });

/** The lists that couldn't be had before: without them nobody can tell whether a piece is complete. */
const loadMissingLists = (): Thunk<Promise<unknown>> => (dispatch, getState) => {
  const { exam, syllabus } = getState();
  return Promise.all([
    syllabus.musicTypes.length || dispatch(loadMusicTypes({ instrumentId: exam.instrumentId! })),
    ...exam.pieceDetails.map(
      ({ musicTypeId, musicSelectionList }, index) =>
        isEmptyOrWhiteSpace(musicTypeId) || musicSelectionList.length || dispatch(loadTitles(index)),
    ),
  ]);
};

/** Leads to the terms once everything is there, and the person has seen it. */
export const validateForSubmitExam = () =>
  task(async dispatch => {
    await dispatch(exams.review());
    await dispatch(wait(ifThere(dispatch(loadMissingLists()))));
    if (dispatch(isGood(checkToSubmit, getPhotoError))) open('tnCScreen');
    return null;
  });

/** From the terms, which don't show the exam. */
export const proceedToSubmitExam = () =>
  task(async (dispatch, getState) => {
    const submit = isVMXTeacher(getState()) ? api.submitTeacherExam : api.submitStudentExam;
    await dispatch(exams.handIn(state => submit(editedExam(state)), back)).catch(
      endWith(labels.error, messages.examSubmitFail),
    );
    return result('success', labels.success, messages.examSubmitSuccess);
  });

// No screen uses these names: what is loaded goes by the user's role.
export { getExamDetailsById as getStudentExamDetailsById, getExamDetailsById as getTeacherExamDetailsById };
