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

const ask = async (devices: MediaStreamConstraints) => {
  const stream = await navigator.mediaDevices.getUserMedia(devices);
  stream.getTracks().forEach(track => track.stop());
  return true;
};

/** Asks for camera and microphone. A computer that lacks one of them can still join a call. */
export const requestPrerequiredVideoChatRoomPermissions = () =>
  ask({ video: true, audio: true }).catch((failure: DOMException) => failure.name === 'NotFoundError');

export const hasCameraPermission = (_reason: string) => ask({ video: true }).catch(() => false);

export const hasMicrophonePermission = (_reason: string) => ask({ audio: true }).catch(() => false);

export const hasPhotoPermission = async () => true;
