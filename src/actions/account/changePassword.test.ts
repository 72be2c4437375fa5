import { connect } from '@/api/endpoint';
import { messages } from '@/i18n/messages';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { updatePassword } from './changePassword';

test.each([
  ['a first password', async () => ({}), 'success', messages.passwordChanged, false],
  ['a wrong old password', () => Promise.reject(401), 'error', messages.oldPasswordWrong, true],
  ['a refused password', () => Promise.reject(422), 'error', messages.passwordChangeFailed, true],
  ['a server in trouble', () => Promise.reject(500), 'alert', messages.mayBeDone, true],
])('%s', async (_, answer, mode, content, noPassword) => {
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(
    user.actions.setUserProfile({ id: 1, email: 'a@b.cc', firstName: 'Mia', lastName: 'Chen', noPassword: true }),
  );
  connect(answer);
  expect(
    await store.dispatch(
      updatePassword({ oldPassword: '', newPassword: 'secret-88', newPasswordConfirm: 'secret-88' }),
    ),
  ).toMatchObject({ mode, content });
  expect(store.getState().user.user.noPassword).toBe(noPassword);
});
