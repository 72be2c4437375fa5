import { useAppSelector } from '@/store';
import { SearchForm } from './SearchForm';
import { TeacherDeck } from './TeacherDeck';

/** Finds a teacher: says what kind is wanted, then goes through those found. */
export function ExplorePage({ onBack }: { /** Left out where nothing lies before the page. */ onBack?: () => void }) {
  const isSearching = useAppSelector(state => state.findTeacher.switchToSearch);
  // Another search or order begins at the first card.
  const search = useAppSelector(state => JSON.stringify(state.findTeacher.savedSearchCriteria.foundBy));
  return isSearching ? <SearchForm onBack={onBack} /> : <TeacherDeck key={search} onBack={onBack} />;
}
