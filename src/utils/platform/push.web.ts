import { settings } from '@/constants/settings';
import { labels } from '@/i18n/labels';
import { formatStringWithISODateSubstring } from '@/utils/notifications';
import { getAppLocaleCodeForApi } from '@/utils/place/region';
import { makeid } from '@/utils/random';
import type { PushData, PushListeners } from './pushTypes';
import { listen, standIn } from './standIn';

export const isGooglePlayServicesAvailable = async () => standIn.hasGoogleServices;

let isShownInFront = true;
export const showPushesInFront = (isShown: boolean) => {
  isShownInFront = isShown;
};

/** Pushes come from `standIn` and from the stand-in server: as Getui's without Google services, else as OneSignal's. */
export function startPush({ onPlayerId, onGetuiId, onReceived, onOpened, onGetuiMessage }: PushListeners) {
  const { hasGoogleServices: hasGoogle, launchPush } = standIn;
  const id = (localStorage.pushId ??= makeid() + makeid()) as string;
  const stops = [
    listen('received', data => (hasGoogle ? onReceived(data) : onGetuiMessage())),
    listen('opened', hasGoogle ? onOpened : onGetuiMessage),
    // What was sent while the connection was broken never comes.
    hearServer(id, () => onGetuiMessage()),
  ];
  void globalThis.Notification?.requestPermission();
  queueMicrotask(() => {
    onPlayerId(id);
    if (!hasGoogle) onGetuiId(id);
    if (launchPush) standIn.openPush(JSON.parse(launchPush));
  });
  return () => stops.forEach(stop => stop());
}

function hearServer(id: string, onReturn: () => void) {
  const address = `${settings.chatServerUrl.dev}/stand-in/pushes/${id}?lang=${getAppLocaleCodeForApi()}`;
  const pushes = new EventSource(address);
  pushes.onmessage = ({ data: push }) => {
    const { text, data } = JSON.parse(push) as { text: string; data: PushData };
    standIn.receivePush(data);
    if (isShownInFront || document.hidden) show(text, data);
  };
  pushes.onopen = () => {
    pushes.onopen = onReturn;
  };
  return () => pushes.close();
}

/** As a notification of the browser, if the person has allowed those. */
function show(text: string, data: PushData) {
  if (globalThis.Notification?.permission !== 'granted') return;
  const notification = new Notification(labels.lumaris, { body: formatStringWithISODateSubstring(text) });
  notification.onclick = () => {
    window.focus();
    standIn.openPush(data);
  };
}
