import { toFileURL } from './fileURL';
import type { PickedFile, PictureOptions } from './pickTypes';

/** A picture from the camera or the album, or null if the person gave up. */
export async function pickPicture(from: 'camera' | 'album', { side }: PictureOptions = {}): Promise<PickedFile | null> {
  // Phones' browsers open the camera at once, computers offer their files.
  const [file] = await askForFiles({ accept: 'image/*', capture: from === 'camera' ? 'environment' : undefined });
  return file ? toPicked(side ? await cutSquare(file, side) : file) : null;
}

/** Several pictures from the album; none if the person gave up. */
export const pickPictures = async (most: number) =>
  (await askForFiles({ accept: 'image/*', multiple: true })).slice(0, most).map(toPicked);

/** A video from the album, or null if the person gave up. */
export async function pickVideo() {
  const [file] = await askForFiles({ accept: 'video/*' });
  return file ? toPicked(file) : null;
}

/** PDF files; none if the person gave up. */
export const pickPdfs = async ({ isMultiple = false } = {}) =>
  (await askForFiles({ accept: 'application/pdf', multiple: isMultiple })).map(toPicked);

const askForFiles = ({ capture, ...options }: { accept: string; multiple?: boolean; capture?: string }) =>
  new Promise<File[]>(resolve => {
    const input = Object.assign(document.createElement('input'), { type: 'file', ...options });
    if (capture) input.setAttribute('capture', capture);
    input.addEventListener('change', () => resolve([...input.files!]));
    input.addEventListener('cancel', () => resolve([]));
    input.click();
  });

const toPicked = (file: File): PickedFile => ({ path: toFileURL(file, file.name), mime: file.type, name: file.name });

/** Cuts out the largest square in the middle and gives it that many pixels. */
async function cutSquare(file: File, side: number) {
  const picture = await createImageBitmap(file);
  const edge = Math.min(picture.width, picture.height);
  const canvas = Object.assign(document.createElement('canvas'), { width: side, height: side });
  canvas
    .getContext('2d')!
    .drawImage(picture, (picture.width - edge) / 2, (picture.height - edge) / 2, edge, edge, 0, 0, side, side);
  const square = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, 'image/jpeg', 0.9));
  return new File([square!], file.name.replace(/\.\w+$/, '') + '.jpg', { type: 'image/jpeg' });
}
