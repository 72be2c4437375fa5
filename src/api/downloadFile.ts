import { download } from '@/utils/platform/files';
import { authorizationFor } from './client';
import type { Transfer } from './endpoint';

/** Saves a picture or a video of the server among the phone's caches and answers its uri. The next of the same name takes its place. */
export const downloadFile = (
  { url, type, name = 'download' }: { url: string; type: 'photo' | 'video'; name?: string },
  { onProgress = () => {}, signal }: Transfer = {},
) => download(url, `${name}.${type === 'video' ? 'mp4' : 'jpg'}`, authorizationFor(url), onProgress, signal);
