import { about, answer, comeBack, expect, leaveApp, signIn, test } from './app';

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
  const daniel = page.getByRole('button', { name: /^Daniel/ });

  await openAs('student@example.com');
  await chat.click();
  await daniel.click();
  await expect(page.getByText('Let me look at my calendar.')).toBeVisible();
  // Behind another app the open chat doesn't count as seen.
  await leaveApp(page);
  await write();
  await expect.poll(shown).toBe(1);
  await comeBack(page);
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(chat).toHaveAccessibleName('Chat');

  await write();
  await expect(daniel).toHaveAccessibleName(/New/);
  expect(await shown()).toBe(1);
  await page.getByRole('tab', { name: 'Home' }).click();
  await write();
  await expect.poll(shown).toBe(2);
  await expect(chat).toHaveAccessibleName('Chat, Unread');
});

test('an opened notification leads to the list, which can be searched and tidied', async ({
  app: { page, address, openAs },
}) => {
  await openAs('teacher@example.com', about({ t: 33 }));
  const noah = page.getByRole('button', { name: /^Noah/ });
  await expect(noah).toBeVisible();
  await page.request.post(`${address}/stand-in/people/6?to=2&call=&deed=write`);
  await expect(noah).toHaveAccessibleName(/New/);
  await expect(noah).toBeInViewport({ ratio: 1 });
  await page.getByRole('searchbox').fill('chen mi');
  await expect(noah).toHaveCount(0);
  const mia = page.getByRole('button', { name: /^Mia/ });
  const remove = page.getByRole('button', { name: /^Delete: .*Mia/ });
  await remove.focus();
  await expect.poll(async () => (await mia.boundingBox())?.x, 'the row moves aside').toBeLessThan(0);
  for (const key of ['Enter', 'Escape']) await page.keyboard.press(key);
  await expect(remove).toBeFocused();
  await page.keyboard.press('Enter');
  await answer(page, 'Delete');
  await mia.click();
  await expect(page.getByText('Done, thanks.')).toBeVisible();
  await expect(page.getByText('With pleasure.')).toHaveCount(0);
});

test('a list that stays open tells when its messages were written, also days later', async ({
  app: { page, address, openAs },
}) => {
  await page.request.post(`${address}/stand-in/settings`, { data: { peopleAnswer: false } });
  await page.clock.install();
  await openAs('student@example.com', about({ t: 33 }));
  const daniel = page.getByRole('button', { name: /^Daniel/ });
  await daniel.click();
  await page.getByRole('textbox').fill('See you soon.');
  await page.getByRole('button', { name: 'Send' }).click();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(daniel).toHaveAccessibleName(/\d\d:\d\d[AP]M/);
  await page.clock.fastForward(30 * 3_600_000);
  await expect(daniel).toHaveAccessibleName(/Yesterday/);
});

test('the administrators are reached from the home, and answer in one room', async ({
  app: { page, openAs },
  browser,
}) => {
  await openAs('student@example.com');
  await page.getByLabel('Contact Admin').click();
  await expect(page.getByText('How can I change my e-mail address?')).toBeVisible();

  const [grace, tom] = [await browser.newPage(), await browser.newPage()];
  for (const [staff, email] of [[grace, 'admin@example.com'] as const, [tom, 'support@example.com'] as const]) {
    await openAs(email, '/', staff);
    // Support staff sign in each time.
    if (staff === tom) await signIn(staff, email);
    await staff.getByRole('button', { name: /^Chat/ }).click();
    await staff.getByRole('button', { name: /^Mia.*New/ }).click();
  }
  await tom.getByRole('textbox').fill('In your profile.');
  await tom.getByRole('button', { name: 'Send' }).click();
  for (const each of [page, grace, tom]) await expect(each.getByText('In your profile.')).toBeVisible();

  await grace.getByRole('button', { name: 'Start Video Call' }).click();
  await answer(grace, 'Start Video Call');
  await page.getByRole('button', { name: 'Reject' }).click();
  await expect(tom.getByText('Grace Lim started a video call.')).toBeVisible();
  await expect(tom.getByText('Incoming Video Call')).toHaveCount(0);
  await Promise.all([grace, tom].map(staff => staff.close()));

  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('heading', { name: 'Chat' })).toBeVisible();
});
