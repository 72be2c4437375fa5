import { changePassword } from '@/api/profile';
import { getUserProfile } from '@/api/user';
import { ERROR } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { endWith, result, task } from '@/actions/results';
import { findOutIfLost } from '@/actions/tries';
import { keepUserProfile } from './keepUserProfile';
import { canSignIn } from './session';

export const updatePassword = (passwords: Parameters<typeof changePassword>[0]) =>
  task(async (dispatch, getState) => {
    const { email, noPassword } = getState().user.user;
    const lookUp = async () => {
      const isChanged = noPassword
        ? !(await getUserProfile()).data.noPassword
        : await dispatch(canSignIn({ email, password: passwords.newPassword }));
      return isChanged ? {} : null;
    };
    await dispatch(findOutIfLost(changePassword(passwords), labels.changePassword, { lookUp, canRepeat: true })).catch(
      endWith(labels.error, refusal =>
        refusal === ERROR.UNAUTHORIZED ? messages.oldPasswordWrong : messages.passwordChangeFailed,
      ),
    );
    dispatch(keepUserProfile({ ...getState().user.user, noPassword: false }));
    return result('success', labels.success, messages.passwordChanged);
  });
