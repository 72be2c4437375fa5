import { about, expect, test } from './app';

test('a message shows wherever the user is, and no longer once it is read', async ({
  app: { page, address, openAs },
}) => {
  await page.addInitScript(() => {
    const shown: string[] = [];
    const Recorder = function (_: string, { body }: { body: string }) {
      shown.push(body);
    };
    Object.assign(window, {
      shown,
      Notification: Object.assign(Recorder, { permission: 'granted', requestPermission() {} }),
    });
  });
  const shown = () => page.evaluate(() => (window as unknown as { shown: string[] }).shown.length);
  const write = () => page.request.post(`${address}/stand-in/people/2?to=1&call=&deed=write`);
  const chat = page.getByRole('tab', { name: /^Chat/ });
  const daniel = page.getByRole('button', { name: /^(New, )?Daniel/ });

  await openAs('student@example.com');
  await chat.click();
  await daniel.click();
  await expect(page.getByText('Let me look at my calendar.')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(chat).toHaveAccessibleName('Chat');

  await write();
  await expect(daniel).toHaveAccessibleName(/^New/);
  expect(await shown()).toBe(0);
  await page.getByRole('tab', { name: 'Home' }).click();
  await write();
  await expect.poll(shown).toBe(1);
  await expect(chat).toHaveAccessibleName('Chat, Unread');
});

test('an opened notification leads to the list, which can be searched and tidied', async ({
  app: { page, openAs },
}) => {
  await openAs('teacher@example.com', about({ t: 33 }));
  const rooms = page.getByRole('button', { name: /(Student|Support), / });
  await page.getByRole('searchbox').fill('chen mi');
  await expect(rooms).toHaveCount(2);
  await page.getByRole('button', { name: /^Delete: .*Mia/ }).focus();
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await page.getByRole('button', { name: /^(New, )?(To Act, )?Mia/ }).click();
  await expect(page.getByText('Done, thanks.')).toBeVisible();
  await expect(page.getByText('With pleasure.')).toHaveCount(0);
});

test('the administrators are reached from the home', async ({ app: { page, openAs } }) => {
  await openAs('student@example.com');
  await page.getByLabel('Contact Admin').click();
  await expect(page.getByText('How can I change my e-mail address?')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('heading', { name: 'Chat' })).toBeVisible();
});
