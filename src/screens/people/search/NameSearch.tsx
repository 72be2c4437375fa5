import { Fragment, useState, type ReactNode } from 'react';
import { Notice } from '@/components/screen/Notice';
import { Screen } from '@/components/screen/Screen';
import { SearchHeader } from '@/components/screen/SearchHeader';
import { messages } from '@/i18n/messages';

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
      header={
        <SearchHeader value={typed} onChange={setTyped} onSearch={submit} right={null} placeholder={placeholder} />
      }
    >
      {search.term ? (
        <Fragment key={search.key}>{children(search.term)}</Fragment>
      ) : (
        <Notice icon="search" text={messages.couldNotFindMatchingResult} />
      )}
    </Screen>
  );
}
