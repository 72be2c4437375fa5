import { resetSearchResultState, wizardFindByName } from '@/actions/people/findTeacherByName';
import { FoundPeople } from '@/components/people/FoundPeople';
import { TeacherCell } from '@/components/people/TeacherCell';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import type { SceneProps } from '@/utils/navigation';
import { NameSearch } from './NameSearch';

/** Finds teachers and schools by their names. */
export function WizardResultScreen({
  route: {
    params: { q: term, isSearchSchoolOnly, shouldPromptAddRelation },
  },
}: SceneProps<'wizardResultScreen'>) {
  const dispatch = useAppDispatch();
  const { filteredTeacherList, organisationList, page, maxPage } = useAppSelector(
    state => state.findTeacher.searchResult,
  );
  return (
    <NameSearch
      term={term}
      isSearched
      placeholder={isSearchSchoolOnly ? labels.searchForSchool : labels.searchTeacher}
      reset={resetSearchResultState}
    >
      {q => (
        <FoundPeople
          data={[...organisationList, ...filteredTeacherList]}
          keyExtractor={item => ('organisation_status_id' in item ? `school ${item.id}` : String(item.id))}
          load={wanted => dispatch(wizardFindByName({ q, page: wanted, isSearchSchoolOnly }))}
          page={page}
          maxPage={maxPage}
          renderItem={({ item }) => <TeacherCell item={item} shouldPromptAddRelation={shouldPromptAddRelation} />}
        />
      )}
    </NameSearch>
  );
}
