import { useRef } from 'react';
import { searchStudentByTerm } from '@/actions/school/members';
import { useHeldPages } from '@/components/list/useHeldPages';
import { FoundPeople } from '@/components/people/FoundPeople';
import { StudentCell } from '@/components/people/StudentCell';
import { LogoHeader } from '@/components/screen/LogoHeader';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import type { SceneProps } from '@/utils/navigation';

/** The students of a school whom a search has found. */
export function SearchResultScreen({
  route: {
    params: { students, ...search },
  },
}: SceneProps<'searchResultScreen'>) {
  const isNew = useRef(true);
  const found = useHeldPages(async page => {
    if (!isNew.current) return searchStudentByTerm({ ...search, page });
    isNew.current = false;
    return students;
  });
  return (
    <Screen canScroll={false} header={<LogoHeader title={labels.searchResult} />}>
      <FoundPeople
        {...found}
        renderItem={({ item }) => <StudentCell item={item} hasLessonCount={item.lessonCount > 0} hasLevelLine />}
      />
    </Screen>
  );
}
