import { chooseFile, expect, payByCard, test } from './app';

test('exams move from list to list as they are marked and sent back', async ({ app }) => {
  const { page, address } = app;
  const examine = (id: number, deed: string) => page.request.post(`${address}/stand-in/exams/${id}?deed=${deed}`);
  const tab = (name: string) => page.getByRole('tab', { name, exact: true });
  await examine(903, 'submit');
  await app.openAs('student@example.com');
  await page.getByRole('button', { name: 'Exams', exact: true }).click();
  await page.getByRole('button', { name: 'OPEN EXAM(S)' }).click();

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

test('a result is asked for by mail and appealed against, and the fee has its receipt', async ({ app }) => {
  const { page, address } = app;
  const press = (name: string | RegExp) => page.getByRole('button', { name, exact: typeof name === 'string' }).click();
  await app.openAs('student@example.com');
  await press('Exams');
  await press(/COMPLETED EXAM/);
  await press(/^Piano - Grade 3/);
  await press('Send Report to My Email');
  await press('OK');
  await press('Appeal');

  await press('Submit Appeal');
  await expect(page.getByText('This field cannot be empty.')).toBeVisible();
  await page.getByRole('radio', { name: 'Have it marked again' }).click();
  await press('Proceed to Payment');
  await page.getByRole('radio', { name: 'PayPal or Card' }).click();
  await press('Proceed to Payment');
  await payByCard(page);
  await expect(page.getByRole('alertdialog')).toContainText('You have successfully submitted an appeal request.');
  await press('OK');

  await expect(page.getByRole('button', { name: '1 COMPLETED EXAM' })).toBeVisible();
  await press('Menu');
  await press('Payment History');
  await press(/Exam appeal/);
  await press('Send Receipt to My Email');
  await press('OK');
  await page.goto(`${address}/stand-in/mail`);
  await expect(page.getByRole('heading', { level: 2 })).toHaveText(['Your receipt', 'Your examination report']);
});

test('a student without a photo enrols in an exam: the first price fails, and the first card is refused', async ({
  app,
}) => {
  const { page } = app;
  const press = (name: string | RegExp) => page.getByRole('button', { name }).last().click();
  const choose = async (field: RegExp, option: string) => {
    await press(field);
    await page.getByText(option, { exact: true }).last().click();
  };
  await app.openAs('amelia@example.com');
  await page.getByRole('tab', { name: 'Home' }).click();
  await press('Exams');

  await press('New Exam');
  await press('OK');
  await press('Upload Profile Photo');
  await chooseFile(page, 'Album', 'src/img/icon.png');
  await press('Update Profile');
  await press('OK');
  await choose(/Instrument/, 'Piano');
  await app.trials({ path: 'exam/price', status: 500 });
  await choose(/Grade/, 'Preliminary');
  await expect(page.getByText('Unable to get updated examination price.')).toBeVisible();
  await choose(/Grade/, 'Preliminary');
  await expect(page.getByText('AUD $60')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Proceed to Payment' })).toBeEnabled();
  await choose(/Grade/, 'Grade 2');
  await page.getByRole('textbox', { name: /Affiliation Code/ }).fill('MUSIC10');
  await page.getByRole('checkbox', { name: /Chinese Translation Service/ }).click();
  for (const [card, answer] of [
    ['4000111111111115', 'Exam enrolment is not successful.'],
    ['4111111111111111', 'You have successfully made a payment'],
  ]) {
    await expect(page.getByText('AUD $96')).toBeVisible();
    await press('Proceed to Payment');
    await page.getByRole('radio', { name: 'PayPal or Card' }).click();
    await press('Proceed to Payment');
    await payByCard(page, card);
    await expect(page.getByRole('alertdialog')).toContainText(answer);
    await press('OK');
  }
  await expect(page.getByText('Grade: Grade 2')).toBeVisible();
  await press('Back');
  await expect(page.getByText('Piano - Grade 2')).toBeVisible();
});
