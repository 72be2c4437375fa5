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
    await press(/^OPEN EXAM/);
    await press(/^Piano - Grade 5/);
    await page.getByRole('radio', { name: 'Record and upload video now' }).first().click();
    await press('Tap to select video');
    await press('App Video');
    await expect(page.getByRole('heading', { name: 'Select Piece 1 Video' })).toBeVisible();
  };
  const recordings = page.getByRole('button', { name: /MB$/ });
  await openAs('student@example.com');
  await openGallery();
  await press('Record');
  await expect(page.getByRole('timer')).toHaveText('00:00:00');
  await press('Record');
  await expect(page.getByRole('timer')).toHaveText('00:00:02');
  await page.goBack();
  await expect(recordings).toHaveCount(1);

  await press('Record');
  await press('Record');
  await expect(page.getByRole('timer')).toHaveText('00:00:02');
  page.on('dialog', question => question.accept());
  await page.reload();
  await openGallery();
  await expect(recordings).toHaveCount(2);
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
