import { tryRegisterAccountWithWXAndEmail } from '@/actions/account/registration';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch } from '@/store';
import type { SceneProps } from '@/utils/navigation';
import { SocialEmailForm } from './SocialEmailForm';

export function SocialMediaEmailScreenWX({
  route: {
    params: { wxToken, defaultEmail = '' },
  },
}: SceneProps<'socialMediaEmailScreenWX'>) {
  const dispatch = useAppDispatch();
  return (
    <SocialEmailForm
      title={labels.connectWithWX}
      reason={messages.pleaseProvideEmailQuickLoginWX}
      onSubmit={email => dispatch(tryRegisterAccountWithWXAndEmail({ wxToken, defaultEmail, email }))}
    />
  );
}
