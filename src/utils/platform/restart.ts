import { reloadAppAsync } from 'expo';
import { openedAtRestart } from './credentials';
import type { PushData } from './pushTypes';

/** A link or a notification that somebody has opened, if any. */
export type Opened = { url?: string | null; push?: PushData };

const opened: Opened = {};
let reload: Promise<void> | undefined;

/** Begins the app anew, which then takes in what was opened. Phones may tell of that only after the app has come to the front. */
export async function restart(more: Opened) {
  await openedAtRestart.save(JSON.stringify(Object.assign(opened, more)));
  await (reload ??= reloadAppAsync());
}

/** What was opened as the app began anew by itself; null if it didn't. Asked once: phones then tell again by which link it was launched. */
export async function takeOpened(): Promise<Opened | null> {
  const opened = await openedAtRestart.read();
  if (opened) await openedAtRestart.remove();
  return JSON.parse(opened ?? 'null');
}
