import { connect } from '@/api/endpoint';
import { NoAnswer } from '@/api/failures';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { navigation } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { setPrivateAccount, updateMyDescription, updateMySubject, updateSubjectRegion } from './ownProfile';

jest.mock('@/utils/platform/alert', () => ({ alert: jest.fn() }));
const close = jest.spyOn(navigation, 'goBack').mockImplementation();
jest.spyOn(navigation, 'canGoBack').mockReturnValue(true);
jest.spyOn(navigation, 'getCurrentRoute').mockReturnValue({ key: 'editor', name: 'editDescriptionScreen' });

const { dispatch, getState } = store;
const profile = () => getState().user.user;
const option = (opid: number) => ({ opid, name: `Option ${opid}` });
const subject = (opid: number) => ({ ...option(opid), subjectProfileId: opid * 10, region: [option(1)], level: [] });
const [piano, violin, voice] = [1, 2, 3].map(subject);
const begin = (more: object = {}) =>
  dispatch(
    user.actions.setUserProfile({
      id: 2,
      email: 'a@b.cc',
      firstName: 'Daniel',
      lastName: 'Okafor',
      subjects: [piano, violin],
      ...more,
    }),
  );

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.clearAllMocks();
  begin();
});

test('an editor closes once its text is saved, and stays after a failure', async () => {
  connect(() => Promise.reject(500));
  const end = await dispatch(updateMyDescription({ description: 'Hello' }));
  expect(end).toMatchObject({ mode: 'error', content: messages.somethingWentWrongPlsTryLtr });
  expect(close).not.toHaveBeenCalled();
  expect(profile().description).toBeUndefined();

  connect(async () => ({ description: 'Hello!' }));
  expect(await dispatch(updateMyDescription({ description: 'Hello' }))).toBeNull();
  expect(close).toHaveBeenCalledTimes(1);
  expect(profile().description).toBe('Hello!');
});

const lost = () => Promise.reject(new NoAnswer());

test('a text whose answer is lost shows as the server has it, and its editor stays', async () => {
  const data = { ...profile(), description: 'Hello!' };
  connect(({ path }) => (path === 'user/profile' ? Promise.resolve({ data }) : lost()));
  await dispatch(updateMyDescription({ description: 'Hello' }));
  await new Promise(resolve => setTimeout(resolve));
  expect(profile().description).toBe('Hello!');
  expect(close).not.toHaveBeenCalled();
});

test('a subject that is ticked again is neither added nor taken away', async () => {
  let sent = new URLSearchParams();
  connect(async (_, path) => {
    sent = new URLSearchParams(path.split('?')[1]);
    return { subjects: [piano, voice] };
  });
  await dispatch(updateMySubject({ selected: [option(3), option(1)] }));
  const ids = (name: string) => JSON.parse(sent.get(name)!).map(({ opid }: { opid: number }) => opid);
  expect([ids('added'), ids('deleted')]).toEqual([[3], [2]]);
  expect(profile().subjects).toEqual([piano, voice]);
});

test('regions go to their subject alone', async () => {
  connect(async () => ({ region: [option(7)] }));
  await dispatch(updateSubjectRegion({ subjectProfileId: violin.subjectProfileId, selected: [option(7)] }));
  expect(profile().subjects).toEqual([piano, { ...violin, region: [option(7)] }]);
});

const turned = async () => ({ teacher: {} });
test.each([
  ['a public account', 0, turned, 1, labels.privateInSearch],
  ['an account without the mark', undefined, turned, 1, labels.privateInSearch],
  ['a private account', 1, turned, 0, undefined],
  ['an account that the server leaves as it is', 0, async () => ({}), 0, messages.somethingWentWrongPlsTryLtr],
  ['an account whose answer is lost', 0, lost, 1, labels.privateInSearch, 1],
  ['an account that was never reached', 1, lost, 1, undefined, 1],
])('turns the privacy of %s over once', async (_, isPrivate, answer, expected, told, onServer = isPrivate) => {
  begin({ isPrivate });
  connect(({ path }) =>
    path === 'user/profile' ? Promise.resolve({ data: { ...profile(), isPrivate: onServer } }) : answer(),
  );
  await dispatch(setPrivateAccount({ isPrivate }));
  expect(profile().isPrivate).toBe(expected);
  expect(jest.mocked(alert).mock.calls.map(([, text]) => text)).toEqual(told ? [told] : []);
});
