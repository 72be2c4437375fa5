import type { Page } from '@playwright/test';
import { chooseFile, expect, test } from './app';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

const answer = async (page: Page, text: string) => {
  await expect(page.getByRole('alertdialog')).toContainText(text);
  await press(page, 'OK');
};

/** Slows down what the page sends, to so many bytes a second. The answer ends that. */
async function slowDown(page: Page, uploadThroughput: number) {
  const network = await page.context().newCDPSession(page);
  await network.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 0,
    downloadThroughput: -1,
    uploadThroughput,
  });
  return () => network.detach();
}

test('a teacher uploads a certificate and a video; a student likes and shares the video', async ({
  app: { page, openAs, trials },
  browser,
}) => {
  // Two phones start the app.
  test.slow();
  await openAs('teacher@example.com');
  await page.getByRole('tab', { name: 'Me', exact: true }).click();
  await page.getByRole('button', { name: /^Level/ }).click();
  await press(page, 'Upload Certificate');
  await chooseFile(page, 'Album', 'src/img/icon.png');
  await page.getByRole('textbox', { name: 'Remarks' }).fill('Grade 8');
  await trials({ path: 'certificate', status: 413, times: 2 });
  await press(page, 'Upload Certificate');
  await answer(page, 'Certificate upload is not successful.');
  await expect(page.getByRole('textbox', { name: 'Remarks' })).toHaveValue('Grade 8');
  await press(page, 'Upload Certificate');
  await answer(page, 'You have successfully uploaded your certificate');

  await press(page, 'Collections');
  await press(page, 'Add');
  await press(page, 'Upload Video');
  await chooseFile(page, 'Tap to select video', 'dev/server/tune.mp4');
  // A busy computer takes its time to draw the video's picture.
  await expect(page.getByRole('button', { name: 'Play' })).toBeVisible({ timeout: 30_000 });
  await page.getByRole('textbox', { name: 'Title' }).fill('My new tune');
  const speedUp = await slowDown(page, 40_000);
  await press(page, 'Upload');
  await expect(page.getByText('Please keep the app open')).toBeVisible();
  const givenUp = page.waitForEvent('requestfailed');
  await press(page, 'Cancel');
  await givenUp;
  await speedUp();
  await press(page, 'Upload');
  await answer(page, 'You have successfully uploaded your video');
  await press(page, 'My new tune');

  const student = await browser.newPage();
  await openAs(
    'student@example.com',
    `/?link=${encodeURIComponent('https://www.lumaris.example/t/p0000002')}`,
    student,
  );
  await press(student, 'Collections');
  await press(student, 'My new tune');
  await student.getByRole('checkbox', { name: 'Like, 0' }).click();
  await press(student, 'Share');
  await answer(student, 'invites you to watch a video on');

  await press(page, 'Back');
  await press(page, 'Back');
  await press(page, 'Collections');
  await press(page, 'My new tune');
  await expect(page.getByRole('checkbox', { name: 'Like, 1' })).toBeVisible();
  await press(page, 'Options');
  await press(page, 'Delete');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  await expect(page.getByText('My new tune')).toHaveCount(0);
});
