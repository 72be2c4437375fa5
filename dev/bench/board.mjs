// How the drawing board keeps up: the lag of a fast pen, the frames while others draw, and how soon a shared board is the
// same for all. node dev/bench/board.mjs
import { fileURLToPath } from 'node:url';
import { findChromium } from '../setup.mjs';
import { inGallery, isTrial, repeats, report, slowDown, slowdowns } from './servers.mjs';

const RUNS = repeats(5);
const STROKES = 300;
const FRAME = 1000 / 60;

/** What the browser itself notes of input events and frames while `work` runs, in milliseconds. */
export async function trace(browser, page, work) {
  await browser.startTracing(page, { categories: ['benchmark', 'input', 'blink.user_timing'] });
  await work();
  const { traceEvents } = JSON.parse(await browser.stopTracing());
  const open = new Map();
  const lags = [],
    frames = [];
  let isStill = true;
  for (const { name, ph, ts, id2, args } of traceEvents.toSorted((one, other) => one.ts - other.ts)) {
    if (name === 'strokes begin' || name === 'strokes end') isStill = name === 'strokes end';
    if (name === 'SwapEndToPresentationCompositorFrame' && ph === 'e' && !isStill) frames.push(ts / 1000);
    if (name !== 'EventLatency') continue;
    if (ph === 'b') open.set(id2.local, { ts, type: args.event_latency.event_type });
    else if (open.get(id2.local)?.type === 'MOUSE_DRAGGED') lags.push((ts - open.get(id2.local).ts) / 1000);
  }
  return { lags, gaps: frames.slice(1).map((time, place) => time - frames[place]) };
}

async function drawFast(page) {
  await page.mouse.move(300, 200);
  await page.mouse.down();
  for (let step = 0; step < 150; step++)
    await page.mouse.move(195 + 105 * Math.cos(step / 4), 200 + 105 * Math.sin(step / 4));
  await page.mouse.up();
}

/** Sixty strokes a second of thirty points each, from somebody else. */
const receive = (page, count) =>
  page.evaluate(
    count =>
      new Promise(resolve => {
        performance.mark('strokes begin');
        const started = performance.now();
        let sent = 0;
        const timer = setInterval(() => {
          for (const due = ((performance.now() - started) / 1000) * 60; sent < Math.min(due, count); sent++) {
            const x = 20 + ((sent * 37) % 300),
              y = 20 + ((sent * 53) % 420);
            const points = Array.from({ length: 30 }, (_, place) => [
              x + place * 2,
              y + 20 * Math.sin(place / 3 + sent),
            ]).flat();
            window.drawingOf(window.ids[0]).change([
              {
                event: 'draw',
                data: {
                  id: `${performance.now()}-${sent}`,
                  user: 'other',
                  at: Date.now(),
                  color: ['#C3262FFF', '#003DFFFF', '#00000000'][sent % 3],
                  width: 1 + (sent % 4) * 3,
                  size: [390, 520],
                  points,
                },
              },
            ]);
          }
          if (sent < count) return;
          clearInterval(timer);
          performance.mark('strokes end');
          resolve();
        }, 4);
      }),
    count,
  );

export const sum = numbers => numbers.reduce((total, number) => total + number, 0);
export const median = numbers => numbers.toSorted((one, other) => one - other)[Math.floor(numbers.length / 2)];

/** Prints the figures at a phone's and at this machine's speed, and answers whether the latter are good. */
export async function measureBoard({ address, server }, chromium) {
  const { chromium: browserType } = await import('@playwright/test');
  const browser = await browserType.launch({ executablePath: chromium || undefined });
  try {
    // The first visit also waits for the bundle.
    if (!isTrial) await measure(browser, address, server, 1);
    let isGood = true;
    for (const slowdown of slowdowns) {
      const runs = [];
      for (let run = 0; run < RUNS; run++) runs.push(await measure(browser, address, server, slowdown));
      // Whatever else the machine does only makes a run slower, so the best one is judged.
      const best = name => Math.min(...runs.map(run => run[name]));
      const isFast = slowdown > 1 || (best('lag') <= 2 * FRAME && best('longestFrame') <= 100);
      const show = (name, unit) => `${runs.map(run => run[name].toFixed(0)).join(', ')} ${unit}`;
      isGood =
        report(
          isFast,
          `drawing board, ${slowdown > 1 ? `processor ${slowdown} times slower` : 'normal speed'}:` +
            ` pen lag ${show('lag', 'ms')}, worst ${show('worstLag', 'ms')}; 60 strokes a second: ${show('rate', 'frames a second')}, longest frame ${show('longestFrame', 'ms')}`,
        ) && isGood;
    }
    return (await measureSharing(browser, address, server)) && isGood;
  } finally {
    await browser.close();
  }
}

