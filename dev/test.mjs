// npm test: everything that must hold, a line for each step.
import { Buffer } from 'node:buffer';
import { spawn } from 'node:child_process';
import { env, findChromium, installPackages, root } from './setup.mjs';

installPackages();
const chromium = findChromium();

const results = [];

/** Runs one step and prints its line; what it wrote is shown only if it failed. */
function step(name, command, args, more) {
  const started = Date.now();
  const child = spawn(command, args, {
    cwd: root,
    env: { ...env, CI: '1', ...more },
    shell: process.platform === 'win32',
  });
  const output = [];
  child.stdout.on('data', part => output.push(part));
  child.stderr.on('data', part => output.push(part));
  return new Promise(resolve =>
    child.on('close', code => {
      results.push(code === 0);
      console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${name} (${Math.round((Date.now() - started) / 1000)} s)`);
      if (code !== 0) console.log(Buffer.concat(output).toString());
      resolve(code === 0);
    }),
  );
}

const build = (platform, ...args) =>
  step(`${platform} build`, 'expo', ['export', '--platform', platform, '--output-dir', `dist/${platform}`, ...args]);

await Promise.all([
  step('types, iOS', 'tsc', ['--noEmit', '-p', 'tsconfig.json']),
  step('types, Android', 'tsc', ['--noEmit', '-p', 'tsconfig.android.json']),
  step('types, browser', 'tsc', ['--noEmit', '-p', 'tsconfig.web.json']),
  step('lint', 'eslint', ['.', '--max-warnings', '0']),
  step('format', 'prettier', ['--check', '.', '--log-level', 'warn']),
]);
await step('tests', 'jest', []);
const hasSite = await build('web');
await Promise.all([
  build('android'),
  hasSite &&
    step('journeys', 'playwright', ['test', '--config', 'dev/journeys/playwright.config.ts'], { CHROMIUM: chromium }),
]);
await build('ios');

const failed = results.filter(isGood => !isGood).length;
console.log(`${results.length - failed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
