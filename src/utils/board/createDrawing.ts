import type { BoardAction, BoardRecord } from './boardActions';
import { changeInk, type Ink, type Line } from './ink';

export type Drawing = ReturnType<typeof createDrawing>;

/** Holds the ink of one board, which outlives the view that paints it. What `user` does goes to `act`, and comes back through `change`. */
export function createDrawing(user: string, act: (event: BoardAction['event'], data: BoardRecord) => void) {
  const ink: Ink = { strokes: [], seen: new Set(), clearedAt: 0 };
  const listeners = new Set<() => void>();
  const lastOwn = () => ink.strokes.findLast(stroke => stroke.user === user);

  return {
    getStrokes: () => ink.strokes,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    change(actions: readonly BoardAction[]) {
      changeInk(ink, actions);
      listeners.forEach(listener => listener());
    },
    draw: (line: Line) => act('draw', { ...line, user, id: `${user}-${Date.now()}` }),
    canUndo: () => !!lastOwn(),
    /** Takes back the user's own last stroke. */
    undo: () => act('undo', { id: lastOwn()?.id }),
    clear: () => act('clear', {}),
  };
}
