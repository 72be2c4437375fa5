import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { wait } from '@/actions/request';
import { endWith, result, task } from '@/actions/results';

type Validate = (code: { affiliateCode: string }) => Promise<{ valid: boolean }>;

/** Finds out whether a partner's code is good for something. */
export const checkAffiliateCode = (affiliateCode: string, validate: Validate) =>
  task(async dispatch => {
    const title = labels.addAffiliateCode;
    const { valid } = await dispatch(wait(validate({ affiliateCode }))).catch(
      endWith(title, messages.checkAffiliateCodeFail),
    );
    return valid
      ? result('success', title, fillIn(messages.affiliateCodeIsSuccessfullyApplied, affiliateCode))
      : result('error', title, messages.affiliateCodeIsInvalid);
  });
