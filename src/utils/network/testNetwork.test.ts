import { rateNetwork, testNetwork } from './testNetwork';

const MEGABYTE = 2 ** 20;

test.each([
  { averagePing: 29, download: 2, upload: 1, rating: 'high' },
  { averagePing: 30, download: 2, upload: 2, rating: 'high' },
  { averagePing: 79, download: 2, upload: 1, rating: 'moderate' },
  { averagePing: 80, download: 1.99, upload: 2, rating: 'moderate' },
  { averagePing: 80, download: 1, upload: 1, rating: 'low' },
  { averagePing: 0, answers: 0, download: 1, upload: 1, rating: 'low' },
])(
  'a ping of $averagePing ms with $download MB/s down and $upload MB/s up is $rating',
  ({ averagePing, answers = 10, download, upload, rating }) => {
    expect(
      rateNetwork({
        averagePing,
        successfulPingCount: answers,
        downloadSpeed: download * MEGABYTE,
        uploadSpeed: upload * MEGABYTE,
      }),
    ).toBe(rating);
  },
);

describe('a test', () => {
  const endpoints = {
    ping_host: 'host.example',
    file_download_endpoint: 'https://host.example/down',
    file_upload_endpoint: 'https://host.example/up',
  };
  const asked: string[] = [];
  let isReachable: boolean;
  const realFetch = globalThis.fetch;

  beforeEach(() => {
    asked.length = 0;
    isReachable = true;
    globalThis.fetch = (async (url: string, { method = 'GET', signal }: RequestInit = {}) => {
      asked.push(`${method} ${url}`);
      if (method === 'HEAD') {
        if (!isReachable) throw new TypeError('Failed to fetch');
        return {};
      }
      return new Promise((_, reject) => signal?.addEventListener('abort', () => reject(new Error('aborted'))));
    }) as typeof fetch;
  });
  afterAll(() => {
    globalThis.fetch = realFetch;
  });

  test('that is stopped during the pings downloads nothing', async () => {
    const run = new AbortController();
    const results = testNetwork(endpoints, run.signal, () => {});
    run.abort();
    expect(await results).toBeNull();
    expect(asked).not.toContain('GET https://host.example/down');
  });

  test('goes on without a ping, and ends quietly when it is stopped during a transfer', async () => {
    isReachable = false;
    const run = new AbortController();
    const done: number[] = [];
    const results = testNetwork(endpoints, run.signal, step => {
      done.push(step);
      setTimeout(() => run.abort());
    });
    expect(await results).toBeNull();
    expect(done).toEqual([1]);
    expect(asked.at(-1)).toBe('GET https://host.example/down');
  });
});
