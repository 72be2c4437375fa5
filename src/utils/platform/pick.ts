import { labels } from '@/i18n/labels';
import { delay } from '@/utils/time/durations';
import { getFileNameWithExtension } from '@/utils/media/files';
import { offerSettings } from '@/utils/offerSettings';
import { os } from './device';
import type { PickedFile, PictureOptions } from './pickTypes';

/** An iPhone's picker answers while it is still leaving. A window below it that closed meanwhile would stay for good. */
async function untilGone<Answer>(answer: Promise<Answer>) {
  const chosen = await answer;
  if (os === 'ios') await delay(600);
  return chosen;
}

/** A picture from the camera or the album, or null if the person gave up. */
export async function pickPicture(from: 'camera' | 'album', { side }: PictureOptions = {}): Promise<PickedFile | null> {
  const { launchCameraAsync, launchImageLibraryAsync, requestCameraPermissionsAsync } =
    await import('expo-image-picker');
  if (from === 'camera' && !(await requestCameraPermissionsAsync()).granted) {
    offerSettings(labels.cameraPermission, '');
    return null;
  }
  const launch = from === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const { assets } = await untilGone(launch({ mediaTypes: ['images'], allowsEditing: !!side, aspect: [1, 1] }));
  if (!assets) return null;

  const [{ uri, width, height, mimeType }] = assets;
  if (!side) return { path: uri, mime: mimeType ?? 'image/jpeg', name: getFileNameWithExtension(uri) };

  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const edge = Math.min(width, height);
  const square = await ImageManipulator.manipulate(uri)
    .crop({ originX: (width - edge) / 2, originY: (height - edge) / 2, width: edge, height: edge })
    .resize({ width: side, height: side })
    .renderAsync();
  const { uri: path } = await square.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 });
  return { path, mime: 'image/jpeg', name: getFileNameWithExtension(path) };
}

/** Several pictures from the album in the order chosen; none if the person gave up. */
export async function pickPictures(most: number): Promise<PickedFile[]> {
  const { launchImageLibraryAsync } = await import('expo-image-picker');
  const { assets } = await untilGone(
    launchImageLibraryAsync({
      mediaTypes: ['images'],
      allowsMultipleSelection: true,
      orderedSelection: true,
      selectionLimit: most,
    }),
  );
  return (assets ?? []).map(({ uri, mimeType }) => ({
    path: uri,
    mime: mimeType ?? 'image/jpeg',
    name: getFileNameWithExtension(uri),
  }));
}

/** A video from the album, or null if the person gave up. */
export async function pickVideo(): Promise<PickedFile | null> {
  const { launchImageLibraryAsync } = await import('expo-image-picker');
  const { assets } = await untilGone(launchImageLibraryAsync({ mediaTypes: ['videos'] }));
  return (
    assets && {
      path: assets[0].uri,
      mime: assets[0].mimeType ?? 'video/mp4',
      name: getFileNameWithExtension(assets[0].uri),
    }
  );
}

/** PDF files; none if the person gave up. */
export async function pickPdfs({ isMultiple = false } = {}): Promise<PickedFile[]> {
  const { getDocumentAsync } = await import('expo-document-picker');
  const { assets } = await untilGone(getDocumentAsync({ type: 'application/pdf', multiple: isMultiple }));
  return (assets ?? []).map(({ uri, name }) => ({ path: uri, mime: 'application/pdf', name }));
}
