import { Linking } from 'react-native';

/** Opens the app's page in the phone's settings, where permissions are given. */
export const openSettingsPage = () => Linking.openSettings();
