// Draws the app's own icons from its mark: node dev/draw/icons.mjs
import { writeFile } from 'node:fs/promises';
import { chromium } from '@playwright/test';
import { COLOR } from '../../src/constants/theme.ts';
import { MARK } from '../../src/img/logoPaths.ts';

const red = COLOR.LUMARIS_RED;

// `fill` is the mark's share of the width. Phones cut icons to a shape and leave only the middle of some.
const icons = {
  'icon': { size: 1024, fill: 0.64, color: 'white', background: red },
  'adaptive-icon': { size: 1024, fill: 0.46, color: 'white', background: red },
  'splash-icon': { size: 512, fill: 0.56, color: red },
  'notification-icon': { size: 96, fill: 0.96, color: 'white' },
  'favicon': { size: 48, fill: 1, color: red },
};

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
const page = await browser.newPage();
for (const [name, { size, fill, color, background }] of Object.entries(icons)) {
  const start = 24 - 24 / fill;
  await page.setViewportSize({ width: size, height: size });
  await page.setContent(`
    <body style="margin: 0; background: ${background ?? 'transparent'}">
      <svg width="${size}" height="${size}" viewBox="${start} ${start} ${48 / fill} ${48 / fill}" style="display: block"><path d="${MARK}" fill="${color}"/></svg>`);
  await writeFile(new URL(`../../src/img/${name}.png`, import.meta.url), await page.screenshot({ omitBackground: !background }));
}
await browser.close();
