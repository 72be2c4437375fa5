import { toSections } from '@/utils/lists';

type Named = { FirstName?: string | null; LastName?: string | null };

/** The letter of the first of these names that somebody has; "#" for other characters and without a name. */
function letterOf(...names: (string | null | undefined)[]) {
  const letter = names.find(Boolean)?.charAt(0).toUpperCase() ?? '';
  return /^[A-Z]$/.test(letter) ? letter : '#';
}

/** People under the letters of their first names. Both stand in the order in which they come. */
export const byFirstName = <Person extends Named>(people: readonly Person[]) =>
  toSections(people, ({ FirstName, LastName }) => letterOf(FirstName, LastName));

/** People under the letters of their last names, which stand in order, "#" before them. */
export const byLastName = <Person extends Named>(people: readonly Person[]) =>
  toSections(people, ({ FirstName, LastName }) => letterOf(LastName, FirstName)).sort((one, other) =>
    one.key < other.key ? -1 : 1,
  );

const lastNameOf = ({ LastName }: Named) => LastName ?? '';

/** People in the order of their last names, small letters after the capitals, under whatever these begin with. */
export const inOrderOfLastNames = <Person extends Named>(people: readonly Person[]) =>
  toSections(
    [...people].sort((one, other) =>
      lastNameOf(one) < lastNameOf(other) ? -1 : Number(lastNameOf(one) > lastNameOf(other)),
    ),
    person => lastNameOf(person).charAt(0),
  );
