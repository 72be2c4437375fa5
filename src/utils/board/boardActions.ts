/** What somebody does to the boards of a room, with the record that the annotation server stores and passes on. */
export type BoardAction = {
  event: (typeof boardEvents)[number]['event'];
  data: BoardRecord & {
    /** When it was done. What is done later has a greater number, whatever the clocks say. */
    at: number;
  };
};

export type BoardRecord = {
  subSessionId?: string | null;
  /** The stroke that is drawn or taken back. */
  id?: number | string;
  fileUrl?: string | null;
  noPhoto?: boolean;
  /** A board's place, or all boards as they were arranged. */
  order?: number | string | string[] | null;
  [field: string]: unknown;
};

/** How the server is told, and how it tells the others. Its history numbers the events in this order, from 1. */
export const boardEvents = [
  { event: 'draw', tell: 'server1', told: 'client1' },
  { event: 'undo', tell: 'server2', told: 'client2' },
  { event: 'clear', tell: 'server3', told: 'client3' },
  { event: 'image', tell: 'server5', told: 'client4' },
  { event: 'remove_sub', tell: 'serverremovesub', told: 'clientremovesub' },
  { event: 'arrange_sub_session', tell: 'serverarrange', told: 'clientarrange' },
] as const;

export type StoredAction = { action: number; action_data: string; order?: number | string | null };

/** After a later time than any clock shows nobody could draw any more: what is done next has a greater one. */
export const isMoment = (at: number) => Number.isFinite(at) && at < 1e15;

/** The history as actions, without what can't be read. Who didn't tell the time did it right after what stands before. */
export function readHistory(stored: readonly StoredAction[] | null | undefined) {
  let latest = 0;
  return (stored ?? []).flatMap((one): BoardAction[] => {
    try {
      const { action, action_data, order } = one;
      const data = { at: latest + 1, order, ...(JSON.parse(action_data) as BoardRecord) };
      if (isMoment(data.at)) latest = Math.max(latest, data.at);
      return [{ event: boardEvents[action - 1].event, data }];
    } catch {
      return [];
    }
  });
}
