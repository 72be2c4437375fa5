import AsyncStorage from '@react-native-async-storage/async-storage';
import { getFileInfo, getPreviewFrame } from '@/utils/platform/files';
import { createVideo, getVideo, removeVideo } from './recordings';

jest.mock('@/utils/media/videos', () => ({ getVideoHash: async () => 'hash' }));
jest.mock('@/utils/platform/files', () => ({ getFileInfo: jest.fn(), getPreviewFrame: jest.fn() }));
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
