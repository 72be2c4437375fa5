import type { Page } from '@playwright/test';
import { answer, expect, test } from './app';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).first().click();

async function search(page: Page, name: string, found: string) {
  await page.getByRole('searchbox').fill(name);
  await page.keyboard.press('Enter');
  await expect(page.getByText(found)).toBeVisible();
}

test('goes to the staff account and back', async ({ app: { page, openAs } }) => {
  await openAs('grace@example.com');
  await press(page, 'Login as Admin');
  await answer(page, 'Login as Admin');
  await expect(page.getByRole('heading', { name: 'Admin' })).toBeVisible();
  await press(page, 'Back to Account');
  await answer(page, 'Back to Account');
  await page.getByRole('tab', { name: 'Me', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Grace Lim' })).toBeVisible();
});

test('an administrator finds a user and acts as that user', async ({ app: { page, openAs } }) => {
  await openAs('admin@example.com');
  await press(page, 'Search');
  await search(page, 'a', 'student@example.com');
  // The next page is that of the search, whatever is typed since.
  await page.getByRole('searchbox').fill('nobody');
  await page.getByText('student@example.com').hover();
  await expect(async () => {
    await page.mouse.wheel(0, 700);
    await expect(page.getByText('samuel@example.com')).toBeVisible({ timeout: 200 });
  }).toPass();

  await search(page, 'Tom', 'support@example.com');
  await press(page, 'Login');
  await answer(page, 'Yes');
  await expect(page.getByRole('alertdialog')).toContainText('Failed to get authentication');
  await press(page, 'OK');

  await search(page, 'Mia', 'student@example.com');
  await press(page, 'Login');
  await answer(page, 'Yes');
  await page.getByRole('tab', { name: 'Wallet' }).click();
  await expect(page.getByText('$330.4')).toBeVisible();
});
