import type { Page } from '@playwright/test';
import { answer, chooseFile, expect, test } from './app';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

test('edits the profile with picture and place, and saves once the connection is back', async ({
  app: { page, openAs, trials },
}) => {
  await openAs('student@example.com');
  await page.getByRole('tab', { name: 'Me', exact: true }).click();
  await press(page, 'Profile Photo');
  await expect(page.getByRole('button', { name: 'Update Profile' })).toBeInViewport({ ratio: 1 });

  await press(page, 'Upload Profile Photo');
  await chooseFile(page, 'Album', 'src/img/icon.png');
  await page.getByRole('textbox', { name: 'First Name' }).fill('Mimi');
  await press(page, 'Country/Region, Australia, Victoria');
  await page.getByPlaceholder('Search here...').fill('china');
  await page.getByRole('radio', { name: 'China', exact: true }).click();
  await press(page, 'GuangDong');
  await press(page, 'GuangZhou');

  await trials({ path: 'user/profile', drop: true });
  await press(page, 'Update Profile');
  await page.getByRole('alertdialog', { name: 'Network Error' }).getByRole('button').click();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);

  await trials({ path: 'user/profile', delay: 1000 });
  await expect(page.getByRole('textbox', { name: 'First Name' })).toHaveValue('Mimi');
  const sent = page.waitForRequest(request => request.method() === 'POST' && /user\/profile/.test(request.url()));
  await press(page, 'Update Profile');
  await sent;
  await page.getByRole('textbox', { name: 'Last Name' }).focus();
  await page.keyboard.type('g');
  await expect(page.getByRole('alertdialog')).toContainText('You have successfully updated your profile.');
  await press(page, 'OK');
  // What was typed during the wait is still there to be saved.
  await press(page, 'Update Profile');
  await press(page, 'OK');

  await expect(page.getByRole('heading', { name: 'Mimi Cheng' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Profile Photo' }).locator('img[src*="/files/"]')).toBeVisible();
  await press(page, 'Profile Photo');
  await expect(page.getByRole('button', { name: 'Country/Region, China, GuangZhou' })).toBeVisible();
});

test("completes a basic account into a young student's", async ({ app: { page, openAs } }) => {
  await openAs('new@example.com');
  await answer(page, 'Yes');
  await press(page, 'As Student');

  await press(page, 'Update Profile');
  await expect(page.getByText('Please select your gender.')).toBeInViewport();
  await page.getByRole('radio', { name: 'Female' }).click();
  await page.getByLabel('Date of Birth').fill(`${new Date().getFullYear() - 10}-01-01`);
  await press(page, 'Country/Region, Select Country');
  await page.getByRole('radio', { name: 'Australia' }).click();
  await press(page, 'Queensland');

  await press(page, 'Update Profile');
  await expect(page.getByText('Please confirm if you have the consent')).toBeVisible();
  await press(page, 'OK');
  await page.getByRole('checkbox', { name: /consent from my parent/ }).click();
  await press(page, 'Update Profile');
  await press(page, 'OK');

  await page.getByRole('tab', { name: 'Me', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Sam Taylor' })).toBeVisible();

  await page.getByRole('tab', { name: 'Chat, Unread' }).click();
  await page.getByRole('button', { name: /^LUMARIS Support.*New/ }).click();
  await expect(page.getByText('Your student profile is ready.')).toBeVisible();
});

test("a teacher corrects a student's profile and takes another student off the list", async ({
  app: { page, openAs, trials },
}) => {
  await openAs('teacher@example.com');
  await press(page, 'Exams');
  await press(page, 'Menu');
  await press(page, 'Student List');

  await page.getByRole('button', { name: 'NOAH WILLIAMS' }).click();
  await page.getByRole('textbox', { name: 'First Name' }).fill('Noa');
  // The first two hit only what is read before.
  await trials({ path: 'teacher/student', status: 500, times: 3 });
  for (const outcome of [
    "Failed to update your student's profile.",
    "You have successfully updated your student's profile.",
  ]) {
    await press(page, 'Update Profile');
    await expect(page.getByRole('alertdialog')).toContainText(outcome);
    await press(page, 'OK');
  }

  await expect(page.getByRole('button', { name: 'NOA WILLIAMS' })).toBeVisible();
  await page.getByRole('button', { name: 'AVA NGUYEN' }).click();
  await press(page, 'Remove This Student');
  await answer(page, 'Remove Student');
  await press(page, 'OK');
  await expect(page.getByRole('button', { name: 'NOA WILLIAMS' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'AVA NGUYEN' })).toHaveCount(0);

  await press(page, 'Back');
  await press(page, 'Back');
  await expect(page.getByText('Noa W.')).toBeVisible();
});

test('a teacher makes the own profile worth finding', async ({ app: { page, openAs, trials } }) => {
  await openAs('teacher@example.com');
  await page.getByRole('tab', { name: 'Me', exact: true }).click();

  await press(page, 'AUD $60/hour');
  await page.getByRole('textbox').fill('1,000');
  await expect(page.getByRole('alert')).toContainText('between 15 to 400');
  await page.getByRole('button', { name: 'Save' }).click({ force: true });
  // Corrected to be looked at, not saved unseen.
  await expect(page.getByRole('textbox')).toHaveValue('400.00');
  await page.getByRole('textbox').fill('72,5');
  await press(page, 'Save');
  await expect(page.getByRole('button', { name: 'AUD $72.5/hour' })).toBeVisible();

  // A failure keeps what was chosen. Piano keeps its levels although it was unticked for a moment.
  await press(page, 'Edit');
  for (const subject of ['Violin', 'Piano', 'Piano']) await page.getByRole('checkbox', { name: subject }).click();
  await trials({ path: 'subject-all', status: 500 });
  await press(page, 'Save');
  await press(page, 'OK');
  await trials();
  await press(page, 'Save');
  await press(page, 'Piano');
  await expect(page.getByText('Diplomas')).toBeAttached();
  await press(page, 'Back');

  await press(page, 'Violin');
  await page.getByRole('button', { name: 'Edit', exact: true }).last().click();
  await page.getByRole('checkbox', { name: 'Beginners' }).click();
  await press(page, 'Save');
  await expect(page.getByText('Beginners')).toBeVisible();
  await page.getByRole('textbox').fill('A good sound from the first lesson');
  await press(page, 'Save');

  await page.getByRole('switch', { name: 'Make Me Private' }).click();
  await expect(page.getByText('you will not be visible')).toBeVisible();
  await press(page, 'OK');
  await expect(page.getByRole('switch')).toBeChecked();

  await page.getByRole('button', { name: /^About/ }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Edit' }).last().click();
  await page.getByRole('textbox').fill('I teach whoever loves music.');
  await page.goBack();
  await expect(page.getByText('If you exit now')).toBeVisible();
  await answer(page, 'No');
  await press(page, 'Save');
  await expect(page.getByText('I teach whoever loves music.')).toBeVisible();
});
