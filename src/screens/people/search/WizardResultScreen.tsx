import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { resetSearchResultState, wizardFindByName } from '@/actions/people/findTeacherByName';
import { PagedList } from '@/components/list/PagedList';
import { TeacherCell } from '@/components/people/TeacherCell';
import { Screen } from '@/components/screen/Screen';
import { SearchHeader } from '@/components/screen/SearchHeader';
import { Text } from '@/components/basics/Text';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { getNumOfColumns } from '@/utils/getNumOfColumns';
import type { SceneProps } from '@/utils/navigation';

/** Finds teachers and schools by their names. */
export function WizardResultScreen({
  route: {
    params: { q = '', isSearchSchoolOnly, shouldPromptAddRelation },
  },
}: SceneProps<'wizardResultScreen'>) {
  const dispatch = useAppDispatch();
  const { filteredTeacherList, organisationList, page, maxPage } = useAppSelector(
    state => state.findTeacher.searchResult,
  );
  const [term, setTerm] = useState(q);
  const [search, setSearch] = useState({ key: 0, q });
  useEffect(
    () => () => {
      dispatch(resetSearchResultState());
    },
    [dispatch],
  );

  const submit = () => {
    if (term) setSearch({ key: search.key + 1, q: term });
  };
  return (
    <Screen
      canScroll={false}
      header={<SearchHeader value={term} onChange={setTerm} onSearch={submit} placeholder={labels.searchTeacher} />}
    >
      {search.q ? (
        <PagedList
          key={search.key}
          data={[...organisationList, ...filteredTeacherList]}
          keyExtractor={item => ('organisation_status_id' in item ? `school ${item.id}` : String(item.id))}
          numColumns={getNumOfColumns()}
          load={page => dispatch(wizardFindByName({ q: search.q, page, isSearchSchoolOnly }))}
          page={page}
          maxPage={maxPage}
          emptyText={messages.couldNotFindMatchingResult}
          emptyIcon="search"
          footer={
            <Text kind="note" style={styles.end}>
              {labels.endReached}
            </Text>
          }
          keyboardShouldPersistTaps="handled"
          renderItem={({ item }) => <TeacherCell item={item} shouldPromptAddRelation={shouldPromptAddRelation} />}
        />
      ) : null}
    </Screen>
  );
}

const styles = StyleSheet.create({ end: { padding: space.m, textAlign: 'center' } });
