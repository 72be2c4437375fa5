import { expect, test } from './app';

test('recordings that the back button or a restart has ended are still there, and one goes to an exam on the second try', async ({
  app: { page, openAs, trials },
}) => {
  const press = (name: string | RegExp) =>
    page
      .getByRole('button', { name, exact: typeof name === 'string' })
      .last()
      .click();
  const openGallery = async () => {
    await press('Exams');
    await press(/OPEN EXAM/);
    await press(/^Piano - Grade 5/);
    await page.getByRole('radio', { name: 'Record and upload video now' }).first().click();
    await press('Tap to select video');
    await expect(page.getByRole('heading', { name: 'Select Piece 1 Video' })).toBeVisible();
  };
  /** Records until the clock shows two seconds or, as a slow one may jump over them, more. Gives what it shows. */
  const record = async () => {
    const clock = page.getByRole('timer');
    await press('Record');
    await expect(clock).toHaveText('00:00:00');
    await press('Record');
    await expect(clock).toHaveText(/^00:00:(0[2-9]|[1-5]\d)$/);
    return Number((await clock.innerText()).slice(-2));
  };
  const recordings = page.getByRole('button', { name: /MB$/ });
  /** How many seconds there are of the newest one. */
  const playNewest = async () => {
    await recordings.first().click();
    await press('Play Video');
    const seconds = await page.locator('video').evaluate(async (video: HTMLVideoElement) => {
      const next = (event: string) => new Promise(happen => video.addEventListener(event, happen, { once: true }));
      if (!video.readyState) await next('loadedmetadata');
      const isAtEnd = next('seeked');
      video.currentTime = 1000;
      await isAtEnd;
      return video.currentTime;
    });
    await page.goBack();
    return seconds;
  };
  await openAs('student@example.com');
  await openGallery();
  await record();
  await page.goBack();
  await expect(recordings).toHaveCount(1);

  const shown = await record();
  page.on('dialog', question => question.accept());
  await page.reload();
  await openGallery();
  await expect(recordings).toHaveCount(2);
  expect(await playNewest()).toBeGreaterThanOrEqual(shown);
  await recordings.first().click();
  await press('Select Video');
  // The store of videos has no paths.
  await trials({ path: '^$', status: 500 });
  await press('Upload Video');
  await expect(page.getByRole('alertdialog')).toContainText('Unable to upload your video.');
  await press('OK');
  await press('Upload Video');
  await expect(page.getByRole('alertdialog')).toContainText('You have successfully uploaded your video.');
});
