import { lazy, type ComponentType } from 'react';
import { loadPart } from './loadPart';

/** The component of that name in a file which is loaded when it is first drawn. */
export const lazily = <Name extends string, Props extends object>(
  load: () => Promise<{ [Key in Name]: ComponentType<Props> }>,
  name: Name,
) => lazy(async () => ({ default: (await loadPart(load))[name] }));
