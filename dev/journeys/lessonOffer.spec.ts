import { answer, expect, test } from './app';

const inDays = (days: number) => new Date(Date.now() + days * 86_400_000).toLocaleDateString('en-CA');

test('a teacher offers a meet at the fee that was seen, then changes it and takes it back', async ({
  app: { page, openAs },
}) => {
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  const choose = async (field: RegExp, option: string) => {
    await page.getByRole('button', { name: field }).click();
    await page.getByRole('radio', { name: option }).click();
  };
  const openOffers = async () => {
    await press('Lessons');
    await press('More');
    await press('Edit Lesson Slots');
  };
  const fee = page.getByRole('textbox', { name: 'Fee' });
  const offer = page.getByText('11:30pm - 12:30am');

  await openAs('teacher@example.com');
  await press('Schedule');
  await fee.fill('5');
  await press('Create Lesson Slot');
  await expect(page.getByText(/price between 10 to 1000/)).toBeVisible();
  await expect(fee).toHaveValue('10.00');
  await fee.fill('45.5');

  // Another day begins anew.
  await choose(/^Repeat/, 'Monday');
  await page.getByLabel(/^Start Date/).fill(inDays(9));
  await expect(page.getByRole('button', { name: 'Repeat, Once' })).toBeVisible();
  await page.getByLabel(/^Start,/).fill('23:30');
  await choose(/^Repeat/, 'Daily');
  // The first press has corrected the fee. Another one counts after two seconds.
  await page.waitForTimeout(2000);
  await press('Create Lesson Slot');
  await expect(page.getByRole('alertdialog')).toContainText('You have successfully created a new lesson.');
  await press('OK');

  await openOffers();
  await expect(page.getByText('AUD $45.50')).toBeVisible();
  await offer.click();
  await fee.fill('50');
  await press('Update Lesson Slot');
  await press('OK');

  await openOffers();
  await expect(page.getByText('AUD $50.00')).toBeVisible();
  await offer.click();
  await press('Delete Lesson Slot');
  await answer(page, 'Delete Lesson Slot');
  await expect(page.getByRole('alertdialog')).toContainText('Lesson is deleted successfully.');
  await press('OK');
  await openOffers();
  await expect(page.getByText('AUD $13.50')).toBeVisible();
  await expect(offer).toHaveCount(0);

  // What goes on since last month gets another hour.
  await page.getByText('AUD $13.50').click();
  await page.getByLabel(/^Start,/).fill('00:30');
  await press('Update Lesson Slot');
  await press('OK');
  await openOffers();
  await expect(page.getByText('12:30am - 01:30am').last()).toBeVisible();
});
