import { expect, payByCard, test } from './app';

test('a piece is found, and its sheet music bought by card', async ({ app }) => {
  const { page, address } = app;
  const press = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();
  await app.openAs('student@example.com');
  await press('Library');

  await press('Search Music Piece');
  await expect(page.getByText('Please select a grade.')).toBeVisible();
  await page.getByRole('radio', { name: 'Violin' }).click();
  await press(/^Grade/);
  await press('Grade 6');
  await page.getByRole('checkbox', { name: 'Vel Mora Recommended Pieces' }).click();
  await press('Search Music Piece');
  await expect(page.getByText('Violin - Grade 6').first()).toBeVisible();

  await page.getByRole('radio', { name: 'Music Name' }).click();
  await page.getByRole('textbox', { name: 'Music Name' }).fill('dreamer');
  await page.keyboard.press('Enter');
  await press(/Beautiful Dreamer.*Piano/);
  await press('Buy Sheet Music');
  await expect(page.getByText('1x Sheet Music [Foster: Beautiful Dreamer]')).toBeVisible();
  await page.getByRole('radio', { name: 'PayPal or Card' }).click();
  await press('Proceed to Payment');
  await payByCard(page);
  await expect(page.getByRole('alertdialog')).toContainText('You have successfully purchased the sheet music.');
  await press('OK');
  await expect(page.getByRole('button', { name: 'Buy Sheet Music' })).toBeVisible();

  await page.goto(`${address}/stand-in/mail`);
  await expect(page.getByText('Foster: Beautiful Dreamer')).toBeVisible();
});
