import type { Page } from '@playwright/test';
import { answer, expect, test } from './app';

const press = (page: Page, name: string) => page.getByRole('button', { name }).click();

async function choose(page: Page, criterion: string, option: string) {
  await press(page, criterion);
  await page.getByRole('checkbox', { name: option }).click();
  await press(page, 'Save');
}

async function swipe(page: Page) {
  await page.mouse.move(300, 400);
  await page.mouse.down();
  await page.mouse.move(60, 410, { steps: 8 });
  await page.mouse.up();
}

test('says what to widen when nobody is found, and finds somebody then', async ({ app: { page, openAs } }) => {
  await openAs('student@example.com');
  await page.getByRole('tab', { name: 'Explore' }).click();
  await page.getByRole('radio', { name: 'Female' }).click();
  await choose(page, 'Subjects', 'Piano');
  await choose(page, 'Spoken Language', 'Greek');
  await press(page, 'Hourly Rate');
  await page.getByRole('radio', { name: 'Up to $50' }).click();
  await page.getByRole('textbox', { name: 'Keyword' }).fill('beginners');

  await press(page, 'Search');
  await expect(page.getByRole('alertdialog')).toContainText(
    'widen: Gender · Spoken Language · Subjects · Hourly Rate · Keyword',
  );
  await answer(page, 'No');
  await press(page, 'Spoken Language');
  await press(page, 'Any');
  await press(page, 'Search');
  await expect(page.getByRole('button', { name: 'Matilda Hughes' })).toBeVisible();
});

test('goes through the teachers found: sorts them, keeps a favourite, looks at a profile', async ({
  app: { page, openAs },
}) => {
  await openAs('student@example.com');
  await page.getByRole('tab', { name: 'Explore' }).click();
  await page.getByRole('textbox', { name: 'Keyword' }).fill('cello');
  await press(page, 'Search');
  await press(page, 'Sort');
  await page.getByRole('radio', { name: 'Lowest Lesson Fee' }).click();
  await expect(page.getByRole('button', { name: 'Farid Ismail' })).toContainText('$12 / 30mins');
  await page.getByRole('switch', { name: 'Favourite' }).click();
  await swipe(page);
  await press(page, 'Eleanor Whitaker');
  await expect(page.getByRole('heading', { name: 'Teacher Profile' })).toBeVisible();
  await press(page, 'Back');
  await press(page, 'Previous');
  await expect(page.getByRole('switch', { name: 'Favourite' })).toBeChecked();

  for (let card = 0; card < 7; card++) await press(page, 'Next');
  await expect(page.getByText("That's the last one in your search.")).toBeVisible();
  await press(page, 'Search Again');
  await expect(page.getByRole('textbox', { name: 'Keyword' })).toHaveValue('');
});

test('finds schools and teachers by name', async ({ app: { page, openAs } }) => {
  await openAs('student@example.com');
  await press(page, 'Search Teacher');
  for (const [name, found] of [
    ['southbank', 'Southbank School of Music'],
    ['okafor', 'Daniel Okafor'],
  ]) {
    await page.getByRole('searchbox').fill(name);
    await page.keyboard.press('Enter');
    await expect(page.getByText(found).last()).toBeVisible();
  }
});
