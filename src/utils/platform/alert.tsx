import { Alert } from 'react-native';

type AlertButton = { text: string; onPress?: () => void; style?: 'default' | 'cancel' | 'destructive' };

/** The app's only alert. Without buttons it has one to close it. Android shows three buttons at most. */
export const alert = (title: string, text?: string, buttons?: AlertButton[]) => Alert.alert(title, text, buttons);

/** Stands once at the root and draws the alerts where the platform has none of its own. */
export const AlertHost = () => null;
