import type { BoardAction } from './boardActions';

/** One page of the smartboard. */
export type Board = {
  /** Closed by somebody else, it stays until the user has said whether to save it. */
  state: 'open' | 'closed' | 'gone';
  /** The downloaded background on the phone, and its address on the server. */
  photoUrl: string;
  remoteUrl: string;
  /** A blank page. */
  noPhoto: boolean;
  /** Its place; without one, the number before the "_" of its id counts. */
  order: number | string | null;
};

export const newBoard: Board = { state: 'open', photoUrl: '', remoteUrl: '', noPhoto: false, order: null };

export type Boards = {
  /** By the boards' ids. */
  annotationSessions: Record<string, Board>;
  /** The boards as somebody last put them in order. */
  arrangement: { order: string[]; at: number };
  /** Whether the history is here. */
  isLoaded: boolean;
};

export const noBoards: Boards = { annotationSessions: {}, arrangement: { order: [], at: 0 }, isLoaded: false };

/**
 * Adds, closes and arranges boards. In whatever order the actions come, and however often, the same boards are open.
 * Without any the history is here.
 */
export function changeBoards(boards: Boards, actions: readonly BoardAction[]) {
  if (!actions.length) boards.isLoaded = true;
  const known = new Set(Object.keys(boards.annotationSessions));
  for (const {
    event,
    data: { subSessionId, fileUrl, noPhoto, order, at },
  } of actions) {
    if (Array.isArray(order)) {
      const last = boards.arrangement;
      if (at > last.at || (at === last.at && String(order) > String(last.order))) boards.arrangement = { order, at };
    } else if (subSessionId) {
      const board = (boards.annotationSessions[subSessionId] ??= { ...newBoard });
      if (fileUrl) board.remoteUrl = fileUrl;
      if (noPhoto) board.noPhoto = true;
      if (event === 'image') board.order ??= order ?? null;
      if (event === 'remove_sub' && board.state === 'open') board.state = known.has(subSessionId) ? 'closed' : 'gone';
    }
  }
}

/** The boards that have a tab, in the order of the tabs. */
export function shownBoards({ annotationSessions, arrangement: { order } }: Boards) {
  const placeOf = (id: string) =>
    order.includes(id)
      ? order.indexOf(id)
      : order.length + (Number(annotationSessions[id].order) || Number.parseInt(id, 10));
  return Object.keys(annotationSessions)
    .filter(id => annotationSessions[id].state !== 'gone')
    .sort((one, other) => placeOf(one) - placeOf(other) || (one < other ? -1 : 1));
}
