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
