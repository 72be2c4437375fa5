import type { AndroidAnswers, AndroidPermission } from './permissionTypes';

// Only Android knows these three; elsewhere they ask nothing and answer nothing.
export async function requestSingleAndroidPermission(
  _permission: AndroidPermission,
  _title: string,
  _message: string,
): Promise<boolean | undefined> {
  return undefined;
}
export async function requestMultipleAndroidPermissions(
  _permissions: AndroidPermission[],
): Promise<AndroidAnswers | undefined> {
  return undefined;
}
export async function requestAllRequiredAndroidPermissions(): Promise<AndroidAnswers | undefined> {
  return undefined;
}

/** Asks for all that a call needs: camera, microphone and photo library, of which some photos will do. */
export async function requestPrerequiredVideoChatRoomPermissions() {
  try {
    const { Camera } = await import('expo-camera');
    const { requestPermissionsAsync } = await import('expo-media-library');
    const camera = await Camera.requestCameraPermissionsAsync();
    const microphone = await Camera.requestMicrophonePermissionsAsync();
    const photos = await requestPermissionsAsync();
    return [camera, microphone, photos].every(({ granted }) => granted);
  } catch (failure) {
    console.warn('The phone could not ask for a permission.', failure);
    return false;
  }
}

/** Whether the camera may be used. Asks if that isn't settled yet; the phone gives the reason itself. */
export async function hasCameraPermission(_reason: string) {
  const { Camera } = await import('expo-camera');
  return (await Camera.requestCameraPermissionsAsync()).granted;
}

/** Whether sound may be recorded. Asks if that isn't settled yet; the phone gives the reason itself. */
export async function hasMicrophonePermission(_reason: string) {
  const { Camera } = await import('expo-camera');
  return (await Camera.requestMicrophonePermissionsAsync()).granted;
}

/** Whether pictures may be saved to the photo library. Asks if that isn't settled yet. */
export async function hasPhotoPermission() {
  const { getPermissionsAsync, requestPermissionsAsync } = await import('expo-media-library');
  // The app only adds pictures. Choosing some needs no permission, so "limited" access is as good as any.
  return (await getPermissionsAsync(true)).granted || (await requestPermissionsAsync(true)).granted;
}
