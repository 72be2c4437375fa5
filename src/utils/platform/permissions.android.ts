import { PermissionsAndroid, Platform, type Permission } from 'react-native';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import type { AndroidAnswers, AndroidPermission } from './permissionTypes';

const { GRANTED } = PermissionsAndroid.RESULTS;
const version = Number(Platform.Version);
const asksWhileRunning = version >= 23;

/** From Android 13 the phone refuses these two without asking: an app's own files need no permission any more. */
const isNeeded = (permission: AndroidPermission) => version < 33 || !permission.endsWith('EXTERNAL_STORAGE');

/** Runs a request. One that the phone can't carry out counts as refused. */
async function ask<Answer>(request: () => Promise<Answer>) {
  try {
    return await request();
  } catch (failure) {
    console.warn('The phone could not ask for a permission.', failure);
    return false;
  }
}

const askWithReason = async (permission: AndroidPermission, title: string, message: string) =>
  isNeeded(permission)
    ? PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS[permission], {
        title,
        message,
        buttonNegative: labels.cancel,
        buttonPositive: labels.ok,
      })
    : GRANTED;

/** Asks for one permission and gives the reason first. */
export const requestSingleAndroidPermission = async (permission: AndroidPermission, title: string, message: string) =>
  !asksWhileRunning || ask(async () => (await askWithReason(permission, title, message)) === GRANTED);

/** Asks for several permissions in a row. */
export const requestMultipleAndroidPermissions = async (permissions: AndroidPermission[]): Promise<AndroidAnswers> =>
  !asksWhileRunning ||
  ask(async () => {
    const answers: Partial<Record<Permission, string>> = await PermissionsAndroid.requestMultiple(
      permissions.filter(isNeeded).map(permission => PermissionsAndroid.PERMISSIONS[permission]),
    );
    return Object.fromEntries(
      permissions.map(permission => [
        permission,
        isNeeded(permission) ? answers[PermissionsAndroid.PERMISSIONS[permission]] : GRANTED,
      ]),
    );
  });

/** Asks for storage, camera and microphone one after the other and gives the reason for each. No screen uses it. */
export const requestAllRequiredAndroidPermissions = async (): Promise<AndroidAnswers> =>
  !asksWhileRunning ||
  ask(async () => ({
    WRITE_EXTERNAL_STORAGE: await askWithReason(
      'WRITE_EXTERNAL_STORAGE',
      labels.storagePermission,
      messages.weNeedAccessStorageToStoreAppData,
    ),
    READ_EXTERNAL_STORAGE: await askWithReason(
      'READ_EXTERNAL_STORAGE',
      labels.storagePermission,
      messages.weNeedAccessStorageToReadAppData,
    ),
    CAMERA: await askWithReason('CAMERA', labels.cameraPermission, messages.weNeedCameraForVideoCall),
    RECORD_AUDIO: await askWithReason(
      'RECORD_AUDIO',
      labels.microphonePermission,
      messages.weNeedMicrophoneForVideoCall,
    ),
  }));

/** Asks for all that a call needs: storage, camera and microphone. */
export async function requestPrerequiredVideoChatRoomPermissions() {
  const answers = await requestMultipleAndroidPermissions([
    'WRITE_EXTERNAL_STORAGE',
    'READ_EXTERNAL_STORAGE',
    'CAMERA',
    'RECORD_AUDIO',
  ]);
  return typeof answers === 'boolean' ? answers : Object.values(answers).every(answer => answer === GRANTED);
}

/** Whether the camera may be used. Asks with the reason if that isn't settled yet. */
export const hasCameraPermission = (reason: string) =>
  requestSingleAndroidPermission('CAMERA', labels.cameraPermission, reason);

/** Whether sound may be recorded. Asks with the reason if that isn't settled yet. */
export const hasMicrophonePermission = (reason: string) =>
  requestSingleAndroidPermission('RECORD_AUDIO', labels.microphonePermission, reason);

/** Whether pictures may be saved to the albums. Asks if that isn't settled yet. */
export async function hasPhotoPermission() {
  const permission = PermissionsAndroid.PERMISSIONS.WRITE_EXTERNAL_STORAGE;
  if (!asksWhileRunning || !isNeeded('WRITE_EXTERNAL_STORAGE') || (await PermissionsAndroid.check(permission)))
    return true;
  return (await PermissionsAndroid.request(permission)) === GRANTED;
}
