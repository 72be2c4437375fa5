import { getFileNameWithExtension } from '@/utils/media/files';
import { readFile, toFileURL } from './fileURL';
import { sendForm } from './sendForm';

export { getCameraFilms } from './film';

/** Browsers have had no former version. */
export const getFormerFilms = async (): Promise<string[]> => [];

export type Progress = (done: number, total: number) => void;

/** A browser's files lie in its memory until the page is left, and in no folder. */
export const documentsFolder = 'blob:documents';

/** The first bytes of a file as Base64 text. */
export async function readHead(uri: string, length: number) {
  const bytes = new Uint8Array(await (await readFile(uri)).slice(0, length).arrayBuffer());
  return btoa(Array.from(bytes, byte => String.fromCharCode(byte)).join(''));
}

export async function getFileInfo(uri: string) {
  const { size } = await readFile(uri);
  return { size, created: Date.now(), modified: Date.now() };
}

/** Sends one file as the last part of a form. Any answer of the server counts as an answer. */
export async function upload(
  url: string,
  uri: string,
  field: string,
  parameters: Record<string, string>,
  headers: Record<string, string>,
  onProgress: Progress,
  signal?: AbortSignal,
) {
  const form = new FormData();
  for (const [name, value] of Object.entries(parameters)) form.append(name, value);
  form.append(field, await readFile(uri), getFileNameWithExtension(uri));

  signal?.throwIfAborted();
  return sendForm(url, form, headers, onProgress, signal);
}

/** Loads what the address gives and answers its uri. Throws the status if it isn't a success. */
export async function download(
  url: string,
  name: string,
  headers: Record<string, string>,
  onProgress: Progress,
  signal?: AbortSignal,
) {
  const response = await fetch(url, { headers, signal });
  if (!response.ok) throw response.status;
  const total = Number(response.headers.get('Content-Length') ?? -1);
  const parts: BlobPart[] = [];
  let done = 0;
  for (const reader = response.body!.getReader(); ;) {
    const { value } = await reader.read();
    if (!value) break;
    parts.push(value);
    onProgress((done += value.length), total);
  }
  return toFileURL(new Blob(parts, { type: response.headers.get('Content-Type') ?? '' }), name);
}

export async function removeFile(uri: string) {
  URL.revokeObjectURL(uri.split('#')[0]);
}

export const writeFile = async (name: string, content: Uint8Array<ArrayBuffer>) => toFileURL(new Blob([content]), name);

/** Saves a picture or video as the browser saves its downloads. */
export async function saveToAlbum(uri: string, _album?: string) {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(await readFile(uri));
  link.download = getFileNameWithExtension(uri);
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
  return true;
}

/** A picture from the video's beginning, as the uri of a JPEG. */
export async function getPreviewFrame(uri: string) {
  const video = document.createElement('video');
  const next = (event: 'loadeddata' | 'seeked') =>
    new Promise<void>((resolve, reject) => {
      video.addEventListener(event, () => resolve(), { once: true });
      video.addEventListener('error', () => reject(new Error('The video cannot be read.')), { once: true });
    });
  video.muted = true;
  video.preload = 'auto';
  video.src = uri;
  await next('loadeddata');
  video.currentTime = Math.min(0.5, Number.isFinite(video.duration) ? video.duration / 2 : 0);
  await next('seeked');

  const width = Math.min(640, video.videoWidth);
  const canvas = Object.assign(document.createElement('canvas'), {
    width,
    height: Math.round((width * video.videoHeight) / video.videoWidth),
  });
  canvas.getContext('2d')!.drawImage(video, 0, 0, canvas.width, canvas.height);
  const picture = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, 'image/jpeg', 0.8));
  return toFileURL(picture!, 'preview.jpg');
}
