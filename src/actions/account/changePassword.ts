import { changePassword } from '@/api/profile';
import { ERROR } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { endWith, once, result, task } from '@/actions/results';
import { keepUserProfile } from './keepUserProfile';

export const updatePassword = (passwords: Parameters<typeof changePassword>[0]) =>
  task(async (dispatch, getState) => {
    await dispatch(once(changePassword(passwords), labels.changePassword, { canRepeat: true })).catch(
      endWith(labels.error, refusal =>
        refusal === ERROR.UNAUTHORIZED ? messages.oldPasswordWrong : messages.passwordChangeFailed,
      ),
    );
    dispatch(keepUserProfile({ ...getState().user.user, noPassword: false }));
    return result('success', labels.success, messages.passwordChanged);
  });
