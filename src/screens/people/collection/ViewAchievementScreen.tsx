import { getMyAchievements, getSchoolAchievements } from '@/actions/people/achievements';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import type { SceneProps } from '@/utils/navigation';
import { CollectionViewer } from './CollectionViewer';

/** The user's collection or a school's, one by one. Only those who keep it can delete. */
export function ViewAchievementScreen({ route: { params } }: SceneProps<'viewAchievementScreen'>) {
  const { index, source = 'achievements', editable = true } = params;
  const orgId = useAppSelector(state => state.organisation.shownSchoolId);
  return (
    <CollectionViewer
      source={source}
      title={labels.collection}
      initialIndex={index}
      canDelete={editable}
      load={page =>
        source === 'schoolAchievement' && orgId
          ? getSchoolAchievements({ orgId, admin: editable, page })
          : getMyAchievements({ page })
      }
    />
  );
}
