type Listener = (...news: never[]) => unknown;

/**
 * Servers pass on what people's apps send, whatever that is. What a listener of `socket` can't read is noted and dropped:
 * on phones it would end the app, and in the stand-in server that.
 */
export function dropUnreadable(socket: object) {
  const hearer = socket as { on: (event: string, listener: Listener) => unknown };
  const on = hearer.on.bind(socket);
  hearer.on = (event, listener) => {
    const hear = (...news: never[]) => {
      try {
        return listener.apply(socket, news);
      } catch (error) {
        console.warn(`dropped ${event}:`, error instanceof Error ? error.message : error);
      }
    };
    // By these `off` finds it, in the app and in Node.js.
    return on(event, Object.assign(hear, { fn: listener, listener }));
  };
}
