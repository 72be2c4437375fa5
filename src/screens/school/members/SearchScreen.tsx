import { useState } from 'react';
import { request } from '@/actions/request';
import { searchStudentByTerm } from '@/actions/school/members';
import { HeaderButton } from '@/components/screen/Header';
import { Notice } from '@/components/screen/Notice';
import { Screen } from '@/components/screen/Screen';
import { SearchHeader } from '@/components/screen/SearchHeader';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch } from '@/store';
import { isEmptyOrWhiteSpace } from '@/utils/form/checks';
import { back, open, type SceneProps } from '@/utils/navigation';

/** These words are English in every language. */
const PLACEHOLDER = 'Search for students';

/** Looks for a student of a school. */
export function SearchScreen({
  route: {
    params: { orgId },
  },
}: SceneProps<'searchScreen'>) {
  const dispatch = useAppDispatch();
  const [searchTerm, setSearchTerm] = useState('');
  const [missing, setMissing] = useState('');
  const search = async () => {
    if (isEmptyOrWhiteSpace(searchTerm)) return;
    const find = () => searchStudentByTerm({ orgId, searchTerm });
    const students = await dispatch(request(messages.somethingWrong, find));
    setMissing(students && !students.total ? searchTerm : '');
    if (students?.total) open('searchResultScreen', { orgId, searchTerm, students });
  };
  return (
    <Screen
      canScroll={false}
      header={
        <SearchHeader
          value={searchTerm}
          onChange={setSearchTerm}
          onSearch={search}
          right={<HeaderButton title={labels.cancel} onPress={back} />}
          placeholder={PLACEHOLDER}
        />
      }
    >
      <Notice
        icon="search"
        text={missing ? `Sorry, there is no matching result from '${missing}'` : labels.searchForStudent}
      />
    </Screen>
  );
}
