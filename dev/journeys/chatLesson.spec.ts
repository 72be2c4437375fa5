import type { Page } from '@playwright/test';
import { answer, expect, test } from './app';

const link = (path: string) => `/?link=${encodeURIComponent(`https://www.lumaris.example/${path}`)}`;
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();
/** The newest lesson of the chat. */
const cardOf = (page: Page, status: string) => page.getByRole('button').filter({ hasText: status }).last();

test('a teacher offers lessons in a chat; the student pays for one, the other is taken back', async ({
  app: { page: student, openAs, trials },
  browser,
}) => {
  const teacher = await browser.newPage();
  await openAs('teacher@example.com', link('s/p0000001'), teacher);
  await press(teacher, 'Chat');
  await openAs('student@example.com', link('t/p0000002'));
  await press(student, 'Chat');

  const offer = async (clash: string) => {
    await press(teacher, 'More');
    await press(teacher, 'Create Lesson');
    await expect(teacher.getByText(clash)).toBeVisible();
    await press(teacher, 'Create Lesson Slot');
  };
  // The answer is lost, and the lesson is there once all the same.
  await trials({ path: 'private/lesson', drop: true, isDone: true });
  await offer('You have no lesson clash at this time.');
  await expect(student.getByText('created a lesson')).toHaveCount(1);
  await cardOf(student, 'Book Lesson').click();
  await press(student, 'Book Lesson');
  await press(student, 'Pay & Book Lesson');
  await press(student, 'OK');
  await expect(cardOf(student, 'Booked')).toBeVisible();
  await expect(cardOf(teacher, 'Booked')).toBeVisible();

  await offer('You have another lesson at this time');
  await answer(teacher, 'Create Lesson');
  await cardOf(teacher, 'Pending Booking').click();
  await press(teacher, 'Delete Lesson Slot');
  await answer(teacher, 'Delete Lesson');
  await expect(teacher.getByText('Lesson is deleted successfully.')).toBeVisible();
  await expect(cardOf(student, 'Deleted')).toBeVisible();
});

test('the newest message stays in sight when the lesson of an earlier one loads late', async ({
  app: { page, openAs, trials },
}) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await trials({ path: 'lesson-request', delay: 1000, times: 2 });
  await openAs('teacher@example.com', link('s/p0000001'));
  await press(page, 'Chat');
  await expect(cardOf(page, 'Awaiting Approval')).toBeVisible();
  await expect(page.getByText('Could we also move our next lesson a little?')).toBeInViewport({ ratio: 1 });
});
