const answers: Record<string, string> = {};
const asked: string[] = [];
const phone = { Version: 34, OS: 'android' };

jest.mock('react-native-web/dist/exports/Platform', () => phone);
jest.mock('react-native-web/dist/index', () => ({
  PermissionsAndroid: {
    RESULTS: { GRANTED: 'granted' },
    PERMISSIONS: {
      CAMERA: 'camera',
      RECORD_AUDIO: 'audio',
      WRITE_EXTERNAL_STORAGE: 'write',
      READ_EXTERNAL_STORAGE: 'read',
    },
    check: async (name: string) => answers[name] === 'granted',
    request: async (name: string) => {
      asked.push(name);
      return answers[name];
    },
    requestMultiple: async (names: string[]) => {
      asked.push(...names);
      if (answers.fails) throw new Error('no activity');
      return Object.fromEntries(names.map(name => [name, answers[name]]));
    },
  },
}));

const all = { camera: 'granted', audio: 'granted', write: 'granted', read: 'granted' };

test.each([
  // Storage is no matter of permissions any more.
  { version: 33, given: { camera: 'granted', audio: 'granted' }, isAllowed: true, asks: ['camera', 'audio'] },
  { version: 33, given: { camera: 'granted', audio: 'denied' }, isAllowed: false, asks: ['camera', 'audio'] },
  { version: 32, given: all, isAllowed: true, asks: ['write', 'read', 'camera', 'audio'] },
  { version: 32, given: { ...all, read: 'denied' }, isAllowed: false, asks: ['write', 'read', 'camera', 'audio'] },
  { version: 22, given: {}, isAllowed: true, asks: [] },
  { version: 33, given: { fails: 'yes' }, isAllowed: false, asks: ['camera', 'audio'] },
])('a call on Android $version with $given: $isAllowed', async ({ version, given, isAllowed, asks }) => {
  jest.resetModules();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  phone.Version = version;
  for (const name in answers) delete answers[name];
  Object.assign(answers, given);
  asked.length = 0;

  const { requestPrerequiredVideoChatRoomPermissions } =
    jest.requireActual<typeof import('./permissions.android')>('./permissions.android');
  expect(await requestPrerequiredVideoChatRoomPermissions()).toBe(isAllowed);
  expect(asked).toEqual(asks);
});

test("an iPhone's call needs the photo library, too, or some photos of it", async () => {
  let photos = { granted: true, accessPrivileges: 'limited' };
  const granted = async () => ({ granted: true });
  jest.doMock('expo-camera', () => ({
    Camera: { requestCameraPermissionsAsync: granted, requestMicrophonePermissionsAsync: granted },
  }));
  jest.doMock('expo-media-library', () => ({ requestPermissionsAsync: async () => photos }));
  const { requestPrerequiredVideoChatRoomPermissions } =
    jest.requireActual<typeof import('./permissions')>('./permissions.ts');
  expect(await requestPrerequiredVideoChatRoomPermissions()).toBe(true);
  photos = { granted: false, accessPrivileges: 'none' };
  expect(await requestPrerequiredVideoChatRoomPermissions()).toBe(false);
});
