import Constants from 'expo-constants';
import { getTimeZone } from './locale';

export const os = 'web' as 'ios' | 'android' | 'web';
export const appVersion = Constants.expoConfig?.version ?? '';
/** A window counts as a tablet when a tablet would fit into it. */
export const isTablet = () => Math.min(window.innerWidth, window.innerHeight) >= 600;
export const isIPhoneX = () => false;

/** What the server is told about the browser at start-up, sign-in and sign-out. */
export const getDeviceInfo = () => ({
  deviceBrand: 'Browser',
  deviceId: `${navigator.platform}(browser)`,
  deviceType: isTablet() ? 'Tablet' : 'Handset',
  timeZone: getTimeZone(),
  os: os as string,
  osVersion: /(Edg|Firefox|Chrome|Version)\/[\d.]+/.exec(navigator.userAgent)?.[0] ?? '',
  appVersion,
});
