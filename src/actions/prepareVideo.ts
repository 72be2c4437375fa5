import type { State } from '@/store';
import { getVideoHash } from '@/store/selectors';
import { compressVideo } from '@/utils/platform/compressVideo';
import { orNull } from './request';

type ChosenVideo = { filePath: string; fileHash?: string | null; isCompressed: boolean };

/** A chosen video as it is sent; one that can't be made smaller goes as it is. */
export async function prepareVideo(
  state: State,
  { filePath, fileHash, isCompressed }: ChosenVideo,
  signal?: AbortSignal,
) {
  const videoPath = isCompressed ? null : await compressVideo(filePath, signal).catch(orNull);
  return videoPath && videoPath !== filePath
    ? { videoPath, fileHash: await getVideoHash(state, videoPath) }
    : { videoPath: filePath, fileHash };
}
