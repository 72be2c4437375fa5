import type { Page } from '@playwright/test';
import { about, answer, expect, test } from './app';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();

test('a student cancels a lesson at the second try, and the teacher sees it at once', async ({
  app: { page, openAs, trials },
  browser,
}) => {
  const teacher = await browser.newPage();
  await openAs('teacher@example.com', about({ t: 9, bs: 71 }), teacher);
  await expect(teacher.getByText('Time to Lesson')).toBeVisible();

  await openAs('student@example.com', about({ t: 4, bs: 71 }));
  await trials({ path: 'booking-slot/71/status', status: 500 });
  const cancel = async () => {
    // A press counts after two seconds without any.
    await expect(async () => {
      await press(page, 'Cancel');
      await expect(page.getByText('Are you sure that you want to cancel this booking?')).toBeVisible({ timeout: 500 });
    }).toPass({ intervals: [2000] });
    await answer(page, 'Cancel Lesson Booking');
  };
  await cancel();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await press(page, 'OK');
  await cancel();
  await expect(page.getByText('Cancelled by Student')).toBeVisible();

  await expect(teacher.getByText('Cancelled by Student')).toBeVisible();
  await expect(teacher.getByRole('button', { name: 'Add to Calendar' })).toHaveCount(0);
});
