import type { ComponentProps } from 'react';
import type { Achievement } from '@/api/profile';
import { achievementKey } from '@/actions/people/achievements';
import { PagedList } from '@/components/list/PagedList';
import { AchievementItem } from './AchievementItem';
import { messages } from '@/i18n/messages';

type CollectionGridProps = Pick<
  ComponentProps<typeof PagedList<Achievement>>,
  'load' | 'page' | 'maxPage' | 'emptyAction' | 'failedText' | 'ListHeaderComponent'
> & {
  achievementList: readonly Achievement[];
  wayToItem: (index: number) => (() => void) | undefined;
};

/** Photos and videos side by side. */
export const CollectionGrid = ({ achievementList, wayToItem, ...list }: CollectionGridProps) => (
  <PagedList
    {...list}
    isGrid
    data={achievementList}
    keyExtractor={achievementKey}
    emptyText={messages.nothingYet}
    emptyIcon="photo-library"
    renderItem={({ item, index }) => <AchievementItem item={item} index={index} onPress={wayToItem(index)} />}
  />
);
