import { Alert } from 'react-native';
import { labels } from '@/i18n/labels';
import { addWindow } from '@/utils/openWindows';
import { onceInFront } from './appState';
import { os } from './device';

type AlertButton = { text: string; onPress?: () => void; style?: 'default' | 'cancel' | 'destructive' };

/** The alerts that wait for their answers, the latest last: how each is shown, and what follows when it has gone. */
let unanswered: { show: () => void; end: () => void }[] = [];

/**
 * The app's only alert. Without buttons it has one to close it. Android shows three buttons at most. Neither kind of phone ever
 * shows what comes while another app is in front, so that waits.
 */
export function alert(title: string, text?: string, buttons: AlertButton[] = [{ text: labels.ok }]) {
  const show = () =>
    onceInFront(() => {
      if (!unanswered.includes(shown)) return;
      Alert.alert(
        title,
        text,
        buttons.map(({ onPress, ...button }) => ({ ...button, onPress: () => answer(onPress) })),
      );
    });
  const shown = { show, end: addWindow() };
  const answer = (onPress?: () => void) => {
    if (!unanswered.includes(shown)) return;
    unanswered = unanswered.filter(each => each !== shown);
    shown.end();
    const covered = unanswered.at(-1);
    onPress?.();
    // On Android an alert takes the place of the one before, which would never be answered.
    if (os === 'android' && covered && covered === unanswered.at(-1)) covered.show();
  };
  unanswered.push(shown);
  show();
}

/** For whoever signs in or out. A phone can't take its alerts away: those of the former person do nothing any more. */
export const dropAlerts = () => {
  unanswered.forEach(({ end }) => end());
  unanswered = [];
};

/** Stands once at the root and draws the alerts where the platform has none of its own. */
export const AlertHost = () => null;
