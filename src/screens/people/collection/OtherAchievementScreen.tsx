import { getOtherUserAchievements } from '@/actions/people/achievements';
import { labels } from '@/i18n/labels';
import type { SceneProps } from '@/utils/navigation';
import { CollectionViewer } from './CollectionViewer';

/** Another user's collection, one by one. */
export const OtherAchievementScreen = ({ route: { params } }: SceneProps<'otherAchievementScreen'>) => (
  <CollectionViewer
    source="otherAchievement"
    title={labels.othercollection}
    initialIndex={params.index}
    load={page => getOtherUserAchievements({ uid: params.uid, page })}
  />
);
