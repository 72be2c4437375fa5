// Draws the app's own icons from its mark: node dev/draw/icons.mjs
import { writeFile } from 'node:fs/promises';
import { chromium } from '@playwright/test';
import { COLOR } from '../../src/constants/theme.ts';
import { MARK } from '../../src/img/logoPaths.ts';
import { findChromium } from '../setup.mjs';

const red = COLOR.LUMARIS_RED;

// `fill` is the mark's share of the width: phones cut icons to a shape, and leave only the middle of some.
const icons = {
  icon: { size: 1024, fill: 0.64, mark: 'white', ground: red },
  'adaptive-icon': { size: 1024, fill: 0.4, mark: 'white', ground: red },
  'splash-icon': { size: 512, fill: 0.56, mark: red },
  'notification-icon': { size: 96, fill: 0.96, mark: 'white' },
  favicon: { size: 48, fill: 0.8, mark: 'white', ground: red, corner: 9 },
};

const browser = await chromium.launch({ executablePath: findChromium() || undefined });
const page = await browser.newPage();
for (const [name, { size, fill, mark, ground = 'transparent', corner = 0 }] of Object.entries(icons)) {
  const side = 48 / fill;
  const start = 24 - side / 2;
  await page.setViewportSize({ width: size, height: size });
  await page.setContent(`
    <body style="margin: 0">
      <svg viewBox="${start} ${start} ${side} ${side}" style="display: block; background: ${ground}; border-radius: ${corner}px"><path d="${MARK}" fill="${mark}"/></svg>`);
  // Stores refuse an icon that could be seen through.
  const isOpaque = ground !== 'transparent' && !corner;
  await writeFile(
    new URL(`../../src/img/${name}.png`, import.meta.url),
    await page.screenshot({ omitBackground: !isOpaque }),
  );
}
await browser.close();
