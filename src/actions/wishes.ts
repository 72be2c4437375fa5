import type { Thunk } from '@/store';

/**
 * For what one press turns on and the next one off, such as hearts. Their screens show at once what was pressed last; the
 * server is asked for one change after the other until it agrees. A press that comes meanwhile leaves that to the first.
 * `send` turns the thing `id` on or off.
 */
export function wishes() {
  const wanted = new Map<string, boolean>();
  return (id: number, isOn: boolean, send: (isOn: boolean) => Promise<unknown>): Thunk<Promise<void>> =>
    async (_, getState) => {
      const key = `${getState().auth.session} ${id}`;
      const isOnItsWay = wanted.has(key);
      wanted.set(key, isOn);
      if (isOnItsWay) return;
      try {
        for (let next = isOn; next === wanted.get(key); next = !next) await send(next);
      } finally {
        wanted.delete(key);
      }
    };
}
