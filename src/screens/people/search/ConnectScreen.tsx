import { useState } from 'react';
import { Notice } from '@/components/screen/Notice';
import { Screen } from '@/components/screen/Screen';
import { SearchHeader } from '@/components/screen/SearchHeader';
import { WIZARD_TYPE } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { isEmptyOrWhiteSpace } from '@/utils/form/checks';
import { open } from '@/utils/navigation';

/** Asks for the name of a teacher or a school. */
export function ConnectScreen() {
  const [searchTerm, setSearchTerm] = useState('');
  const search = () => {
    if (!isEmptyOrWhiteSpace(searchTerm))
      open('wizardResultScreen', { searchType: WIZARD_TYPE.BY_NAME, q: searchTerm });
  };
  return (
    <Screen
      canScroll={false}
      header={
        <SearchHeader
          value={searchTerm}
          onChange={setSearchTerm}
          onSearch={search}
          placeholder={labels.searchForTeacherAndSchool}
        />
      }
    >
      <Notice icon="search" text={labels.searchForTeacherAndSchool} />
    </Screen>
  );
}
