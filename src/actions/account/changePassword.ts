import { changePassword } from '@/api/profile';
import { ERROR } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { keepUserProfile } from './keepUserProfile';
import { wait } from '@/actions/request';
import { endWith, inSteps, result } from '@/actions/results';

export const updatePassword = (passwords: Parameters<typeof changePassword>[0]) =>
  inSteps(async (dispatch, getState) => {
    await dispatch(wait(changePassword(passwords))).catch(error =>
      endWith(
        labels.error,
        error === ERROR.UNAUTHORIZED ? messages.oldPasswordWrong : messages.passwordChangeFailed,
      )(error),
    );
    dispatch(keepUserProfile({ ...getState().user.user, noPassword: false }));
    return result('success', labels.success, messages.passwordChanged);
  });
