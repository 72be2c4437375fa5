import type { Page } from '@playwright/test';
import { about, answer, expect, test } from './app';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();

test('a teacher completes a lesson and reviews the student over a bad connection; the student reads it', async ({
  app: { page, openAs, trials },
  browser,
}) => {
  await openAs('teacher@example.com', about({ t: 9, bs: 72 }));
  await press(page, 'Mark Lesson Completed');
  await answer(page, 'Mark Lesson Completed');
  const work = page.getByRole('radiogroup', { name: "Rate the Student's Work" });
  const stars = (rating: number) => work.getByRole('radio', { name: `${rating} out of 5 stars` });
  await stars(4).click();
  await expect(stars(4)).toBeChecked();

  await page.getByRole('button', { name: 'Write A Review' }).first().click();
  await page.getByRole('textbox').fill('Lovely dynamics.');
  await trials({ path: 'teacher-review', status: 500 });
  await press(page, 'Submit');
  await expect(page.getByText('Failed to submit this review.')).toBeVisible();
  await press(page, 'OK');
  await press(page, 'Submit');
  await expect(page.getByText('Would you like to book another lesson?')).toBeVisible();
  // Other stars leave the comment as it is.
  await stars(5).click();
  await expect(stars(5)).toBeChecked();

  const student = await browser.newPage();
  await openAs('noah@example.com', about({ t: 26, bs: 72 }), student);
  await expect(student.getByText('Lovely dynamics.')).toBeVisible();
  await expect(student.getByRole('img', { name: '5 out of 5 stars' })).toBeVisible();
  await student.close();
});

test('a host accepts a student in a meet, which stands when nobody is left', async ({ app: { page, openAs } }) => {
  await openAs('teacher@example.com', about({ t: 7, m: 702 }));
  await expect(page.getByText('AUD $13.50')).toBeVisible();
  await page.getByRole('button', { name: /^Waiting for your approval/ }).click();
  await press(page, 'Approve');
  await expect(page.getByText('Awaiting Approval')).toHaveCount(0);
  await press(page, 'Close');
  await expect(page.getByText('AUD $27.00')).toBeVisible();

  await press(page, 'View More');
  const list = page.getByRole('dialog', { name: 'Lesson Participants' });
  for (const left of [1, 0]) {
    await list.getByRole('button', { name: 'Cancel' }).first().click();
    await answer(page, 'Cancel Lesson Booking');
    await expect(list.getByRole('button', { name: 'Cancel' })).toHaveCount(left);
  }
  await press(page, 'Close');
  await expect(page.getByText('AUD $0.00')).toBeVisible();
  await expect(page.getByText('Confirmed')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Enter Lesson' })).toBeDisabled();
});
