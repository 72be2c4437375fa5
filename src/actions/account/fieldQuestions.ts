import { verifyReferralCode } from '@/api/referral';
import { checkEmailExistence } from '@/api/registration';
import { checkPrivateStudioId } from '@/api/user';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';

// What only the server can tell of a field: the text for what is wrong with it, empty when nothing is.

export const askAboutEmail = (email: string) =>
  checkEmailExistence({ email }).then(
    ({ checkResult }) => (checkResult.isExist ? messages.emailHasExisted : ''),
    () => messages.checkEmailFail,
  );

export const askAboutTeacherId = (privateStudioId: string) =>
  checkPrivateStudioId({ privateStudioId }).then(
    ({ isExist }) => (isExist ? '' : messages.teacherIdDoesNotExist),
    () => messages.unableToCheckTeacherId,
  );

/** `unknown`: nobody could tell, so it can be asked again. */
export type ReferralCheck = { state: 'valid' } | { state: 'invalid' | 'unknown'; text: string };

export const checkReferralCode = (code: string) =>
  verifyReferralCode({ code }).then(
    ({ referralCode, error }): ReferralCheck =>
      referralCode ? { state: 'valid' } : { state: 'invalid', text: error?.message || labels.invalidCode },
    (): ReferralCheck => ({ state: 'unknown', text: labels.unableToVerifyCode }),
  );
