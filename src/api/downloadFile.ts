import { download } from '@/utils/platform/files';
import { authorizationFor } from './client';
import type { Transfer } from './endpoint';

/** Saves a picture or a video of a profile among the phone's caches and answers its uri. */
export const downloadFile = (
  { url, type }: { url: string; type: 'photo' | 'video' },
  { onProgress = () => {}, signal }: Transfer = {},
) => download(url, `download.${type === 'video' ? 'mp4' : 'jpg'}`, authorizationFor(url), onProgress, signal);
