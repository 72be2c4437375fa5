import { changePassword } from '@/api/profile';
import { ERROR } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import type { Thunk } from '@/store';
import { back } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { keepUserProfile } from './keepUserProfile';
import { describe, isTold, wait } from './request';

/** Leaves the screen afterwards, unless the old password was wrong. */
export const updatePassword = (passwords: Parameters<typeof changePassword>[0]): Thunk<Promise<void>> => async (dispatch, getState) => {
  const report = (title: string, text: string, onPress?: () => void) => alert(title, text, [{ text: labels.ok, onPress }], { cancelable: false });
  try {
    await dispatch(wait(changePassword(passwords)));
  } catch (error) {
    console.warn('password change:', describe(error));
    if (isTold(error, getState())) return;
    return error === ERROR.UNAUTHORIZED ? report(labels.error, messages.oldPasswordWrong) : report(labels.error, messages.passwordChangeFailed, back);
  }
  dispatch(keepUserProfile({ ...getState().user.user, noPassword: false }));
  report(labels.success, messages.passwordChanged, back);
};
