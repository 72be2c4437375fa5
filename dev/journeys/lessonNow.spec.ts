import { expect, test } from './app';

test('a teacher begins a meet at once; the invited student joins from home, and both see it', async ({
  app: { page, openAs },
  browser,
}) => {
  const press = (name: string, on = page) => on.getByRole('button', { name, exact: true }).last().click();
  await openAs('teacher@example.com');
  await press('Start');
  await press('Add');
  await page.getByRole('checkbox', { name: 'Mia Chen' }).click();
  await press('Back');
  await expect(page.getByRole('img', { name: 'Mia Chen' })).toBeVisible();
  await page.getByRole('textbox', { name: 'Fee' }).fill('18');
  await press('Create');
  await expect(page.getByText('1/1 Invitee')).toBeVisible();

  const student = await browser.newPage();
  await openAs('student@example.com', '/', student);
  await student.getByRole('button', { name: /^Daniel O.*now$/i }).click();
  await expect(student.getByText('AUD $20.00')).toBeVisible();
  await press('Pay & Book Lesson', student);
  await expect(student.getByRole('heading', { name: 'Book Lesson' })).toBeVisible();
  await press('Pay & Book Lesson', student);
  await expect(student.getByRole('alertdialog')).toContainText('successfully');
  await student.close();

  await press('View More Details');
  await expect(page.getByText('AUD $18.00')).toBeVisible();
});
