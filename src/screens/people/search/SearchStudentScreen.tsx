import { searchStudentsByName } from '@/actions/people/profile';
import { useHeldPages } from '@/components/list/useHeldPages';
import { FoundPeople } from '@/components/people/FoundPeople';
import { StudentCell } from '@/components/people/StudentCell';
import { labels } from '@/i18n/labels';
import type { SceneProps } from '@/utils/navigation';
import { NameSearch } from './NameSearch';

type Params = SceneProps<'searchStudentScreen'>['route']['params'];

/** Finds students by their names, for a teacher who wants to add one. */
export const SearchStudentScreen = ({ route: { params } }: SceneProps<'searchStudentScreen'>) => (
  <NameSearch term={params.q} placeholder={labels.searchForStudent}>
    {term => <Students {...params} q={term} />}
  </NameSearch>
);

function Students({ q, ...profile }: Params & { q: string }) {
  const found = useHeldPages(page => searchStudentsByName({ q, page }));
  return (
    <FoundPeople
      {...found}
      renderItem={({ item }) => <StudentCell item={item} hasLessonCount={false} {...profile} />}
    />
  );
}
