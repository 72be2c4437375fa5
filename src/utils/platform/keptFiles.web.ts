import { getFileNameWithExtension } from '@/utils/media/files';
import { readFile, toFileURL } from './fileURL';
import { removeFilm, writeTo } from './film';

const openFolder = async (name: string) =>
  (await navigator.storage.getDirectory()).getDirectoryHandle(name, { create: true });

/** Addresses of this page for the files that it has read. */
const addresses = new Map<string, string>();

async function addressOf(folder: FileSystemDirectoryHandle, name: string) {
  const key = `${folder.name}/${name}`;
  const known = addresses.get(key);
  if (known) return known;
  const file = await (await folder.getFileHandle(name)).getFile();
  // Nothing is in it until all is written.
  if (!file.size) return '';
  const address = toFileURL(file, name);
  addresses.set(key, address);
  return address;
}

const askToStay = (event: Event) => event.preventDefault();

/** Copies a file to where it is still found after the page was left. Gives its new address. */
export async function keepFile(uri: string, folderName: string, name: string) {
  const folder = await openFolder(folderName);
  try {
    await writeTo(folder, name, await readFile(uri));
  } catch (error) {
    // Without room for it, it stays in the page's memory.
    console.warn('not kept:', error);
    window.addEventListener('beforeunload', askToStay);
    const address = `${uri.split('#')[0]}#/${name}`;
    addresses.set(`${folderName}/${name}`, address);
    return address;
  }
  await removeFilm(uri);
  return addressOf(folder, name);
}

export async function getKeptFiles(folderName: string) {
  const folder = await openFolder(folderName);
  const inMemory = [...addresses.keys()].filter(key => key.startsWith(`${folderName}/`));
  const names = new Set([...(await Array.fromAsync(folder.keys())), ...inMemory.map(getFileNameWithExtension)]);
  return (await Promise.all([...names].map(name => addressOf(folder, name)))).filter(Boolean);
}

export async function removeKeptFile(folderName: string, name: string) {
  const key = `${folderName}/${name}`;
  await removeFilm(addresses.get(key) ?? '');
  addresses.delete(key);
  await (await openFolder(folderName)).removeEntry(name).catch(() => {});
}
