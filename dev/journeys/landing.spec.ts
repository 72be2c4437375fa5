import { about, answer, expect, signIn, test } from './app';

test('opens the notification that led here after the sign-in, once, and signs out from the menu', async ({
  app: { page, open },
}) => {
  await open(about({ t: 10 }));
  await signIn(page, 'student@example.com');
  await expect(page.getByRole('heading', { name: 'My Wallet' })).toBeVisible();

  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'Logout' }).click();
  await answer(page, 'Logout');

  await signIn(page, 'teacher@example.com');
  await page.getByRole('tab', { name: 'Me', exact: true }).click();
  await expect(page.getByText('Daniel Okafor')).toBeVisible();
});
