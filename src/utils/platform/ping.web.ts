/**
 * How many milliseconds the host takes to answer, or null when it takes longer than `patience`. Browsers can't send real
 * pings, so it is asked for the head of its page. The host may come with its scheme.
 */
export async function ping(host: string, patience: number) {
  const stop = new AbortController();
  const timer = setTimeout(() => stop.abort(), patience);
  const start = performance.now();
  try {
    await fetch(host.includes('://') ? host : `https://${host}`, {
      method: 'HEAD',
      mode: 'no-cors',
      cache: 'no-store',
      signal: stop.signal,
    });
    return performance.now() - start;
  } catch {
    return null;
  } finally {
    clearTimeout(timer);
  }
}
