import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { getNumOfColumns } from '@/utils/getNumOfColumns';
import { Text } from '@/components/basics/Text';
import { PagedList } from '@/components/list/PagedList';

/** The people whom a search has found, as a grid. */
export const FoundPeople = <Item,>(props: Omit<ComponentProps<typeof PagedList<Item>>, 'emptyText'>) => (
  <PagedList
    {...props}
    numColumns={getNumOfColumns()}
    emptyText={messages.couldNotFindMatchingResult}
    emptyIcon="search"
    footer={
      <Text kind="note" style={styles.end}>
        {labels.endReached}
      </Text>
    }
    keyboardShouldPersistTaps="handled"
  />
);

const styles = StyleSheet.create({ end: { padding: space.m, textAlign: 'center' } });
