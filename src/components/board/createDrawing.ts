import { isStroke, type Stroke } from './strokes';

export type Drawing = ReturnType<typeof createDrawing>;

/** The strokes of one board, oldest first. They outlive the view that paints them. */
export function createDrawing() {
  let strokes: readonly Stroke[] = [];
  const listeners = new Set<() => void>();
  const replace = (next: readonly Stroke[]) => {
    strokes = next;
    listeners.forEach(tell => tell());
  };
  const remove = (id: unknown) => replace(strokes.filter(stroke => stroke.id !== id));

  return {
    getStrokes: () => strokes,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => { listeners.delete(listener); };
    },
    /** A stroke that is there already isn't drawn again: the board's history repeats what has just arrived. */
    add(record: object) {
      if (isStroke(record) && !strokes.some(({ id }) => id === record.id)) replace([...strokes, record]);
    },
    remove,
    clear: () => replace([]),
    /** Takes back the person's own last stroke and answers its id. */
    undo(user: string) {
      const id = strokes.filter(stroke => stroke.user === user).at(-1)?.id;
      if (id !== undefined) remove(id);
      return id;
    },
  };
}
