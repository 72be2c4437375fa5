import { platform, returns } from './endpoint';

/** The user's own code with what is needed to share it. Texts that are missing or empty have their own messages in the app. */
export type ReferralCode = {
  code: string;
  introText?: string | null;
  referralCodeShareMessage?: string | null;
  referralCodeShareUrl?: string | null;
  referralCodeShareDialogTitle?: string | null;
  /** The friends who have used the code. */
  numOfEntries?: number;
  entries?: { uri: string; firstname: string; lastname: string }[];
  flyers: { fileUrl: string; name: string }[];
  flyerTitleFrom?: string | null;
  flyerTitleTo?: string | null;
};

/** The link with the referrer's commission, or else the one without. */
export type ReferralLinks = { commissionEnabled: string | null; commissionDisabled: string | null };

export const getReferralLink = platform.get(
  'teach-profile/{teachProfileId}/referral?exr={isExploredReferral}',
  returns<{ referralLinks: ReferralLinks }>,
);
export const getMyReferralCode = platform.get('referral-code', returns<{ referralCode: ReferralCode }>);
/** Answers with an `error` for a code that doesn't exist. */
export const verifyReferralCode = platform.post(
  'referral-code/check',
  ({ code }: { code: string }) => ({ code }),
  returns<{ referralCode?: unknown; error?: { message?: string } }>,
);
