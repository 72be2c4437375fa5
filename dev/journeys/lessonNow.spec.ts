import { callOf, expect, picturesOf, test } from './app';

test('a teacher begins a meet and is in its room; the notification and home lead the invited student there', async ({
  app: { page, openAs },
  browser,
}) => {
  const press = (name: string, on = page) => on.getByRole('button', { name, exact: true }).last().click();
  await openAs('teacher@example.com');
  await press('Start');
  await press('Maximum Participants: Increase');
  await press('Add');
  await page.getByRole('checkbox', { name: 'Mia Chen' }).click();
  await press('Back');
  await expect(page.getByRole('img', { name: 'Mia Chen' })).toBeVisible();
  await page.getByRole('textbox', { name: 'Fee' }).fill('18');
  const duration = page.getByRole('textbox', { name: 'Duration' });
  await duration.fill('5');
  await press('Create');
  await expect(page.getByText('between 15 minutes and 120 minutes')).toBeVisible();
  await duration.fill('40');
  const student = await browser.newPage();
  await openAs('student@example.com', '/', student);
  const notifications = student.getByRole('button', { name: /^Notifications/ });
  await expect(notifications).toBeVisible();
  // The first press has corrected the duration. Another one counts after two seconds.
  await page.waitForTimeout(2000);
  await press('Create');
  await expect(callOf(page).getByRole('button', { name: 'Exit' })).toBeVisible();

  await notifications.click({ force: true });
  await student
    .getByText(/^Daniel Okafor offers you a lesson/)
    .first()
    .click();
  await expect(student.getByText('AUD $20.00')).toBeVisible();
  await student.keyboard.press('Escape');
  await press('Back', student);
  await student.getByRole('button', { name: /^Daniel O.*now$/i }).click();
  await press('Pay & Book Lesson', student);
  await expect(student.getByRole('heading', { name: 'Book Lesson' })).toBeVisible();
  await press('Pay & Book Lesson', student);
  await expect(student.getByRole('alertdialog')).toContainText('successfully');
  await press('OK', student);
  await press('Enter Lesson', student);
  await expect.poll(() => picturesOf(page)).toBe(2);
  await student.close();

  await callOf(page).getByRole('button', { name: 'Exit' }).click();
  await expect(page.getByText('1/1 Invitee')).toBeVisible();
  await press('View More Details');
  await expect(page.getByText('AUD $18.00')).toBeVisible();
});
