import { useState } from 'react';
import { searchAllByName } from '@/actions/account/staff';
import { PagedList } from '@/components/list/PagedList';
import { useHeldPages } from '@/components/list/useHeldPages';
import { Screen } from '@/components/screen/Screen';
import { SearchBar } from '@/components/form/SearchBar';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { FoundUserRow } from './FoundUserRow';

/** Lets the staff find an account, to act or chat with it. */
export function LoginAsScreen() {
  const [name, setName] = useState('');
  const [search, setSearch] = useState({ key: 0, name: '' });

  return (
    <Screen title={labels.search} canScroll={false}>
      <SearchBar
        value={name}
        onChange={setName}
        onSubmitEditing={() => name && setSearch({ key: search.key + 1, name })}
        autoFocus
      />
      {search.name ? <Found key={search.key} name={search.name} /> : null}
    </Screen>
  );
}

const Found = ({ name }: { name: string }) => (
  <PagedList
    {...useHeldPages(
      page => searchAllByName({ name, page }),
      ({ ID }) => ID,
    )}
    keyExtractor={({ ID }) => String(ID)}
    emptyText={fillIn(labels.noMatchingResultFrom, name)}
    emptyIcon="search"
    failedText={labels.failedToGetUserList}
    keyboardShouldPersistTaps="handled"
    renderItem={({ item }) => <FoundUserRow user={item} />}
  />
);
