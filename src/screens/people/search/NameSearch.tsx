import { useEffect, useState, type ReactNode } from 'react';
import type { UnknownAction } from '@reduxjs/toolkit';
import { Notice } from '@/components/screen/Notice';
import { Screen } from '@/components/screen/Screen';
import { SearchHeader } from '@/components/screen/SearchHeader';
import { messages } from '@/i18n/messages';
import { useAppDispatch } from '@/store';

type NameSearchProps = {
  /** Stands in the field at first. */
  term?: string;
  /** The first term is searched for at once. */
  isSearched?: boolean;
  placeholder: string;
  /** What is found, whatever is typed since. */
  children: (term: string) => ReactNode;
  /** Forgets it, as each search begins without results. */
  reset: () => UnknownAction;
};

/** Finds people by their names. */
export function NameSearch({ term = '', isSearched = false, placeholder, children, reset }: NameSearchProps) {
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
        <Search key={search.key} reset={reset}>
          {children(search.term)}
        </Search>
      ) : (
        <Notice icon="search" text={messages.couldNotFindMatchingResult} />
      )}
    </Screen>
  );
}

function Search({ reset, children }: { reset: () => UnknownAction; children: ReactNode }) {
  const dispatch = useAppDispatch();
  useEffect(() => () => void dispatch(reset()), [dispatch, reset]);
  return children;
}
