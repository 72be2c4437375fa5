import { about, expect, test } from './app';

test('a student asks to join a school, is let in and chooses a teacher there', async ({
  app: { page: student, openAs },
  browser,
}) => {
  await openAs('noah@example.com', `/?link=${encodeURIComponent('https://www.lumaris.example/school/southbnk')}`);
  await student.getByRole('button', { name: 'Join', exact: true }).click();
  await expect(student.getByRole('button', { name: 'Request Sent' })).toBeVisible();

  const administrator = await browser.newPage();
  await openAs('teacher@example.com', about({ t: 22, o: 1 }), administrator);
  await administrator.getByRole('button', { name: /^Noah Williams/ }).click();
  await administrator.getByRole('button', { name: 'Approve' }).click();
  await expect(administrator.getByRole('button', { name: /^Noah Williams/ })).toBeHidden();
  await administrator.getByRole('button', { name: 'Back' }).last().click();
  await administrator.getByRole('button', { name: 'Students 15' }).click();
  await expect(administrator.getByRole('heading', { name: 'Students' })).toBeVisible();

  await expect(student.getByRole('button', { name: 'Joined' })).toBeVisible();
  await student.getByRole('button', { name: 'Book Lesson' }).click();
  await student.getByRole('button', { name: /Daniel Okafor/ }).click();
  await expect(student.getByRole('heading', { name: 'Daniel Okafor' })).toBeVisible();
});
