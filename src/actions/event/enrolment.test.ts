import AsyncStorage from '@react-native-async-storage/async-storage';
import { connect, type FormField } from '@/api/endpoint';
import { NoAnswer } from '@/api/failures';
import { messages } from '@/i18n/messages';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { confirm } from '@/utils/confirm';
import { askForCard } from '@/utils/platform/CardSheet';
import {
  enrolmentForm,
  getEditEventEnrolmentDetails,
  getEventEnrolmentDetails,
  payAndEnrolEvent,
  updateNewEventEnrolmentState,
  saveEventEnrolmentDetails,
  uploadEventEnrolVideo,
  validateAndSubmitEventEnrolmentDetail,
} from './enrolment';

jest.mock('@/utils/platform/CardSheet');
jest.mock('@/utils/confirm');

beforeEach(async () => {
  await AsyncStorage.clear();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

describe('an enrolment', () => {
  const FREE = 1;
  // Ids may be words.
  const [PAID, NEW] = ['piano', 'e8'] as unknown[] as number[];
  const eventName = 'Spring';
  const subEvents = [
    { key: FREE, price: 0, musicGroupName: 'Any', label: 'Violin' },
    { key: PAID, price: 35.5, musicGroupName: 'Any', label: 'Piano' },
  ];

  /** The server enrols as `enrol` says; `ids` are the enrolments that it knows. */
  const serve = async (enrol: (ids: number[]) => Promise<unknown>, isListed = true) => {
    const ids = [7];
    const sent: unknown[] = [];
    connect(async ({ method, path }, _, body) => {
      if (path === 'event-enrolments') {
        if (sent.length && !isListed) throw new NoAnswer();
        const named = (id: number) => ({
          id,
          eventName,
          musicGroupName: 'Any',
          subEventName: id === 7 ? 'Duo' : 'Piano',
        });
        return { eventEnrolmentList: ids.map(named) };
      }
      if (path === 'payment/token/braintree') return { token: 'token' };
      if (method === 'GET') return { event: { id: 3, eventName, subEvents, studentList: [] } };
      sent.push([path, body]);
      return enrol(ids);
    });
    await store.dispatch(getEventEnrolmentDetails(3));
    return sent;
  };
  const choose = (subEventId: number) =>
    store.dispatch(updateNewEventEnrolmentState({ prop: 'subEventId', value: subEventId }));
  const done = async (ids: number[]) => {
    ids.unshift(NEW);
    return { eventEnrolmentId: NEW };
  };
  const lost = async (ids: number[]) => {
    ids.unshift(NEW);
    throw new NoAnswer();
  };

  test.each([
    ['is done', done, true, 'success', messages.eventEnrolmentSuccess, NEW],
    ['is done, though its answer is lost', lost, true, 'success', messages.eventEnrolmentSuccess, NEW],
    ['may be done', lost, false, 'alert', messages.mayBeDone, ''],
    ['is refused', () => Promise.reject(409), true, 'error', messages.eventEnrolmentFail, ''],
  ])('that %s', async (_, enrol, isListed, mode, content, eventEnrolmentId) => {
    jest.mocked(askForCard).mockResolvedValue('nonce');
    const sent = await serve(enrol, isListed);
    choose(PAID);
    expect(await store.dispatch(payAndEnrolEvent())).toMatchObject({ mode, content });
    expect(sent).toEqual([
      ['student/event-enrolment', expect.objectContaining({ subEventId: PAID, paymentMethodNonce: 'nonce' })],
    ]);
    expect(store.getState().event.newEventEnrolment.eventEnrolmentId).toBe(eventEnrolmentId);
  });

  test('sends nothing when the person gives up paying, and asks for no card without a fee', async () => {
    const card = jest.mocked(askForCard).mockReset().mockResolvedValue(null);
    const sent = await serve(done);
    choose(PAID);
    expect(await store.dispatch(payAndEnrolEvent())).toBeNull();
    expect(sent).toEqual([]);
    choose(FREE);
    expect(await store.dispatch(payAndEnrolEvent())).toMatchObject({ mode: 'success' });
    expect(card).toHaveBeenCalledTimes(1);
  });

  test.each([
    ['no', 0],
    ['yes', 1],
  ])('in the same category is asked about before anything is paid: %s', async (answer, times) => {
    const card = jest.mocked(askForCard).mockReset().mockResolvedValue('nonce');
    const sent = await serve(done);
    choose(PAID);
    await store.dispatch(payAndEnrolEvent());
    jest.mocked(confirm).mockImplementation((_, text, onYes, { onNo } = {}) => {
      expect(text).toContain('Spring (Piano)');
      expect(card).toHaveBeenCalledTimes(1);
      (answer === 'yes' ? onYes : onNo!)();
    });
    await store.dispatch(payAndEnrolEvent());
    expect([card.mock.calls.length, sent.length]).toEqual([1 + times, 1 + times]);
  });

  test('by a teacher is for the chosen student, whatever else the teacher is', async () => {
    store.dispatch(user.actions.updateUserState({ prop: 'vmxRole', value: ['Student', 'Teacher'] }));
    const sent = await serve(done);
    choose(FREE);
    store.dispatch(updateNewEventEnrolmentState({ prop: 'studentId', value: 5 }));
    await store.dispatch(payAndEnrolEvent());
    expect(sent).toEqual([['teacher/event-enrolment', expect.objectContaining({ studentId: 5 })]]);
  });
});

describe('the performance', () => {
  const enrolment = {
    id: 4,
    genres: [],
    genreId: 1,
    musicTitle: 'Old',
    photoIdUrl: '/id.jpg',
    videoLink: '',
    enrolmentStatus: 'SI',
  };

  let canRead: boolean;

  /** What was submitted, if the server answers an upload so. */
  const serve = async (uploaded: object) => {
    const submitted: unknown[] = [];
    canRead = true;
    connect(async ({ method, path }, _, body) => {
      if (path === 'event-enrolments') return { eventEnrolmentList: [] };
      if (method === 'GET' && !canRead) throw 500;
      if (method === 'GET') return { eventEnrolment: enrolment };
      if (path.endsWith('/video')) return uploaded;
      if (enrolment.enrolmentStatus === 'SC') throw 409;
      submitted.push(Object.fromEntries(body as FormField[]));
      return {};
    });
    await store.dispatch(getEditEventEnrolmentDetails(4));
    store.dispatch(enrolmentForm.change({ prop: 'musicTitle', value: 'New' }));
    return submitted;
  };
  const pickVideo = () => store.dispatch(enrolmentForm.change({ prop: 'videoFilePath', value: 'file:///a.mp4' }));
  const submit = () => store.dispatch(validateAndSubmitEventEnrolmentDetail());

  test('is uploaded before the rest is submitted, which stays as it was typed, whatever others upload', async () => {
    const submitted = await serve({ playbackUrl: 'https://video/1' });
    enrolment.videoLink = 'https://video/2';
    pickVideo();
    expect(await submit()).toMatchObject({ mode: 'success', content: messages.submitEventEnrolmentDetailSuccess });
    expect(submitted).toEqual([expect.objectContaining({ videoLink: 'https://video/1', musicTitle: 'New' })]);
    enrolment.videoLink = '';
  });

  test('is uploaded and submitted though nothing can be read again', async () => {
    const submitted = await serve({ playbackUrl: 'https://video/1' });
    canRead = false;
    pickVideo();
    expect(await submit()).toMatchObject({ mode: 'success' });
    expect(submitted).toEqual([expect.objectContaining({ videoLink: 'https://video/1', musicTitle: 'New' })]);
  });

  test('that others have uploaded meanwhile is saved', async () => {
    const submitted = await serve({});
    enrolment.videoLink = 'https://video/2';
    await store.dispatch(saveEventEnrolmentDetails());
    enrolment.videoLink = '';
    expect(submitted).toEqual([expect.objectContaining({ videoLink: 'https://video/2', musicTitle: 'New' })]);
  });

  test('is handed in only as it was seen, and once', async () => {
    const submitted = await serve({});
    enrolment.videoLink = 'https://video/2';
    store.dispatch(enrolmentForm.change({ prop: 'videoLink', value: 'https://video/1' }));
    enrolment.genreId = 2;
    expect(await submit()).toMatchObject({ content: messages.changedElsewhere, canRepeat: true });
    expect(submitted).toEqual([]);
    expect(enrolmentForm.values(store.getState())).toMatchObject({ genreId: 2, musicTitle: 'New' });
    expect(await submit()).toMatchObject({ mode: 'success' });
    expect(submitted).toEqual([
      expect.objectContaining({ genreId: 2, videoLink: 'https://video/1', musicTitle: 'New' }),
    ]);
    Object.assign(enrolment, { enrolmentStatus: 'SC' });
    expect(await submit()).toMatchObject({ content: messages.handedInAlready });
    Object.assign(enrolment, { videoLink: '', genreId: 1, enrolmentStatus: 'SI' });
  });

  test('that was completed on another phone meanwhile is seen before anything is asked for', async () => {
    Object.assign(enrolment, { photoIdUrl: null });
    const submitted = await serve({});
    Object.assign(enrolment, { photoIdUrl: '/id.jpg', videoLink: 'https://video/2' });
    expect(await submit()).toMatchObject({ content: messages.changedElsewhere, canRepeat: true });
    expect(await submit()).toMatchObject({ mode: 'success' });
    expect(submitted).toEqual([expect.objectContaining({ videoLink: 'https://video/2', musicTitle: 'New' })]);
    enrolment.videoLink = '';
  });

  test('whose title is taken back after a save without an answer has the old one again', async () => {
    await serve({});
    const titles: string[] = [];
    connect(async ({ method }, _, body) => {
      if (method === 'GET') return { eventEnrolment: enrolment, eventEnrolmentList: [] };
      enrolment.musicTitle = Object.fromEntries(body as FormField[]).musicTitle as string;
      titles.push(enrolment.musicTitle);
      if (titles.length === 1) throw new NoAnswer();
      return {};
    });
    for (const value of ['Wrong', 'Old']) {
      store.dispatch(enrolmentForm.change({ prop: 'musicTitle', value }));
      await store.dispatch(saveEventEnrolmentDetails());
    }
    expect(titles).toEqual(['Wrong', 'Old']);
  });

  test('that was uploaded by mistake is gone once it was removed and the rest saved', async () => {
    const submitted = await serve({ playbackUrl: 'https://video/3' });
    pickVideo();
    await store.dispatch(uploadEventEnrolVideo());
    enrolment.videoLink = 'https://video/3';
    store.dispatch(enrolmentForm.change({ prop: 'videoLink', value: '' }));
    await store.dispatch(saveEventEnrolmentDetails());
    enrolment.videoLink = '';
    expect(submitted).toEqual([expect.objectContaining({ videoLink: '' })]);
  });

  test('that the server has not taken stays chosen, and nothing is submitted', async () => {
    const submitted = await serve({});
    pickVideo();
    expect(await submit()).toMatchObject({ mode: 'error', content: messages.videoUploadFail });
    expect(store.getState().event.editEventEnrolment).toMatchObject({ videoFilePath: 'file:///a.mp4', videoLink: '' });
    expect(submitted).toEqual([]);
  });

  test('must be there, like everything else', async () => {
    Object.assign(enrolment, { photoIdUrl: null });
    const submitted = await serve({});
    store.dispatch(enrolmentForm.change({ prop: 'genreId', value: null }));
    store.dispatch(enrolmentForm.change({ prop: 'musicTitle', value: ' ' }));
    expect(await submit()).toBeNull();
    expect(enrolmentForm.errors(store.getState())).toEqual({
      genreId: messages.pleaseSelectAGenre,
      musicTitle: messages.fieldCannotEmpty,
      photoIdFilePath: messages.pleaseAttachYourPhotoId,
      videoFilePath: messages.pleaseAttachYourPerformanceVideo,
    });
    expect(submitted).toEqual([]);
  });
});
