import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import type { SceneProps } from '@/utils/navigation';
import { SchoolActions } from './SchoolActions';
import { SchoolPage } from './SchoolPage';
import { ShareSchoolButton } from './ShareSchoolButton';
import { useSchool } from './useSchool';

/** A school's public profile. Teachers and students join the school here. */
export function SchoolProfilePreviewScreen({ route: { params } }: SceneProps<'schoolProfilePreviewScreen'>) {
  const { orgId } = params;
  const school = useSchool(orgId);
  return (
    <Screen title={labels.schoolProfile} canScroll={false} right={<ShareSchoolButton school={school} />}>
      <SchoolPage orgId={orgId} school={school} />
      {school ? <SchoolActions school={school} /> : null}
    </Screen>
  );
}
