import { useState } from 'react';
import { collectionOf } from '@/actions/people/achievements';
import { CollectionGrid } from '@/components/people/CollectionGrid';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { wayTo, type SceneProps } from '@/utils/navigation';

/** Another user's photos and videos. */
export function AchievementPreviewScreen({ route: { params } }: SceneProps<'achievementPreviewScreen'>) {
  const { uid } = params;
  const dispatch = useAppDispatch();
  const [collection] = useState(() => collectionOf(uid));
  const held = useAppSelector(collection.of);
  return (
    <Screen title={labels.achievement} canScroll={false}>
      <CollectionGrid
        {...held}
        load={page => dispatch(collection.load(page))}
        wayToItem={index => wayTo('otherAchievementScreen', { index, uid })}
      />
    </Screen>
  );
}
