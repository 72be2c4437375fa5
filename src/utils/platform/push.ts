import { DeviceEventEmitter } from 'react-native';
import { GoogleSignin } from '@react-native-google-signin/google-signin';
import {
  OneSignal,
  type NotificationClickEvent,
  type NotificationWillDisplayEvent,
  type PushSubscriptionChangedState,
} from 'react-native-onesignal';
import { settings } from '@/constants/settings';
import { os } from './device';
import type { PushData, PushListeners } from './pushTypes';

/** Whether this is an Android phone with Google's services. */
export const isGooglePlayServicesAvailable = async () =>
  os === 'android' && GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: false }).catch(() => false);

let isShownInFront = true;

/** Whether notifications are also shown while the app is in front. */
export const showPushesInFront = (isShown: boolean) => {
  isShownInFront = isShown;
};

/** Registers for pushes: with OneSignal, and with Getui on Android phones without Google's services. Gives the function that stops listening. */
export function startPush(listeners: PushListeners) {
  const stops = [startOneSignal(listeners)];
  let isStopped = false;
  if (os === 'android') {
    void isGooglePlayServicesAvailable()
      .then(async has => {
        if (has || isStopped) return;
        stops.push(await startGetui(listeners));
      })
      .catch(() => console.warn('Getui could not be started.'));
  }
  return () => {
    isStopped = true;
    stops.forEach(stop => stop());
  };
}

function startOneSignal({ onPlayerId, onReceived, onOpened }: PushListeners) {
  if (!settings.oneSignalAppId) return () => {};
  const show = (event: NotificationWillDisplayEvent) => {
    if (!isShownInFront) event.preventDefault();
    onReceived(event.getNotification().additionalData as PushData | undefined);
  };
  const open = ({ notification }: NotificationClickEvent) =>
    onOpened(notification.additionalData as PushData | undefined);
  const register = ({ current }: PushSubscriptionChangedState) => {
    if (current.id) onPlayerId(current.id);
  };

  OneSignal.initialize(settings.oneSignalAppId);
  OneSignal.Notifications.addEventListener('foregroundWillDisplay', show);
  OneSignal.Notifications.addEventListener('click', open);
  OneSignal.User.pushSubscription.addEventListener('change', register);
  void OneSignal.Notifications.requestPermission(false);
  void OneSignal.User.pushSubscription.getIdAsync().then(id => {
    if (id) onPlayerId(id);
  });

  return () => {
    OneSignal.Notifications.removeEventListener('foregroundWillDisplay', show);
    OneSignal.Notifications.removeEventListener('click', open);
    OneSignal.User.pushSubscription.removeEventListener('change', register);
  };
}

async function startGetui({ onGetuiId, onGetuiMessage }: PushListeners) {
  const { default: Getui } = await import('react-native-getui');
  const subscription = DeviceEventEmitter.addListener(
    'receiveRemoteNotification',
    ({ type, cid, payload }: { type: string; cid?: string; payload?: string }) => {
      // The first start has no id yet; it comes as a message.
      if (type === 'cid' && cid) onGetuiId(cid);
      onGetuiMessage(type === 'payload' ? parse(payload) : undefined);
    },
  );
  Getui.initPush();
  Getui.clientId((id: string | null) => {
    if (id) onGetuiId(id);
  });
  return () => subscription.remove();
}

function parse(payload = ''): PushData | undefined {
  try {
    return JSON.parse(payload);
  } catch {
    console.warn('A push without readable data was dropped.');
  }
}
