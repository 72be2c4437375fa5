/**
 * What only a phone and its services can bring about, brought about by hand in the browser build: from the console or
 * a test through `standIn`, or from the address line with `?link=`, `?opened=`, `?google=no` and `?wechat=no`.
 */
type Signals = { link: string; received: Record<string, unknown>; opened: Record<string, unknown> };

const listeners: { [Name in keyof Signals]: Set<(value: Signals[Name]) => void> } = {
  link: new Set(),
  received: new Set(),
  opened: new Set(),
};

export function listen<Name extends keyof Signals>(name: Name, listener: (value: Signals[Name]) => void) {
  listeners[name].add(listener);
  return () => {
    listeners[name].delete(listener);
  };
}

const tell =
  <Name extends keyof Signals>(name: Name) =>
  (value: Signals[Name]) =>
    listeners[name].forEach(listener => listener(value));

const query = new URLSearchParams(globalThis.location?.search);

export const standIn = {
  /** A link of the app is opened from elsewhere on the phone. */
  openLink: tell('link'),
  /** A push arrives with this additional data. */
  receivePush: tell('received'),
  /** The person opens a notification with this additional data. */
  openPush: tell('opened'),
  hasGoogleServices: query.get('google') !== 'no',
  hasWeChat: query.get('wechat') !== 'no',
  /** What launched the app: a link, or the additional data of a notification as JSON. */
  launchLink: query.get('link'),
  launchPush: query.get('opened'),
};

Object.assign(globalThis, { standIn });
