import { getMyAchievements } from '@/actions/people/achievements';
import { labels } from '@/i18n/labels';
import type { SceneProps } from '@/utils/navigation';
import { CollectionViewer } from './CollectionViewer';

/** The user's collection or a school's, one by one. Only those who keep it can delete. */
export function ViewAchievementScreen({ route: { params } }: SceneProps<'viewAchievementScreen'>) {
  const { index, source = 'achievements', editable = true } = params;
  return (
    <CollectionViewer
      source={source}
      title={labels.collection}
      initialIndex={index}
      canDelete={editable}
      load={source === 'achievements' ? page => getMyAchievements({ page }) : undefined}
    />
  );
}
