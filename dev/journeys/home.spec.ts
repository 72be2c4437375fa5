import { expect, test } from './app';

test('the home loads again what has failed, and leads to news, performances and teachers', async ({
  app: { page, openAs, trials },
}) => {
  await trials(
    { path: 'articles-v2', status: 500, times: 1 },
    { path: 'exam-videos', status: 500, times: 1 },
    { path: 'related-teachers', status: 500, times: 1 },
  );
  await openAs('student@example.com');
  const retry = page.getByRole('button', { name: 'Retry' });
  await expect(retry).toHaveCount(3);
  await retry.first().click();
  await page.getByRole('button', { name: 'Ten minutes a day' }).click();
  await expect(page.getByText('Make it small.')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();

  await page.getByRole('tab', { name: 'Advanced' }).click();
  await page.getByRole('button', { name: 'Nocturne in E flat' }).click();
  await expect(page.locator('video')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('button', { name: 'Daniel Okafor' })).toBeVisible();
});

test('who comes back to the app finds what has happened meanwhile', async ({ app: { page, address, openAs } }) => {
  await page.route('**/stand-in/pushes/**', route => route.abort());
  await openAs('student@example.com');
  const lesson = page.getByRole('button', { name: /Daniel O\./ });
  await expect(lesson).toBeVisible();
  const turn = (state: string) =>
    page.evaluate(state => {
      Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  await turn('hidden');
  await page.request.post(`${address}/stand-in/people/2?to=1&deed=cancel&call=71`);
  await turn('visible');
  await expect(lesson).toHaveCount(0);
});

test('a student without a teacher begins with the search for one', async ({ app: { page, openAs } }) => {
  await openAs('new@example.com');
  await expect(page.getByRole('tab', { name: 'Explore', selected: true })).toBeVisible();
});
