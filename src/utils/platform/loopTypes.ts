import type { ViewProps } from 'react-native';

export type LoopProps = ViewProps & {
  /** How long it takes each time. */
  milliseconds: number;
  /** When each value is reached, from 0 to 1; without it they are evenly apart. */
  stops?: readonly number[];
  opacity?: readonly number[];
  /** How far it stands to the right. */
  x?: readonly number[];
  degrees?: readonly number[];
};

export const evenStops = (values: readonly number[] = []) => values.map((_, place) => place / (values.length - 1));
