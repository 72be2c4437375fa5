// npm run bench: how the app starts beside an empty Expo app, and how the drawing board keeps up. At a phone's speed, several runs.
import { existsSync, mkdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname, join } from 'node:path';
import { findChromium, installPackages, root, run } from './setup.mjs';

installPackages();
const chromium = findChromium();
const { chromium: browserType } = await import('@playwright/test');

const RUNS = 7;
const CPU_SLOWDOWN = 4;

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

function build(folder, site) {
  const { status } = run('expo', ['export', '--platform', 'web', '--output-dir', site], {
    cwd: folder,
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  if (status !== 0) process.exit(status ?? 1);
}

const types = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.png': 'image/png',
  '.wasm': 'application/wasm',
};

/** Serves a site; any other path shows its page. */
const serve = site =>
  new Promise(resolve => {
    const server = createServer(({ url }, response) => {
      const path = new URL(url, 'http://x').pathname;
      const file = extname(path) ? join(site, path) : join(site, 'index.html');
      if (!existsSync(file)) return response.writeHead(404).end();
      response
        .writeHead(200, { 'Content-Type': types[extname(file)] ?? 'application/octet-stream' })
        .end(readFileSync(file));
    }).listen(0, () => resolve({ address: `http://localhost:${server.address().port}`, close: () => server.close() }));
  });

/** Milliseconds until something of the app shows, and the script that was fetched until then. */
async function start(browser, address) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  await (await context.newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: CPU_SLOWDOWN });
  await page.addInitScript(() => {
    new MutationObserver((_, observer) => {
      if (!document.getElementById('root')?.firstElementChild) return;
      observer.disconnect();
      requestAnimationFrame(() =>
        requestAnimationFrame(() => {
          window.firstScreen = performance.now();
        }),
      );
    }).observe(document, { childList: true, subtree: true });
  });
  await page.goto(address);
  await page.waitForFunction(() => window.firstScreen);
  const result = await page.evaluate(() => ({
    time: window.firstScreen,
    script: performance
      .getEntriesByType('resource')
      .filter(({ name, responseEnd }) => name.includes('.js') && responseEnd <= window.firstScreen)
      .reduce((sum, { decodedBodySize }) => sum + decodedBodySize, 0),
  }));
  await context.close();
  return result;
}

const median = numbers => numbers.toSorted((one, other) => one - other)[Math.floor(numbers.length / 2)];

build(root, join(root, 'dist', 'web'));
const sites = { empty: await serve(buildEmptyApp()), app: await serve(join(root, 'dist', 'web')) };
const browser = await browserType.launch({ executablePath: chromium || undefined });
const runs = { empty: [], app: [] };
// Side by side, so that whatever else the machine does meets both.
for (let count = 0; count < RUNS; count++)
  for (const name of ['empty', 'app']) runs[name].push(await start(browser, sites[name].address));
await browser.close();
Object.values(sites).forEach(({ close }) => close());

const time = name => median(runs[name].map(({ time }) => time));
const script = name => median(runs[name].map(({ script }) => script));
const limits = [
  ['time to the first screen', time('app'), time('empty'), 1.5, value => `${Math.round(value)} ms`],
  ['script fetched until then', script('app'), script('empty'), 3, value => `${Math.round(value / 1024)} KB`],
];
let isGood = true;
for (const [name, own, empty, limit, show] of limits) {
  const ratio = own / empty;
  isGood &&= ratio <= limit;
  console.log(
    `${ratio <= limit ? 'ok    ' : 'FAILED'} ${name}: ${show(own)}, empty app ${show(empty)}, ${ratio.toFixed(2)} times (at most ${limit})`,
  );
}

const { measureBoard } = await import('./bench/board.mjs');
isGood = (await measureBoard({ chromium })) !== false && isGood;
process.exit(isGood ? 0 : 1);
