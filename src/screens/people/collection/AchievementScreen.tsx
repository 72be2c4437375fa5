import { useRef } from 'react';
import { collections, getMyAchievements } from '@/actions/people/achievements';
import { CollectionGrid } from '@/components/people/CollectionGrid';
import { HeaderButton } from '@/components/screen/Header';
import { Screen } from '@/components/screen/Screen';
import { OptionSheet } from '@/components/window/OptionSheet';
import type { Opening } from '@/components/window/useOpening';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { open } from '@/utils/navigation';

const additions = [
  { key: 'photo', label: labels.uploadPhoto },
  { key: 'video', label: labels.uploadVideo },
] as const;

/** The user's own photos and videos. */
export function AchievementScreen() {
  const dispatch = useAppDispatch();
  const held = useAppSelector(collections.achievements.of);
  const menu = useRef<Opening>(null);
  const add = () => menu.current?.open();

  return (
    <Screen
      title={labels.collection}
      canScroll={false}
      right={<HeaderButton icon="add" title={labels.add} onPress={add} canRepeat />}
    >
      <CollectionGrid
        {...held}
        load={page => dispatch(getMyAchievements({ page }))}
        emptyAction={{ title: labels.add, onPress: add }}
        wayToItem={index => () => open('viewAchievementScreen', { index })}
      />
      <OptionSheet
        ref={menu}
        options={additions}
        onSelect={({ key }) =>
          key === 'video'
            ? open('uploadVideoScreen')
            : open('uploadCertificateScreen', { achievementTypeId: 2, isPhoto: true })
        }
      />
    </Screen>
  );
}
