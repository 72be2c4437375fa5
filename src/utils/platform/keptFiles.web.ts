import { readFile, toFileURL } from './fileURL';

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

/** Copies a file to where it is still found after the page was left. Gives its new address. */
export async function keepFile(uri: string, folderName: string, name: string) {
  const folder = await openFolder(folderName);
  const file = await (await folder.getFileHandle(name, { create: true })).createWritable();
  await file.write(await readFile(uri));
  await file.close();
  return addressOf(folder, name);
}

export async function getKeptFiles(folderName: string) {
  const folder = await openFolder(folderName);
  const names = await Array.fromAsync(folder.keys());
  return (await Promise.all(names.map(name => addressOf(folder, name)))).filter(Boolean);
}

export async function removeKeptFile(folderName: string, name: string) {
  await (await openFolder(folderName)).removeEntry(name).catch(() => {});
}
