import { getMyReferralCode } from '@/api/referral';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { user } from '@/reducers/user';
import type { State, Thunk } from '@/store';
import { getLumarisWebUrl } from '@/store/selectors';
import { alert } from '@/utils/platform/alert';
import { share } from '@/utils/platform/share';
import { shareTextOnWeChat } from '@/utils/platform/wechat';
import { describe, loader } from '@/actions/request';

const code = loader();
/** The user's own code with what is needed to share it. */
export const getReferralCode = () =>
  code(getMyReferralCode, ({ referralCode }, dispatch) => {
    dispatch(user.actions.setUserState({ prop: 'referralCode', value: referralCode }));
  });

function invitationOf(state: State) {
  const { code, referralCodeShareMessage, referralCodeShareUrl, referralCodeShareDialogTitle } =
    state.user.referralCode;
  const webUrl = getLumarisWebUrl(state);
  return {
    message: referralCodeShareMessage || fillIn(messages.shareReferralText, code, webUrl),
    url: referralCodeShareUrl || webUrl,
    dialogTitle: referralCodeShareDialogTitle || undefined,
  };
}

export const shareReferralCode = (): Thunk => (_, getState) => void share(invitationOf(getState()));

/** Without the loading sign: how long somebody stays in another app is theirs to say. */
export const shareReferralCodeOnWeChat = (): Thunk<Promise<void>> => async (_, getState) => {
  try {
    await shareTextOnWeChat(invitationOf(getState()).message);
  } catch (error) {
    console.warn('not shared:', describe(error));
    alert(labels.error, messages.somethingWrong);
  }
};

/** Hands on where the app can be had. */
export const shareApp = (): Thunk => (_, getState) =>
  void share({
    message: labels.downloadLumarisNow,
    url: getState().common.shareAppLink,
    title: labels.downloadLumarisNow,
    dialogTitle: labels.shareLumaris,
  });
