import { useState } from 'react';
import { collectionOf } from '@/actions/people/achievements';
import { labels } from '@/i18n/labels';
import type { SceneProps } from '@/utils/navigation';
import { CollectionViewer } from './CollectionViewer';

/** Another user's collection, one by one. */
export function OtherAchievementScreen({ route: { params } }: SceneProps<'otherAchievementScreen'>) {
  const [collection] = useState(() => collectionOf(params.uid));
  return (
    <CollectionViewer
      collection={collection}
      title={labels.othercollection}
      initialIndex={params.index}
      load={collection.load}
    />
  );
}
