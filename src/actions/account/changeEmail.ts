import { changeUserEmail } from '@/api/user';
import { ERROR } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { user as userSlice } from '@/reducers/user';
import type { State, Thunk } from '@/store';
import { getEmailError, getTextError } from '@/utils/form/fieldErrors';
import { askAboutEmail } from './fieldQuestions';
import { keepUserProfile } from './keepUserProfile';
import { wait } from '@/actions/request';
import { endWith, inSteps, result, type Result } from '@/actions/results';

const { updateEditEmailFieldError } = userSlice.actions;
export const { updateEditEmailField, resetEditEmailField } = userSlice.actions;

export type EmailField = 'newEmail' | 'retypeNewEmail' | 'password';

/** What the app itself can tell of a field. */
function getFieldError(
  prop: EmailField,
  {
    user: {
      user,
      editEmailFields: { newEmail, retypeNewEmail, password },
    },
  }: State,
) {
  switch (prop) {
    case 'newEmail':
      return getEmailError(newEmail) || (newEmail === user.email ? messages.identicalToTheCurrentEmail : '');
    case 'retypeNewEmail':
      return getEmailError(retypeNewEmail) || (retypeNewEmail === newEmail ? '' : messages.emailsDoNotMatch);
    case 'password':
      return getTextError(password);
  }
}

/** Checks a field that the person has left. Gives whether it is good. */
export const validateEditEmailFields =
  (prop: EmailField): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const error = getFieldError(prop, getState());
    dispatch(updateEditEmailFieldError({ prop, error }));
    if (error || prop !== 'newEmail') return !error;

    const { newEmail } = getState().user.editEmailFields;
    const answer = await askAboutEmail(newEmail);
    // It says nothing about an address that was typed since.
    if (getState().user.editEmailFields.newEmail !== newEmail) return false;
    dispatch(updateEditEmailFieldError({ prop, error: answer }));
    return !answer;
  };

/** Gives null when there is something to mend first. */
export const validateFieldsAndChangeEmail = (): Thunk<Promise<Result | null>> => dispatch => {
  const steps = inSteps(async (_, getState) => {
    const areGood = await Promise.all(
      (['newEmail', 'retypeNewEmail', 'password'] as const).map(prop => dispatch(validateEditEmailFields(prop))),
    );
    if (!areGood.every(Boolean)) return null;
    const {
      user,
      editEmailFields: { newEmail, password },
    } = getState().user;
    const { success } = await changeUserEmail({ newEmail, oldEmail: user.email, password }).catch(error =>
      endWith(
        labels.changeEmail,
        error === ERROR.UNAUTHORIZED ? messages.incorrectLoginCredentials : messages.emailChangeFail,
      )(error),
    );
    if (!success) return result('error', labels.changeEmail, messages.emailChangeFail);
    dispatch(keepUserProfile({ ...getState().user.user, email: newEmail }));
    return result('success', labels.changeEmail, fillIn(messages.emailChangeSuccess, newEmail));
  });
  return dispatch(wait(dispatch(steps)));
};
