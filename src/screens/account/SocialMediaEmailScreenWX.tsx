import { tryRegisterAccountWithWXAndEmail } from '@/actions/account/registration';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import type { SceneProps } from '@/utils/navigation';
import { SocialEmailForm } from './SocialEmailForm';

export function SocialMediaEmailScreenWX({
  route: {
    params: { wxToken, defaultEmail = '' },
  },
}: SceneProps<'socialMediaEmailScreenWX'>) {
  return (
    <SocialEmailForm
      title={labels.connectWithWX}
      reason={messages.pleaseProvideEmailQuickLoginWX}
      register={email => tryRegisterAccountWithWXAndEmail({ wxToken, defaultEmail, email })}
    />
  );
}
