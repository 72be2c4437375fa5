type Name = string | null | undefined;

const chinese = /[\u3400-\u9fbf]/;
const chineseOrJapanese = /[\u3040-\u30ff\u3400-\u4dbf\u4e00-\u9fff\uf900-\ufaff\uff66-\uff9f]/;

export const isChineseChar = (text: string) => chinese.test(text);

/** Names written in this script stand family name first, without a space. */
const joinedBy =
  (script: RegExp, shorten = (lastName: string) => lastName) =>
  (firstName: Name, lastName: Name) => {
    if (!firstName || !lastName) return firstName || lastName || '';
    return script.test(firstName) && script.test(lastName) ? lastName + firstName : `${firstName} ${shorten(lastName)}`;
  };

export const formatName = joinedBy(chinese);
export const getFullname = joinedBy(chineseOrJapanese);

const solid = (name: string) => name.replace(/[\s,]/g, '');

/** Whether a name that the server has put together is made of these two, in whatever order. */
export const isNamed = (name: string, firstName: Name, lastName: Name) =>
  [`${firstName ?? ''}${lastName ?? ''}`, `${lastName ?? ''}${firstName ?? ''}`].map(solid).includes(solid(name));

/** "John S." */
export const formatShortName = joinedBy(chinese, ([initial]) => `${initial.toUpperCase()}.`);

/** The letters that stand for a person without a picture. */
export function getInitial({
  firstName,
  lastName,
  charLimit = 2,
}: {
  firstName: Name;
  lastName: Name;
  charLimit?: number;
}) {
  if (!firstName || !lastName) return [...(firstName || lastName || '')].slice(0, 1).join('');
  if (isChineseChar(lastName)) return lastName[0];
  return `${firstName} ${lastName}`
    .split(' ')
    .flatMap(word => [...word].slice(0, 1))
    .slice(0, charLimit)
    .join('');
}

/** The same for a name as it is written. */
export function initialsOf(name: string) {
  const [firstName, ...others] = name.trim().split(/\s+/);
  return getInitial({ firstName, lastName: others.join(' ') });
}
