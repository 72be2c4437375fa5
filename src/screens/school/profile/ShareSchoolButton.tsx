import type { SchoolProfile } from '@/api/organisation';
import { HeaderButton } from '@/components/screen/Header';
import { labels } from '@/i18n/labels';
import { open } from '@/utils/navigation';

/** Leads to the code and the link that bring others to the school. */
export function ShareSchoolButton({ school }: { school?: SchoolProfile }) {
  const share =
    school &&
    (() =>
      open('qrCodeScreen', {
        basicInfo: { avatarUrl: school.avatarUrl, userName: school.schoolName, averageRating: school.rating },
        oidHashed: school.oidHashed,
        enableSwitch: false,
      }));
  return share ? <HeaderButton icon="share" title={labels.share} onPress={share} /> : null;
}
