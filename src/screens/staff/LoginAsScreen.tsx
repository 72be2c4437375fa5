import { useState } from 'react';
import { searchAllByName } from '@/actions/account/staff';
import type { FoundUser } from '@/api/profile';
import { PagedList } from '@/components/list/PagedList';
import { Screen } from '@/components/screen/Screen';
import { SearchBar } from '@/components/form/SearchBar';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { useAppDispatch } from '@/store';
import { FoundUserRow } from './FoundUserRow';

/** Lets the staff find an account, to act or chat with it. */
export function LoginAsScreen() {
  const dispatch = useAppDispatch();
  const [name, setName] = useState('');
  const [search, setSearch] = useState({ key: 0, name: '' });
  const [found, setFound] = useState({ users: [] as FoundUser[], maxPage: 1 });

  const submit = () => {
    if (!name) return;
    setFound({ users: [], maxPage: 1 });
    setSearch({ key: search.key + 1, name });
  };
  const load = (page: number) =>
    dispatch(
      searchAllByName({ name: search.name, page }, ({ data, last_page }) =>
        setFound(({ users, maxPage }) =>
          page === 1 ? { users: data, maxPage: last_page } : { users: [...users, ...data], maxPage },
        ),
      ),
    );

  return (
    <Screen title={labels.search} canScroll={false}>
      <SearchBar value={name} onChange={setName} onSubmitEditing={submit} autoFocus />
      {search.name ? (
        <PagedList
          key={search.key}
          data={found.users}
          load={load}
          maxPage={found.maxPage}
          emptyText={fillIn(labels.noMatchingResultFrom, search.name)}
          emptyIcon="search"
          failedText={labels.failedToGetUserList}
          keyboardShouldPersistTaps="handled"
          renderItem={({ item }) => <FoundUserRow user={item} />}
        />
      ) : null}
    </Screen>
  );
}
