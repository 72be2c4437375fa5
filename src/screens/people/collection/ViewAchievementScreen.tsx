import { useState } from 'react';
import { useIsFocused } from '@react-navigation/native';
import { collections, getMyAchievements, getSchoolAchievements } from '@/actions/people/achievements';
import { getSchoolPage } from '@/actions/school/profile';
import { Await } from '@/components/screen/Await';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import type { SceneProps } from '@/utils/navigation';
import { CollectionViewer } from './CollectionViewer';

/** The user's collection or a school's, one by one. Only those who keep it can delete. */
export function ViewAchievementScreen({ route: { params } }: SceneProps<'viewAchievementScreen'>) {
  const { index, source, editable = true } = params;
  if (source === 'schoolAchievement') return <SchoolViewer index={index} isAdmin={editable} />;
  return (
    <CollectionViewer
      collection={collections.achievements}
      title={labels.collection}
      initialIndex={index}
      canDelete={editable}
      load={page => getMyAchievements({ page })}
    />
  );
}

/** The school is the one that the store holds at first. Where another was opened from here, this one loads again. */
function SchoolViewer({ index, isAdmin: admin }: { index: number; isAdmin: boolean }) {
  const dispatch = useAppDispatch();
  const { shownSchoolId, schoolAchievements } = useAppSelector(state => state.organisation);
  const [orgId] = useState(shownSchoolId!);
  const isHeld = shownSchoolId === orgId;
  const isInFront = useIsFocused();
  if (!isHeld && !isInFront) return null;
  return (
    <Await
      isThere={isHeld && schoolAchievements.maxPage > 0}
      load={() => dispatch(getSchoolPage({ orgId, admin, page: 1 }))}
      title={labels.collection}
    >
      <CollectionViewer
        collection={collections.schoolAchievement}
        title={labels.collection}
        initialIndex={index}
        canDelete={admin}
        load={page => getSchoolAchievements({ orgId, admin, page })}
      />
    </Await>
  );
}
