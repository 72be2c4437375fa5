import type { Line } from '@/utils/board/ink';

export type Area = { left: number; top: number; right: number; bottom: number };

export const isEraser = ({ color }: Line) => color.endsWith('00');

/** How much larger the stroke is on a board of this width. */
export const scaleOn = (width: number, { size }: Line) => width / size[0];

/** What the stroke covers on a board of this width. */
export function areaOn(width: number, stroke: Line): Area {
  const scale = scaleOn(width, stroke);
  const edge = stroke.width / 2;
  let left = Infinity,
    top = Infinity,
    right = -Infinity,
    bottom = -Infinity;
  for (let at = 0; at + 1 < stroke.points.length; at += 2) {
    const x = stroke.points[at],
      y = stroke.points[at + 1];
    left = Math.min(left, x);
    right = Math.max(right, x);
    top = Math.min(top, y);
    bottom = Math.max(bottom, y);
  }
  return {
    left: (left - edge) * scale,
    top: (top - edge) * scale,
    right: (right + edge) * scale,
    bottom: (bottom + edge) * scale,
  };
}

/** The area around two others. */
export const unite = (one: Area, other: Area): Area => ({
  left: Math.min(one.left, other.left),
  top: Math.min(one.top, other.top),
  right: Math.max(one.right, other.right),
  bottom: Math.max(one.bottom, other.bottom),
});

export const overlap = (one: Area, other: Area) =>
  one.left < other.right && other.left < one.right && one.top < other.bottom && other.top < one.bottom;

/** Tenths are finer than any screen shows, and keep the record short. */
export const round = (value: number) => Math.round(value * 10) / 10;

/** Lengthens a stroke, without the points that lie closer together than `least`. */
export function addPoints(points: number[], more: readonly number[], least: number) {
  for (let at = 0; at < more.length; at += 2) {
    const x = round(more[at]),
      y = round(more[at + 1]);
    if (Math.hypot(x - points[points.length - 2], y - points[points.length - 1]) >= least) points.push(x, y);
  }
}
