import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { alert } from '@/utils/platform/alert';
import { day } from '@/utils/time/day';
import { os } from '@/utils/platform/device';
import { removeFile, saveToAlbum, writeFile } from '@/utils/platform/files';
import { loadSkia } from '@/utils/platform/skia';
import type { Board, PictureOptions } from './encodePicture';

export type SavePreference = PictureOptions & {
  /** The album, on phones that let an app have one. */
  folder?: string;
  filename?: string;
};

/** Puts the board into the phone's albums. */
export async function savePicture({
  folder,
  filename = day(Date.now()).format('YYYY-M-DD HH-mm-ss'),
  ...board
}: Board & SavePreference) {
  const name = `${filename}.${board.imageType ?? 'png'}`;
  try {
    await loadSkia();
    const { encodePicture } = await import('./encodePicture');
    const uri = await writeFile(name, await encodePicture(board));
    const isSaved = await saveToAlbum(uri, folder);
    await removeFile(uri);
    return { isSaved, path: os === 'ios' ? '' : [folder, name].filter(Boolean).join('/') };
  } catch (failure) {
    console.warn('The board could not be saved.', failure);
    return { isSaved: false, path: '' };
  }
}

/** How a page of a smartboard is saved. */
export const pagePreference = (name: string): SavePreference => ({
  imageType: 'jpg',
  transparent: true,
  folder: 'LUMARIS',
  filename: `${name}_${Date.now()}`,
});

export function tellSaved(isSaved: boolean, path: string, onClose?: () => void) {
  if (!isSaved) return alert(labels.save, messages.annotationSaveFailed);
  const text = path ? fillIn(messages.androidAnnotationSaveSuccessfully, path) : messages.iosAnnotationSaveSuccessfully;
  alert(labels.save, text, [{ text: labels.ok, onPress: onClose }]);
}
