import { MIN_PASSWORD_LENGTH } from '@/constants/values';
import { messages } from '@/i18n/messages';
import { isAlphabeticAndNumeric, isEmail, isEmptyOrWhiteSpace } from './checks';

/** The text for what is wrong with a field; empty when nothing is. */
export const getTextError = (text: string | number) => (isEmptyOrWhiteSpace(text) ? messages.fieldCannotEmpty : '');

export const getEmailError = (email: string) => getTextError(email) || (isEmail(email) ? '' : messages.enterValidEmail);

export const getPasswordError = (password: string) =>
  getTextError(password) || (password.length < MIN_PASSWORD_LENGTH ? messages.passwordMustBeAtLeast8Chars : '');

/** The rule for a reset is stricter than the one for a registration. */
export const getNewPasswordError = (password: string) =>
  getPasswordError(password) ||
  (isAlphabeticAndNumeric(password) ? '' : messages.passwordMustConsistOfBothAlphabeticAndNumericChar);

export const getConfirmationError = (confirmation: string, password: string) =>
  getTextError(confirmation) || (confirmation === password ? '' : messages.passwordDontMatch);
