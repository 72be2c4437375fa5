import { expect, test } from './app';

test('a student reviews a teacher over a bad connection and changes it later; the teacher reads it', async ({
  app: { page, openAs, trials },
  browser,
}) => {
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  const comment = page.getByRole('textbox', { name: 'Leave a comment' });
  const submit = async () => {
    await press('Submit');
    await expect(page.getByRole('alertdialog')).toContainText('Review submitted successfully');
    await press('OK');
  };

  await openAs('student@example.com', `/?link=${encodeURIComponent('https://www.lumaris.example/t/p0000002')}`);
  await expect(page.getByRole('img', { name: /out of 5 stars/ }).first()).toBeAttached();
  await trials({ path: 'endorsement$', status: 500 });
  await press('Review');
  // What was written before isn't known yet, so nothing may take its place.
  await expect(page.getByText('Unable to load the requested content.')).toBeVisible();
  await expect(comment).toHaveCount(0);
  await press('Retry');
  await page.getByRole('radio', { name: '4 out of 5 stars' }).click();
  await comment.fill('He knows every key.');
  await submit();
  await expect(page.getByText('He knows every key.')).toBeAttached();

  await press('Back');
  await page.getByRole('tab', { name: 'Me', exact: true }).click();
  await press('My Review');
  await page.getByRole('button', { name: 'He knows every key.' }).click();
  await expect(page.getByRole('radio', { name: '4 out of 5 stars' })).toBeChecked();
  await comment.fill('He knows every key, and mine.');
  await submit();
  await expect(page.getByText('He knows every key, and mine.')).toBeVisible();

  const teacher = await browser.newPage();
  await openAs('teacher@example.com', '/', teacher);
  await teacher.getByRole('tab', { name: 'Me', exact: true }).click();
  await teacher.getByRole('button', { name: 'He knows every key, and mine.' }).click();
  await expect(teacher.getByRole('heading', { name: 'Comment' })).toBeVisible();
  await teacher.close();
});
