import { Dimensions } from 'react-native';
import { appVersion } from './platform/device';

// No screen asks for these: `appVersion` is there at once, and `useWindowDimensions` follows the window.

export const getAppVersion = async () => appVersion;

export function getDimensions() {
  const { width, height } = Dimensions.get('window');
  return { width, height };
}
