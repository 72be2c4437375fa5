import { store, type State } from '@/store';
import * as selectors from './selectors';

const { common, user, ...rest } = store.getState();
const stateWith = (record: Partial<State['user']['user']>, settings: Partial<State['common']> = {}): State => ({
  ...rest,
  common: { ...common, ...settings },
  user: { ...user, user: { ...user.user, ...record } },
});

test.each([
  [null, { teacher: false, admin: false, actualAdmin: false }],
  [['Teacher'], { teacher: true, admin: false, actualAdmin: false }],
  ['LumarisAdmin', { teacher: false, admin: true, actualAdmin: true }],
  [['Support'], { teacher: false, admin: false, actualAdmin: false }],
])('a user with the role %j', (vmxRole, is) => {
  const state = stateWith({ vmxRole });
  expect({
    teacher: selectors.isVMXTeacher(state),
    admin: selectors.isVMXAdmin(state),
    actualAdmin: selectors.isActualAdmin(state),
  }).toEqual(is);
});

test('requests follow the country that the server reported', () => {
  const isInChina = (physicalCountryCode: string) =>
    selectors.shouldUserConnectToCNServer(stateWith({}, { physicalCountryCode }));
  expect([isInChina('CN'), isInChina('AU')]).toEqual([true, false]);
});

test("the web site's address follows from the server's", () => {
  expect(selectors.getLumarisWebUrl(stateWith({}, { lumarisUrl: 'https://api.lumaris.com/API/' }))).toBe(
    'https://api.lumaris.com/',
  );
});
