/** An iPhone's videos look the same at a third of their size. */
export async function compressVideo(path: string) {
  const { getVideoMetaData, Video } = await import('react-native-compressor');
  const { size, duration } = await getVideoMetaData(path);
  const bitrate = Math.max(300_000, (Number(size) * 8) / duration / 3);
  return Video.compress(path, { compressionMethod: 'manual', bitrate, maxSize: 1920 });
}
