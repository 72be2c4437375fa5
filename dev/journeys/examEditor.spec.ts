import type { Page } from '@playwright/test';
import { expect, test } from './app';

const pressOn = (page: Page) => (name: string | RegExp) =>
  page
    .getByRole('button', { name, exact: typeof name === 'string' })
    .last()
    .click();

test('a student saves an exam half done, is led to the piece that lacks something, and hands it in on the second try', async ({
  app: { page, address, openAs, trials },
}) => {
  const press = pressOn(page);
  const answer = async (text: string) => {
    await expect(page.getByRole('alertdialog')).toContainText(text);
    await press('OK');
  };
  const tab = (name: string) => page.getByRole('tab', { name, exact: true });
  const link = page.getByRole('textbox', { name: 'Paste video link' });
  const fill = async (piece: string, title: string) => {
    await tab(piece).click();
    await press(/^Music Type/);
    await page.getByText('Popular', { exact: true }).last().click();
    await press(/^Music Title/);
    await page.getByRole('dialog').getByText(title).click();
    // Nothing can be typed behind a window.
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await link.fill('https://youtu.be/dQw4w9WgXcQ');
  };

  // The first two hit only what is read before.
  const fault = { path: 'student/exam/', status: 500, times: 3 };
  await openAs('student@example.com');
  await press('Exams');
  await press(/OPEN EXAM/);
  await press(/^Piano - Grade 5/);
  await fill('Piece 1', 'Danny Boy');
  await fill('Piece 2', 'The Entertainer');
  await trials(fault);
  await press('Save');
  await answer('Examination details are not saved successfully.');
  await press('Save');
  await answer('Examination details are saved successfully.');

  await press(/^Piano - Grade 5/);
  await tab('Summary').click();
  await press('Proceed to Submit Exam');
  await expect(page.getByText('Please select a music type.')).toBeVisible();
  await fill('Piece 3', 'Maple Leaf Rag');
  await tab('Summary').click();
  await press('Proceed to Submit Exam');
  await expect(page.getByRole('button', { name: 'Submit Exam' }).last()).toBeDisabled();
  await page.getByRole('checkbox').click();
  await trials(fault);
  await press('Submit Exam');
  await answer('Examination is not submitted successfully.');
  await press('Submit Exam');
  await answer('Examination is submitted successfully.');
  await expect(page.getByText('Submitted')).toHaveCount(2);
  await page.request.post(`${address}/stand-in/exams/901?deed=mark%2095`);
  await tab('Completed').click();
  await expect(page.getByText('Piano - Grade 5').last()).toBeVisible();
});

test('a teacher sees what the student changes meanwhile, and reads that the student has handed it in', async ({
  app: { page, address, openAs },
}) => {
  const press = pressOn(page);
  const agree = async () => {
    await press('Proceed to Submit Exam');
    await page.getByRole('checkbox').click();
  };
  const signIn = { email: 'student@example.com', password: 'music123', ospid: 'student' };
  const { token } = await (await page.request.post(`${address}/lumaris/api/token`, { data: signIn })).json();
  const headers = { Authorization: `Bearer ${token}` };
  const board = `${address}/vmx/public/api`;
  const titles = await page.request.get(`${board}/syllabi?instrumentid=1&gradeid=5&musictypeid=1`, { headers });
  const [{ id }] = (await titles.json()).syllabi;
  const saveAsStudent = (videoLink: string) => {
    const pieces = [1, 2, 3].flatMap(piece => [
      [`musicTypeId${piece}`, '1'],
      [`musicTitleId${piece}`, String(id)],
      [`videoLink${piece}`, videoLink],
    ]);
    return page.request.post(`${board}/student/exam/901`, { headers, multipart: Object.fromEntries(pieces) });
  };

  await saveAsStudent('https://youtu.be/dQw4w9WgXcQ');
  await openAs('teacher@example.com');
  await press('Exams');
  await press(/OPEN EXAM/);
  await press(/^Piano - Grade 5/);
  await page.getByRole('tab', { name: 'Summary', exact: true }).click();
  await agree();
  await saveAsStudent('https://youtu.be/oHg5SJYRHA0');
  await press('Submit Exam');
  await expect(page.getByRole('alertdialog')).toContainText('This has been changed elsewhere');
  await press('OK');
  await expect(page.getByText('https://youtu.be/oHg5SJYRHA0')).toHaveCount(3);

  await agree();
  await page.request.post(`${address}/stand-in/exams/901?deed=submit`);
  await press('Submit Exam');
  await expect(page.getByRole('alertdialog')).toContainText('This has been handed in already');
  await press('OK');
  await expect(page.getByRole('heading', { name: 'Exams', exact: true })).toBeVisible();
});
