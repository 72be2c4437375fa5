import { about, chooseFile, completeProfile, expect, test } from './app';

const toSchool = `/?link=${encodeURIComponent('https://www.lumaris.example/school/southbnk')}`;

test('a student asks to join a school, is let in and chooses a teacher there', async ({
  app: { page: student, openAs },
  browser,
}) => {
  const administrator = await browser.newPage();
  await openAs('teacher@example.com', about({ t: 22, o: 1 }), administrator);
  await expect(administrator.getByRole('button', { name: /^Callum Fraser/ })).toBeVisible();

  await openAs('noah@example.com', toSchool);
  await student.getByRole('button', { name: 'Join', exact: true }).click();
  await expect(student.getByRole('button', { name: 'Request Sent' })).toBeVisible();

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

test('who has to complete the profile first comes back to the school, and joins', async ({ app: { page, openAs } }) => {
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
  await openAs('new@example.com', toSchool);
  await press('Join');
  await press('Complete Profile');
  await press('As Student');
  await completeProfile(page);
  await press('Join');
  await expect(page.getByRole('button', { name: 'Request Sent' })).toBeVisible();
});

test('a teacher registers a school and leads it once it is approved', async ({
  app: { page, address, openAs },
  context,
}) => {
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
  const type = (name: string, text: string) => page.getByRole('textbox', { name }).fill(text);
  await openAs('teacher31@example.com');
  await press('Menu');
  await press('School');
  await press('Register My School');
  await press('Upload Profile Photo *');
  await chooseFile(page, 'Album', 'src/img/icon.png');
  await type('School Name', 'Carlton Strings');
  await type('School Introduction', 'Quartets for everybody.');
  await type('School Address', '1 Lygon Street');
  await page.getByRole('button', { name: /^Country/ }).click();
  await page.getByRole('radio', { name: 'Australia' }).click();
  await press('Victoria');
  await type('Year Founded', '2019');
  await press('Register My School');
  await expect(page.getByRole('alertdialog')).toContainText('You have successfully applied');
  await press('OK');
  await press('Manage School');
  await expect(page.getByText('still awaiting')).toBeVisible();

  const mails = await context.newPage();
  await mails.goto(`${address}/stand-in/mail`);
  await mails.getByRole('link').last().click();
  await expect(page.getByText('still awaiting')).toBeHidden();
  await expect(page.getByRole('alertdialog')).toContainText('You have not created any fee category.');
});

test('a school sets what lessons of a teacher cost', async ({ app: { page: administrator, openAs }, browser }) => {
  const press = (name: string | RegExp) => administrator.getByRole('button', { name, exact: true }).last().click();
  const type = (name: string, text: string) => administrator.getByRole('textbox', { name }).fill(text);
  await openAs('teacher@example.com');
  await press('Menu');
  await press('School');
  await press('More');
  await press('Fee Category');
  await press('Create Fee Category');
  await type("School's Lesson Fee", '150');
  await expect(administrator.getByText('20% (AUD $30.00 / 60 minutes)')).toBeVisible();
  await type("Teacher's Lesson Fee", '90');
  await expect(administrator.getByText('40% (AUD $60.00 / 60 minutes)')).toBeVisible();
  await press(/^No teachers selected/);
  await administrator.getByRole('checkbox', { name: 'Sofia Vella' }).click();
  await press('Select (1)');
  await press('Create Fee Category');
  await press('OK');
  await expect(administrator.getByRole('button', { name: /^AUD \$150.00/ })).toBeVisible();

  const teacher = await browser.newPage();
  await openAs('teacher42@example.com', '/', teacher);
  await teacher.getByRole('button', { name: 'Schedule', exact: true }).click();
  await expect(teacher.getByText('AUD $90.00 / 60 minutes')).toBeVisible();
});
