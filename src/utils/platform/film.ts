import { toFileURL } from './fileURL';

// What the camera records is written part by part, as a phone's camera does it, so that it outlives the page.
const openCamera = async () => (await navigator.storage.getDirectory()).getDirectoryHandle('camera', { create: true });

/** The films that this page has in hand: the others were left behind. */
const inHand = new Set<string>();
/** In which folder the parts of a film lie, by its address. */
const folders = new Map<string, string>();
const withoutName = (uri: string) => uri.split('#')[0];

const join = (parts: Blob[], name: string) => {
  const uri = toFileURL(new Blob(parts, { type: `video/${name.split('.').pop()}` }), name);
  folders.set(withoutName(uri), name);
  return uri;
};

export async function writeTo(folder: FileSystemDirectoryHandle, name: string, content: Blob) {
  const file = await (await folder.getFileHandle(name, { create: true })).createWritable();
  await file.write(content);
  await file.close();
}

export function beginFilm(extension: string) {
  const name = `${Date.now()}.${extension}`;
  inHand.add(name);
  const parts: Blob[] = [];
  const folder = openCamera().then(camera => camera.getDirectoryHandle(name, { create: true }));
  // After a part that didn't fit no other is written: nothing could play what has a gap.
  let written: Promise<unknown> = folder;
  return {
    /** Ends once the part is written. One that doesn't fit is kept by the page alone. */
    add: async (part: Blob) => {
      const number = String(parts.push(part));
      written = written.then(async () => writeTo(await folder, number, part));
      await written.catch(() => {});
    },
    /** Gives the film's address, or nothing if there is no film. */
    end: async () => {
      await written.catch((error: unknown) => console.warn('recording:', error));
      return parts.some(({ size }) => size) ? join(parts, name) : null;
    },
  };
}

/** The films that a page has recorded and couldn't hand over before it was left. */
export async function getCameraFilms() {
  const films: string[] = [];
  for await (const [name, folder] of (await openCamera()).entries()) {
    if (inHand.has(name) || !(folder instanceof FileSystemDirectoryHandle)) continue;
    const numbers = (await Array.fromAsync(folder.keys())).sort((one, other) => Number(one) - Number(other));
    const parts = await Promise.all(numbers.map(async part => (await folder.getFileHandle(part)).getFile()));
    inHand.add(name);
    films.push(join(parts, name));
  }
  return films;
}

/** Removes the parts of a film, if the address is that of one. */
export async function removeFilm(uri: string) {
  const name = folders.get(withoutName(uri));
  if (name) await (await openCamera()).removeEntry(name, { recursive: true }).catch(() => {});
}
