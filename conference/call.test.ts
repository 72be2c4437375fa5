import { join, toggle } from './call';
import { loadLibrary, type Library } from './library';
import type { Start } from './start';
import { getState } from './store';

jest.mock('./library');

const names = new Proxy({}, { get: (_, name) => name }) as Record<string, string>;
const settle = () => new Promise(resolve => setTimeout(resolve));

function createEmitter() {
  const listeners: Record<string, (() => void)[]> = {};
  return {
    addEventListener: (event: string, listener: () => void) => void (listeners[event] ??= []).push(listener),
    emit: (event: string) => listeners[event].forEach(listener => listener()),
  };
}

test('devices are opened once however often they are pressed, and sent also if they were allowed before the call; the camera is off while the phone takes it away', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const room = {
    ...createEmitter(),
    ...{ setDisplayName() {}, setReceiverConstraints() {}, join() {}, addTrack: jest.fn() },
  };
  const line = { ...createEmitter(), connect() {}, initJitsiConference: () => room };
  let refuse = () => {};
  const createLocalTracks = jest.fn(() => new Promise((_, reject) => (refuse = () => reject(new Error('refused')))));
  const library = {
    ...{ logLevels: names, setLogLevel() {}, init() {}, createLocalTracks },
    JitsiConnection: jest.fn(() => line),
    events: { conference: names, connection: names, connectionQuality: names, track: names },
  };
  jest.mocked(loadLibrary).mockResolvedValue({ library: library as unknown as Library, config: {} });

  void join({ server: 'https://calls.example/', room: 'Lesson', name: 'Mia' } as Start);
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
