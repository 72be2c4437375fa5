import { connect, type FormField } from '@/api/endpoint';
import { NoAnswer } from '@/api/failures';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { common } from '@/reducers/common';
import { store } from '@/store';
import {
  examFieldUpdate,
  examVideoFieldUpdate,
  getExamDetailsById,
  proceedToSubmitExam,
  updateExamDetails,
  uploadVideo,
  validateAndSavePieceDetails,
  validateForSubmitExam,
} from './examDetails';
import { hasUploadToSave } from './pieceVideo';
import { open } from '@/utils/navigation';

jest.mock('@/utils/navigation', () => ({ ...jest.requireActual('@/utils/navigation'), open: jest.fn() }));

const { dispatch, getState } = store;
const stored = 'https://videos.example.com/1.mp4';
const web = 'https://youtu.be/1';
const complete = { musicTypeId: 1, musicTitleId: 2, videoLink: web };

/** Loads an exam of these pieces. `refused` is the beginning of paths that fail, `unread` of those that can't be read. */
async function edit(pieceDetails: object[], gradeId = 5, unread = 'nothing') {
  const sent: [string, Record<string, unknown>][] = [];
  const state = { refused: 'nothing', unread, remarks: '', hasToken: true, examStatus: 'SI' };
  connect(async ({ method, server }, path, body) => {
    if (method === 'POST')
      sent.push([path || server, Array.isArray(body) ? Object.fromEntries(body as FormField[]) : (body as never)]);
    if (path.startsWith(state.refused) || (method === 'GET' && path.startsWith(state.unread))) throw 500;
    if (method === 'POST' && state.examStatus !== 'SI') throw 409;
    if (server === 'videoStore' && !state.hasToken) throw 401;
    if (server === 'videoStore') return ` ${stored}\n`;
    state.hasToken = true;
    if (path.startsWith('musictypes')) return { musicTypes: [{ id: 1, musicType: 'Classical' }] };
    if (path.startsWith('syllabi')) return { syllabi: [{ id: 2, musicName: 'Minuet' }] };
    if (path.startsWith('student/exams')) return { currentExams: [{ id: 4, examStatus: state.examStatus }] };
    return {
      examDetails: {
        instrumentId: 1,
        gradeId,
        remarks: state.remarks,
        photoIdUri: null,
        pieceDetails: [...pieceDetails],
      },
    };
  });
  await dispatch(getExamDetailsById(4));
  await new Promise(resolve => setTimeout(resolve));
  return { sent, state };
}
const pieces = () => getState().exam.pieceDetails;

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(open).mockClear();
  dispatch(common.actions.updateCommonStates({ prop: 'vmxVideoRegex', value: '^https://videos\\.' }));
  dispatch(common.actions.updateCommonStates({ prop: 'validVideoRegex', value: 'youtu\\.be' }));
});
afterEach(() => jest.restoreAllMocks());

test('an exam has as many pieces as the server sends, and three at least', async () => {
  await edit([{ ...complete, videoLink: stored }]);
  expect(pieces().map(({ video: { type, uploadedLink } }) => [type, uploadedLink])).toEqual([
    ['upload', stored],
    ['link', ''],
    ['link', ''],
  ]);
  await edit([complete, complete, complete, complete]);
  expect(pieces()).toHaveLength(4);
  expect(getState().exam.hasExamChanged).toBe(false);
});

