import { HeaderButton } from '@/components/screen/Header';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { wayTo, type SceneProps } from '@/utils/navigation';
import { SchoolActions } from './SchoolActions';
import { SchoolPage } from './SchoolPage';
import { useSchool } from './useSchool';

/** A school's public profile. Teachers and students join the school here. */
export function SchoolProfilePreviewScreen({ route: { params } }: SceneProps<'schoolProfilePreviewScreen'>) {
  const { orgId } = params;
  const school = useSchool(orgId);
  const share =
    school &&
    wayTo('qrCodeScreen', {
      basicInfo: { avatarUrl: school.avatarUrl, userName: school.schoolName, averageRating: school.rating },
      oidHashed: school.oidHashed,
      enableSwitch: false,
    });
  return (
    <Screen
      title={labels.schoolProfile}
      canScroll={false}
      right={share ? <HeaderButton icon="share" title={labels.share} onPress={share} /> : null}
    >
      <SchoolPage orgId={orgId} school={school} />
      {school ? <SchoolActions school={school} /> : null}
    </Screen>
  );
}
