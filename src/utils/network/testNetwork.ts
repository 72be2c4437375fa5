import { download, getFileInfo, removeFile, upload } from '@/utils/platform/files';
import { ping } from '@/utils/platform/ping';

type Endpoints = { ping_host: string; file_download_endpoint: string; file_upload_endpoint: string };

/** Times in milliseconds and seconds, speeds in bytes a second. */
export type NetworkResults = {
  averagePing: number;
  successfulPingCount: number;
  downloadSpeed: number;
  downloadDuration: number;
  uploadSpeed: number;
  uploadDuration: number;
};

const PINGS = 10;
const FILE = 'filedownload';
const MEGABYTE = 2 ** 20;
const nobody = () => {};

/** Measures the connection step by step and tells `onStep` how many are done. Gives null once it is stopped. */
export async function testNetwork(
  { ping_host, file_download_endpoint, file_upload_endpoint }: Endpoints,
  signal: AbortSignal,
  onStep: (done: number) => void,
): Promise<NetworkResults | null> {
  // The first question also finds the host and opens the connection.
  await ping(ping_host, 3000);
  const times: number[] = [];
  for (let count = 0; count < PINGS && !signal.aborted; count++) {
    const time = await ping(ping_host, 1000);
    if (time !== null) times.push(time);
  }
  if (signal.aborted) return null;
  onStep(1);

  let uri = '';
  try {
    const downloadDuration = await timed(async () => {
      uri = await download(file_download_endpoint, FILE, {}, nobody, signal);
    });
    const size =
      (await getFileInfo(uri).then(
        file => file.size,
        () => 0,
      )) || 8 * MEGABYTE;
    if (signal.aborted) return null;
    onStep(2);

    const uploadDuration = await timed(async () => {
      const { status } = await upload(file_upload_endpoint, uri, FILE, {}, {}, nobody, signal);
      if (status >= 400) throw status;
    });
    if (signal.aborted) return null;
    return {
      averagePing: times.length ? Math.floor(times.reduce((sum, time) => sum + time, 0) / times.length) : 0,
      successfulPingCount: times.length,
      downloadSpeed: size / downloadDuration,
      downloadDuration,
      uploadSpeed: size / uploadDuration,
      uploadDuration,
    };
  } catch (failure) {
    if (signal.aborted) return null;
    throw failure;
  } finally {
    if (uri) await removeFile(uri).catch(nobody);
  }
}

/** In seconds. */
async function timed(work: () => Promise<void>) {
  const start = performance.now();
  await work();
  return (performance.now() - start) / 1000;
}

/** Whether lessons will run well over this connection. */
export function rateNetwork({
  averagePing,
  successfulPingCount,
  downloadSpeed,
  uploadSpeed,
}: Pick<NetworkResults, 'averagePing' | 'successfulPingCount' | 'downloadSpeed' | 'uploadSpeed'>) {
  const pingPoints = successfulPingCount === 0 ? 0 : averagePing < 30 ? 2 : averagePing < 80 ? 1 : 0;
  const points = (speed: number) => (speed >= 2 * MEGABYTE ? 2 : speed >= MEGABYTE ? 1 : 0);
  const total = pingPoints + points(downloadSpeed) + points(uploadSpeed);
  return total >= 5 ? 'high' : total >= 3 ? 'moderate' : 'low';
}
