/** Gives a browser's file an address that ends in its name, as the path of a phone's file does. */
export const toFileURL = (blob: Blob, name: string) =>
  `${URL.createObjectURL(blob)}#/${name.replace(/[^\p{L}\p{N}._-]+/gu, '_')}`;

export const readFile = async (uri: string) => (await fetch(uri)).blob();
