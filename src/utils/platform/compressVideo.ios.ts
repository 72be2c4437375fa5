import type { Transfer } from '@/api/endpoint';

/** In bits per second. */
const LEAST = 300_000;

/** An iPhone's videos look the same at a third of their size. */
export async function compressVideo(path: string, { signal, onProgress }: Transfer = {}) {
  const { getVideoMetaData, Video } = await import('react-native-compressor');
  const { size, duration } = await getVideoMetaData(path);
  const smaller = await Video.compress(
    path,
    {
      compressionMethod: 'manual',
      bitrate: Math.max(LEAST, (Number(size) * 8) / duration / 3),
      maxSize: 1920,
      progressDivider: 1,
      getCancellationId: id => signal?.addEventListener('abort', () => Video.cancelCompression(id)),
    },
    done => onProgress?.(done, 1),
  );
  // Somebody may have left the app meanwhile.
  if ((await getVideoMetaData(smaller)).duration < duration - 1) throw new Error('The smaller video ends too early.');
  return smaller;
}
