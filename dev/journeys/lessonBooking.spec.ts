import { completeProfile, expect, test } from './app';

const link = (path: string) => `/?link=${encodeURIComponent(`https://www.lumaris.example/${path}`)}`;

test('a student books two lessons together; the answer is lost, and they are paid once', async ({
  app: { page, openAs, trials },
}) => {
  const press = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last().click();
  await openAs('student@example.com', link('t/p0000002'));
  const takePart = async () => {
    await page
      .getByRole('button', { name: /180 Minutes/ })
      .first()
      .click();
    await expect(page.getByText('AUD $45.00')).toBeVisible();
  };
  await press('Book Lesson');
  await takePart();
  await press('Add More Lessons');
  await press('Add');
  await takePart();
  await press('Book');
  await page.getByRole('textbox', { name: 'Lesson Goals' }).fill('Scales');
  await press('Proceed');

  await trials({ path: 'v3/booking', drop: true, isDone: true });
  await press('Pay & Book Lesson');
  await expect(page.getByRole('alertdialog')).toContainText('successfully booked');
  await expect(page.getByText('$240.4')).toBeVisible();
  await press('OK');
  await expect(page.getByText('Awaiting Approval')).toBeVisible();
});

test('who has paid for a lesson without learning of it needs no more money to find out', async ({
  app: { page, openAs },
}) => {
  const press = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last().click();
  await openAs('student@example.com', link('t/p0000002'));
  await press('Book Lesson');
  await page
    .getByRole('button', { name: /180 Minutes/ })
    .first()
    .click();
  await press(/^Duration/);
  await page.getByRole('radio', { name: '180 minutes' }).click();
  await press('Book');

  const sent = page.waitForRequest(/v3\/booking/);
  await page.route(/v3\/booking/, route => route.abort(), { times: 1 });
  await press('Pay & Book Lesson');
  await expect(page.getByRole('alertdialog')).toContainText("We don't know yet");
  await page.request.fetch(await sent);
  await press('OK');
  await expect(page.getByText('$150.4')).toBeVisible();
  await press('Pay & Book Lesson');
  await expect(page.getByRole('alertdialog')).toContainText('successfully booked');
});

test('who was sent a lesson without the money for it tops up on the way', async ({ app: { page, openAs } }) => {
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
  await openAs('sophie@example.com', link('invite/L0000041'));
  await press('Pay & Book Lesson');
  await expect(page.getByRole('button', { name: 'Pay & Book Lesson' })).toBeDisabled();
  await press('Top Up');
  await press('Proceed');
  await page.getByRole('radio', { name: 'Alipay' }).click();
  await press('Pay');
  await press('Succeeded');
  await press('OK');
  await press('Pay & Book Lesson');
  await expect(page.getByRole('alertdialog')).toContainText('successfully booked');
});

test('who has to complete the profile first comes back to the teacher, and books', async ({
  app: { page, openAs },
}) => {
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
  await openAs('new@example.com', link('exr/p0000002'));
  await press('Book Lesson');
  await press('Complete Profile');
  await completeProfile(page);
  await expect(page.getByRole('heading', { name: 'Select Lesson Slots' })).toBeVisible();
  await press('Back');
  await expect(page.getByRole('heading', { name: 'Daniel Okafor' })).toBeVisible();
});
