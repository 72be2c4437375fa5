import { randomUUID } from 'node:crypto';
import * as api from '@/api';
import { MIN_PASSWORD_LENGTH } from '@/constants/values';
import { answer, refuse } from '../answer';
import { isStaff, newPerson, type Person } from '../world/people';
import { inLang } from '../world/texts';
import type { World } from '../world/world';

export const hasPassword = (person: Person | undefined, password: string): person is Person =>
  Boolean(person?.password) && person?.password === password;

answer(api.getToken, ({ world, body }) => {
  const person = world.personByEmail(body.email);
  return hasPassword(person, body.password) ? { token: world.signIn(person.record.id, body) } : refuse(401);
});

/** Whom the browser's social sign-ins vouch for. Two of the services tell no e-mail address. */
const socialAccounts: Record<string, { firstName: string; lastName: string; email?: string }> = {
  'facebook-token': { firstName: 'Liam', lastName: 'Costa', email: 'liam@example.com' },
  'facebook-token-without-email': { firstName: 'Zoe', lastName: 'Adams' },
  'google-token': { firstName: 'Olivia', lastName: 'Park', email: 'olivia@example.com' },
  'wechat-code': { firstName: '伟', lastName: '李' },
  'apple-token': { firstName: 'Ruby', lastName: 'Jones' },
};

/** Makes a basic account for a social account, or links it with the one that has its address. */
export function joinBySocial(world: World, socialToken: string, givenEmail?: string) {
  const account = socialAccounts[socialToken] ?? refuse(401);
  const id = world.newId();
  const email = givenEmail ?? account.email ?? `To@Update@Email@${id}`;
  const known = world.personByEmail(email);
  const person = known ?? newPerson(id, { ...account, email, basic: 1 });
  person.socialTokens.push(socialToken);
  if (!known) world.people.push(person);
  return person;
}

const personBySocial = (world: World, socialToken: string) =>
  world.people.find(({ socialTokens }) => socialTokens.includes(socialToken));

const signInBySocial = (world: World, socialToken: string, phone: Parameters<World['signIn']>[1]) => {
  const { record } = personBySocial(world, socialToken) ?? joinBySocial(world, socialToken);
  return { token: world.signIn(record.id, phone) };
};

answer(api.getTokenByFB, ({ world, body }) => {
  const isUnknown = !socialAccounts[body._t]?.email && !personBySocial(world, body._t);
  return isUnknown && socialAccounts[body._t]
    ? { noEmail: true as const, socialMediaPlatform: 'facebook' }
    : signInBySocial(world, body._t, body);
});
answer(api.getTokenByGoogle, ({ world, body }) => signInBySocial(world, body._t, body));
answer(api.getTokenByWX, ({ world, body }) => signInBySocial(world, body._c, body));
answer(api.getTokenByAppleSignIn, ({ world, body }) => signInBySocial(world, body._d.identityToken ?? '', body));

answer(api.revokeToken, ({ world, token }) => {
  world.signOut(token);
  return {};
});

answer(api.getAdminToken, ({ world, user, body }) =>
  user.staffId ? { token: world.signIn(user.staffId, body, user.record.id) } : refuse(403),
);
answer(api.getPreviousToken, ({ world, user, token, body }) => {
  const id =
    world.sessionOf(token)?.previousId ?? world.people.find(({ staffId }) => staffId === user.record.id)?.record.id;
  return id ? { token: world.signIn(id, body) } : refuse(403);
});
/** Staff may act as anybody but staff. */
answer(api.adminLoginAs, ({ world, user, body }) => {
  const person = isStaff(user) ? world.personById(body.uid) : refuse(403);
  return person && !isStaff(person) ? { token: world.signIn(person.record.id, {}, user.record.id) } : refuse(401);
});

/** Says nothing of whether there is such an account. */
answer(api.sendResetPasswordEmail, ({ world, body, lang, origin }) => {
  const person = world.personByEmail(body.email);
  if (!person) return {};
  const token = randomUUID();
  world.resets.set(token, person.record.id);
  world.mails.push({
    to: person.record.email,
    subject: inLang(lang, ['Reset your password', '重设密码', '重設密碼']),
    text: inLang(lang, [
      'Open this link on your phone to choose a new password.',
      '请在手机上打开此链接，设置新密码。',
      '請在手機上打開此連結，設定新密碼。',
    ]),
    link: `${origin}/lumaris/password/reset/${token}`,
  });
  return {};
});

answer(api.resetPassword, ({ world, body }) => {
  const person = world.personByEmail(body.e);
  if (!person || world.resets.get(body.t) !== person.record.id) refuse(403);
  if (!isGoodPassword(body.p)) refuse(422);
  world.resets.delete(body.t);
  person.password = body.p;
  world.signOutEverywhere(person.record.id);
  return { token: world.signIn(person.record.id) };
});

export const isGoodPassword = (password: string | undefined) => (password ?? '').length >= MIN_PASSWORD_LENGTH;
