import { writeFileSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { expect, test } from './app';

test('opens a teacher by a link, reads the profile over a bad connection, keeps and shares the teacher', async ({
  app: { page, openAs, trials },
}) => {
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await trials({ path: 'unhashed-other-profile', drop: true, times: 9 });
  await openAs('student@example.com', `/?link=${encodeURIComponent('https://www.lumaris.example/t/p0000028')}`);
  await expect(page.getByText('Failed to get the user profile')).toBeVisible();
  await trials();
  await press('Retry');
  await expect(page.getByRole('alertdialog')).toContainText('Would you like to add this teacher as favourite?');
  await press('Favourite');
  await expect(page.getByRole('switch', { name: 'Favourite' })).toBeChecked();

  await page.getByRole('button', { name: 'About' }).click();
  await expect(page.getByRole('dialog')).toContainText('Charlotte Walsh');
  await page.keyboard.press('Escape');
  await page.getByRole('switch', { name: 'Favourite' }).click();
  await expect(page.getByRole('switch', { name: 'Favourite' })).not.toBeChecked();

  await press('Share');
  await expect(page.getByRole('img', { name: 'Scan QR to connect' })).toBeVisible();
  await press('Share');
  await expect(page.getByRole('alertdialog')).toContainText('/exr/p0000028');
});

test('a student scans the code that a teacher shows', async ({ app: { page, openAs } }, info) => {
  // Two phones start the app.
  test.slow();
  await openAs('teacher@example.com');
  await page.getByRole('button', { name: 'Share' }).first().click();
  await page.getByRole('button', { name: 'Share My Profile' }).click();
  await expect(page.getByRole('img', { name: 'Scan QR to connect' })).toBeVisible();
  const film = info.outputPath('code.mjpeg');
  writeFileSync(film, await page.screenshot({ type: 'jpeg' }));

  const phone = await chromium.launch({
    executablePath: process.env.CHROMIUM || undefined,
    args: [
      '--use-fake-ui-for-media-stream',
      '--use-fake-device-for-media-stream',
      `--use-file-for-fake-video-capture=${film}`,
    ],
  });
  const student = await phone.newPage({ locale: 'en-AU', viewport: page.viewportSize() });
  await openAs('sophie@example.com', '/', student);
  await student.getByRole('button', { name: 'Share' }).first().click();
  await student.getByRole('dialog').getByRole('button', { name: 'Add Teacher' }).click();
  await expect(student.getByRole('heading', { name: 'Daniel Okafor' })).toBeVisible();
  await phone.close();
});