describe('a recording', () => {
  const choose = (index = 1) => {
    dispatch(examVideoFieldUpdate({ index, prop: 'type', value: 'upload' }));
    dispatch(examVideoFieldUpdate({ index, prop: 'filePath', value: '/videos/1.mp4' }));
  };

  test('is uploaded before the exam can be saved or submitted, and only once', async () => {
    const { sent, state } = await edit([complete, complete, complete]);
    choose();
    expect(await dispatch(validateAndSavePieceDetails())).toBeNull();
    expect(getState().exam).toMatchObject({ pieceIndexWithError: 1 });
    await dispatch(validateForSubmitExam());
    expect(getState().exam.pieceDetailsError[1].uploadedLink).toBe(messages.youHaveNotUploadedThisVideo);
    expect([sent.length, jest.mocked(open).mock.calls.length]).toEqual([0, 0]);

    // The link can't be noted at once, but the video is there and goes along with the rest.
    state.refused = 'exam/videolink';
    expect(await dispatch(uploadVideo(1))).toMatchObject({ mode: 'error' });
    expect(pieces()[1].video).toMatchObject({ uploadedLink: stored, filePath: '' });
    await dispatch(validateForSubmitExam());
    expect(open).toHaveBeenCalledWith('tnCScreen');
    expect(await dispatch(proceedToSubmitExam())).toMatchObject({ mode: 'success' });
    expect(sent.map(([path]) => path)).toEqual(['videoStore', 'exam/videolink/4', 'student/exam/4']);
    expect(sent[2][1]).toMatchObject({ videoLink1: web, videoLink2: stored, videoLink3: web, isSubmit: true });
  });

  test('of a fourth piece is noted only with the whole exam', async () => {
    const { sent } = await edit([complete, complete, complete, complete]);
    choose(3);
    const content = fillIn(messages.videoNotSavedYet, labels.save);
    expect(await dispatch(uploadVideo(3))).toMatchObject({ mode: 'alert', content, canRepeat: true });
    expect(hasUploadToSave(pieces()[3].video, pieces()[3].saved)).toBe(true);
    await dispatch(validateAndSavePieceDetails());
    expect(sent.map(([path]) => path)).toEqual(['videoStore', 'student/exam/4']);
    expect(sent[1][1]).toMatchObject({ videoLink4: stored });
  });

  test('can be uploaded although it has outlasted the token', async () => {
    const { state } = await edit([complete]);
    choose();
    state.hasToken = false;
    expect(await dispatch(uploadVideo(1))).toMatchObject({ mode: 'success' });
  });

  test('stays chosen when it can’t be uploaded', async () => {
    const { state } = await edit([complete]);
    choose();
    state.refused = '';
    expect(await dispatch(uploadVideo(1))).toMatchObject({ mode: 'error', content: messages.videoUploadFail });
    expect(pieces()[1].video.filePath).toBe('/videos/1.mp4');
    expect(getState().common.loading).toBe(false);
  });
});

test('what was uploaded stays for who only looks at the field for links, and goes when it is taken out', async () => {
  const uploaded = { ...complete, videoLink: stored };
  const { sent } = await edit([uploaded, uploaded, complete]);
  dispatch(examVideoFieldUpdate({ index: 0, prop: 'type', value: 'link' }));
  dispatch(examVideoFieldUpdate({ index: 1, prop: 'uploadedLink', value: '' }));
  dispatch(examVideoFieldUpdate({ index: 2, prop: 'link', value: '' }));
  await dispatch(validateAndSavePieceDetails());
  expect(sent[0][1]).toMatchObject({ videoLink1: stored, videoLink2: '', videoLink3: '' });
});

test('what others have added since is saved, and seen before the exam is handed in', async () => {
  const exam = [{ ...complete, videoLink: '' }, complete, complete];
  const { sent, state } = await edit(exam);
  dispatch(examVideoFieldUpdate({ index: 1, prop: 'link', value: `${web}2` }));
  exam[0] = { ...complete, videoLink: stored };
  state.remarks = 'Sonata in C';
  await dispatch(validateAndSavePieceDetails());
  expect(sent[0][1]).toMatchObject({ videoLink1: stored, videoLink2: `${web}2`, remarks: 'Sonata in C' });

  exam[2] = { ...complete, videoLink: stored };
  expect(await dispatch(validateForSubmitExam())).toMatchObject({ content: messages.changedElsewhere });
  expect(pieces()[2].video.uploadedLink).toBe(stored);
  expect(open).not.toHaveBeenCalled();
  await dispatch(validateForSubmitExam());
  expect(open).toHaveBeenCalledWith('tnCScreen');

  // Somebody is quicker than the person who reads the terms.
  exam[2] = { ...complete, videoLink: `${stored}2` };
  expect(await dispatch(proceedToSubmitExam())).toMatchObject({ content: messages.changedElsewhere });
  expect(sent).toHaveLength(1);
  await dispatch(proceedToSubmitExam());
  expect(sent[1][1]).toMatchObject({ videoLink3: `${stored}2`, isSubmit: true });
});

