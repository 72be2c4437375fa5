import { newPasswordForm, loginForm, resetLinkForm } from '@/actions/account/auth';
import { emailForm } from '@/actions/account/changeEmail';
import { basicForm, fullForms, type RegistrationRole } from '@/actions/account/registration';
import { profileForm } from '@/actions/account/user';
import { musicPieceForm } from '@/actions/exam/musicPieceRequests';
import { pieceForm } from '@/actions/exam/pieceEvaluations';
import { studentForm } from '@/actions/account/students';
import { paymentMethodForm } from '@/actions/wallet/withdrawal';
import type { Thunk } from '@/store';

// No screen checks a field by these names: `useForm` does it when the field is left.

type Fields<Field> = { check: (prop: Field) => Thunk<Promise<boolean>> };
const checkOf =
  <Field>(form: Fields<Field>) =>
  ({ prop }: { prop: Field }) =>
    form.check(prop);

export const validateLoginField = checkOf(loginForm);
export const validateResetFields = checkOf(resetLinkForm);
export const validateResetPasswordTokenField = checkOf(newPasswordForm);
export const validateUserProfileFields = checkOf(profileForm);
export const validateStudentProfileFields = checkOf(studentForm);
export const validateEditEmailFields = checkOf(emailForm);
export const validateNewMusicPieceRequestField = checkOf(musicPieceForm);
export const validateEditPieceEvaluationField = checkOf(pieceForm);
export const validateAddNewPaymentMethodField = checkOf(paymentMethodForm);

type Registered = { prop: Parameters<typeof basicForm.check>[0]; role?: RegistrationRole };
export const validateField = ({ prop, role }: Registered) => (role ? fullForms[role] : basicForm).check(prop);
