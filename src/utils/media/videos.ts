import { documentsFolder, readHead } from '@/utils/platform/files';
import { sha256 } from '@/utils/platform/hash';

const appFolder = documentsFolder.replace(/\/Documents$/, '');

/** Where a stored file is now: an iPhone moves the app's folder with every update. */
export const getVideoPath = (path?: string | null) =>
  (path ?? '').replace(/^.*\/Containers\/Data\/Application\/[^/]+(?=\/)/, () => appFolder);
export const getThumbnailPath = getVideoPath;

/** The fingerprint that ties a video to its owner's account; nothing when the file can't be read. */
export async function getVideoHash(
  filePath: string,
  { email, createdAt }: { email: string; createdAt?: { date: string } | null },
) {
  try {
    if (!createdAt) throw new Error('The account has no date.');
    const fileHash = await sha256(await readHead(filePath, 4096));
    return await sha256(email + createdAt.date.replace('.000000', '') + fileHash);
  } catch (error) {
    console.warn('getVideoHash:', error);
    return undefined;
  }
}
