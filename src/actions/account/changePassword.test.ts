import { connectClient } from '@/api/client';
import { connect } from '@/api/endpoint';
import { NoAnswer } from '@/api/failures';
import { messages } from '@/i18n/messages';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { updatePassword } from './changePassword';
import { canSignIn } from './session';

const lost = () => Promise.reject(new NoAnswer());
const refused = (status: number) => () => Promise.reject(status);

/** Sends a password to a server that has `held` afterwards. */
async function change(noPassword: boolean, answer: () => Promise<unknown>, held: string | (() => Promise<unknown>)) {
  jest.spyOn(console, 'warn').mockImplementation();
  const record = { id: 1, email: 'a@b.cc', firstName: 'Mia', lastName: 'Chen', noPassword };
  store.dispatch(user.actions.setUserProfile(record));
  const revoked: unknown[] = [];
  connect(async ({ path }, _, body) => {
    if (path === 'password-update') return answer();
    if (typeof held === 'function') return held();
    if (path === 'user/profile') return { data: { ...record, noPassword: held === '' } };
    if (path === 'token/revoke') return revoked.push(body);
    return (body as { password: string }).password === held ? { token: 'proof' } : Promise.reject(401);
  });
  const passwords = { oldPassword: noPassword ? '' : 'secret-1', newPassword: 'secret-88' };
  const end = await store.dispatch(updatePassword({ ...passwords, newPasswordConfirm: passwords.newPassword }));
  return { end, revoked, noPassword: store.getState().user.user.noPassword };
}

test.each([
  ['a first password', true, async () => ({}), 'secret-88', 'success', messages.passwordChanged],
  ['a first password, its answer lost', true, lost, 'secret-88', 'success', messages.passwordChanged],
  ['a new password, its answer lost', false, lost, 'secret-88', 'success', messages.passwordChanged],
  ['a wrong old password', false, refused(401), 'secret-2', 'error', messages.oldPasswordWrong],
  ['the present password as the new one', false, refused(401), 'secret-88', 'error', messages.oldPasswordWrong],
  ['a refused password', true, refused(422), '', 'error', messages.passwordChangeFailed],
  ['a server in trouble', true, refused(500), refused(500), 'error', messages.passwordChangeFailed],
] as const)('%s', async (_, noPassword, answer, held, mode, content) => {
  const { end, ...then } = await change(noPassword, answer, held);
  expect(end).toMatchObject({ mode, content });
  expect(then.noPassword).toBe(noPassword && mode !== 'success');
});

test('a new password that is refused because the try before it was done', async () => {
  expect((await change(false, lost, lost)).end).toMatchObject({ mode: 'alert', content: messages.mayBeDone });
  expect((await change(false, refused(401), 'secret-88')).end).toMatchObject({ mode: 'success' });
});

test('the session that shows that a password holds ends, and never had the notifications', async () => {
  const { revoked } = await change(false, lost, 'secret-88');
  expect(revoked).toEqual([expect.objectContaining({ ospid: '', getuiId: '' })]);
});

test('the token of that session never takes the place of the own one', async () => {
  const storeNewToken = jest.fn();
  const phone = { country: () => 'AU', isInChina: () => false, token: () => 'own', session: () => 1, storeNewToken };
  connectClient(phone as unknown as Parameters<typeof connectClient>[0]);
  const headers = new Headers({ Authorization: 'Bearer proof' });
  globalThis.fetch = jest.fn(async () => ({ ok: true, headers, text: async () => '{"token":"proof"}' }) as Response);
  expect(await store.dispatch(canSignIn({ email: 'a@b.cc', password: 'secret-88' }))).toBe(true);
  expect(storeNewToken).not.toHaveBeenCalled();
});
