import { connect, type FormField } from '@/api/endpoint';
import { messages } from '@/i18n/messages';
import { common } from '@/reducers/common';
import { store } from '@/store';
import {
  getPieceEvaluationDetailsById,
  pieceForm,
  proceedToSubmitPieceEvaluation,
  updateEditPieceEvaluationVideoField,
  validateAndSavePieceEvaluationDetails,
} from './pieceEvaluations';

const { dispatch, getState } = store;
const stored = 'https://videos.example.com/1.mp4';
/** Ids may be words. */
const ID = 'e7' as unknown as number;
const video = () => pieceForm.values(getState()).video;

/** Begins to edit an evaluation. `refused` holds the servers and paths that take nothing the next time. */
async function edit(more: object = {}) {
  const sent: [string, Record<string, unknown>][] = [];
  const refused: string[] = [];
  const data = { instrumentId: 1, vmxBased: 'n', musicTypes: [], pieceNameOwn: 'Minuet', videoLinkOwn: '', ...more };
  const state = { canRead: true, examStatus: 'SI' };
  connect(async ({ method, server }, path, body) => {
    const place = path || server;
    if (method === 'POST') sent.push([place, Object.fromEntries((body ?? []) as FormField[])]);
    if (method === 'POST' && refused[0] && place.startsWith(refused[0])) {
      refused.shift();
      throw 500;
    }
    if (method === 'POST' && state.examStatus !== 'SI') throw 409;
    if (server === 'videoStore') return ` ${stored}\n`;
    if (method === 'GET' && !state.canRead) throw 500;
    if (path.startsWith('student/pieceevaluations'))
      return { pieceEvaluations: [{ id: ID, examStatus: state.examStatus }] };
    return { data: { ...data } };
  });
  await dispatch(getPieceEvaluationDetailsById(ID));
  return { sent, refused, data, state };
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  dispatch(common.actions.updateCommonStates({ prop: 'vmxVideoRegex', value: '^https://videos\\.' }));
  dispatch(common.actions.updateCommonStates({ prop: 'validVideoRegex', value: 'youtu\\.be' }));
});
afterEach(() => jest.restoreAllMocks());

test('a chosen video stays until it is uploaded, which happens once, however often the rest fails', async () => {
  const { sent, refused } = await edit();
  dispatch(updateEditPieceEvaluationVideoField({ prop: 'type', value: 'upload' }));
  dispatch(updateEditPieceEvaluationVideoField({ prop: 'filePath', value: '/videos/1.mp4' }));
  refused.push('videoStore', `student/pieceevaluation/${ID}`);
  expect(await dispatch(validateAndSavePieceEvaluationDetails())).toMatchObject({ content: messages.videoUploadFail });
  expect(video().filePath).toBe('/videos/1.mp4');
  expect(await dispatch(proceedToSubmitPieceEvaluation())).toMatchObject({ mode: 'error' });
  expect(await dispatch(proceedToSubmitPieceEvaluation())).toMatchObject({ mode: 'success' });
  expect(sent.map(([place]) => place.replace(/\?.*/, ''))).toEqual([
    'videoStore',
    'videoStore',
    `student/pieceevaluation/${ID}`,
    `student/pieceevaluation/${ID}`,
  ]);
  expect(sent.at(-1)![1]).toMatchObject({ videoLink: stored, videoLinkOwn: stored });
});

test('the types of music have their names, also where the server gives them as those of exams', async () => {
  await edit({
    musicTypes: [
      { id: 1, label: 'Classical' },
      { id: 2, musicType: 'Popular' },
    ],
  });
  expect(pieceForm.values(getState()).musicTypes.map(({ label }) => label)).toEqual(['Classical', 'Popular']);
});

test('an empty link removes neither what was uploaded before nor what others upload meanwhile', async () => {
  const { sent, data } = await edit();
  data.videoLinkOwn = stored;
  dispatch(pieceForm.change({ prop: 'pieceComposerOwn', value: 'Bach' }));
  await dispatch(validateAndSavePieceEvaluationDetails());
  dispatch(updateEditPieceEvaluationVideoField({ prop: 'type', value: 'link' }));
  await dispatch(validateAndSavePieceEvaluationDetails());
  const whole = { pieceNameOwn: 'Minuet', pieceComposerOwn: 'Bach', videoLink: stored };
  expect(sent.map(([, fields]) => fields)).toEqual([whole, whole].map(expect.objectContaining));
});

test('saving asks for nothing but a link that works, and none goes along unseen', async () => {
  const { sent } = await edit();
  dispatch(updateEditPieceEvaluationVideoField({ prop: 'link', value: 'https://nowhere.example' }));
  await dispatch(pieceForm.check('pieceComposerOwn'));
  expect(await dispatch(validateAndSavePieceEvaluationDetails())).toBe(null);
  expect(pieceForm.errors(getState())).toMatchObject({ pieceComposerOwn: '', video: messages.enterAValidVideoLink });
  dispatch(updateEditPieceEvaluationVideoField({ prop: 'type', value: 'upload' }));
  expect(await dispatch(validateAndSavePieceEvaluationDetails())).toMatchObject({ mode: 'success' });
  expect(sent.map(([, { videoLink }]) => videoLink)).toEqual(['']);
});

test('what nobody has chosen isn’t saved as chosen, and an id of 0 counts; also when nothing can be read again', async () => {
  const { sent, state } = await edit({ vmxBased: '', musicTypeId: 0 });
  state.canRead = false;
  expect(await dispatch(validateAndSavePieceEvaluationDetails())).toMatchObject({ mode: 'success' });
  expect(sent[0][1]).toMatchObject({ vmxBased: '', musicTypeId: 0, pieceNameOwn: 'Minuet' });
});

test.each([
  ['', 'n'],
  ['a', 'a'],
])('an evaluation whose source is "%s" is handed in as "%s"', async (vmxBased, source) => {
  const { sent } = await edit({ vmxBased });
  expect(await dispatch(proceedToSubmitPieceEvaluation())).toMatchObject({ mode: 'success' });
  expect(sent[0][1]).toMatchObject({ vmxBased: source });
});

test('an evaluation that somebody else has handed in, and that is marked by now, is told as that', async () => {
  const { state } = await edit();
  state.examStatus = 'MC';
  for (const send of [validateAndSavePieceEvaluationDetails, proceedToSubmitPieceEvaluation])
    expect(await dispatch(send())).toMatchObject({ mode: 'alert', content: messages.handedInAlready });
});
