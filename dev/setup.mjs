// Set-up that every command does for itself: packages as the lock file names them, and a browser where one is needed.
import { spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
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

export const run = (command, args, options) =>
  spawnSync(command, args, { cwd: root, env, stdio: 'inherit', shell: process.platform === 'win32', ...options });

export function installPackages() {
  // npm notes here what it has installed last.
  const installed = join(root, 'node_modules', '.package-lock.json');
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync(join(root, 'package-lock.json')).mtimeMs) return;
  console.log('Installing packages. This takes a minute or two, once.');
  const { status } = run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel', 'error']);
  if (status !== 0) process.exit(status ?? 1);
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
