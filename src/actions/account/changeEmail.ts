import { changeUserEmail, getUserProfile } from '@/api/user';
import { form } from '@/actions/form';
import { endWith, result } from '@/actions/results';
import { findOutIfLost } from '@/actions/tries';
import { ERROR } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { user as userSlice } from '@/reducers/user';
import type { State } from '@/store';
import { getEmailError, getTextError } from '@/utils/form/fieldErrors';
import { askAboutEmail } from './fieldQuestions';
import { keepUserProfile } from './keepUserProfile';

const { updateEditEmailField, updateEditEmailFieldError } = userSlice.actions;
export const { resetEditEmailField } = userSlice.actions;

export const emailForm = form({
  values: ({ user }: State) => user.editEmailFields,
  errors: ({ user }: State) => user.editEmailFields.error,
  change: updateEditEmailField,
  tell: updateEditEmailFieldError,
  reset: resetEditEmailField,
  fields: () => ['newEmail', 'retypeNewEmail', 'password'],
  check: (prop, { user: { user, editEmailFields } }) => {
    const { newEmail, retypeNewEmail, password } = editEmailFields;
    switch (prop) {
      case 'newEmail':
        return getEmailError(newEmail) || (newEmail === user.email ? messages.identicalToTheCurrentEmail : '');
      case 'retypeNewEmail':
        return getEmailError(retypeNewEmail) || (retypeNewEmail === newEmail ? '' : messages.emailsDoNotMatch);
      case 'password':
        return getTextError(password);
    }
  },
  ask: { newEmail: askAboutEmail },
  repeats: { newEmail: 'retypeNewEmail' },
});

export const validateFieldsAndChangeEmail = () =>
  emailForm.submit(async (dispatch, getState) => {
    const {
      user: { email: oldEmail },
      editEmailFields: { newEmail, password },
    } = getState().user;
    const lookUp = async () => ((await getUserProfile()).data.email === newEmail ? { success: true } : null);
    const { success } = await dispatch(
      findOutIfLost(changeUserEmail({ newEmail, oldEmail, password }), labels.changeEmail, { lookUp, canRepeat: true }),
    ).catch(
      endWith(labels.changeEmail, refusal =>
        refusal === ERROR.UNAUTHORIZED ? messages.incorrectLoginCredentials : messages.emailChangeFail,
      ),
    );
    if (!success) return result('error', labels.changeEmail, messages.emailChangeFail);
    dispatch(keepUserProfile({ ...getState().user.user, email: newEmail }));
    return result('success', labels.changeEmail, fillIn(messages.emailChangeSuccess, newEmail));
  });
