import type { Page } from '@playwright/test';
import { expect, test } from './app';

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

test('somebody registers with a code and signs in', async ({ app: { page, open } }) => {
  await open();
  await page.getByRole('button', { name: 'Register' }).click();
  await field(page, 'E-mail').fill('student@example.com');
  await field(page, 'Mobile').fill('0491 570 333');
  await expect(page.getByText('This email address has been registered.')).toBeVisible();
  await field(page, 'E-mail').fill('zoe@example.com');
  await field(page, 'Password').fill('piano123');
  await field(page, 'Confirm Password').fill('piano123');
  await field(page, 'First Name').fill('Zoe');
  await field(page, 'Last Name').fill('Adams');

  await page.getByRole('button', { name: /^Referral Code/ }).click();
  await field(page, 'Enter Referral Code').fill('MIA0001');
  await page.getByRole('button', { name: 'Use Code' }).click();
  await page.getByRole('button', { name: 'Register' }).click();
  await expect(page.getByText('You have successfully created an account.')).toBeVisible();
  await page.getByRole('button', { name: 'OK', exact: true }).click();

  await field(page, 'E-mail').fill('zoe@example.com');
  await field(page, 'Password').fill('piano123');
  await page.getByRole('button', { name: 'Login' }).click();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
});

test('a wrong password is told, the next one signs in', async ({ app: { page, open } }) => {
  await open();
  await field(page, 'E-mail').fill('student@example.com');
  await field(page, 'Password').fill('music124');
  await field(page, 'Password').press('Enter');
  await expect(page.getByText('Your log in credentials are incorrect.')).toBeVisible();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await expect(field(page, 'E-mail')).toHaveValue('student@example.com');
  await expect(field(page, 'Password')).toHaveValue('');

  await field(page, 'Password').fill('music123');
  await field(page, 'Password').press('Enter');
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  await page.reload();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
});

test('the link of a mail leads to a new password', async ({ app: { page, address, open, trials } }) => {
  await open();
  await page.getByRole('button', { name: 'Forgot your password?' }).click();
  await field(page, 'E-mail').fill('student@example.com');
  await page.getByRole('button', { name: 'Send Password Reset Link' }).click();
  await expect(page.getByText('A password reset link has been sent to student@example.com')).toBeVisible();

  await page.goto(`${address}/stand-in/mail`);
  await page.getByRole('link').click();
  await expect(page.getByRole('heading', { name: 'Reset Password' })).toBeVisible();
  await field(page, 'E-mail').fill('student@example.com');
  await field(page, 'Password').fill('my_pass1');
  await field(page, 'Confirm Password').fill('my_pass1');
  await trials({ path: 'password/reset', status: 500 });
  await page.getByRole('button', { name: 'Reset Password' }).click();
  await expect(page.getByText('Unable to reset your password.')).toBeVisible();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await field(page, 'Confirm Password').press('Enter');
  await expect(page.getByText('You have reset your password successfully.')).toBeVisible();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
});
