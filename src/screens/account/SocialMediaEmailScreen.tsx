import { tryRegisterAccountWithFBAndEmail } from '@/actions/account/registration';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { SocialEmailForm } from './SocialEmailForm';

export function SocialMediaEmailScreen() {
  return (
    <SocialEmailForm
      title={labels.connectWithFb}
      reason={messages.pleaseProvideEmailQuickLogin}
      register={email => tryRegisterAccountWithFBAndEmail({ email })}
    />
  );
}
