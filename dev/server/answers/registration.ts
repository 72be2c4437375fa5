/*
 * Creates accounts, either from a form or from a social sign-in joined with an e-mail address. The
 * form routes share `register`, which checks the fields and adds the person to the world; each
 * route then writes its own extras onto that person. The social routes go through `joinBySocial`
 * and answer with a token. `refuse` has to end the request, as the code after it relies on the
 * check, so refusals come before anything is stored.
 */
import * as api from '@/api';
import { isEmail } from '@/utils/form/checks';
import { answer, refuse } from '../answer';
import type { StoredFile } from '../arrival';
import { newPerson, startTeaching, type Person } from '../world/people';
import { personByReferralCode } from '../world/referrals';
import { teachLocations } from '../world/reference';
import { inLang } from '../world/texts';
import type { World } from '../world/world';
import { hasPassword, isGoodPassword, joinBySocial } from './auth';

answer(api.getTeachLocations, ({ lang }) => ({ teachLocations: teachLocations(lang) }));
answer(api.checkEmailExistence, ({ world, body }) => ({
  checkResult: { isExist: Boolean(world.personByEmail(body.email)) },
}));

/** A new account from a form, if the form is good. */
function register(
  world: World,
  {
    email,
    password,
    firstName,
    lastName,
    mobile,
  }: Record<'email' | 'password' | 'firstName' | 'lastName' | 'mobile', string>,
  files: { avatar?: StoredFile },
) {
  // Names and mobile are trimmed for the check, so a field of blanks is refused like a missing
  // one.
  if (!isEmail(email ?? '') || !isGoodPassword(password) || !firstName?.trim() || !lastName?.trim() || !mobile?.trim())
    refuse(422);
  // An address in use gets 409, which tells it apart from the 422 of a badly filled form.
  if (world.personByEmail(email)) refuse(409);
  const person = newPerson(world.newId(), {
    email: email.trim(),
    password,
    firstName: firstName.trim(),
    lastName: lastName.trim(),
    mobile,
  });
  // Kept only after the checks above, so a refused form leaves no stored picture behind.
  if (files.avatar) person.record.avatarUrl = world.keepFile(files.avatar);
  world.people.push(person);
  return person;
}

/**
 * Copies the form onto the record under the record's own names: `state` becomes `provinceId` and
 * `landline` becomes `landLine`. Only the text 'true' subscribes. The last three fields are
 * optional and are written as undefined when the form lacks them.
 */
const fillIn = (
  { record }: Person,
  {
    gender,
    dob,
    countryId,
    state,
    landline,
    subscribe,
    qualification,
    teachLocation,
    teachAddress,
  }: Record<'gender' | 'dob' | 'countryId' | 'state' | 'landline' | 'subscribe', string> & {
    qualification?: string;
    teachLocation?: string;
    teachAddress?: string;
  },
) =>
  Object.assign(record, {
    gender,
    dob,
    countryId,
    provinceId: state,
    landLine: landline,
    subscribed: subscribe === 'true',
    qualification,
    teachLocation,
    teachAddress,
  });

answer(api.registerBasicAccount, ({ world, fields, files }) => {
  // Looked up before `register`, so an unknown code ends in 422 without leaving a new account. No
  // code at all is fine and means no referrer.
  const referrer = fields.referralCode ? (personByReferralCode(world, fields.referralCode) ?? refuse(422)) : undefined;
  const person = register(world, fields, files);
  Object.assign(person.record, { basic: 1, hasFilledReferralCode: Boolean(referrer) });
  person.referrerId = referrer?.record.id;
  return {};
});

answer(api.registerStudentAccount, ({ world, fields, files }) => {
  fillIn(register(world, fields, files), fields);
  return {};
});

/** A teacher confirms the e-mail address first; then the platform approves the account. Here both are links in mails. */
answer(api.registerTeacherAccount, ({ world, fields, files, lang, origin }) => {
  const person = register(world, fields, files);
  fillIn(person, fields);
  // `verified` moves from 0 here to 2 once the teacher opens the first link, and to 1 once the
  // second link is opened. The numbers do not rise with the steps, so compare them exactly.
  startTeaching(person).verified = 0;
  const link = (act: () => void) => origin + world.linkTo(act);
  const { email, firstName, lastName } = person.record;
  world.mails.push({
    to: email,
    subject: inLang(lang, ['Verify your e-mail address', '验证您的邮箱', '驗證您的郵箱']),
    text: inLang(lang, [
      'Open this link to verify your account.',
      '请打开此链接验证您的帐号。',
      '請打開此連結驗證您的帳號。',
    ]),
    link: link(() => {
      // The approval mail is written only when this link is opened, so nobody is asked to approve
      // an unconfirmed address. Its subject uses the names as they were at registration.
      person.record.verified = 2;
      world.mails.push({
        to: 'admin@example.com',
        subject: `New teacher: ${firstName} ${lastName}`,
        text: 'Open this link to approve the account.',
        link: link(() => Object.assign(person.record, { verified: 1, profileStatusId: 1 })),
      });
    }),
  });
  return {};
});

answer(api.registerAccountWithFBAndEmail, ({ world, body }) => {
  if (!isEmail(body.email)) refuse(422);
  // An address in use is a normal answer here, not a refusal as in the WX route;
  // `linkFBAccountWithCredentials` takes such an address together with its password.
  if (world.personByEmail(body.email)) return { emailExists: true as const, socialMediaPlatform: 'facebook' };
  return { token: world.signIn(joinBySocial(world, body._t, body.email).record.id, body) };
});
answer(api.linkFBAccountWithCredentials, ({ world, body }) => {
  // The password of the existing account has to match before the social sign-in is joined to it.
  if (!hasPassword(world.personByEmail(body.email), body._p)) refuse(401);
  return { token: world.signIn(joinBySocial(world, body._t, body.email).record.id, body) };
});
answer(api.registerAccountWithWXAndEmail, ({ world, body }) => {
  if (!isEmail(body.email)) refuse(422);
  if (world.personByEmail(body.email)) refuse(409);
  return { token: world.signIn(joinBySocial(world, body._t, body.email).record.id) };
});
