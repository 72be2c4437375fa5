import type { PushListeners } from './pushTypes';
import { listen, standIn } from './standIn';

export const hasGoogleServices = async () => standIn.hasGoogleServices;

/** A browser shows no notifications of the app. */
export const showPushesInFront = (_isShown: boolean) => {};

/** Pushes come from `standIn`: as Getui's when it has no Google services, else as OneSignal's. */
export function startPush({ onPlayerId, onGetuiId, onReceived, onOpened, onGetuiMessage }: PushListeners) {
  const { hasGoogleServices: hasGoogle, launchPush } = standIn;
  const stops = [
    listen('received', data => (hasGoogle ? onReceived(data) : onGetuiMessage())),
    listen('opened', hasGoogle ? onOpened : onGetuiMessage),
  ];
  queueMicrotask(() => {
    onPlayerId('browser');
    if (!hasGoogle) onGetuiId('browser');
    if (launchPush) standIn.openPush(JSON.parse(launchPush));
  });
  return () => stops.forEach(stop => stop());
}
