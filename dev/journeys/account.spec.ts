import { expect, test } from './app';

test('somebody registers with a code and signs in', async ({ app: { page, open } }) => {
  await open();
  await page.getByRole('button', { name: 'Register' }).click();
  await page.getByLabel('E-mail').fill('student@example.com');
  await page.getByLabel('Mobile').fill('0491 570 333');
  await expect(page.getByText('This email address has been registered.')).toBeVisible();
  await page.getByLabel('E-mail').fill('zoe@example.com');
  await page.getByLabel('Password', { exact: true }).fill('piano123');
  await page.getByLabel('Confirm Password').fill('piano123');
  await page.getByLabel('First Name').fill('Zoe');
  await page.getByLabel('Last Name').fill('Adams');

  await page.getByRole('button', { name: /^Referral Code/ }).click();
  await page.getByLabel('Enter Referral Code').fill('MIA0001');
  await page.getByRole('button', { name: 'Use Code' }).click();
  await page.getByRole('button', { name: 'Register' }).click();
  await expect(page.getByText('You have successfully created an account.')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();

  await page.getByLabel('E-mail').fill('zoe@example.com');
  await page.getByLabel('Password').fill('piano123');
  await page.getByRole('button', { name: 'Login' }).click();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
});

test('a wrong password is told, the next one signs in', async ({ app: { page, open, trials } }) => {
  await open();
  await page.getByLabel('E-mail').fill('student@example.com');
  await page.getByLabel('Password').fill('music124');
  await page.getByLabel('Password').press('Enter');
  await expect(page.getByText('Your log in credentials are incorrect.')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByLabel('E-mail')).toHaveValue('student@example.com');
  await expect(page.getByLabel('Password')).toHaveValue('');

  await page.getByLabel('Password').fill('music123');
  await page.getByLabel('Password').press('Enter');
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  await page.reload();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
});

test('the link of a mail leads to a new password', async ({ app: { page, address, open, trials } }) => {
  await open();
  await page.getByRole('button', { name: 'Forgot your password?' }).click();
  await page.getByLabel('E-mail').fill('student@example.com');
  await page.getByRole('button', { name: 'Send Password Reset Link' }).click();
  await expect(page.getByText('A password reset link has been sent to student@example.com')).toBeVisible();

  await page.goto(`${address}/stand-in/mail`);
  await page.getByRole('link').click();
  await page.getByLabel('E-mail').fill('student@example.com');
  await page.getByLabel('Password', { exact: true }).fill('my_pass1');
  await page.getByLabel('Confirm Password').fill('my_pass1');
  await trials({ path: 'password/reset', status: 500 });
  await page.getByRole('button', { name: 'Reset Password' }).click();
  await expect(page.getByText('Unable to reset your password.')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByRole('button', { name: 'Reset Password' }).click();
  await expect(page.getByText('You have reset your password successfully.')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
});
