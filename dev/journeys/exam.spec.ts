import { expect, test } from './app';

test('exams move from list to list as they are marked and sent back', async ({ app }) => {
  const { page, address } = app;
  const examine = (id: number, deed: string) => page.request.post(`${address}/stand-in/exams/${id}?deed=${deed}`);
  const tab = (name: string) => page.getByRole('tab', { name, exact: true });
  await examine(903, 'submit');
  await app.openAs('student@example.com');
  await page.getByRole('button', { name: 'Exams', exact: true }).click();

  await expect(page.getByText('Violin - Grade 3')).toBeVisible();
  await expect(tab('Rework')).toBeHidden();
  await examine(902, 'mark 95');
  await examine(903, 'send back');
  await tab('Completed').click();
  await expect(page.getByText('Violin - Grade 3').last()).toBeVisible();
  await expect(page.getByText('Pass with High Distinction')).toBeVisible();
  await tab('Rework').click();
  await expect(page.getByText('Piano - Grade 4').last()).toBeVisible();
});
