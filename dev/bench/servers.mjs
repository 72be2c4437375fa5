import { spawn } from 'node:child_process';
import { env, root } from '../setup.mjs';

/** With `--once` each thing is measured once and no figure judged, so that `npm test` sees whether all can be measured. */
export const isTrial = process.argv.includes('--once');
export const repeats = count => (isTrial ? 1 : count);
/** How many times slower than this machine something is measured. */
export const slowdowns = isTrial ? [1] : [4, 1];

/** Prints the figures, and answers whether they are good enough. */
export function report(isGood, figures) {
  console.log(`${isGood || isTrial ? 'ok    ' : 'FAILED'} ${figures}`);
  return isGood || isTrial;
}

/** A stand-in server of its own on a free port, which may also serve the browser build in `site`. */
export async function startStandIn(site = '') {
  const server = spawn(
    'node',
    ['--import', './dev/resolve.mjs', '--disable-warning=ExperimentalWarning', 'dev/server/index.ts'],
    { cwd: root, env: { ...env, STAND_IN_SITE: site, STAND_IN_PORT: '0' } },
  );
  // Whatever ends the measurements ends it, too.
  process.on('exit', () => server.kill());
  const port = await new Promise((found, reject) => {
    server.stdout.on('data', output => {
      const port = /on port (\d+)/.exec(String(output));
      if (port) found(port[1]);
    });
    server.stderr.on('data', output => console.error(String(output)));
    server.on('exit', code => reject(new Error(`The stand-in server ended with ${code}.`)));
  });
  return { port, address: `http://localhost:${port}`, close: () => server.kill() };
}

/**
 * What `measure` answers of the gallery, which the app's builds don't contain, built as for users, with a stand-in server of
 * its own.
 */
export async function inGallery(measure) {
  const standIn = await startStandIn();
  const port = 20_000 + (process.pid % 10_000) * 2;
  const server = spawn('node', ['dev/gallery/serve.mjs', String(port), '--no-dev', ...(isTrial ? [] : ['--minify'])], {
    cwd: root,
    env: { ...env, EXPO_PUBLIC_STAND_IN_PORT: standIn.port },
    stdio: 'ignore',
  });
  const address = `http://localhost:${port}`;
  const isThere = () =>
    fetch(address).then(
      ({ ok }) => ok,
      () => false,
    );
  try {
    while (!(await isThere())) {
      if (server.exitCode !== null) throw new Error('The gallery could not be served.');
      await new Promise(resolve => setTimeout(resolve, 500));
    }
    return await measure({ address, server: `${standIn.address}/annotation` });
  } finally {
    server.kill();
    standIn.close();
  }
}

/** The token of somebody in the stand-in world. */
export async function signIn(address, email) {
  const answer = await fetch(`${address}/lumaris/api/token`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ email, password: 'music123' }),
  });
  return (await answer.json()).token;
}

/** A phone of its own, on which the app has been used before. */
export async function takePhone(browser, token = '') {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  await page.addInitScript(token => {
    localStorage.setItem('alreadyLaunched', 'true');
    localStorage.setItem('RN_KEYCHAIN_DOWNGRADE_FIXED', 'true');
    localStorage.setItem('credentials/token', token);
  }, token);
  return page;
}

export async function slowDown(page, rate) {
  await (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate });
}
