import { about, callOf, expect, test } from './app';

test('a student gives a rose in a lesson: both see it, and the teacher finds it in the wallet', async ({
  app: { page: student, openAs },
  browser,
}) => {
  const teacher = await browser.newPage();
  await openAs('noah@example.com', about({ t: 4, bs: 72 }));
  await openAs('teacher@example.com', about({ t: 9, bs: 72 }), teacher);
  for (const page of [student, teacher]) await page.getByRole('button', { name: 'Enter Lesson' }).click();
  await expect(callOf(teacher).getByText('Noah Williams').first()).toBeVisible();
  await callOf(student).getByRole('button', { name: 'Gift' }).click();

  const rose = (page: typeof student) => expect(page.getByRole('img', { name: 'Rose' })).toBeVisible();
  await Promise.all([rose(student), rose(teacher), student.getByRole('button', { name: 'Rose' }).click()]);

  await callOf(teacher).getByRole('button', { name: 'Exit' }).click();
  await openAs('teacher@example.com', '/', teacher);
  await teacher.getByRole('tab', { name: 'Wallet' }).click();
  await teacher.getByRole('button', { name: /^Gift/ }).first().click();
  await expect(teacher.getByRole('button', { name: 'Noah Williams' })).toBeVisible();
  await teacher.getByRole('button', { name: 'Back' }).click();
  await teacher.getByRole('tab', { name: 'Gift' }).click();
  await expect(teacher.getByText('You have received total of 1 Rose')).toBeVisible();
});
