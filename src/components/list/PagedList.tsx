import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import { MAX_CONTENT_WIDTH, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { idOf, toSections } from '@/utils/lists';
import { useNow } from '@/utils/useNow';
import type { IconName } from '@/components/basics/Icon';
import { LoadingShapes } from '@/components/screen/LoadingShapes';
import { Notice } from '@/components/screen/Notice';
import { useRoomBelow } from '@/components/screen/RoomBelow';
import { Entry } from './Entry';
import { FlashList } from './FlashList';
import { SectionHeader } from './SectionHeader';
import { usePages, type LoadPage } from './usePages';
import { useRefresh } from './useRefresh';
import { useTilesInRow } from './useTilesInRow';

type PagedListProps<Item> = Omit<
  FlashListProps<Item>,
  'data' | 'refreshControl' | 'onRefresh' | 'refreshing' | 'onEndReached' | 'ListEmptyComponent' | 'ListFooterComponent'
> & {
  data: readonly Item[];
  load: LoadPage;
  /** The words that `data` has been searched for. What is found shows from its beginning. */
  filter?: string;
  /** Square pictures side by side, over the whole width; below a header as wide as that. */
  isGrid?: boolean;
  /** The last page there is. */
  maxPage?: number;
  /** The last page in `data`, where others begin it anew behind the list. */
  page?: number;
  /** Puts the items into sections under these headings. */
  headingOf?: (item: Item, now: Date) => string;
  emptyText: string;
  emptyIcon?: IconName;
  /** What can be done about an empty list. Without `onPress` it is loaded again. */
  emptyAction?: { title: string; onPress?: () => void };
  failedText?: string;
  /** How many shapes show that the first page is loading. */
  placesHeld?: number;
  /** Follows the last item. */
  footer?: ReactNode;
  /** Stands at the end of the list in whatever state it is. */
  end?: ReactNode;
};

const keyOf = (item: unknown, place: number) => String(idOf(item) ?? place);

/** A list of any length that loads itself page by page. For a search that loads anew give it another `key`. */
export function PagedList<Item>({
  data,
  load,
  filter,
  isGrid = false,
  maxPage = 1,
  page: heldPage,
  headingOf,
  emptyText,
  emptyIcon,
  emptyAction,
  failedText = messages.unableToLoadContent,
  placesHeld,
  footer = null,
  end,
  keyExtractor = keyOf,
  renderItem,
  onScroll,
  contentContainerStyle,
  ...rest
}: PagedListProps<Item>) {
  const { state, page, refresh, retry, loadNext } = usePages(load, maxPage, heldPage);
  const now = useNow();
  const sections = headingOf && toSections(data, item => headingOf(item, now));
  const headings = new Map(sections?.map(({ key, data: [first] }) => [first, key]));
  const failed = <Notice icon="cloud-off" text={failedText} action={labels.retry} onPress={retry} />;
  const isEmpty = data.length === 0;
  const room = useRoomBelow();
  const isWide = isGrid && !rest.ListHeaderComponent;
  const tilesInRow = useTilesInRow(isWide ? undefined : MAX_CONTENT_WIDTH);
  const list = useRef<FlashListRef<Item>>(null);
  // What is new at the top shows there, and moves nothing for those who read further down.
  const [isFurtherDown, setFurtherDown] = useState(false);
  const columns = rest.numColumns ?? (isGrid ? tilesInRow : 1);
  const shapes = isGrid ? 'tiles' : columns > 1 ? 'cells' : 'rows';

  return (
    <FlashList
      key={filter}
      // Beside a browser's scroll bar pictures can shrink until it goes, and without it grow until it comes back. Lists of wide
      // ones have none either.
      showsVerticalScrollIndicator={!isGrid}
      {...rest}
      numColumns={columns}
      ref={list}
      keyExtractor={keyExtractor}
      maintainVisibleContentPosition={{ disabled: !isFurtherDown }}
      onLoad={() => setFurtherDown(false)}
      onScroll={event => {
        setFurtherDown(event.nativeEvent.contentOffset.y > (list.current?.getFirstItemOffset() ?? 0));
        onScroll?.(event);
      }}
      data={sections?.flatMap(section => section.data) ?? data}
      renderItem={info => (
        <>
          {headings.has(info.item) ? <SectionHeader isQuiet title={headings.get(info.item)} /> : null}
          <Entry of={info.item} draw={() => renderItem?.(info)} />
        </>
      )}
      contentContainerStyle={[!isWide && styles.content, { paddingBottom: room + space.m }, contentContainerStyle]}
      refreshControl={useRefresh(refresh, { showsFailure: isEmpty })}
      onEndReached={isEmpty ? undefined : loadNext}
      ListEmptyComponent={
        state === 'loading' ? (
          <LoadingShapes of={shapes} count={placesHeld} tilesInRow={columns} />
        ) : state === 'failed' ? (
          failed
        ) : (
          <Notice
            icon={emptyIcon}
            text={emptyText}
            action={emptyAction?.title}
            onPress={emptyAction?.onPress ?? refresh}
          />
        )
      }
      ListFooterComponent={
        <>
          {isEmpty ? null : state === 'failed' && maxPage > 1 ? (
            failed
          ) : state === 'loading' && page > 1 ? (
            <LoadingShapes of={shapes} count={columns} tilesInRow={columns} />
          ) : (
            footer
          )}
          {end}
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  content: { width: '100%', maxWidth: MAX_CONTENT_WIDTH, alignSelf: 'center' },
});
