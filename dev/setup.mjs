// Set-up that every command does for itself: packages as the lock file names them, and a browser where one is needed.
import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, rmSync, statSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));
const bin = join(root, 'node_modules', '.bin');

/** The packages' own Node.js comes first, so that every tool runs on the same one. */
export const env = {
  ...process.env,
  PATH: bin + delimiter + process.env.PATH,
  EXPO_NO_TELEMETRY: '1',
  EXPO_OFFLINE: '1',
};

const isWindows = process.platform === 'win32';
const basics = { cwd: root, env, stdio: 'inherit', shell: isWindows };
export const run = (command, args, options) => spawnSync(command, args, { ...basics, ...options });

export async function installPackages() {
  // npm writes this last, so it's there only when all packages are.
  const installed = join(root, 'node_modules', '.package-lock.json');
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync(join(root, 'package-lock.json')).mtimeMs) return;
  rmSync(installed, { force: true });
  console.log('Installing packages. This takes a minute or two, once.');
  const args = ['ci', '--no-audit', '--no-fund', '--loglevel', 'error'];
  const npm = spawn('npm', args, { ...basics, detached: !isWindows });
  // Only interrupted, npm would go on for a while and then delete what the next start installs: all of it is ended.
  const stop = () => {
    if (isWindows) spawnSync('taskkill', ['/pid', npm.pid, '/t', '/f']);
    else process.kill(-npm.pid, 'SIGKILL');
    process.exit(1);
  };
  const signals = ['SIGINT', 'SIGTERM', 'SIGHUP'];
  for (const signal of signals) process.on(signal, stop);
  await once(npm, 'exit');
  for (const signal of signals) process.off(signal, stop);
  // Without a network some npm end as if all were well.
  if (existsSync(installed)) return;
  console.error('\nThe packages could not be installed. Check the network, then run the same command again.');
  process.exit(1);
}

const onPath = name =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .map(folder => join(folder, name))
    .find(existsSync);

/**
 * A Chromium: the one named in CHROMIUM, one that is installed, or one that is installed now. The shell without windows
 * needs a third of the processor time.
 */
export function findChromium() {
  const shell = 'chromium-headless-shell';
  const find = () =>
    process.env.CHROMIUM ??
    [shell, 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'].map(onPath).find(Boolean) ??
    ['/Applications/Google Chrome.app/Contents/MacOS/Google Chrome'].find(existsSync);
  const found = find();
  if (found) return found;
  console.log('Installing Chromium for the journeys.');
  if (process.getuid?.() === 0 && onPath('apt-get')) {
    run('apt-get', ['update', '-qq'], { stdio: 'ignore' });
    for (const browser of [shell, 'chromium']) {
      run('apt-get', ['install', '-y', '-qq', browser], {
        stdio: 'ignore',
        env: { ...env, DEBIAN_FRONTEND: 'noninteractive' },
      });
      if (find()) return find();
    }
  }
  // Playwright finds the browser that it has installed by itself.
  const { status } = run('playwright', ['install', 'chromium']);
  if (status === 0) return '';
  console.error('No Chromium found. Install one, or name its path in CHROMIUM.');
  process.exit(1);
}
