// How the board keeps up in a lesson whose call goes on, while somebody draws without a pause. node dev/bench/lesson.mjs [site]
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { findChromium, root } from '../setup.mjs';
import { joinRoom, sum, trace } from './board.mjs';
import { repeats, report, signIn, slowDown, startStandIn, takePhone } from './servers.mjs';

const RUNS = repeats(5);
const LOWEST_RATE = 50;
/** Of the stand-in world: it is in progress. */
const LESSON = 72;

/** Opens the lesson by its notification and enters its room. */
async function enterLesson(browser, address, { email, push }) {
  const page = await takePhone(browser, await signIn(address, email));
  const room = page.waitForResponse(/room-id/);
  await page.goto(`${address}/?opened=${encodeURIComponent(JSON.stringify({ t: push, bs: LESSON }))}`);
  await page.getByRole('button', { name: 'Enter Lesson', exact: true }).last().click();
  return { page, room: await (await room).json() };
}

/** Prints the figures and answers whether they are good. */
export async function measureLesson({ chromium, site = join(root, 'dist', 'web') }) {
  const { chromium: browserType } = await import('@playwright/test');
  const { address, close } = await startStandIn(site);
  const browser = await browserType.launch({
    executablePath: chromium || undefined,
    args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  });
  try {
    await enterLesson(browser, address, { email: 'teacher@example.com', push: 9 });
    const { page, room } = await enterLesson(browser, address, { email: 'noah@example.com', push: 4 });
    await page.frameLocator('iframe[title="Video Call"]').locator('video:not(.mirrored)').first().waitFor();
    const other = await joinRoom(`${address}/annotation`, room.lessonSession.room_id);
    await other.act('server5', { fileUrl: null, noPhoto: true });
    await page.getByRole('button', { name: 'Go to Smartboard', exact: true }).click();
    await page.getByRole('tab', { name: '1' }).waitFor();
    await page.waitForTimeout(1000);
    await slowDown(page, 4);
    const rates = [];
    for (let run = 0; run < RUNS; run++) {
      const { gaps } = await trace(browser, page, async () => {
        await page.evaluate(() => performance.mark('strokes begin'));
        const begin = performance.now();
        for (let count = 0; count < 300; count++) {
          const rest = begin + count * (1000 / 60) - performance.now();
          if (rest > 0) await new Promise(resolve => setTimeout(resolve, rest));
          void other.draw();
        }
        await page.evaluate(() => performance.mark('strokes end'));
      });
      rates.push(Math.round((gaps.length / sum(gaps)) * 1000));
    }
    other.leave();
    // Whatever else the machine does only makes a run slower, so the best one is judged.
    const isGood = Math.max(...rates) >= LOWEST_RATE;
    return report(
      isGood,
      `lesson with its call, processor 4 times slower: 60 strokes a second,` +
        ` ${rates.join(', ')} frames a second (at least ${LOWEST_RATE})`,
    );
  } finally {
    await browser.close();
    close();
  }
}

if (process.argv[1] === fileURLToPath(import.meta.url))
  process.exit((await measureLesson({ chromium: findChromium(), site: process.argv[2] })) ? 0 : 1);
