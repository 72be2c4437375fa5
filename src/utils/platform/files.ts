import { Directory, File, FileMode, Paths, UploadType } from 'expo-file-system';
import { os } from './device';

export type Progress = (done: number, total: number) => void;

/** The app's own folder, without closing slash. */
export const documentsFolder = Paths.document.uri.replace(/\/$/, '');

/** The first bytes of a file as Base64 text. */
export async function readHead(uri: string, length: number) {
  // To write as well, Android would make a file that is missing.
  const handle = new File(uri).open(FileMode.ReadOnly);
  try {
    const bytes = await handle.readBytes(length);
    return btoa(Array.from(bytes, byte => String.fromCharCode(byte)).join(''));
  } finally {
    handle.close();
  }
}

/** Size in bytes and times in milliseconds. */
export async function getFileInfo(uri: string) {
  const { size, creationTime, modificationTime } = new File(uri).info();
  return { size: size ?? 0, created: creationTime ?? 0, modified: modificationTime ?? 0 };
}

/** Streams one file from the phone's storage as the last part of a form. Any answer of the server counts as an answer. */
export const upload = (
  url: string,
  uri: string,
  field: string,
  parameters: Record<string, string>,
  headers: Record<string, string>,
  onProgress: Progress,
  signal?: AbortSignal,
) =>
  new File(uri).upload(url, {
    uploadType: UploadType.MULTIPART,
    fieldName: field,
    parameters,
    headers,
    // A background session would wait for good conditions while the person looks at the progress.
    sessionType: 'foreground',
    signal,
    onProgress: ({ bytesSent, totalBytes }) => onProgress(bytesSent, totalBytes),
  });

/** Saves what the address gives under the name among the caches and answers its uri. Throws the status if it isn't a success. */
export async function download(
  url: string,
  name: string,
  headers: Record<string, string>,
  onProgress: Progress,
  signal?: AbortSignal,
) {
  try {
    const file = await File.downloadFileAsync(url, new File(Paths.cache, name), {
      headers,
      idempotent: true,
      signal,
      onProgress: ({ bytesWritten, totalBytes }) => onProgress(bytesWritten, totalBytes),
    });
    return file.uri;
  } catch (failure) {
    const status = /(?:status:?|HTTP) (\d{3})/.exec(String(failure))?.[1];
    throw status ? Number(status) : failure;
  }
}

const filmsIn = (folder: Directory) =>
  folder.exists ? folder.list().flatMap(({ uri }) => (/\.(mov|mp4)$/i.test(uri) ? uri : [])) : [];

/** The films in the folder that the camera writes to. They stay there only until the system needs the room. */
export const getCameraFilms = async () => filmsIn(new Directory(Paths.cache, 'Camera'));

/** Where the app's former version has kept its films: on iPhones among the documents, else where the camera wrote them. */
export const getFormerFilms = async () => (os === 'ios' ? filmsIn(Paths.document) : getCameraFilms());

/** Deletes the file; one that is gone already is no failure. */
export async function removeFile(uri: string) {
  const file = new File(uri);
  if (file.exists) file.delete();
}

/** Writes a file among the caches and answers its uri. */
export async function writeFile(name: string, content: Uint8Array) {
  const file = new File(Paths.cache, name.replace(/[^\p{L}\p{N}._ -]+/gu, '_'));
  await file.write(content);
  return file.uri;
}

/** Copies a picture or video into the phone's albums, on Android into the one named. Answers false if the person doesn't allow it. */
export async function saveToAlbum(uri: string, album?: string) {
  const { Album, Asset, requestPermissionsAsync } = await import('expo-media-library');
  if (!(await requestPermissionsAsync(true)).granted) return false;
  // An iPhone's albums are open only to apps that may see all pictures.
  if (album && os === 'android') await Album.create(album, [uri]);
  else await Asset.create(uri);
  return true;
}

/** A picture from the video's beginning, as the uri of a JPEG among the caches. */
export async function getPreviewFrame(uri: string) {
  const [{ createVideoPlayer }, { ImageManipulator, SaveFormat }] = await Promise.all([
    import('expo-video'),
    import('expo-image-manipulator'),
  ]);
  const player = createVideoPlayer(uri);
  try {
    // An iPhone has no pictures to give before it has opened the video.
    if (os === 'ios')
      await new Promise<void>((resolve, reject) => {
        setTimeout(() => reject(new Error('The video does not open.')), 10_000);
        player.addListener('statusChange', ({ status, error }) => {
          if (status === 'readyToPlay') resolve();
          if (status === 'error') reject(new Error(error?.message));
        });
      });
    const [frame] = await player.generateThumbnailsAsync(0.5, { maxWidth: 640 });
    const image = await ImageManipulator.manipulate(frame).renderAsync();
    return (await image.saveAsync({ format: SaveFormat.JPEG, compress: 0.8 })).uri;
  } finally {
    player.release();
  }
}
