export const getFileNameWithExtension = (path: string) => path.slice(path.lastIndexOf('/') + 1);

export const getFileTypeExtension = (name: string) => name.slice(name.lastIndexOf('.') + 1);

export const getFileNameWithoutExtension = (path: string) => getFileNameWithExtension(path).replace(/\.[^.]*$/, '');

/** How much of an upload is done, in percent. */
export const getUploadPercentage = (sent: number, total: number, digits = 2) =>
  (total > 0 ? Math.max(0, (sent / total) * 100) : 0).toFixed(digits);

export const byteToMegaByte = (bytes: number, digits = 2) => `${(bytes / 2 ** 20).toFixed(digits)}MB`;
