import { useAppSelector } from '@/store';
import { SearchForm } from './SearchForm';
import { TeacherDeck } from './TeacherDeck';

/** Finds a teacher: says what kind is wanted, then goes through those found. */
export function ExplorePage() {
  const isSearching = useAppSelector(state => state.findTeacher.switchToSearch);
  // Another search or order begins at the first card.
  const search = useAppSelector(state => JSON.stringify(state.findTeacher.savedSearchCriteria.foundBy));
  return isSearching ? <SearchForm /> : <TeacherDeck key={search} />;
}
