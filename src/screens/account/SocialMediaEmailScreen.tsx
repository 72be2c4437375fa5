import { tryRegisterAccountWithFBAndEmail } from '@/actions/account/registration';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch } from '@/store';
import { SocialEmailForm } from './SocialEmailForm';

export function SocialMediaEmailScreen() {
  const dispatch = useAppDispatch();
  return (
    <SocialEmailForm
      title={labels.connectWithFb}
      reason={messages.pleaseProvideEmailQuickLogin}
      onSubmit={email => dispatch(tryRegisterAccountWithFBAndEmail({ email }))}
    />
  );
}
