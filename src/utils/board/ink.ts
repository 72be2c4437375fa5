import type { BoardAction } from './boardActions';

export type Line = {
  /** "#RRGGBBAA"; a fully transparent stroke erases. */
  color: string;
  /** The line's, measured on the board it was drawn on. */
  width: number;
  /** That board's, in points. */
  size: [width: number, height: number];
  /** x and y in turns, from the top left of that board. */
  points: number[];
};

/**
 * What one person drew in one go. It is sent and stored as it is: phones and browsers all write and read this one layout.
 * Whoever passes it on may add fields; a new layout must leave the strokes of stored boards readable.
 */
export type Stroke = Line & {
  /** Unique among all strokes of a board. */
  id: string;
  /** Who drew it, and so who can take it back. */
  user: string;
  /** When it was finished: later strokes lie higher. */
  at: number;
};

const areNumbers = (list: unknown): list is number[] =>
  Array.isArray(list) && list.length >= 2 && list.every(Number.isFinite);

/** Strokes come in from outside, and one that can't be painted would stop the whole board. */
export const isStroke = (record: { [Field in keyof Stroke]?: unknown }): record is Stroke =>
  typeof record.id === 'string' &&
  typeof record.color === 'string' &&
  /^#[\da-f]{8}$/i.test(record.color) &&
  Number.isFinite(record.width) &&
  Number(record.width) > 0 &&
  areNumbers(record.size) &&
  record.size[0] > 0 &&
  areNumbers(record.points) &&
  record.points.length % 2 === 0;

/** What is drawn on one board. */
export type Ink = {
  /** From the lowest to the topmost. */
  strokes: Stroke[];
  /** Ids of all strokes that came or were taken back. None comes again. */
  seen: Set<unknown>;
  /** All until then was erased. */
  clearedAt: number;
};

/** Draws, takes back and erases. In whatever order the actions come, and however often, the same strokes are left. */
export function changeInk(ink: Ink, actions: readonly BoardAction[]) {
  for (const { event, data } of actions) {
    if (event === 'draw' && !ink.seen.has(data.id) && data.at > ink.clearedAt && isStroke(data))
      ink.strokes.splice(placeOf(data, ink.strokes), 0, data);
    if (event === 'undo') ink.strokes = ink.strokes.filter(({ id }) => id !== data.id);
    if (event !== 'clear') {
      ink.seen.add(data.id);
    } else if (data.at > ink.clearedAt) {
      ink.clearedAt = data.at;
      ink.strokes = ink.strokes.filter(({ at }) => at > data.at);
    }
  }
}

/** Above all that is older. Of two at the same time, the ids decide. */
function placeOf(stroke: Stroke, strokes: readonly Stroke[]) {
  let place = 0;
  for (let end = strokes.length; place < end;) {
    const middle = (place + end) >> 1,
      { at, id } = strokes[middle];
    if (at > stroke.at || (at === stroke.at && id > stroke.id)) end = middle;
    else place = middle + 1;
  }
  return place;
}
