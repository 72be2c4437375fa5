import { connect } from '@/api/endpoint';
import { labels } from '@/i18n/labels';
import { store } from '@/store';
import { currentGroup, enterGroup } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { getNotificationsByPage } from '@/actions/notification/notification';
import { loginUserAndSaveTokenV2 } from './session';
import { loginAs } from './staff';

jest.mock('@/utils/platform/alert', () => ({ alert: jest.fn(), dropAlerts: jest.fn() }));

const users = {
  staff: { id: 3, verified: 1, vmxRole: ['Admin'] },
  student: { id: 1, verified: 1, vmxRole: ['Student'] },
};
/** Whom the server gives a token for. */
let actedAs: keyof typeof users | undefined;
let answerNotifications = (_: unknown) => {};

beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  // There is no screen to move.
  jest.spyOn(console, 'error').mockImplementation();
  enterGroup('preLoggedIn');
  connect(async ({ path }) => {
    if (path === 'v2/init/login') return { user: users[actedAs ?? 'staff'], initData: {}, appSettings: {} };
    if (path === 'login-as') return actedAs ? { token: actedAs } : Promise.reject(401);
    if (path.startsWith('notifications'))
      return new Promise(resolve => {
        answerNotifications = resolve;
      });
    return {};
  });
  actedAs = undefined;
  await store.dispatch(loginUserAndSaveTokenV2('staff'));
});
afterEach(() => {
  jest.restoreAllMocks();
});

test('the account acted as gets nothing of the staff, however late it comes', async () => {
  actedAs = 'student';
  void store.dispatch(getNotificationsByPage({ page: 1 }));
  await store.dispatch(loginAs({ uid: 1 }));
  answerNotifications({ notificationList: { data: [{ id: 9 }], current_page: 1, last_page: 1 } });
  expect(currentGroup()).toBe('loggedInCandidate');
  expect(store.getState()).toMatchObject({
    user: { user: users.student },
    notification: { notificationList: { notifList: [] } },
  });
});

test('a refusal says so and leaves the staff signed in', async () => {
  await store.dispatch(loginAs({ uid: 4 }));
  expect(alert).toHaveBeenCalledWith(labels.failedToGetAuthentication, '');
  expect(currentGroup()).toBe('loggedInAdmin');
  expect(store.getState()).toMatchObject({
    auth: { token: 'staff' },
    user: { user: users.staff },
    common: { loading: false },
  });
});
