import type { Thunk } from '@/store';

/**
 * For what one press turns on and the next one off, such as hearts. What was pressed last shows at once, and the server is
 * asked for one change after the other until it agrees. A press that comes meanwhile leaves that to the first. `send` turns
 * the thing `id` on or off and gives whether it is on then; if the last wish fails, what the server had before shows again.
 */
export function wishes() {
  const wanted = new Map<string, boolean>();
  return (
      id: number,
      isOn: boolean,
      show: (isOn: boolean) => void,
      send: (isOn: boolean) => Promise<boolean>,
    ): Thunk<Promise<void>> =>
    async (_, getState) => {
      show(isOn);
      const key = `${getState().auth.session} ${id}`;
      const isOnItsWay = wanted.has(key);
      wanted.set(key, isOn);
      if (isOnItsWay) return;
      let held = !isOn;
      let sent: boolean | undefined;
      try {
        while (sent !== wanted.get(key)) {
          sent = wanted.get(key)!;
          try {
            held = await send(sent);
          } catch (failure) {
            // Where something else is wanted by now, that is sent next, whatever became of this.
            if (sent === wanted.get(key)) throw failure;
          }
        }
      } finally {
        wanted.delete(key);
        show(held);
      }
    };
}
