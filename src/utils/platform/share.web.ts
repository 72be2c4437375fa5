import { labels } from '@/i18n/labels';
import { getFileNameWithExtension } from '@/utils/media/files';
import { alert } from './alert';
import { copyText } from './clipboard';
import { readFile } from './fileURL';
import { saveToAlbum } from './files';

type Content = {
  message: string;
  url?: string;
  title?: string;
  /** Heads Android's sheet, in place of `title`. */ dialogTitle?: string;
  /** Chosen in a menu that is still closing. An iPhone's sheet would go with it. */ isFromMenu?: boolean;
};

/** Opens the browser's share sheet. Where there is none, the text goes to the clipboard. */
export async function share({ message, url, title }: Content) {
  const text = url && !message.includes(url) ? `${message}\n${url}` : message;
  if (navigator.share) return unlessClosed(navigator.share({ title, text }));
  await copyText(text);
  alert(labels.copyToClipBoard, text);
}

export const canSharePictures = true;

/** Opens the share sheet for a file, or saves it where that can't be done. */
export async function shareFile(uri: string) {
  const blob = await readFile(uri);
  const files = [new File([blob], getFileNameWithExtension(uri), { type: blob.type })];
  if (navigator.canShare?.({ files })) await unlessClosed(navigator.share({ files }));
  else await saveToAlbum(uri);
}

/** Closing the sheet is no failure. */
const unlessClosed = (sharing: Promise<void>) =>
  sharing.catch((failure: DOMException) => {
    if (failure.name !== 'AbortError') throw failure;
  });
