import { checkEmailExistence } from '@/api/registration';
import { checkPrivateStudioId } from '@/api/user';
import { messages } from '@/i18n/messages';

// What only the server can tell of a field: the text for what is wrong with it, empty when nothing is.

export const askAboutEmail = (email: string) => checkEmailExistence({ email })
  .then(({ checkResult }) => checkResult.isExist ? messages.emailHasExisted : '', () => messages.checkEmailFail);

export const askAboutTeacherId = (privateStudioId: string) => checkPrivateStudioId({ privateStudioId })
  .then(({ isExist }) => isExist ? '' : messages.teacherIdDoesNotExist, () => messages.unableToCheckTeacherId);
