import { connect } from '@/api/endpoint';
import { messages } from '@/i18n/messages';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { back } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { updatePassword } from './changePassword';

jest.mock('@/utils/platform/alert', () => ({ alert: jest.fn() }));

test.each([
  ['a first password', async () => ({}), messages.passwordChanged, back, false],
  ['a wrong old password', () => Promise.reject(401), messages.oldPasswordWrong, undefined, true],
  ['a server in trouble', () => Promise.reject(500), messages.passwordChangeFailed, back, true],
])('%s', async (_, answer, text, onPress, noPassword) => {
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(user.actions.setUserProfile({ id: 1, email: 'a@b.cc', firstName: 'Mia', lastName: 'Chen', noPassword: true }));
  connect(answer);
  await store.dispatch(updatePassword({ oldPassword: '', newPassword: 'secret-88', newPasswordConfirm: 'secret-88' }));
  expect(alert).toHaveBeenLastCalledWith(expect.anything(), text, [expect.objectContaining({ onPress })], expect.anything());
  expect(store.getState().user.user.noPassword).toBe(noPassword);
});
