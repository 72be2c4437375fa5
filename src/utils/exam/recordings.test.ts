import AsyncStorage from '@react-native-async-storage/async-storage';
import { compressVideo } from '@/utils/platform/compressVideo';
import { getCameraFilms, getFileInfo, getFormerFilms, getPreviewFrame } from '@/utils/platform/files';
import { beginVideo, createVideo, getVideo, removeVideo, rescueVideos, shrinkVideo } from './recordings';

jest.mock('@/utils/media/videos', () => ({ getVideoHash: async () => 'hash' }));
jest.mock('@/utils/platform/compressVideo', () => ({ compressVideo: jest.fn() }));
jest.mock('@/utils/platform/files', () => ({
  getCameraFilms: jest.fn(),
  getFileInfo: jest.fn(),
  getFormerFilms: jest.fn(async () => []),
  getPreviewFrame: jest.fn(),
}));
const mockFiles = new Map<string, string[]>();
jest.mock('@/utils/platform/keptFiles', () => {
  const open = (folder: string) => mockFiles.get(folder) ?? mockFiles.set(folder, []).get(folder)!;
  return {
    keepFile: async (_: string, folder: string, name: string) => {
      open(folder).push(name);
      return `/now/${name}`;
    },
    getKeptFiles: async (folder: string) => open(folder).map(name => `/now/${name}`),
    removeKeptFile: async (folder: string, name: string) => {
      mockFiles.set(
        folder,
        open(folder).filter(each => each !== name),
      );
    },
  };
});

const mia = { id: 1, email: 'mia@example.com', createdAt: { date: '2024-01-01 00:00:00.000000' } };
const noah = { ...mia, id: 2 };

let time = 0;
beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  mockFiles.clear();
  await AsyncStorage.clear();
  jest.mocked(getFileInfo).mockImplementation(async () => ({ size: 7, created: ++time, modified: time }));
  jest.mocked(getPreviewFrame).mockResolvedValue('/caches/frame.jpg');
});
afterEach(() => jest.restoreAllMocks());

test("the user's own recordings, the newest first, until they are removed", async () => {
  const first = await createVideo('/caches/one.mp4', mia);
  const second = await createVideo('/caches/one.mp4', mia);
  await createVideo('/caches/two.mp4', noah);
  expect(await getVideo(mia)).toEqual([second, first]);
  expect(second).toMatchObject({ userId: 1, size: 7, thumbnailPath: `/now/${second.id}.jpg` });
  await removeVideo(second);
  expect(await getVideo(mia)).toEqual([first]);
  expect(mockFiles.get('recordings-1')).toHaveLength(2);
});

test.each([
  ['its picture', () => jest.mocked(getPreviewFrame).mockRejectedValueOnce(new Error('No frame'))],
  ['its note', () => jest.spyOn(AsyncStorage, 'setItem').mockRejectedValueOnce(new Error('Full'))],
  ['its size', () => jest.mocked(getFileInfo).mockRejectedValueOnce(new Error('Busy'))],
])('a recording outlives a failure of %s', async (_, fail) => {
  fail();
  await createVideo('/caches/one.mp4', mia);
  expect(await getVideo(mia)).toEqual([
    expect.objectContaining({ size: 7, fileHash: 'hash', thumbnailPath: expect.stringMatching(/jpg$/) }),
  ]);
});

test.each([
  ['it is there', () => {}, true],
  ['it was given up', () => jest.mocked(compressVideo).mockRejectedValue(new Error('Left the app')), false],
  ['it cannot be played', () => jest.mocked(getPreviewFrame).mockRejectedValue(new Error('No frame')), false],
])('a smaller video takes the place of a large one once it can be played: %s', async (_, happen, isSmaller) => {
  const large = await createVideo('/caches/large.mov', mia);
  jest.mocked(compressVideo).mockResolvedValue('/caches/small.mp4');
  happen();
  await shrinkVideo(large, mia).catch(() => {});
  expect((await getVideo(mia)).map(({ filePath }) => filePath.slice(-3))).toEqual([isSmaller ? 'mp4' : 'mov']);
});

test('what the camera could not hand over goes to whoever recorded it, if it can be played, also once others record', async () => {
  let films = ['/caches/Camera/whole.mov', '/caches/Camera/busy.mp4'];
  const unplayable = new Set(['/caches/Camera/busy.mp4']);
  jest.mocked(getCameraFilms).mockImplementation(async () => films);
  jest.mocked(getPreviewFrame).mockImplementation(async film => {
    if (unplayable.has(film)) throw new Error('No frame');
    return '/caches/frame.jpg';
  });
  await AsyncStorage.setItem('cameraUser', String(mia.id));
  await beginVideo(noah);
  expect(await getVideo(mia)).toEqual([expect.objectContaining({ filePath: expect.stringMatching(/mov$/) })]);

  films = ['/caches/Camera/busy.mp4', '/caches/Camera/next.mp4'];
  unplayable.clear();
  expect(await rescueVideos(noah)).toBe(true);
  expect([await getVideo(mia), await getVideo(noah)].map(({ length }) => length)).toEqual([2, 1]);
});

test.each([
  ['who used that last', '1', [1, 0]],
  ['whoever looks for it first', null, [0, 1]],
])("what the app's former version has recorded goes to %s, once", async (_, formerUser, found) => {
  if (formerUser) await AsyncStorage.setItem('former_user', formerUser);
  const former = ['/documents/old.MP4'];
  jest.mocked(getFormerFilms).mockImplementation(async () => former);
  // The camera's own, larger film was meant to be deleted.
  jest.mocked(getCameraFilms).mockResolvedValue(['/caches/Camera/old.mov']);
  await rescueVideos(noah);
  former.pop();
  await beginVideo(noah);
  await rescueVideos(noah);
  expect([await getVideo(mia), await getVideo(noah)].map(({ length }) => length)).toEqual(found);
});
