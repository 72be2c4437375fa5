import type { State } from '@/store';
import { getVideoHash } from '@/store/selectors';
import { isRecording } from '@/utils/exam/recordings';
import { compressVideo } from '@/utils/platform/compressVideo';
import { removeFile } from '@/utils/platform/files';
import { orNull } from './request';
import type { Carriage } from './transfer';

type ChosenVideo = { filePath: string; fileHash?: string | null; isCompressed: boolean };

const nothing = { from: '', path: '' };
/** What was made of the last one, for another try: a long video takes minutes. */
let made = nothing;

/** A chosen video as it is sent; one that can't be made smaller goes as it is. */
export async function prepareVideo(
  state: State,
  { filePath, fileHash, isCompressed }: ChosenVideo,
  { signal, onPreparing }: Carriage,
) {
  const asItIs = { videoPath: filePath, fileHash };
  if (isCompressed) return asItIs;
  if (made.from !== filePath || !(await getVideoHash(state, made.path))) {
    if (made.path) await removeFile(made.path).catch(orNull);
    const path = await compressVideo(filePath, { signal, onProgress: onPreparing }).catch(orNull);
    if (!path || path === filePath) return asItIs;
    made = { from: filePath, path };
  }
  return { videoPath: made.path, fileHash: await getVideoHash(state, made.path) };
}

/** Frees the phone of a video that has arrived: the album gave it as a copy, which may be large. Our own recordings stay. */
export async function dropVideo({ filePath, isCompressed }: ChosenVideo) {
  const copies = isCompressed || isRecording(filePath) ? [] : [filePath];
  if (made.from === filePath) {
    copies.push(made.path);
    made = nothing;
  }
  await Promise.all(copies.map(copy => removeFile(copy))).catch(orNull);
}
