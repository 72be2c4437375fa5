import { store } from '@/store';
import { compressVideo } from '@/utils/platform/compressVideo';
import { dropVideo, prepareVideo } from './prepareVideo';

const mockFiles = new Set<string>();
jest.mock('@/utils/media/videos', () => ({
  getVideoHash: async (path: string) => (mockFiles.has(path) ? `hash of ${path}` : undefined),
}));
jest.mock('@/utils/platform/files', () => ({ removeFile: async (path: string) => mockFiles.delete(path) }));
jest.mock('@/utils/platform/compressVideo', () => ({ compressVideo: jest.fn() }));
const convert = jest.mocked(compressVideo);

const prepare = (filePath: string) =>
  prepareVideo(store.getState(), { filePath, fileHash: 'hash', isCompressed: false }, {});

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  convert.mockReset();
});

test('a video is converted once for all tries, as long as the phone keeps what was made', async () => {
  convert.mockImplementation(async () => {
    mockFiles.add('/tmp/smaller.mp4');
    return '/tmp/smaller.mp4';
  });
  const smaller = { videoPath: '/tmp/smaller.mp4', fileHash: 'hash of /tmp/smaller.mp4' };
  expect([await prepare('/album/1.mov'), await prepare('/album/1.mov')]).toEqual([smaller, smaller]);
  expect(convert).toHaveBeenCalledTimes(1);
  mockFiles.clear();
  expect(await prepare('/album/1.mov')).toEqual(smaller);
  expect(convert).toHaveBeenCalledTimes(2);
});

test('what cannot be converted is sent as it is', async () => {
  convert.mockRejectedValue(new Error('Left the app'));
  expect(await prepare('/album/2.mov')).toEqual({ videoPath: '/album/2.mov', fileHash: 'hash' });
});

test('what has arrived takes no more room on the phone, but a recording stays', async () => {
  const recordings = ['/Documents/recordings-1/4.mov', 'blob:5#/5.mp4'];
  convert.mockImplementation(async path => {
    mockFiles.add(`${path} made smaller`);
    return `${path} made smaller`;
  });
  for (const filePath of [...recordings, '/album/3.mov']) {
    const video = { filePath, isCompressed: filePath.endsWith('.mp4') };
    mockFiles.add(filePath);
    await prepareVideo(store.getState(), video, {});
    await dropVideo(video);
  }
  expect([...mockFiles]).toEqual(recordings);
});
