import type { Page } from '@playwright/test';
import { answer, expect, test } from './app';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();
const about = (push: object) => `/?opened=${encodeURIComponent(JSON.stringify(push))}`;

/** A moment of the world as somebody in Melbourne sees it. */
function moment(days: number, hour: number) {
  const date = new Date(new Date(Date.now() + days * 86_400_000).setUTCHours(hour, 0, 0, 0));
  const timeZone = 'Australia/Melbourne';
  return {
    typed: date.toLocaleString('sv-SE', { timeZone }).slice(0, 16).replace(' ', 'T'),
    shown: date
      .toLocaleTimeString('en-US', { timeZone, hour: '2-digit', minute: '2-digit' })
      .replace(/\s/, '')
      .toLowerCase(),
  };
}

test('a lesson moves once the other side agrees; a time at which the teacher has another lesson is refused', async ({
  app: { page: student, openAs, trials },
  browser,
}) => {
  const teacher = await browser.newPage();
  await openAs('teacher@example.com', about({ t: 9, bs: 71 }), teacher);
  await expect(teacher.getByText('Time to Lesson')).toBeVisible();

  await openAs('student@example.com', about({ t: 34, bs: 71, bscr: 61 }));
  await trials({ path: 'booking-slot-change-request/61/status', status: 500 });
  await press(student, 'Approve');
  await answer(student, 'Approve Change Request');
  await expect(student.getByRole('alertdialog')).toContainText('Unable to approve the change request.');
  await press(student, 'OK');
  await student.getByText('Your teacher made a request').click();
  await press(student, 'Approve');
  await answer(student, 'Approve Change Request');
  await expect(student.getByRole('alertdialog')).toContainText('You have approved the change request.');
  await press(student, 'OK');
  await expect(teacher.getByText(moment(4, 7).shown)).toBeVisible();

  await press(teacher, 'Edit');
  await press(teacher, 'Request Time Change');
  await teacher.getByLabel(/^Start Date/).fill(moment(3, 6).typed);
  await expect(teacher.getByText('You have another lesson at this time')).toBeVisible();
  await press(teacher, 'Send Request');
  await expect(teacher.getByText(/Are you sure you want to send/)).toBeVisible();
  await answer(teacher, 'Request Time Change');
  await expect(teacher.getByRole('alertdialog')).toContainText('You have successfully sent');
  await press(teacher, 'OK');

  await student.getByRole('img', { name: 'Pending Request' }).click();
  await press(student, 'Reject');
  await answer(student, 'Reject Change Request');
  await press(student, 'OK');
  await expect(teacher.getByRole('img', { name: 'Request Declined' })).toBeVisible();
});
