// npm run bench: how the app starts and how soon it can be used, how the drawing board keeps up, also in a lesson, how soon a
// call is joined, how a long chat opens and scrolls. Several runs of each, most of them at a phone's speed.
import { join } from 'node:path';
import { findChromium, installPackages, root } from './setup.mjs';

installPackages();
const chromium = findChromium();

const { build, measureStart } = await import('./bench/start.mjs');
const { measureBoard } = await import('./bench/board.mjs');
const { measureCall } = await import('./bench/call.mjs');
const { measureLesson } = await import('./bench/lesson.mjs');
const { measureChat } = await import('./bench/chat.mjs');

build(root, join(root, 'dist', 'web'));
const results = [];
for (const measure of [measureStart, measureBoard, measureCall, measureLesson, measureChat])
  results.push(await measure({ chromium }));
process.exit(results.every(Boolean) ? 0 : 1);
