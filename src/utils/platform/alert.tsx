import { Alert } from 'react-native';
import { labels } from '@/i18n/labels';
import { os } from './device';

type AlertButton = { text: string; onPress?: () => void; style?: 'default' | 'cancel' | 'destructive' };

/** How each alert that waits for its answer is shown, the latest last. */
let unanswered: (() => void)[] = [];

/** The app's only alert. Without buttons it has one to close it. Android shows three buttons at most. */
export function alert(title: string, text?: string, buttons: AlertButton[] = [{ text: labels.ok }]) {
  const show = () =>
    Alert.alert(
      title,
      text,
      buttons.map(({ onPress, ...button }) => ({ ...button, onPress: () => answer(onPress) })),
    );
  const answer = (onPress?: () => void) => {
    if (!unanswered.includes(show)) return;
    unanswered = unanswered.filter(each => each !== show);
    const covered = unanswered.at(-1);
    onPress?.();
    // On Android an alert takes the place of the one before, which would never be answered.
    if (os === 'android' && covered && covered === unanswered.at(-1)) covered();
  };
  unanswered.push(show);
  show();
}

/** For whoever signs in or out. A phone can't take its alerts away: those of the former person do nothing any more. */
export const dropAlerts = () => {
  unanswered = [];
};

/** Stands once at the root and draws the alerts where the platform has none of its own. */
export const AlertHost = () => null;
