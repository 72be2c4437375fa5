import { shareProfileLink } from '@/actions/people/otherProfile';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { getLumarisWebUrl } from '@/store/selectors';
import { generateProfileDeepLinking } from '@/utils/links';
import { replace, type SceneProps } from '@/utils/navigation';
import { CodeCard } from './CodeCard';

/** The code that leads to the profile of a teacher, a student or a school. */
export function QrCodeScreen({ route: { params } }: SceneProps<'qrCodeScreen'>) {
  const { basicInfo, tidHashed, lidHashed, enableSwitch = true } = params;
  const link = generateProfileDeepLinking(params, useAppSelector(getLumarisWebUrl)) ?? '';
  return (
    <CodeCard
      basicInfo={basicInfo}
      role={tidHashed ? labels.teacher : lidHashed ? labels.student : undefined}
      link={link}
      onShare={() => void shareProfileLink(basicInfo.userName, link)}
      onScan={enableSwitch ? () => replace('qrCodeScannerScreen') : undefined}
    />
  );
}
