import { delay } from '@/utils/time/durations';
import { ping as pingHost } from '../../../modules/ping';

/** How many milliseconds the host takes to answer, or null when it takes longer than `patience`. It may come with its scheme. */
export function ping(address: string, patience: number) {
  const [host] = address.replace(/^\w+:\/\//, '').split(/[:/]/);
  // To look up the host may take long as well.
  return Promise.race([pingHost(host, patience).catch(() => null), delay(patience).then(() => null)]);
}
