import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { COLOR, MAX_CONTENT_WIDTH, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { Notice } from './Notice';
import { useRefresh } from './useRefresh';

type PagedListProps<Item> = Omit<FlashListProps<Item>, 'data' | 'refreshControl' | 'onRefresh' | 'refreshing' | 'onEndReached' | 'ListEmptyComponent' | 'ListFooterComponent'> & {
  data: readonly Item[];
  /** Brings page 1 when the list opens or is pulled down, then the next ones. It failed when it rejects or gives false. */
  load: (page: number) => Promise<unknown>;
  /** The last page there is. */
  maxPage?: number;
  emptyText: string;
};

/** A list of any length that loads itself page by page. For another search or filter give it another `key`. */
export function PagedList<Item>({ data, load, maxPage = 1, emptyText, contentContainerStyle, ...rest }: PagedListProps<Item>) {
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  const [page, setPage] = useState(0);
  const lastRequest = useRef(0);

  const bring = (wanted: number) => {
    const request = ++lastRequest.current;
    return load(wanted).then(answer => answer !== false, () => false).then(isDone => {
      if (request !== lastRequest.current) return;
      if (isDone) setPage(wanted);
      setState(isDone ? 'ready' : 'failed');
    });
  };
  const ask = (wanted: number) => {
    setState('loading');
    return bring(wanted);
  };

  const start = useEffectEvent(() => { bring(1); });
  useEffect(() => { start(); }, []);

  const waiting = <ActivityIndicator aria-label={labels.loading} color={COLOR.LUMARIS_RED} style={styles.waiting} />;
  const failed = <Notice icon="cloud-off" text={messages.unableToLoadContent} action={labels.retry} onPress={() => ask(page + 1)} />;
  const isEmpty = data.length === 0;

  return (
    <FlashList
      {...rest}
      data={data}
      contentContainerStyle={[styles.content, contentContainerStyle]}
      refreshControl={useRefresh(() => ask(1))}
      onEndReached={() => { if (state === 'ready' && page < maxPage) ask(page + 1); }}
      ListEmptyComponent={state === 'loading' ? waiting : state === 'failed' ? failed : <Notice text={emptyText} />}
      ListFooterComponent={isEmpty || state === 'ready' ? null : state === 'failed' ? failed : page > 0 ? waiting : null}
    />
  );
}

const styles = StyleSheet.create({
  content: { width: '100%', maxWidth: MAX_CONTENT_WIDTH, alignSelf: 'center' },
  waiting: { padding: space.l },
});
