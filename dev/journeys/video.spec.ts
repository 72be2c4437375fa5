import type { Page } from '@playwright/test';
import { expect, test } from './app';

const linkTo = (code: string) => `https://www.lumaris.example/video/${code}`;

test('from the hall of fame to the search for videos: filtered, played one at a time and liked on a bad connection', async ({
  app: { page, openAs, trials },
}) => {
  const press = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last().click();
  const playing = page.locator('video');
  await openAs('student@example.com');
  await page.getByRole('button', { name: 'More', exact: true }).nth(1).click();
  await trials({ path: 'exam-videos', drop: true, times: 9 });
  await press('Piano');
  await page.getByRole('checkbox', { name: 'Piano' }).click();
  await page.getByRole('checkbox', { name: 'Violin' }).press('Space');
  await page.getByRole('checkbox', { name: 'Piano' }).click();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(1);
  await press('Back');
  await expect(page.getByRole('button', { name: 'Retry' })).toBeVisible();
  await trials();
  await press('Retry');
  await press('Sort');
  await page.getByRole('radio', { name: 'Name (Z-A)' }).click();
  await press(/^The Happy Farmer/);
  await expect(playing).toHaveCount(1);
  await press('Close');

  await press('Search');
  await page.getByPlaceholder('Enter search keywords here...').fill('moon');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Showing search result for "moon".')).toBeVisible();
  await trials({ path: 'like', status: 500, delay: 500 });
  const heart = page.getByRole('checkbox', { name: /^Like/ }).first();
  await heart.click();
  await expect(heart).toBeChecked();
  await expect(heart).not.toBeChecked();
  await press('OK');
  await heart.click();
  await expect(heart).toBeChecked();

  const film = page.getByRole('button', { name: 'Play: Moonlight Sonata' });
  await film.first().click();
  await expect(playing).toHaveCount(1);
  await film.first().click();
  await expect(playing).toHaveCount(1);
  await page.getByRole('button', { name: 'Moonlight Sonata', exact: true }).first().click();
  await expect(page.getByRole('heading', { name: 'Video' })).toBeVisible();
  await expect(playing).toHaveCount(0);
  await expect(page.getByRole('checkbox', { name: /^Like/ }).last()).toBeChecked();
});

test('a link and a notification open their videos, also when the first try fails', async ({
  app: { page, openAs, trials },
}) => {
  await trials({ path: 'video', drop: true, times: 9 });
  await openAs('teacher@example.com', `/?link=${encodeURIComponent(linkTo('V0000001'))}`);
  await expect(page.getByRole('heading', { name: 'Video' })).toBeVisible();
  const retry = page.getByRole('button', { name: 'Retry' });
  await expect(retry).toBeVisible();
  await trials();
  await retry.click();
  await expect(page.getByText('Clair de lune')).toBeVisible();

  const standIn = (call: string) => page.evaluate(`standIn.${call}`);
  await standIn(`openLink('${linkTo('V9999999')}')`);
  await expect(page.getByText('Content is not found.')).toBeVisible();
  await standIn('openPush({ t: 1, v: 1 })');
  await expect(page.getByText('Clair de lune')).toBeVisible();
});

test('a video’s link leaves the chat open that it stands in, and leads staff to the web site', async ({
  app: { page, openAs },
  browser,
}) => {
  const film = linkTo('V0000001');
  const write = async (on: Page) => {
    await on.getByRole('textbox').last().fill(film);
    await on.getByRole('button', { name: 'Send' }).click();
  };
  await openAs('student@example.com', `/?link=${encodeURIComponent(film)}`);
  await expect(page.getByText('Clair de lune')).toBeVisible();
  await page.evaluate(`standIn.openLink('https://www.lumaris.example/t/p0000002')`);
  await page.getByRole('button', { name: 'Chat', exact: true }).click();
  await write(page);
  await page.getByRole('textbox').last().fill('Do you know');
  await page.getByRole('link', { name: film }).click();
  await expect(page.getByText('Clair de lune').last()).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).last().click();
  await expect(page.getByRole('textbox').last()).toHaveValue('Do you know');

  const staff = await browser.newPage();
  await openAs('admin@example.com', '/', staff);
  await staff.getByRole('button', { name: /^Chat/ }).click();
  await staff.getByRole('button', { name: /^Mia/ }).click();
  await write(staff);
  await staff.context().route(film, site => site.fulfill({ body: 'The web site' }));
  const site = staff.waitForEvent('popup');
  await staff.getByRole('link', { name: film }).click();
  await expect((await site).getByText('The web site')).toBeVisible();
});
