import { expect, test } from './app';

test('the next lessons stand on top of home; strip, list and timetable follow what the teacher does', async ({
  app: { page, address, openAs },
}) => {
  await openAs('student@example.com');
  const next = page.getByText('Daniel O.');
  const cancelled = page.getByText('Cancelled by Teacher').filter({ visible: true });
  await expect(next).toBeVisible();

  await page.getByRole('button', { name: 'Lessons', exact: true }).click();
  await page.getByRole('tab', { name: 'My Lessons' }).click();
  await expect(page.getByRole('button', { name: 'Add to Calendar' })).toBeVisible();
  await page.request.post(`${address}/stand-in/people/2?to=1&deed=cancel&call=71`);
  await expect(cancelled).toBeVisible();
  await expect(page.getByRole('button', { name: 'Add to Calendar' })).toHaveCount(0);
  await page.getByRole('tab', { name: 'My Timetable' }).click();
  await expect(cancelled).toBeVisible();

  await page.getByRole('button', { name: 'Back' }).click();
  await expect(next).toHaveCount(0);
});

test('a timetable opens at today, whatever the next days hold', async ({ app: { page, openAs } }) => {
  await openAs('teacher@example.com');
  const [weekday, date] = await page.evaluate(() => [new Date().getDay(), new Date().getDate()]);
  // Three times are open on two days of each week, the next ones in five and six days.
  await page.route('**/host/bookings-meet-schedules*', async route => {
    const { slots } = await (await route.fetch()).json();
    const open = [5, 6].map(days => ({ ...slots[0], recurring_day: ((weekday + days) % 7) + 1 }));
    await route.fulfill({ json: { bookedSlots: [], slots: [...open, ...open, ...open] } });
  });
  await page.getByRole('button', { name: 'Lessons', exact: true }).click();
  const today = page.getByText(new RegExp(`^${date}[A-Z]{3}[A-Z][a-z]{2}$`));
  await expect(today).toBeInViewport({ ratio: 1 });
  // The days around it are drawn a moment later.
  await page.waitForTimeout(1000);
  await expect(today).toBeInViewport({ ratio: 1 });
});
