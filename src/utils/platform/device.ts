import { nativeApplicationVersion } from 'expo-application';
import { brand, designName, DeviceType, deviceType, modelId, modelName, osVersion } from 'expo-device';
import { Platform } from 'react-native';
import { getTimeZone } from './locale';

export const os = Platform.OS as 'ios' | 'android' | 'web';
export const appVersion = nativeApplicationVersion ?? '';
export const isTablet = () => deviceType === DeviceType.TABLET;
/** No screen uses it. */
export const isIPhoneX = () => modelName === 'iPhone X';

/** What the server is told about the phone at start-up, sign-in and sign-out. */
export const getDeviceInfo = () => ({
  deviceBrand: brand ?? '',
  deviceId: `${modelName}(${os === 'ios' ? modelId : designName})`,
  deviceType: isTablet() ? 'Tablet' : 'Handset',
  timeZone: getTimeZone(),
  os: os as string,
  osVersion: osVersion ?? '',
  appVersion,
});
