import { toSections } from '@/utils/lists';

type Named = { FirstName?: string | null; LastName?: string | null };

/** Who has no last name stands under the first one. */
const sortingName = ({ FirstName, LastName }: Named) => [LastName, FirstName].filter(Boolean).join(' ');

function letterOf(person: Named) {
  const letter = sortingName(person).charAt(0).toUpperCase();
  return /^[A-Z]$/.test(letter) ? letter : '#';
}

/** People under the first letters of their last names. Names that begin with another character come first, under "#". */
export const byLastName = <Person extends Named>(people: readonly Person[] = []) =>
  toSections(
    people.toSorted((one, other) => sortingName(one).localeCompare(sortingName(other))),
    letterOf,
  ).toSorted((one, other) => (one.key < other.key ? -1 : 1));
