import { Alert } from 'react-native';

type AlertButton = { text: string; onPress?: () => void; style?: 'default' | 'cancel' | 'destructive' };

let sessions = 0;

/** The app's only alert. Without buttons it has one to close it. Android shows three buttons at most. */
export function alert(title: string, text?: string, buttons?: AlertButton[]) {
  const session = sessions;
  Alert.alert(
    title,
    text,
    buttons?.map(({ onPress, ...button }) => ({ ...button, onPress: () => session === sessions && onPress?.() })),
  );
}

/** For whoever signs in or out. A phone can't take its alerts away: those of the former person do nothing any more. */
export const dropAlerts = () => void sessions++;

/** Stands once at the root and draws the alerts where the platform has none of its own. */
export const AlertHost = () => null;
