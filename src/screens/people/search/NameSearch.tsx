import { Fragment, useState, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PagedList } from '@/components/list/PagedList';
import { Screen } from '@/components/screen/Screen';
import { SearchHeader } from '@/components/screen/SearchHeader';
import { Text } from '@/components/basics/Text';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { getNumOfColumns } from '@/utils/getNumOfColumns';

type NameSearchProps = {
  /** Stands in the field at first. */
  term?: string;
  /** The first term is searched for at once. */
  isSearched?: boolean;
  placeholder: string;
  /** What is found. Each search has results of its own, whatever is typed since. */
  children: (term: string) => ReactNode;
};

/** Finds people by their names. */
export function NameSearch({ term = '', isSearched = false, placeholder, children }: NameSearchProps) {
  const [typed, setTyped] = useState(term);
  const [search, setSearch] = useState({ key: 0, term: isSearched ? term : '' });
  const submit = () => {
    if (typed) setSearch({ key: search.key + 1, term: typed });
  };
  return (
    <Screen
      canScroll={false}
      header={<SearchHeader value={typed} onChange={setTyped} onSearch={submit} placeholder={placeholder} />}
    >
      {search.term ? <Fragment key={search.key}>{children(search.term)}</Fragment> : null}
    </Screen>
  );
}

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
