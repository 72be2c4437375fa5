import { shareProfileLink } from '@/actions/people/otherProfile';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import type { SceneProps } from '@/utils/navigation';
import { CodeCard } from './CodeCard';

/** The code by which somebody recommends a teacher. */
export function ReferralQrCodeScreen({
  route: {
    params: { basicInfo, referralLinks },
  },
}: SceneProps<'referralQRCodeScreen'>) {
  const link = referralLinks.commissionEnabled || referralLinks.commissionDisabled || '';
  const invitation = fillIn(messages.shareReferralInvitationLinkText, '').trim();
  return (
    <CodeCard
      basicInfo={basicInfo}
      role={labels.teacher}
      link={link}
      onShare={() => void shareProfileLink(basicInfo.userName, link, invitation)}
    />
  );
}
