import type { Page } from '@playwright/test';
import { answer, callOf, expect, picturesOf, test } from './app';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();
const hangUp = (page: Page) => callOf(page).getByRole('button', { name: 'Exit' }).click();

test('an administrator calls a user from their chat, gives up too early, and calls again', async ({
  app: { page: user, openAs, trials },
  browser,
}) => {
  const admin = await browser.newPage();
  const call = async () => {
    await press(admin, 'Start Video Call');
    await answer(admin, 'Start Video Call');
    // Not "Answer": the next blank of who is typing would press it.
    await expect(user.getByRole('alert').filter({ hasText: 'Incoming Video Call' })).toBeFocused();
  };
  await openAs('student@example.com');
  await user.getByLabel('Contact Admin').click();
  await openAs('admin@example.com', '/', admin);
  await admin.getByRole('button', { name: /^Chat/ }).click();
  await admin.getByRole('button', { name: /^Mia.*New/ }).click();

  await call();
  await trials({ path: 'video-chat', delay: 5000 });
  await press(user, 'Answer');
  await hangUp(admin);
  await expect(user.getByText('Call ended.')).toBeVisible();
  await press(user, 'OK');

  await call();
  await callOf(admin).getByRole('button', { name: 'Smart Board' }).click();
  await admin.getByText('Tap here to start a new blank page').click();
  await press(user, 'Answer');
  await expect.poll(() => picturesOf(user)).toBeGreaterThan(1);
  await callOf(user).getByRole('button', { name: 'Smart Board' }).click();
  await expect(user.getByRole('tab', { name: '1' })).toBeVisible();

  await press(user, 'Back to Video Call');
  await hangUp(user);
  await expect(admin.getByText('Call ended.')).toBeVisible();
  await expect(user.getByText('LUMARIS Support started a video call.')).toHaveCount(2);
});
