/** A record as it was loaded; a field is null once what becomes of it is decided here. */
export type Loaded<Values> = { [Name in keyof Values]: Values[Name] | null };

/**
 * What counts as loaded when `mine` goes to a server that has it as it is `now`: what was changed here stays decided here,
 * for it may arrive without an answer.
 */
export const loadedBeside = <Values extends object>(mine: Values, now: Loaded<NoInfer<Values>>) =>
  Object.fromEntries(
    Object.entries(now).map(([name, value]) => [name, value === mine[name as keyof Values] ? value : null]),
  ) as Loaded<Values>;

/**
 * A record that others may edit, too: what was changed here since it was `loaded`, and the rest as it is `now`. Fields
 * `together` make sense only with each other; one that was `loaded` as null counts as changed here, whatever it is. Gives `mine` itself where others have changed nothing else.
 */
export function mergeChanges<Values extends object>(
  mine: Values,
  loaded: Loaded<NoInfer<Values>>,
  now: NoInfer<Values>,
  together: readonly (keyof NoInfer<Values>)[] = [],
): Values {
  const names = Object.keys(mine) as (keyof Values)[];
  const isChanged = (name: keyof Values) => mine[name] !== loaded[name];
  const taken = names.filter(
    name => mine[name] !== now[name] && !(together.includes(name) ? together.some(isChanged) : isChanged(name)),
  );
  return taken.length ? { ...mine, ...Object.fromEntries(taken.map(name => [name, now[name]])) } : mine;
}
