// How the app starts beside an empty Expo app, and how soon it can be used. node dev/bench/start.mjs [site]
import { mkdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { findChromium, root, run } from '../setup.mjs';
import { repeats, report, signIn, slowDown, startStandIn, takePhone } from './servers.mjs';

const RUNS = repeats(7);
const CPU_SLOWDOWN = 4;
const SPLASH_TIME = 2000;
const LONGEST_WAIT = 300;
/** From the home's frame to a home that can be scrolled. */
const LONGEST_HOME = 300;

/** An Expo app that shows one text, built with the same packages. */
function buildEmptyApp() {
  const folder = join(root, 'dist', 'empty');
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  writeFileSync(
    join(folder, 'package.json'),
    JSON.stringify({
      name: 'empty',
      version: '1.0.0',
      main: 'index.js',
      dependencies: JSON.parse(readFileSync(join(root, 'package.json'))).dependencies,
    }),
  );
  writeFileSync(
    join(folder, 'app.json'),
    JSON.stringify({
      expo: { name: 'empty', slug: 'empty', platforms: ['web'], web: { bundler: 'metro', output: 'single' } },
    }),
  );
  writeFileSync(
    join(folder, 'index.js'),
    `import { registerRootComponent } from 'expo';
import { Text, View } from 'react-native';
registerRootComponent(() => <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}><Text>Hello</Text></View>);
`,
  );
  symlinkSync(join(root, 'node_modules'), join(folder, 'node_modules'));
  build(folder, join(folder, 'site'));
  return join(folder, 'site');
}

/** Builds for browsers what is in a folder. */
export function build(folder, site) {
  const { status } = run('expo', ['export', '--platform', 'web', '--output-dir', site], {
    cwd: folder,
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  if (status !== 0) process.exit(status ?? 1);
}

/**
 * Milliseconds until something of the app shows, the script that was fetched until then, and how long after the splash's
 * time the next scene could be used. With `scrolls` also how long that took until it could be scrolled.
 */
async function start(browser, { address, token = '', next, scrolls = false }) {
  const page = await takePhone(browser, token);
  await slowDown(page, CPU_SLOWDOWN);
  await page.addInitScript(
    ([next, scrolls]) => {
      window.seen = {};
      const canBeTouched = element => {
        const { x, y, width, height } = element.getBoundingClientRect();
        return element.contains(document.elementFromPoint(x + width / 2, y + height / 2));
      };
      // The list that holds the first heading.
      const canScroll = () => {
        let place = document.querySelector('h2');
        while (place && !(place.scrollHeight > place.clientHeight && getComputedStyle(place).overflowY === 'auto'))
          place = place.parentElement;
        return Boolean(place);
      };
      // What is there in one frame can be seen in the next.
      const isThere = {};
      const look = time => {
        for (const name in isThere) window.seen[name] ??= time;
        if (document.querySelector('#root > *')) isThere.first = true;
        const element = document.querySelector(next);
        if (element && canBeTouched(element)) isThere.next = true;
        if (isThere.next && scrolls && canScroll()) isThere.scrollable = true;
        if (!window.seen[scrolls ? 'scrollable' : 'next']) requestAnimationFrame(look);
      };
      requestAnimationFrame(look);
    },
    [next, scrolls],
  );
  await page.goto(address);
  await page.waitForFunction(scrolls => (scrolls ? window.seen.scrollable : window.seen.next), scrolls);
  const { first, next: usable, scrollable } = await page.evaluate(() => window.seen);
  const script = await page.evaluate(
    first =>
      performance
        .getEntriesByType('resource')
        .filter(({ name, responseEnd }) => name.includes('.js') && responseEnd <= first)
        .reduce((sum, { decodedBodySize }) => sum + decodedBodySize, 0),
    first,
  );
  await page.context().close();
  return { first, script, wait: usable - first - SPLASH_TIME, home: scrollable - usable };
}

/** Prints the figures at a phone's speed, and answers whether they are good. */
export async function measureStart({ chromium, site = join(root, 'dist', 'web') }) {
  const { chromium: browserType } = await import('@playwright/test');
  const servers = [await startStandIn(buildEmptyApp()), await startStandIn(site)];
  const browser = await browserType.launch({ executablePath: chromium || undefined });
  const runs = { empty: [], login: [], home: [] };
  try {
    const [empty, { address }] = servers;
    const starts = {
      empty: { address: empty.address, next: '#root > *' },
      login: { address, next: 'input[type=password]' },
      home: {
        address,
        next: '[role=tab][aria-label=Explore]',
        token: await signIn(address, 'student@example.com'),
        scrolls: true,
      },
    };
    // Side by side, so that whatever else the machine does meets all.
    for (let count = 0; count < RUNS; count++)
      for (const name in runs) runs[name].push(await start(browser, starts[name]));
  } finally {
    await browser.close();
    servers.forEach(({ close }) => close());
  }

  let isGood = true;
  const judge = (isInLimit, figures) => {
    isGood = report(isInLimit, figures) && isGood;
  };
  for (const [name, value, limit, show] of [
    ['time to the first screen', 'first', 1.2, time => `${Math.round(time)} ms`],
    ['script fetched until then', 'script', 3, size => `${Math.round(size / 1024)} KB`],
  ]) {
    // Whatever else the machine does only makes a run slower, so the best ones are judged.
    const [own, other] = ['login', 'empty'].map(app => Math.min(...runs[app].map(run => run[value])));
    const ratio = own / other;
    judge(
      ratio <= limit,
      `${name}: ${show(own)}, empty app ${show(other)}, ${ratio.toFixed(2)} times (at most ${limit})`,
    );
  }
  for (const name of ['login', 'home']) {
    const waits = runs[name].map(({ wait }) => Math.round(wait));
    judge(
      Math.min(...waits) <= LONGEST_WAIT,
      `${name} after the splash: ${waits.join(', ')} ms (at most ${LONGEST_WAIT})`,
    );
  }
  const homes = runs.home.map(({ home }) => Math.round(home));
  judge(
    Math.min(...homes) <= LONGEST_HOME,
    `a home that can be scrolled, after its frame: ${homes.join(', ')} ms (at most ${LONGEST_HOME})`,
  );
  return isGood;
}

if (process.argv[1] === fileURLToPath(import.meta.url))
  process.exit((await measureStart({ chromium: findChromium(), site: process.argv[2] })) ? 0 : 1);
