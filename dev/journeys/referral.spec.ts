import { answer, completeProfile, expect, test } from './app';

test('a new student enters the code of a friend, who sees it', async ({ app: { page, openAs }, browser }) => {
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await openAs('new@example.com');
  await answer(page, 'Yes');
  await press('As Student');
  await press('Referral Code, Enter Referral Code');
  const code = page.getByRole('textbox', { name: 'Enter Referral Code' });
  await code.fill('NOBODY');
  await expect(page.getByText('This code does not exist.')).toBeVisible();
  await code.fill('MIA0001');
  await press('Use Code');

  await completeProfile(page);

  const friend = await browser.newPage();
  await openAs('student@example.com', '/', friend);
  await friend.getByRole('button', { name: 'Menu' }).click();
  await friend.getByRole('button', { name: 'My Referral Code' }).click();
  await expect(friend.getByText('MIA0001')).toBeVisible();
  await expect(friend.getByText('Sam Taylor')).toBeVisible();
  await friend.getByRole('button', { name: 'Share Flyer' }).click();
  await expect(friend.getByRole('dialog')).toContainText('Enter code MIA0001');
  await friend.close();
});