async function measure(browser, address, server, slowdown) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  await page.goto(`${address}/?topic=Smartboard&server=${server}&room=${Date.now()}`, { timeout: 300_000 });
  await page.waitForFunction(() => window.add, null, { timeout: 300_000 });
  await page.evaluate(() => window.add(null));
  await page.waitForSelector('canvas', { timeout: 300_000 });
  await page.waitForTimeout(1000);
  await slowDown(page, slowdown);
  const { lags } = await trace(browser, page, () => drawFast(page));
  const { gaps } = await trace(browser, page, () => receive(page, STROKES));
  await context.close();
  return {
    lag: median(lags),
    worstLag: Math.max(...lags),
    rate: (gaps.length / sum(gaps)) * 1000,
    longestFrame: Math.max(...gaps),
  };
}

/** Somebody who draws without a window, on a board of theirs. */
export async function joinRoom(server, room = 'gallery') {
  const { default: io } = await import('socket.io-client');
  const socket = io(server, { transports: ['websocket'] });
  await new Promise(joined => socket.on('connect', joined));
  socket.emit('room', room);
  let count = 0;
  const act = (event, data) =>
    new Promise(done => socket.emit(event, { subSessionId: '1_bench', at: Date.now(), ...data }, done));
  const draw = () => {
    const points = Array.from({ length: 30 }, (_, place) => [20 + place * 10, 20 + ((count * 7 + place * 3) % 450)]);
    const line = { color: '#003DFFFF', width: 1, size: [390, 520], points: points.flat() };
    return act('server1', { ...line, user: 'other', id: `other-${++count}` });
  };
  return {
    act,
    draw,
    drawAll: number => Promise.all(Array.from({ length: number }, draw)),
    leave: () => socket.close(),
  };
}

async function measureSharing(browser, address, server) {
  const openWindow = () => browser.newContext({ viewport: { width: 390, height: 844 } });
  const context = await openWindow();
  const enter = async (count, context) => {
    const page = await context.newPage();
    await page.goto(`${address}/?topic=Smartboard&server=${server}`);
    const entered = await page.waitForFunction(() => window.add && performance.now());
    const painted = await page.waitForFunction(
      count =>
        window.ids?.[0] &&
        document.querySelector('canvas') &&
        window.drawingOf(window.ids[0]).getStrokes().length >= count &&
        performance.now(),
      count,
    );
    return { page, time: (await painted.jsonValue()) - (await entered.jsonValue()) };
  };
  const other = await joinRoom(server);
  try {
    await other.act('server5', { fileUrl: null, noPhoto: true });
    const [{ page: writer }, { page: reader }] = [await enter(0, await openWindow()), await enter(0, context)];
    await writer.evaluate(() => addEventListener('mouseup', () => (window.released = Date.now()), true));
    const ways = [];
    for (let run = 0; run < repeats(20); run++) {
      const seen = reader.evaluate(
        () =>
          new Promise(resolve => {
            const stop = window.drawingOf(window.ids[0]).subscribe(() => {
              stop();
              requestAnimationFrame(() => setTimeout(() => resolve(Date.now())));
            });
          }),
      );
      await writer.mouse.move(50, 150 + run * 10);
      await writer.mouse.down();
      await writer.mouse.move(300, 150 + run * 10, { steps: 5 });
      await writer.mouse.up();
      ways.push((await seen) - (await writer.evaluate(() => window.released)));
    }
    await writer.close();

    // An hour's strokes, with the board erased every ten minutes.
    const devTools = await context.newCDPSession(reader);
    const heaps = [];
    for (let part = 0; part < 6; part++) {
      await other.drawAll(400);
      await other.act('server3', {});
      await reader.waitForFunction(() => !window.drawingOf(window.ids[0]).getStrokes().length);
      await devTools.send('HeapProfiler.collectGarbage');
      heaps.push((await devTools.send('Runtime.getHeapUsage')).usedSize / 2 ** 20);
    }
    await reader.close();

    await other.drawAll(2000);
    const joins = [];
    for (let run = 0; run < RUNS; run++) {
      const { page, time } = await enter(2000, context);
      joins.push(time);
      await page.close();
    }

    const growth = heaps.at(-1) - heaps[0];
    const isGood = median(ways) <= 100 && Math.min(...joins) <= 2000 && growth <= 3;
    return report(
      isGood,
      `shared board: a stroke is seen elsewhere after ${median(ways)} ms, worst ${Math.max(...ways)} ms;` +
        ` 2,000 strokes are there after ${joins.map(time => time.toFixed(0)).join(', ')} ms; an hour leaves ${growth.toFixed(1)} MB`,
    );
  } finally {
    other.leave();
  }
}

if (process.argv[1] === fileURLToPath(import.meta.url))
  process.exit((await inGallery(gallery => measureBoard(gallery, findChromium()))) ? 0 : 1);
