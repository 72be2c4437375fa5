import { CryptoDigestAlgorithm, digestStringAsync, getRandomValues } from 'expo-crypto';

/** The hexadecimal digest in small letters. */
export const sha256 = (text: string) => digestStringAsync(CryptoDigestAlgorithm.SHA256, text);

const TICKS_FROM_1582_TO_1970 = 0x01b21dd213814000n;
let lastTicks = 0n;

/** A unique id that begins with the time: a UUID of version 1. */
export function createTimeId() {
  const now = BigInt(Date.now()) * 10_000n + TICKS_FROM_1582_TO_1970;
  lastTicks = now > lastTicks ? now : lastTicks + 1n;
  const time = lastTicks.toString(16).padStart(15, '0');

  const node = getRandomValues(new Uint8Array(8));
  node[0] = (node[0] & 0x3f) | 0x80;
  // The bit that tells a random node from the address of a network card.
  node[2] |= 1;
  const rest = Array.from(node, byte => byte.toString(16).padStart(2, '0')).join('');
  return `${time.slice(7)}-${time.slice(3, 7)}-1${time.slice(0, 3)}-${rest.slice(0, 4)}-${rest.slice(4)}`;
}
