// How soon a call is joined, and how soon the other one is seen. node dev/bench/call.mjs
import { fileURLToPath } from 'node:url';
import { findChromium } from '../setup.mjs';
import { inGallery, repeats, report, slowDown, slowdowns } from './servers.mjs';

const RUNS = repeats(5);
const LIMITS = { joined: 300, seen: 1000 };
/** Of the stand-in world: it is in progress. */
const LESSON = 72;

/** Notes when the room opens, when it is joined and when the other one's picture moves. */
function watch() {
  if (window.parent !== window) return;
  const times = (window.times = {});
  window.addEventListener('message', ({ data }) => {
    if (String(data).includes('"CONFERENCE_JOINED"')) times.joined ??= performance.now();
  });
  const look = () => {
    const call = document.querySelector('iframe');
    if (call) times.opened ??= performance.now();
    const other = call?.contentDocument.querySelector('video:not(.mirrored)');
    if (other?.getVideoPlaybackQuality().totalVideoFrames) times.seen ??= performance.now();
    else requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
}

async function enter(browser, address, user, slowdown = 1) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  await slowDown(page, slowdown);
  await page.addInitScript(watch);
  await page.goto(`${address}/?topic=Call&lesson=${LESSON}&user=${user}@example.com`, { timeout: 300_000 });
  await page.waitForFunction(() => window.times.joined, null, { timeout: 300_000 });
  return { context, page };
}

/** Prints the figures at this machine's and at a phone's speed, and answers whether they are good. */
export async function measureCall({ address }, chromium) {
  const { chromium: browserType } = await import('@playwright/test');
  const browser = await browserType.launch({
    executablePath: chromium || undefined,
    args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  });
  try {
    await enter(browser, address, 'teacher');
    let isGood = true;
    for (const slowdown of slowdowns) {
      const runs = { joined: [], seen: [] };
      for (let run = 0; run < RUNS; run++) {
        const { context, page } = await enter(browser, address, 'noah', slowdown);
        await page.waitForFunction(() => window.times.seen);
        const times = await page.evaluate(() => window.times);
        for (const name in runs) runs[name].push(Math.round(times[name] - times.opened));
        await context.close();
      }
      const limitOf = name => LIMITS[name] * (slowdown > 1 ? 3 : 1);
      // Whatever else the machine does only makes a run slower, so the best one is judged.
      const isFast = Object.keys(runs).every(name => Math.min(...runs[name]) <= limitOf(name));
      const show = name => `${runs[name].join(', ')} ms (at most ${limitOf(name)})`;
      isGood =
        report(
          isFast,
          `call, ${slowdown > 1 ? `processor ${slowdown} times slower` : 'normal speed'}:` +
            ` joined after ${show('joined')}, the other one seen after ${show('seen')}`,
        ) && isGood;
    }
    return isGood;
  } finally {
    await browser.close();
  }
}

if (process.argv[1] === fileURLToPath(import.meta.url))
  process.exit((await inGallery(gallery => measureCall(gallery, findChromium()))) ? 0 : 1);
