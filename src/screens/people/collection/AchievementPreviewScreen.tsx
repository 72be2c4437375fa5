import { useEffect } from 'react';
import { collections, getOtherUserAchievements, resetOtherUserAchievements } from '@/actions/people/achievements';
import { CollectionGrid } from '@/components/people/CollectionGrid';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { wayTo, type SceneProps } from '@/utils/navigation';

/** Another user's photos and videos. */
export function AchievementPreviewScreen({ route: { params } }: SceneProps<'achievementPreviewScreen'>) {
  const { uid } = params;
  const dispatch = useAppDispatch();
  const held = useAppSelector(collections.otherAchievement.of);
  useEffect(
    () => () => {
      dispatch(resetOtherUserAchievements());
    },
    [dispatch],
  );
  return (
    <Screen title={labels.achievement} canScroll={false}>
      <CollectionGrid
        {...held}
        load={page => dispatch(getOtherUserAchievements({ uid, page }))}
        wayToItem={index => wayTo('otherAchievementScreen', { index, uid })}
      />
    </Screen>
  );
}
