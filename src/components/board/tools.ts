import type { Change } from '@/reducers/slice';
import type { State } from '@/store';

/** Pen, eraser and hand as the store keeps them for all boards; what is null hasn't been chosen yet. */
export type Tools = State['lessonSession']['smartboardTool'];
export type ToolChange = Change<Tools>;
export type ChosenTools = { [Name in keyof Tools]: NonNullable<Tools[Name]> };

export const ERASER = '#00000000';

const usual = ['#000000', '#FF0000', '#FF8E00', '#FFE700', '#51FF00', '#00FFFF', '#003DFF', '#8600FF', '#FF00E7'].map(
  color => ({ color }),
);

/** The room's pen colours, or nine usual ones if it has none, and the one to begin with. */
export function paletteOf(strokeColors: readonly { color: string }[] | '' = '', index = 0) {
  const own = strokeColors && strokeColors[index];
  return own ? { colors: strokeColors, color: own.color } : { colors: usual, color: (usual[index] ?? usual[0]).color };
}

/** The colour as strokes carry it, with its opacity. */
export const inkOf = (color: string) => (color.length === 9 ? color : `${color}FF`);

export function widthsBetween(least: number, most: number, step: number) {
  const widths = [least];
  while (step > 0 && widths[widths.length - 1] + step <= most) widths.push(widths[widths.length - 1] + step);
  return widths;
}
