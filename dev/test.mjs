// npm test: everything that must hold, a line for each step. npm test -- wallet: what concerns that word.
import { Buffer } from 'node:buffer';
import { spawn } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { env, findChromium, installPackages, root } from './setup.mjs';

await installPackages();

const results = [];

/**
 * Runs one step and prints its line, with the number of tests; what it wrote is shown only if it failed. Of what passed at the
 * second try it shows what went wrong at the first.
 */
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
      const text = Buffer.concat(output).toString();
      const [count] = /(?<=Tests: .*)\d+(?= total)|(?<=Running )\d+/.exec(text) ?? [];
      const time = Math.round((Date.now() - started) / 1000);
      console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${name}${count ? `: ${count}` : ''} (${time} s)`);
      const [firstTries] = / +1\) [^]* flaky/.exec(text) ?? [];
      if (code !== 0) console.log(text);
      else if (firstTries) console.log(firstTries);
      resolve(code === 0);
    }),
  );
}

const build = (platform, ...args) =>
  step(`${platform} build`, 'expo', ['export', '--platform', platform, '--output-dir', `dist/${platform}`, ...args]);

const types = (name, config) =>
  // With notes on what it has checked, the next run looks only at changes.
  step(`types, ${name}`, 'tsc', ['--noEmit', '-p', config, '--incremental', '--tsBuildInfoFile', `dist/types/${name}`]);
const checkTypes = () => [
  types('iOS', 'tsconfig.json'),
  types('Android', 'tsconfig.android.json'),
  types('browser', 'tsconfig.web.json'),
];
const lint = (...files) => [
  step('lint', 'eslint', [...files, '--max-warnings', '0']),
  step('format', 'prettier', ['--check', ...files, '--log-level', 'warn']),
];
const runJourneys = (...which) =>
  step('journeys', 'playwright', ['test', '--config', 'dev/journeys/playwright.config.ts', ...which], {
    CHROMIUM: findChromium(),
  });

/** Two lanes share the processors behind the browser build, which most of it needs; texts are read beside them all. */
async function checkAll() {
  const texts = [...checkTypes(), ...lint('.')];
  const site = build('web');
  // What has begun goes on while a browser is installed.
  findChromium();
  const hasSite = await site;
  const inTurn = async (...steps) => {
    for (const run of steps) await run();
  };
  await Promise.all([
    ...texts,
    inTurn(
      () => step('tests', 'jest', []),
      () => hasSite && runJourneys(),
    ),
    inTurn(
      () => hasSite && step('measurements', 'node', ['dev/bench.mjs', '--once']),
      () => build('android'),
      // What turns code into bytecode or shortens it is the same for both.
      () => build('ios', '--no-bytecode', '--no-minify'),
    ),
  ]);
}

const filesIn = folder => readdirSync(join(root, folder), { recursive: true }).map(file => join(folder, file));

const read = file => readFileSync(join(root, file), 'utf8');

/** The journeys of a file: each begins at the start of a line, by which Playwright finds it. */
const journeysOf = file =>
  [...read(file).matchAll(/^test\(.(.*)., async [^]*?^\}\);$/gm)].map(({ 0: text, 1: title, index, input }) => ({
    name: `${basename(file)} ${title}`,
    text,
    place: `${basename(file)}:${input.slice(0, index).split('\n').length}`,
  }));

/**
 * Types, the files with the word in their path, and what tests it: the tests that have it, or else that run these files, and
 * the journeys of that name, or else that mention it.
 */
async function checkAbout(word) {
  const has = text => text.toLowerCase().includes(word.toLowerCase());
  const code = ['src', 'conference', 'dev', 'modules'].flatMap(filesIn).filter(file => /\.(tsx?|mjs)$/.test(file));
  const named = code.filter(has);
  const tests = code.filter(file => /\.test\.tsx?$/.test(file) && (has(file) || has(read(file))));
  const all = code.filter(file => file.endsWith('.spec.ts')).flatMap(journeysOf);
  const ofName = all.filter(({ name }) => has(name));
  const journeys = ofName.length ? ofName : all.filter(({ text }) => has(text));
  if (![named, tests, journeys].some(found => found.length)) {
    console.error(`No file, test or journey has “${word}” in it.`);
    process.exit(1);
  }
  const [hasSite] = await Promise.all([
    journeys.length && build('web'),
    ...checkTypes(),
    ...(named.length ? lint(...named) : []),
  ]);
  if (tests.length) await step('tests', 'jest', ['--runTestsByPath', ...tests]);
  else if (named.length) await step('tests', 'jest', ['--findRelatedTests', ...named]);
  else console.log(`none   tests with “${word}”`);
  if (!journeys.length) console.log(`none   journeys with “${word}”`);
  else if (hasSite) await runJourneys(...journeys.map(({ place }) => place));
}

const word = process.argv.slice(2).join(' ');
await (word ? checkAbout(word) : checkAll());

const failed = results.filter(isGood => !isGood).length;
console.log(`${results.length - failed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
