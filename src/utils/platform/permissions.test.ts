/** Camera and microphone decide. */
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

test.each([
  {
    version: 34,
    given: { camera: 'granted', audio: 'granted' },
    isAllowed: true,
    asks: ['camera', 'audio'],
  },
  { version: 34, given: { camera: 'granted', audio: 'denied' }, isAllowed: false, asks: ['camera', 'audio'] },
  { version: 22, given: {}, isAllowed: true, asks: [] },
  { version: 34, given: { fails: 'yes' }, isAllowed: false, asks: ['camera', 'audio'] },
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
