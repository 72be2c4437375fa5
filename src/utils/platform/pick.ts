import type { ImageManipulatorContext } from 'expo-image-manipulator';
import type { ImagePickerAsset } from 'expo-image-picker';
import { labels } from '@/i18n/labels';
import { delay } from '@/utils/time/durations';
import { getFileNameWithExtension } from '@/utils/media/files';
import { notPicked } from '@/utils/media/notPicked';
import { leadToSettings } from '@/utils/leadToSettings';
import { os } from './device';
import type { PickedFile, PictureOptions } from './pickTypes';

/** What was chosen; nothing if the person gave up, or heard that it can't be had: it may lie in the cloud, or the phone be full. */
async function chosenIn<Asset>(picker: Promise<{ assets: Asset[] | null }>) {
  try {
    return (await picker).assets ?? [];
  } catch (error) {
    notPicked(error);
    return [];
  } finally {
    // An iPhone's picker answers while it is still leaving. A window below it that closed meanwhile would stay for good.
    if (os === 'ios') await delay(600);
  }
}

/** What every phone, computer and browser shows. Phones take photos in other formats as well. */
const commonFormats = ['image/jpeg', 'image/png', 'image/gif', 'image/webp'];

const toPicture = async ({ uri, mimeType = 'image/jpeg' }: ImagePickerAsset): Promise<PickedFile> =>
  commonFormats.includes(mimeType)
    ? { path: uri, mime: mimeType, name: getFileNameWithExtension(uri) }
    : saveAsJpeg(uri);

/** Saves the picture, or what `change` makes of it, among the caches. */
async function saveAsJpeg(uri: string, change?: (picture: ImageManipulatorContext) => void) {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const context = ImageManipulator.manipulate(uri);
  change?.(context);
  const picture = await context.renderAsync();
  const { uri: path } = await picture.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 });
  // Decoded, a photo fills some fifty megabytes.
  picture.release();
  context.release();
  return { path, mime: 'image/jpeg', name: getFileNameWithExtension(path) };
}

/** A picture from the camera or the album, or null if the person gave up. */
export async function pickPicture(from: 'camera' | 'album', { side }: PictureOptions = {}): Promise<PickedFile | null> {
  const { launchCameraAsync, launchImageLibraryAsync, requestCameraPermissionsAsync } =
    await import('expo-image-picker');
  if (from === 'camera' && !(await requestCameraPermissionsAsync()).granted) {
    leadToSettings(labels.cameraPermission, '');
    return null;
  }
  const launch = from === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const [picture] = await chosenIn(launch({ mediaTypes: ['images'], allowsEditing: !!side, aspect: [1, 1] }));
  if (!picture) return null;
  if (!side) return toPicture(picture);
  const { uri, width, height } = picture;
  const edge = Math.min(width, height);
  return saveAsJpeg(uri, whole => {
    whole
      .crop({ originX: (width - edge) / 2, originY: (height - edge) / 2, width: edge, height: edge })
      .resize({ width: side, height: side });
  });
}

/** Several pictures from the album in the order chosen; none if the person gave up. */
export async function pickPictures(most: number): Promise<PickedFile[]> {
  const { launchImageLibraryAsync } = await import('expo-image-picker');
  const assets = await chosenIn(
    launchImageLibraryAsync({
      mediaTypes: ['images'],
      allowsMultipleSelection: true,
      orderedSelection: true,
      selectionLimit: most,
    }),
  );
  // One after the other, for the memory's sake.
  const pictures: PickedFile[] = [];
  for (const asset of assets) pictures.push(await toPicture(asset));
  return pictures;
}

/** A video from the album, or null if the person gave up. */
export async function pickVideo(): Promise<PickedFile | null> {
  const { launchImageLibraryAsync, UIImagePickerPreferredAssetRepresentationMode } = await import('expo-image-picker');
  const [video] = await chosenIn(
    // As it is: an iPhone takes minutes to convert a long one, without a word. That is done before it is sent.
    launchImageLibraryAsync({
      mediaTypes: ['videos'],
      preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Current,
    }),
  );
  if (!video) return null;
  const { uri, mimeType = 'video/mp4' } = video;
  return { path: uri, mime: mimeType, name: getFileNameWithExtension(uri) };
}

/** PDF files; none if the person gave up. */
export async function pickPdfs({ isMultiple = false } = {}): Promise<PickedFile[]> {
  const { getDocumentAsync } = await import('expo-document-picker');
  const assets = await chosenIn(getDocumentAsync({ type: 'application/pdf', multiple: isMultiple }));
  return assets.map(({ uri, name }) => ({ path: uri, mime: 'application/pdf', name }));
}
