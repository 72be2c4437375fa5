/**
 * What one person drew in one go. It is sent and stored as it is: phones and browsers all write and read this one layout.
 * Whoever passes it on may add fields; a new layout must leave the strokes of stored boards readable.
 */
export type Stroke = {
  /** Unique among all strokes of a board. */
  id: string;
  /** Who drew it, and so who can take it back. */
  user: string;
  /** "#RRGGBBAA"; a fully transparent stroke erases. */
  color: string;
  /** The line's, measured on the board it was drawn on. */
  width: number;
  /** That board's, in points. */
  size: [width: number, height: number];
  /** x and y in turns, from the top left of that board. */
  points: number[];
};

export type Area = { left: number; top: number; right: number; bottom: number };

const areNumbers = (list: unknown): list is number[] => Array.isArray(list) && list.length >= 2 && list.every(Number.isFinite);

/** Strokes come in from outside, and one that can't be painted would stop the whole board. */
export const isStroke = (record: Partial<Stroke>): record is Stroke =>
  typeof record.id === 'string' && typeof record.color === 'string' && /^#[\da-f]{8}$/i.test(record.color)
  && Number.isFinite(record.width) && record.width! > 0 && areNumbers(record.size) && record.size[0] > 0 && areNumbers(record.points) && record.points.length % 2 === 0;

export const isEraser = ({ color }: Stroke) => color.endsWith('00');

/** How much larger the stroke is on a board of this width. */
export const scaleOn = (width: number, { size }: Stroke) => width / size[0];

/** What the stroke covers on a board of this width. */
export function areaOn(width: number, stroke: Stroke): Area {
  const scale = scaleOn(width, stroke);
  const edge = stroke.width / 2;
  let left = Infinity, top = Infinity, right = -Infinity, bottom = -Infinity;
  for (let at = 0; at + 1 < stroke.points.length; at += 2) {
    const x = stroke.points[at], y = stroke.points[at + 1];
    left = Math.min(left, x);
    right = Math.max(right, x);
    top = Math.min(top, y);
    bottom = Math.max(bottom, y);
  }
  return { left: (left - edge) * scale, top: (top - edge) * scale, right: (right + edge) * scale, bottom: (bottom + edge) * scale };
}

/** The area around two others. */
export const unite = (one: Area, other: Area): Area =>
  ({ left: Math.min(one.left, other.left), top: Math.min(one.top, other.top), right: Math.max(one.right, other.right), bottom: Math.max(one.bottom, other.bottom) });

export const overlap = (one: Area, other: Area) => one.left < other.right && other.left < one.right && one.top < other.bottom && other.top < one.bottom;

/** Tenths are finer than any screen shows, and keep the record short. */
export const round = (value: number) => Math.round(value * 10) / 10;

/** Lengthens a stroke, without the points that lie closer together than `least`. */
export function addPoints(points: number[], more: readonly number[], least: number) {
  for (let at = 0; at < more.length; at += 2) {
    const x = round(more[at]), y = round(more[at + 1]);
    if (Math.hypot(x - points[points.length - 2], y - points[points.length - 1]) >= least) points.push(x, y);
  }
}
