import type { Config, Library } from './library';
import type { Start } from './start';

jest.mock('./library');

const names = new Proxy({}, { get: (_, name) => name }) as Record<string, string>;
const settle = () => new Promise(resolve => setTimeout(resolve));

function createEmitter() {
  type Listener = (...values: unknown[]) => void;
  const listeners: Record<string, Listener[]> = {};
  return {
    addEventListener: (event: string, listener: Listener) => void (listeners[event] ??= []).push(listener),
    emit: (event: string, ...values: unknown[]) => listeners[event].forEach(listener => listener(...values)),
  };
}

const person = (name: string, isHidden = false) => ({
  ...{ getDisplayName: () => name, isHidden: () => isHidden },
  ...{ getRole: () => 'participant', getProperty() {} },
});

/** The page of a call, with its conference server. */
function openPage(createLocalTracks: jest.Mock, config: Config = {}) {
  jest.resetModules();
  jest.spyOn(console, 'warn').mockImplementation();
  const room = {
    ...createEmitter(),
    ...{ setDisplayName() {}, setReceiverConstraints() {}, join: jest.fn(), addTrack: jest.fn(), myUserId: () => 'me' },
    ...{ joinLobby: async () => {}, leave: async () => {} },
  };
  const line = { ...createEmitter(), connect() {}, async disconnect() {}, initJitsiConference: () => room };
  const library = {
    ...{ logLevels: names, setLogLevel() {}, init() {}, createLocalTracks },
    JitsiConnection: jest.fn(() => line),
    events: { conference: names, connection: names, connectionQuality: names, track: names },
    errors: { conference: names, connection: names },
  };
  const { loadLibrary } = jest.requireMock<typeof import('./library')>('./library');
  jest.mocked(loadLibrary).mockResolvedValue({ library: library as unknown as Library, config });
  const { join, toggle } = jest.requireActual<typeof import('./call')>('./call');
  const { getState } = jest.requireActual<typeof import('./store')>('./store');
  void join({ server: 'https://calls.example/', room: 'Lesson', name: 'Mia' } as Start);
  return { room, line, toggle, getState };
}

afterEach(() => jest.useRealTimers());

test('devices are opened once however often they are pressed, and sent also if they were allowed before the call; the camera is off while the phone takes it away', async () => {
  let refuse = () => {};
  const createLocalTracks = jest.fn(() => new Promise((_, reject) => (refuse = () => reject(new Error('refused')))));
  const { room, line, toggle, getState } = openPage(createLocalTracks);
  await toggle('audio');
  await settle();
  await toggle('audio');
  expect(createLocalTracks).toHaveBeenCalledTimes(1);
  createLocalTracks.mockRejectedValue(new Error('refused'));
  refuse();
  await settle();
  expect(getState().notices.map(({ kind }) => kind)).toEqual(['noMicrophone', 'noCamera']);

  const media = Object.assign(new EventTarget(), { muted: false });
  let isMuted = false;
  const camera = {
    ...createEmitter(),
    ...{ getType: () => 'video', getTrack: () => media, isMuted: () => isMuted },
    mute: async () => (isMuted = true),
    unmute: async () => (isMuted = false),
  };
  createLocalTracks.mockResolvedValue([camera]);
  void toggle('video');
  await settle();
  line.emit('CONNECTION_ESTABLISHED');
  room.emit('CONFERENCE_JOINED');
  await settle();
  expect(room.addTrack.mock.calls).toEqual([[camera]]);

  // The phone takes the camera from an app that isn't in front.
  const isHidden = jest.spyOn(document, 'hidden', 'get').mockReturnValue(true);
  document.dispatchEvent(new Event('visibilitychange'));
  expect(isMuted).toBe(false);
  media.muted = true;
  media.dispatchEvent(new Event('mute'));
  expect(isMuted).toBe(true);
  isHidden.mockReturnValue(false);
  document.dispatchEvent(new Event('visibilitychange'));
  expect(isMuted).toBe(false);
});

test('sound is in the room before the user; who is still asked for it neither waits outside nor adds it while the lines to the others are made; a camera that starts off is left to its button', async () => {
  jest.useFakeTimers();
  const pass = (seconds: number) => jest.advanceTimersByTimeAsync(1000 * seconds);
  /** What comes into the room, and after how many seconds, if the microphone takes its time. */
  const enter = async (opensIn: number, otherComesAt = 4, isRecorder = false) => {
    const createLocalTracks = jest.fn(async () => {
      await new Promise(resolve => setTimeout(resolve, 1000 * opensIn));
      return [{ ...createEmitter(), getType: () => 'audio' }];
    });
    const { room, line, getState } = openPage(createLocalTracks, { startWithVideoMuted: true });
    await pass(0);
    line.emit('CONNECTION_ESTABLISHED');
    const start = Date.now();
    const arrivals: string[] = [];
    const note = (what: string) => arrivals.push(`${what} ${(Date.now() - start) / 1000}`);
    room.addTrack.mockImplementation(() => note('sound'));
    room.join.mockImplementation(async () => {
      await new Promise(resolve => setTimeout(resolve, 1000));
      note('user');
      room.emit('CONFERENCE_JOINED');
    });
    setTimeout(() => room.emit('USER_JOINED', 'noah', person('Noah', isRecorder)), 1000 * otherComesAt);
    await pass(30);
    expect(createLocalTracks.mock.calls).toEqual([[expect.objectContaining({ devices: ['audio'] })]]);
    expect(getState().opening).toEqual([]);
    return arrivals;
  };
  expect(await enter(1)).toEqual(['sound 1', 'user 2']);
  expect(await enter(3.5)).toEqual(['sound 3.5', 'user 4']);
  expect(await enter(5)).toEqual(['user 4', 'sound 9']);
  expect(await enter(20)).toEqual(['user 4', 'sound 20']);
  expect(await enter(20, 19.5)).toEqual(['user 4', 'sound 24.5']);
  expect(await enter(20, 19.5, true)).toEqual(['user 4', 'sound 24.5']);
  expect(await enter(5, 20)).toEqual(['user 4', 'sound 5']);
});

test('who waits for the host reads that; who records the call is nobody; who was removed reads of nobody else leaving', async () => {
  const { room, line, getState } = openPage(jest.fn(async () => []));
  await settle();
  line.emit('CONNECTION_ESTABLISHED');
  room.emit('CONFERENCE_FAILED', 'MEMBERS_ONLY_ERROR', 'lobby', true);
  expect(getState().phase).toBe('notStarted');
  room.emit('CONFERENCE_FAILED', 'MEMBERS_ONLY_ERROR', 'lobby');
  expect(getState().phase).toBe('knocking');

  room.emit('CONFERENCE_JOINED');
  room.emit('USER_JOINED', 'noah', person('Noah'));
  room.emit('USER_JOINED', 'recorder', person('', true));
  room.emit('REMOTE_STATS_UPDATED', 'recorder', { connectionQuality: 100 });
  room.emit('USER_LEFT', 'recorder', person('', true));
  room.emit('KICKED');
  room.emit('USER_LEFT', 'noah', person('Noah'));
  room.emit('CONNECTION_RESTORED');
  const { phase, participants, hasMet, notices } = getState();
  expect({
    phase,
    hasMet,
    names: participants.map(({ name }) => name),
    notices: notices.map(({ kind }) => kind),
  }).toEqual({ phase: 'removed', hasMet: false, names: ['Mia', 'Noah'], notices: ['joined'] });
});
