import { Alert } from 'react-native';

export type AlertButton = { text: string; onPress?: () => void; style?: 'default' | 'cancel' | 'destructive' };

/** With `cancelable`, a touch beside the alert or the back button closes it and no button counts as pressed. */
export type AlertOptions = { cancelable?: boolean };

/** The app's only alert. Without buttons it has one to close it. Android shows three buttons at most. */
export const alert = (title: string, text?: string, buttons?: AlertButton[], options?: AlertOptions) => Alert.alert(title, text, buttons, options);

/** Stands once at the root and draws the alerts where the platform has none of its own. */
export const AlertHost = () => null;
