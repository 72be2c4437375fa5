import type { Page } from '@playwright/test';
import { about, callOf, chooseFile, expect, picturesOf, test } from './app';

const press = (on: Page, name: string) => on.getByRole('button', { name, exact: true }).last().click();

test('teacher and student meet in the room of their lesson, write on the same page, and are asked how it was', async ({
  app: { page: teacher, address, openAs },
  browser,
}) => {
  const student = await browser.newPage();
  await openAs('teacher@example.com', about({ t: 9, bs: 72 }));
  await openAs('noah@example.com', about({ t: 4, bs: 72 }), student);
  await press(teacher, 'Enter Lesson');
  await press(student, 'Enter Lesson');
  for (const page of [teacher, student]) await expect.poll(() => picturesOf(page)).toBeGreaterThan(1);

  await callOf(teacher).getByRole('button', { name: 'Smart Board' }).click();
  await teacher.getByText('Tap here to start a new blank page').click();
  await press(student, 'Go to Smartboard');
  await expect(student.getByRole('tab', { name: '1' })).toBeVisible();
  await press(student, 'Add');
  await student.getByText('Upload Image(s)').click();
  await chooseFile(student, 'Photo', 'src/img/icon.png');
  await press(student, 'Upload (1)');
  await expect(teacher.getByRole('tab', { name: '2' })).toBeVisible();

  await press(student, 'Back to Video Call');
  await callOf(student).getByRole('button', { name: 'Exit' }).click();
  await expect(student.getByText('Rate the teacher')).toBeVisible();
  await press(teacher, 'Back to Video Call');
  await callOf(teacher).getByRole('button', { name: 'Exit' }).click();
  await expect(teacher.getByText('What do you want to do?')).toBeVisible();

  await teacher.goto(`${address}/stand-in/`);
  await expect(teacher.getByText(/Lesson on .* in the room from .* until/).first()).toBeVisible();
});
