import { isStroke, type Stroke } from './strokes';

export type Drawing = ReturnType<typeof createDrawing>;

/** The strokes of one board, oldest first. They outlive the view that paints them. */
export function createDrawing() {
  const strokes = new Map<string, Stroke>();
  const listeners = new Set<() => void>();
  let list: readonly Stroke[] | undefined;
  const tell = () => {
    list = undefined;
    listeners.forEach(listener => listener());
  };
  const remove = (id: unknown) => { if (strokes.delete(id as string)) tell(); };

  return {
    getStrokes: () => list ??= [...strokes.values()],
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => { listeners.delete(listener); };
    },
    /** The board's history repeats what has just arrived. It knows the order, so what comes again moves to the end. */
    add(record: object) {
      if (!isStroke(record)) return;
      const stroke = strokes.get(record.id) ?? record;
      strokes.delete(record.id);
      strokes.set(record.id, stroke);
      tell();
    },
    remove,
    clear() {
      strokes.clear();
      tell();
    },
    canUndo(user: string) {
      for (const stroke of strokes.values()) if (stroke.user === user) return true;
      return false;
    },
    /** Takes back the person's own last stroke and answers its id. */
    undo(user: string) {
      const id = [...strokes.values()].filter(stroke => stroke.user === user).at(-1)?.id;
      remove(id);
      return id;
    },
  };
}
