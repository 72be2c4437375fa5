import { expect, test } from './app';

test('reads an article in both languages, plays its film on the second try and follows its link', async ({
  app: { page, openAs, trials },
}) => {
  const press = (name: string) => page.getByRole('button', { name }).click();
  await trials({ path: 'article-v2', status: 500, times: 1 });
  await openAs('student@example.com');
  await press('Ten minutes a day');
  // What the list told of it is there all the same.
  await expect(page.getByRole('heading', { name: 'Ten minutes a day' })).toBeVisible();
  await press('Retry');
  await expect(page.getByText('Make it small.')).toBeVisible();

  await page.getByRole('tab', { name: 'Page 1' }).focus();
  for (const key of ['ArrowLeft', 'Enter']) await page.keyboard.press(key);
  await page.route(/\.mp4$/, film => film.abort(), { times: 1 });
  await press('Play');
  await press('Retry');
  await expect
    .poll(() => page.locator('video').evaluate((film: HTMLVideoElement) => film.currentTime))
    .toBeGreaterThan(0);
  await press('Close');
  await press('Translate');
  await expect(page.getByText('把练习变短')).toBeVisible();
  await press('Original');

  await page.getByRole('link', { name: '/t/p0000002' }).click();
  await expect(page.getByRole('heading', { name: 'Daniel Okafor' })).toBeVisible();
  await press('Back');
  await expect(page.getByText('Make it small.')).toBeVisible();
});

test('finds an answer in the help', async ({ app: { page, openAs } }) => {
  const press = (name: string) => page.getByRole('button', { name }).click();
  await openAs('teacher@example.com');
  await press('Menu');
  await press('Help');
  await press('FAQ');
  await press('Wallet');
  await expect(page.getByText('At once with a card')).toBeVisible();
  await press('How long does a withdrawal take?');
  await expect(page.getByText('within five working days')).toBeVisible();
});
