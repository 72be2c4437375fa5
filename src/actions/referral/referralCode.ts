import { getMyReferralCode } from '@/api/referral';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { user } from '@/reducers/user';
import type { State, Thunk } from '@/store';
import { getLumarisWebUrl } from '@/store/selectors';
import { share } from '@/utils/platform/share';
import { shareTextOnWeChat } from '@/utils/platform/wechat';
import { loader, request } from '@/actions/request';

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

export const shareReferralCodeOnWeChat = () =>
  request(messages.somethingWrong, (_, getState) => shareTextOnWeChat(invitationOf(getState()).message));

/** Hands on where the app can be had. */
export const shareApp = (): Thunk => (_, getState) =>
  void share({
    message: labels.downloadLumarisNow,
    url: getState().common.shareAppLink,
    title: labels.downloadLumarisNow,
    dialogTitle: labels.shareLumaris,
  });
