/**
 * A record that others may edit, too: what was changed here since it was `loaded`, and the rest as it is `now`. Fields
 * `together` make sense only with each other; one that was `loaded` as null counts as changed here, whatever it is. Gives `mine` itself where others have changed nothing else.
 */
export function mergeChanges<Values extends object>(
  mine: Values,
  loaded: { [Name in keyof NoInfer<Values>]: NoInfer<Values>[Name] | null },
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
