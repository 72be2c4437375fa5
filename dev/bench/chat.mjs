// How soon a message is seen elsewhere, how soon a long conversation opens, how it scrolls. node dev/bench/chat.mjs [site]
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { findChromium, root } from '../setup.mjs';
import { median, sum, trace } from './board.mjs';
import { repeats, report, signIn, slowDown, startStandIn, takePhone } from './servers.mjs';

const RUNS = repeats(5);
const MESSAGES = 5000;
const LIMITS = { seen: 100, opened: 1.2, rate: 50 };
const daniel = { email: 'teacher@example.com', id: 2 };
const mia = { email: 'student@example.com', id: 1, room: 'chat-1-2', link: 's/p0000001' };
const noah = { email: 'noah@example.com', link: 's/p0000006' };

/** Opens somebody's profile, from which a button leads to the chat. */
async function openProfile(browser, address, user, link, slowdown = 1) {
  const page = await takePhone(browser, await signIn(address, user.email));
  await page.goto(`${address}/?link=${encodeURIComponent(`https://www.lumaris.example/${link}`)}`);
  const chat = page.getByRole('button', { name: 'Chat', exact: true }).last();
  await chat.waitFor();
  await page.waitForTimeout(1000);
  await slowDown(page, slowdown);
  return { page, chat };
}

/** Milliseconds from the press until the newest message can be read. */
async function timeToOpen({ page, chat }) {
  await page.evaluate(() => {
    addEventListener('click', () => (window.pressed ??= performance.now()), true);
    const look = () => {
      if (document.querySelector('textarea') && /\d\d:\d\d[ap]m/.test(document.body.innerText.slice(-200)))
        window.opened = performance.now();
      else requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  });
  await chat.click();
  await page.waitForFunction(() => window.opened);
  return page.evaluate(() => window.opened - window.pressed);
}

/** Prints the figures and answers whether they are good. */
export async function measureChat({ chromium, site = join(root, 'dist', 'web') }) {
  const { chromium: browserType } = await import('@playwright/test');
  const { default: io } = await import('socket.io-client');
  const { address, close } = await startStandIn(site);
  const browser = await browserType.launch({ executablePath: chromium || undefined });
  try {
    const token = await signIn(address, daniel.email);
    const socket = io(address, { transports: ['websocket'] });
    const say = (room_id, message) => socket.emit('Send_msg', { msg: { room_id, user_id: daniel.id, message }, token });
    for (let count = 1; count <= MESSAGES; count++) say(mia.room, `${count} ${'la '.repeat(count % 40)}`);
    const times = { long: [], short: [] };
    for (let run = 0; run < RUNS; run++)
      for (const [name, { link }] of [
        ['long', mia],
        ['short', noah],
      ]) {
        const opened = await openProfile(browser, address, daniel, link);
        times[name].push(Math.round(await timeToOpen(opened)));
        await opened.page.context().close();
      }

    const reader = await openProfile(browser, address, mia, 't/p0000002');
    await timeToOpen(reader);
    const ways = [];
    for (let run = 0; run < repeats(20); run++) {
      const text = `Can you hear me? ${run}`;
      const seen = reader.page.evaluate(
        text =>
          new Promise(resolve => {
            const look = () =>
              document.body.innerText.includes(text) ? resolve(Date.now()) : requestAnimationFrame(look);
            look();
          }),
        text,
      );
      await reader.page.waitForTimeout(50);
      const sent = Date.now();
      say(mia.room, text);
      ways.push((await seen) - sent);
    }
    await reader.page.context().close();

    const scrolled = await openProfile(browser, address, mia, 't/p0000002', 4);
    await timeToOpen(scrolled);
    await scrolled.page.mouse.move(195, 400);
    const rates = [];
    for (let run = 0; run < RUNS; run++) {
      const { gaps } = await trace(browser, scrolled.page, async () => {
        await scrolled.page.evaluate(() => performance.mark('strokes begin'));
        for (let step = 0; step < 120; step++) {
          await scrolled.page.mouse.wheel(0, -60);
          await scrolled.page.waitForTimeout(16);
        }
        await scrolled.page.evaluate(() => performance.mark('strokes end'));
      });
      rates.push(Math.round((gaps.length / sum(gaps)) * 1000));
    }
    socket.close();

    const ratio = Math.min(...times.long) / Math.min(...times.short);
    const isGood = median(ways) <= LIMITS.seen && ratio <= LIMITS.opened && Math.max(...rates) >= LIMITS.rate;
    return report(
      isGood,
      `chat: a message is seen elsewhere after ${median(ways)} ms, worst ${Math.max(...ways)} ms;` +
        ` ${MESSAGES} messages open after ${times.long.join(', ')} ms, a few after ${times.short.join(', ')} ms;` +
        ` scrolled on a processor 4 times slower: ${rates.join(', ')} frames a second`,
    );
  } finally {
    await browser.close();
    close();
  }
}

if (process.argv[1] === fileURLToPath(import.meta.url))
  process.exit((await measureChat({ chromium: findChromium(), site: process.argv[2] })) ? 0 : 1);
