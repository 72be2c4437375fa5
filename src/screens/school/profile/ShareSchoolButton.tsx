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
        basicInfo: {
          avatarUrl: school.avatarUrl,
          userName: school.schoolName,
          activeTeacherCount: school.active_teach_profiles_count,
          activeStudentCount: school.active_learn_profiles_count,
          averageRating: school.rating,
        },
        oidHashed: school.oidHashed,
        enableSwitch: false,
      }));
  return share ? <HeaderButton icon="share" title={labels.share} onPress={share} /> : null;
}
