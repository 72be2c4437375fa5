import { Directory, File, Paths } from 'expo-file-system';

function openFolder(name: string) {
  const folder = new Directory(Paths.document, name);
  folder.create({ intermediates: true, idempotent: true });
  return folder;
}

/** Moves a file into a folder that neither the system nor an update empties. Gives its new address. */
export async function keepFile(uri: string, folder: string, name: string) {
  const kept = new File(openFolder(folder), name);
  await new File(uri).move(kept);
  return kept.uri;
}

/** Where the files of a folder are now; an update may have moved them. */
export const getKeptFiles = async (folder: string) =>
  openFolder(folder)
    .list()
    .flatMap(entry => (entry instanceof File ? entry.uri : []));

export async function removeKeptFile(folder: string, name: string) {
  const file = new File(openFolder(folder), name);
  if (file.exists) file.delete();
}
