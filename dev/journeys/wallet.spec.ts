import type { Page } from '@playwright/test';
import { expect, payByCard, test, type App } from './app';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

async function openWallet({ page, openAs }: App) {
  await openAs('student@example.com');
  await page.getByRole('tab', { name: 'Wallet' }).click();
  await expect(page.getByText('$330.4')).toBeVisible();
  await press(page, 'More');
}

async function proceedWith(page: Page, amount: string, method: string) {
  await press(page, 'Deposit');
  await page.getByRole('textbox', { name: 'Top Up Amount' }).fill(amount);
  await press(page, 'Proceed');
  await page.getByRole('radio', { name: method }).click();
}

test('tops up by card: gives up, is refused, pays', async ({ app }) => {
  const { page } = app;
  await openWallet(app);
  await proceedWith(page, '50', 'PayPal or Card');

  await press(page, 'Pay');
  await payByCard(page, '4000000000000002');
  await expect(page.frameLocator('iframe').last().getByText('Please check the details of your card.')).toBeVisible();
  await press(page, 'Cancel');
  await expect(page.getByText('AUD $51.50').last()).toBeVisible();

  for (const [card, answer] of [
    ['4000111111111115', 'Wallet deposit is not successful.'],
    ['4111111111111111', 'You have successfully deposited AUD$50'],
  ]) {
    await press(page, 'Pay');
    await payByCard(page, card);
    await expect(page.getByRole('alertdialog')).toContainText(answer);
    await press(page, 'OK');
  }
  await expect(page.getByText('$380.4')).toBeVisible();
});

test('tops up by Alipay: gives up, fails, pays, and the server is late to know', async ({ app }) => {
  const { page, trials } = app;
  await openWallet(app);
  await proceedWith(page, '100', 'Alipay');
  await expect(page.getByText('CNY ¥474.70').last()).toBeVisible();

  await press(page, 'Pay');
  await press(page, 'Cancelled');
  await press(page, 'Pay');
  await press(page, 'Failed');
  await expect(page.getByRole('alertdialog')).toContainText('Unable to top up your wallet.');
  await press(page, 'OK');

  await trials({ path: 'payment/alipay-cn/paid', status: 500 });
  await page.getByRole('button', { name: 'Pay', exact: true }).dblclick();
  await press(page, 'Succeeded');
  await expect(page.getByRole('alertdialog')).toContainText('You have successfully deposited');
  await press(page, 'OK');
  await expect(page.getByText('$430.4')).toBeVisible();
});

test('a top-up that reaches the server late is not paid again unasked', async ({ app }) => {
  const { page } = app;
  await openWallet(app);
  await proceedWith(page, '50', 'PayPal or Card');
  const sent = page.waitForRequest(/fund\/topup/);
  await page.route(/fund\/topup/, route => route.abort(), { times: 1 });
  await press(page, 'Pay');
  await payByCard(page, '4111111111111111');
  await expect(page.getByRole('alertdialog')).toContainText("We don't know yet");
  await press(page, 'OK');
  await expect(page.getByRole('alertdialog')).toHaveCount(0);

  await press(page, 'Pay');
  await expect(page.getByRole('alertdialog')).toContainText('you may pay twice');
  await press(page, 'Yes');
  await page.request.fetch(await sent);
  await payByCard(page, '4111111111111111');
  await expect(page.getByRole('alertdialog')).toContainText('Your earlier payment has gone through after all.');
  await press(page, 'No');
  await expect(page.getByRole('alertdialog')).toContainText('You have successfully deposited');
  await press(page, 'OK');
  await expect(page.getByText('$380.4')).toBeVisible();
});

test('withdraws, with a wrong password first', async ({ app }) => {
  const { page } = app;
  await openWallet(app);
  await press(page, 'Withdrawals');
  await press(page, 'Make Withdrawal');
  const amount = page.getByRole('textbox', { name: 'Amount' });
  await amount.fill('1000');
  await expect(amount).toHaveValue('330.4');
  await amount.fill('150.5');
  await press(page, 'Choose Payment Method');
  await page.getByRole('button', { name: 'student@example.com' }).click();
  await expect(page.getByText('$147.49')).toBeVisible();
  await page.getByRole('checkbox', { name: /I hereby confirm/ }).click();

  for (const [password, answer] of [
    ['wrong', 'You have entered an incorrect password.'],
    ['music123', 'Withdrawal application is successful.'],
  ]) {
    await press(page, 'Withdraw');
    await page.getByPlaceholder('Enter Login Password').fill(password);
    await press(page, 'Confirm');
    await expect(page.getByRole('alertdialog')).toContainText(answer);
    await press(page, 'OK');
  }
  await expect(page.getByText('$179.9')).toBeVisible();
});
