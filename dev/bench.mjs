// npm run bench: how the app starts and how soon it can be used, how the drawing board keeps up, also in a lesson, how soon a
// call is joined, how a long chat opens and scrolls. Several runs of each, most of them at a phone's speed; one with --once,
// which takes the browser build that is there.
import { join } from 'node:path';
import { findChromium, installPackages, root } from './setup.mjs';

await installPackages();
const chromium = findChromium();

const { inGallery, isTrial } = await import('./bench/servers.mjs');
const { build, measureStart } = await import('./bench/start.mjs');
const { measureBoard } = await import('./bench/board.mjs');
const { measureCall } = await import('./bench/call.mjs');
const { measureLesson } = await import('./bench/lesson.mjs');
const { measureChat } = await import('./bench/chat.mjs');

if (!isTrial) build(root, join(root, 'dist', 'web'));
/** What is slow is slow each time. What the machine did meanwhile isn't there the second time. */
const isFast = async measure => {
  if (await measure()) return true;
  console.log('Once more:');
  return measure();
};

const measures = [
  () => isFast(() => measureStart({ chromium })),
  () =>
    inGallery(async gallery => {
      const board = await isFast(() => measureBoard(gallery, chromium));
      return (await isFast(() => measureCall(gallery, chromium))) && board;
    }),
  () => isFast(() => measureLesson({ chromium })),
  () => isFast(() => measureChat({ chromium })),
];
/** One that breaks off leaves the others time to end what they have started. */
const attempt = measure =>
  measure().catch(error => {
    console.error(error);
    return false;
  });
const results = [];
// Figures that nobody judges may be taken side by side.
if (isTrial) results.push(...(await Promise.all(measures.map(attempt))));
else for (const measure of measures) results.push(await attempt(measure));
process.exit(results.every(Boolean) ? 0 : 1);