test.each([
  ['saves', validateAndSavePieceDetails, ''],
  ['hands in', proceedToSubmitExam, ''],
  ['hands in, with something new in it,', proceedToSubmitExam, 'Sonata in C'],
])('who %s what somebody else has handed in reads that, and is done', async (_, send, remarks) => {
  const { state } = await edit([complete, complete, complete]);
  Object.assign(state, { examStatus: 'SC', remarks });
  const end = await dispatch(send());
  expect(end).toMatchObject({ mode: 'alert', content: messages.handedInAlready });
  expect(end).not.toHaveProperty('canRepeat');
});

const inDoubt = { content: messages.mayBeDone };
test.each([
  ['at once that it has worked', /POST/, `${web}2`, [{ mode: 'success' }]],
  ['at the next try that it has worked', /GET|POST/, `${web}2`, [inDoubt, { mode: 'success' }]],
  ['that nobody knows while it can’t be read again', /POST|exam\//, `${web}2`, [inDoubt, { mode: 'success' }]],
  ['that somebody else has handed in', /GET|POST/, web, [inDoubt, { content: messages.handedInAlready }]],
])('who has handed it in without an answer reads %s', async (_, lost, videoLink, ends) => {
  await edit([complete, complete, complete]);
  dispatch(examVideoFieldUpdate({ index: 1, prop: 'link', value: `${web}2` }));
  dispatch(updateExamDetails({ prop: 'remarks', value: 'In C\nand G' }));
  let isLost = true;
  connect(async ({ method }, path) => {
    if (isLost && lost.test(`${method} ${path}`)) throw new NoAnswer();
    if (method === 'POST') throw 409;
    return {
      currentExams: [{ id: 4, examStatus: 'SC' }],
      examDetails: { remarks: 'In C\r\nand G', pieceDetails: [complete, { ...complete, videoLink }, complete] },
    };
  });
  for (const end of ends) {
    expect(await dispatch(proceedToSubmitExam())).toMatchObject(end);
    isLost = false;
  }
});

test('what can’t be looked up keeps nobody from opening, saving and handing in an exam', async () => {
  const { sent, state } = await edit([complete, complete, complete], 5, 'musictypes');
  expect(pieces()[0].musicSelectionList).toHaveLength(1);
  state.unread = 'student/exam/4';
  expect(await dispatch(validateAndSavePieceDetails())).toMatchObject({ mode: 'success' });
  await dispatch(validateForSubmitExam());
  expect(open).toHaveBeenCalledWith('tnCScreen');
  expect(await dispatch(proceedToSubmitExam())).toMatchObject({ mode: 'success' });
  expect(sent.map(([, { isSubmit }]) => isSubmit)).toEqual([null, true]);
});

test('a fourth piece may be left out, but not begun', async () => {
  await edit([complete, complete, complete, { musicTypeId: null, musicTitleId: null, videoLink: '' }]);
  await dispatch(validateForSubmitExam());
  expect(open).toHaveBeenCalledWith('tnCScreen');
  dispatch(examVideoFieldUpdate({ index: 3, prop: 'link', value: web }));
  await dispatch(validateForSubmitExam());
  expect(getState().exam.pieceIndexWithError).toBe(3);
  expect(open).toHaveBeenCalledTimes(1);
});

test('an exam without a title or, for a diploma, without a photo ID is not submitted', async () => {
  await edit([complete, complete, complete], 9);
  await dispatch(validateForSubmitExam());
  expect(getState().exam).toMatchObject({
    pieceIndexWithError: 3,
    examError: { photoId: messages.photoIdIsNeededForDiploma },
  });
  dispatch(examFieldUpdate({ index: 2, prop: 'musicTitleId', value: '' }));
  await dispatch(validateForSubmitExam());
  expect(getState().exam.pieceIndexWithError).toBe(2);
  expect(open).not.toHaveBeenCalled();
});

test('what is taken back after a save whose answer was lost is taken back', async () => {
  const exam = [complete, { ...complete, videoLink: '' }, complete];
  const { state } = await edit(exam);
  const sent: Record<string, unknown>[] = [];
  let isLost = true;
  connect(async ({ method }, path, body) => {
    if (method === 'POST') {
      sent.push(Array.isArray(body) ? Object.fromEntries(body as FormField[]) : (body as never));
      exam[1] = { ...complete, videoLink: sent.at(-1)!.videoLink2 as string };
      state.remarks = sent.at(-1)!.remarks as string;
      if (isLost) throw new NoAnswer();
      return {};
    }
    if (path.startsWith('student/exams')) return { currentExams: [{ id: 4, examStatus: 'SI' }] };
    return {
      examDetails: { instrumentId: 1, gradeId: 5, remarks: state.remarks, photoIdUri: null, pieceDetails: [...exam] },
    };
  });
  dispatch(examVideoFieldUpdate({ index: 1, prop: 'link', value: `${web}wrong` }));
  expect(await dispatch(validateAndSavePieceDetails())).toBeNull();
  isLost = false;
  dispatch(examVideoFieldUpdate({ index: 1, prop: 'link', value: '' }));
  expect(await dispatch(validateAndSavePieceDetails())).toMatchObject({ mode: 'success' });
  expect(sent.map(({ videoLink2 }) => videoLink2)).toEqual([`${web}wrong`, '']);
});

test('an uploaded video whose link was noted without an answer is gone once it was removed and the rest saved', async () => {
  const exam = [complete, { ...complete, videoLink: '' }, complete];
  await edit(exam);
  let isLost = true;
  const posts: Record<string, unknown>[] = [];
  connect(async ({ method, server }, path, body) => {
    if (server === 'videoStore') return stored;
    if (path.startsWith('exam/videolink')) {
      exam[1] = { ...complete, videoLink: stored };
      if (isLost) throw new NoAnswer();
    }
    if (method === 'POST') posts.push(Object.fromEntries(body as FormField[]));
    if (path.startsWith('student/exams')) return { currentExams: [{ id: 4, examStatus: 'SI' }] };
    return { examDetails: { instrumentId: 1, gradeId: 5, remarks: '', photoIdUri: null, pieceDetails: [...exam] } };
  });
  dispatch(examVideoFieldUpdate({ index: 1, prop: 'type', value: 'upload' }));
  dispatch(examVideoFieldUpdate({ index: 1, prop: 'filePath', value: '/videos/1.mp4' }));
  expect(await dispatch(uploadVideo(1))).toMatchObject({ mode: 'error' });
  isLost = false;
  dispatch(examVideoFieldUpdate({ index: 1, prop: 'uploadedLink', value: '' }));
  expect(await dispatch(validateAndSavePieceDetails())).toMatchObject({ mode: 'success' });
  expect(posts.map(({ videoLink2 }) => videoLink2)).toEqual(['']);
});

test('a photo ID that the teacher has added since is there', async () => {
  await edit([complete, complete, complete], 9);
  connect(async (_, path) => {
    if (path.startsWith('musictypes')) return { musicTypes: [{ id: 1, musicType: 'Classical' }] };
    if (path.startsWith('syllabi')) return { syllabi: [{ id: 2, musicName: 'Minuet' }] };
    if (path.startsWith('student/exams')) return { currentExams: [{ id: 4, examStatus: 'SI' }] };
    return {
      examDetails: {
        instrumentId: 1,
        gradeId: 9,
        remarks: '',
        photoIdUri: 'https://photo',
        pieceDetails: [complete, complete, complete],
      },
    };
  });
  await dispatch(validateForSubmitExam());
  expect(getState().exam.examError.photoId).toBe('');
  expect(open).toHaveBeenCalledWith('tnCScreen');
});
