import { resetSearchStudentListState, searchStudentsByName } from '@/actions/people/searchStudentsByName';
import { FoundPeople } from '@/components/people/FoundPeople';
import { StudentCell } from '@/components/people/StudentCell';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import type { SceneProps } from '@/utils/navigation';
import { NameSearch } from './NameSearch';

type Params = SceneProps<'searchStudentScreen'>['route']['params'];

/** Finds students by their names, for a teacher who wants to add one. */
export const SearchStudentScreen = ({ route: { params } }: SceneProps<'searchStudentScreen'>) => (
  <NameSearch term={params.q} placeholder={labels.searchForStudent} reset={resetSearchStudentListState}>
    {term => <Students {...params} q={term} />}
  </NameSearch>
);

function Students({ q, ...profile }: Params & { q: string }) {
  const dispatch = useAppDispatch();
  const { list, page, maxPage } = useAppSelector(state => state.lumarisProfile.searchStudentList);
  return (
    <FoundPeople
      data={list}
      load={page => dispatch(searchStudentsByName({ q, page }))}
      page={page}
      maxPage={maxPage}
      renderItem={({ item }) => <StudentCell item={item} hasLessonCount={false} {...profile} />}
    />
  );
}
