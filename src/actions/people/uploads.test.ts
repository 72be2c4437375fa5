import AsyncStorage from '@react-native-async-storage/async-storage';
import { connect, type Transfer } from '@/api/endpoint';
import { NoAnswer } from '@/api/failures';
import { messages } from '@/i18n/messages';
import { common } from '@/reducers/common';
import { store } from '@/store';
import { freeUploadVideo, videoForm } from './uploads';

const { dispatch, getState } = store;
let collection: { id: number; video_id: number }[] | null;
const arrive = () => collection?.unshift({ id: 2, video_id: 2 });
const fail = (error: unknown) => Promise.reject(error);

beforeEach(async () => {
  await AsyncStorage.clear();
  jest.spyOn(console, 'warn').mockImplementation();
  collection = [{ id: 1, video_id: 1 }];
  dispatch(videoForm.change({ prop: 'videoPath', value: 'file:///film.mp4' }));
  dispatch(common.actions.updateCommonStates({ prop: 'isShowNetworkErrorModal', value: false }));
});

test('a title needs no video yet', async () => {
  dispatch(videoForm.change({ prop: 'videoPath', value: '' }));
  expect(await dispatch(videoForm.check('title'))).toBe(true);
  expect(await dispatch(videoForm.check('videoPath'))).toBe(false);
});

type Case = [name: string, send: (transfer: Transfer) => unknown, outcome: object | 'lost'];
const success = { mode: 'success', content: messages.vidUploaded };
const unknown = { mode: 'alert', content: messages.mayBeDone, canRepeat: true };
const failure = { mode: 'error', content: messages.videoUploadFail };

jest.mock('@/utils/confirm', () => ({ confirm: jest.fn((_title, _text, _onYes, { onNo }) => onNo()) }));

test('a video that may still arrive is not sent again without a question', async () => {
  const sent = jest.fn();
  connect(async ({ method }, _, __, transfer) => {
    if (method !== 'POST') return { items: [], maxPage: 1 };
    transfer!.onProgress!(100, 100);
    sent();
    throw new NoAnswer();
  });
  expect(await dispatch(freeUploadVideo({}))).toMatchObject(unknown);
  expect(await dispatch(freeUploadVideo({}))).toBe(null);
  expect(sent).toHaveBeenCalledTimes(1);
});

test.each<Case>([
  ['a video that is taken', () => ({ playbackUrl: 'https://videos.com/2' }), success],
  ['an answer without an address', () => ({}), failure],
  ['a refusal', () => fail(413), failure],
  ['a connection lost on the way', () => fail(new NoAnswer()), 'lost'],
  [
    'an answer lost behind the last byte',
    ({ onProgress }) => {
      onProgress!(100, 100);
      arrive();
      return fail(new NoAnswer());
    },
    success,
  ],
  [
    'a video that the server may still be working on',
    ({ onProgress }) => {
      onProgress!(100, 100);
      return fail(new NoAnswer());
    },
    unknown,
  ],
  [
    'a fault of the server behind the last byte',
    ({ onProgress }) => {
      onProgress!(100, 100);
      return fail(500);
    },
    failure,
  ],
  [
    'an answer that nobody can look up',
    ({ onProgress }) => {
      onProgress!(100, 100);
      collection = null;
      return fail(new NoAnswer());
    },
    unknown,
  ],
])('%s', async (_, send, outcome) => {
  connect(async ({ method }, __, ___, transfer) =>
    method === 'POST' ? send(transfer!) : collection ? { items: [...collection], maxPage: 1 } : fail(new NoAnswer()),
  );
  const result = await dispatch(freeUploadVideo({}));
  if (outcome === 'lost') expect(result).toBe(null);
  else expect(result).toMatchObject(outcome as object);
  expect(getState().common).toMatchObject({
    isShowNetworkErrorModal: outcome === 'lost',
    loading: false,
    loadingPercent: null,
  });
});
