import { lazy, type ComponentType } from 'react';
import { loadPart } from './loadPart';

/** The component of that name in a file which is loaded when it is first drawn, or before that by `preload`. */
export function lazily<Name extends string, Props extends object>(
  load: () => Promise<{ [Key in Name]: ComponentType<Props> }>,
  name: Name,
) {
  type Part = { default: ComponentType<Props> };
  let part: Part | undefined;
  const preload = async () => (part = { default: (await loadPart(load))[name] });
  // A promise would be awaited even when the part is there, and React hides everything around it meanwhile.
  const take = () => (part ? { then: (draw: (part?: Part) => void) => draw(part) } : preload());
  return Object.assign(lazy(take as typeof preload), { preload });
}
