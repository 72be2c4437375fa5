import { answer, expect, test } from './app';

test('reads one notification, deletes another and marks the rest as read', async ({ app: { page, openAs } }) => {
  await openAs('student@example.com');
  const paid = page.getByRole('button', { name: /^(Unread )?Gift: AUD 2.00/ });
  // The bell swings, so it never stands still for the press, which comes to nothing while the start still covers the home.
  await expect(async () => {
    const bell = page.getByRole('button', { name: 'Notifications, Unread' });
    if (await bell.isVisible()) await bell.click({ force: true, timeout: 1000 });
    await expect(paid).toBeVisible({ timeout: 3000 });
  }).toPass();
  await expect(paid).toHaveAccessibleName(/^Unread/);
  await paid.click();
  await expect(page.getByRole('heading', { name: 'My Wallet' })).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(paid).not.toHaveAccessibleName(/^Unread/);

  const message = page.getByRole('button', { name: /^(Unread )?Daniel Okafor sent you a message/ });
  const { x, y, width } = (await message.boundingBox())!;
  await page.mouse.move(x + width - 40, y + 20);
  await page.mouse.down();
  await page.mouse.move(x + 40, y + 20, { steps: 10 });
  await page.mouse.up();
  await expect(message).toHaveAccessibleName(/^Unread/);
  await page.mouse.click(x + width - 20, y + 20);
  await answer(page, 'Delete Notification');
  await expect(message).toHaveCount(0);

  await page.getByRole('button', { name: 'Options' }).click();
  await page.getByRole('button', { name: 'Mark all as read' }).click();
  await expect(page.getByRole('button', { name: /^Unread/ })).toHaveCount(0);
});

test('what happens elsewhere shows at once', async ({ app: { page, address, openAs } }) => {
  await openAs('student@example.com');
  await page.getByRole('tab', { name: 'Wallet' }).click();
  await expect(page.getByText('$330.4')).toBeVisible();
  await page.request.post(`${address}/stand-in/people/2?to=1&deed=cancel&call=71`);
  await expect(page.getByText('$375.4')).toBeVisible();
});

test('an opened notification shows in front of an open window, and news leave the reader where they are', async ({
  app: { page, address, openAs },
}) => {
  await openAs('student@example.com');
  await page.getByRole('button', { name: 'Diagnostics' }).click();
  await expect(page.getByRole('heading', { name: 'Network Diagnostics' })).toBeVisible();
  await page.evaluate('standIn.openPush({ t: 10 })');
  await expect(page.getByRole('heading', { name: 'Network Diagnostics' })).toHaveCount(0);
  await page.getByRole('button', { name: 'Back' }).click();

  await page.getByRole('button', { name: /^Notifications/ }).click({ force: true });
  const read = page.getByText('Southbank School of Music has accepted you.');
  await read.scrollIntoViewIfNeeded();
  const place = await read.boundingBox();
  const newest = page.waitForResponse(/notifications\?page=1/);
  await page.request.post(`${address}/stand-in/people/2?to=1&deed=write`);
  await newest;
  await page.waitForTimeout(1000);
  expect(await read.boundingBox()).toEqual(place);
});
