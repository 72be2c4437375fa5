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

/** Asks for camera and microphone. A computer that lacks one of them can still join a call. */
export async function requestPrerequiredVideoChatRoomPermissions() {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true, audio: true });
    stream.getTracks().forEach(track => track.stop());
    return true;
  } catch (failure) {
    return (failure as DOMException).name === 'NotFoundError';
  }
}

export const hasPhotoPermission = async () => true;
