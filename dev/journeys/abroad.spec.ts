import { callOf, comeBack, expect, leaveApp, test } from './app';

test('after a flight lessons show at the hours of the place, which costs neither a message nor a call nor what a notification opens', async ({
  app: { openAs },
  browser,
}) => {
  const page = await browser.newPage({ timezoneId: undefined });
  const phone = await page.context().newCDPSession(page);
  const flyTo = async (timezoneId: string) => {
    await leaveApp(page);
    await phone.send('Emulation.setTimezoneOverride', { timezoneId });
    await comeBack(page);
  };
  const press = (name: string | RegExp) => page.getByRole('button', { name }).last().click();
  const hours = page.getByText(/^\d\d:\d\d[ap]m - /).first();

  await phone.send('Emulation.setTimezoneOverride', { timezoneId: 'Australia/Melbourne' });
  await openAs('noah@example.com', '/', page);
  await press('Lessons');
  const atHome = await hours.innerText();
  await flyTo('Asia/Singapore');
  await press('Lessons');
  await expect(hours).not.toHaveText(atHome);
  const abroad = await hours.innerText();

  await press('Back');
  await page.getByRole('tab', { name: 'Chat' }).click();
  await press(/^Daniel/);
  const message = page.getByRole('textbox');
  await message.fill('See you soon.');
  await flyTo('Australia/Melbourne');
  await page.waitForTimeout(500);
  await expect(message).toHaveValue('See you soon.');
  await press('Send');
  await press('Back');
  await press('Lessons');
  await expect(hours).toHaveText(atHome);

  await hours.click();
  await press('Enter Lesson');
  const exit = callOf(page).getByRole('button', { name: 'Exit' });
  await exit.waitFor();
  await flyTo('Asia/Singapore');
  await page.waitForTimeout(500);
  await exit.click();
  await expect(page.getByText('Rate the teacher')).toBeVisible();
  await page.keyboard.press('Escape');
  await press('Back');
  await press('Lessons');
  await expect(hours).toHaveText(abroad);

  await phone.send('Emulation.setTimezoneOverride', { timezoneId: 'Australia/Melbourne' });
  await page.evaluate('standIn.openPush({ t: 10 })');
  await expect(page.getByRole('heading', { name: 'Wallet' })).toBeVisible();
  await press('Back');
  await press('Lessons');
  await expect(hours).toHaveText(atHome);
});
