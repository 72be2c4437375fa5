/** An iPhone's videos look the same at a third of their size. */
export async function compressVideo(path: string, signal?: AbortSignal) {
  const { getVideoMetaData, Video } = await import('react-native-compressor');
  const { size, duration } = await getVideoMetaData(path);
  const smaller = await Video.compress(path, {
    compressionMethod: 'manual',
    bitrate: Math.max(300_000, (Number(size) * 8) / duration / 3),
    maxSize: 1920,
    getCancellationId: id => signal?.addEventListener('abort', () => Video.cancelCompression(id)),
  });
  // Somebody may have left the app meanwhile.
  if ((await getVideoMetaData(smaller)).duration < duration - 1) throw new Error('The smaller video ends too early.');
  return smaller;
}
