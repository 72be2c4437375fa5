import { reloadAppAsync } from 'expo';
import { readItem, removeItem, saveItem } from './storage';

const RESTARTED = 'restarted';

/** Begins the app anew. */
export async function restart() {
  await saveItem(RESTARTED, 'true');
  await reloadAppAsync();
}

/** Whether the app has begun anew by itself. Asked once: phones then tell again by which link it was launched. */
export async function hasRestarted() {
  const isMarked = Boolean(await readItem(RESTARTED));
  if (isMarked) await removeItem(RESTARTED);
  return isMarked;
}
