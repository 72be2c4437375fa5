import type { Page } from '@playwright/test';
import { chooseFile, completeProfile, expect, payByCard, test } from './app';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

const answer = async (page: Page, text: string, button = 'OK') => {
  await expect(page.getByRole('alertdialog')).toContainText(text);
  await press(page, button);
};

test('a student enrols in a competition with a code, pays once although the answer is lost, and sends a video', async ({
  app: { page, openAs, trials },
}) => {
  await openAs('student@example.com');
  await press(page, 'Menu');
  await press(page, 'Resources');
  await press(page, 'Competitions');
  await press(page, 'Enroll');
  await press(page, 'Category, Select Category');
  await page.getByText('Senior Piano').click();
  await expect(page.getByText('AUD $45.5')).toBeVisible();

  await press(page, 'Proceed to Payment');
  const code = page.getByPlaceholder('Enter Affiliation Code');
  await code.fill('MUSIC');
  await press(page, 'Apply Affiliation Code');
  await answer(page, 'Affiliation code is invalid.');
  await code.fill('MUSIC10');
  await press(page, 'Apply Affiliation Code');
  await answer(page, 'successfully applied');

  await trials({ path: 'student/event-enrolment', drop: true, isDone: true });
  await payByCard(page);
  await answer(page, 'You have successfully enrolled', 'Next');

  await press(page, 'Submit');
  await expect(page.getByText('Please attach your performance video.')).toBeAttached();
  await press(page, 'Performing Group, Select Performing Group');
  await page.getByText('Solo', { exact: true }).click();
  await page.getByRole('textbox', { name: 'Music Title' }).fill('Clair de lune');
  await chooseFile(page, 'Album', 'src/img/icon.png');
  await expect(page.getByRole('button', { name: 'Album' })).toBeHidden();
  await press(page, 'Tap to select video');
  await chooseFile(page, 'Album', 'dev/server/tune.mp4');
  await expect(page.getByRole('button', { name: 'Upload Video' })).toBeVisible();
  await trials({ path: '/video', status: 500 });
  await press(page, 'Submit');
  await answer(page, 'Unable to upload your video.');
  await press(page, 'Submit');
  await answer(page, 'Event enrollment details are submitted successfully.');

  await expect(page.getByRole('heading', { name: 'Event Enrollments' })).toBeVisible();
  await expect(page.getByText('Young Pianists (Senior Piano)')).toBeVisible();
  await expect(page.getByText('Submitted')).toHaveCount(2);
});

test('who has to complete the profile and add a photo first goes on with the enrolment', async ({
  app: { page, openAs },
}) => {
  await openAs('new@example.com');
  await press(page, 'Later');
  await page.getByRole('tab', { name: 'Home' }).click();
  await press(page, 'Menu');
  await press(page, 'Resources');
  await press(page, 'Competitions');
  await press(page, 'Enroll');
  await press(page, 'As Student');
  await completeProfile(page);
  await answer(page, 'Please upload profile photo');
  await press(page, 'Upload Profile Photo');
  await chooseFile(page, 'Album', 'src/img/icon.png');
  await press(page, 'Update Profile');
  await answer(page, 'You have successfully updated your profile.');
  await expect(page.getByRole('heading', { name: 'New Event Enrolment' })).toBeVisible();
  await press(page, 'Back');
  await expect(page.getByRole('heading', { name: 'Competitions' })).toBeVisible();
});
