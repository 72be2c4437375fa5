import type { Page, WebSocketRoute } from '@playwright/test';
import { about, callOf, chooseFile, expect, picturesOf, test } from './app';

const press = (on: Page, name: string) => on.getByRole('button', { name, exact: true }).last().click();

async function drawLine(on: Page, y: number) {
  await on.locator('canvas').waitFor();
  await on.mouse.move(80, y);
  await on.mouse.down();
  await on.mouse.move(250, y + 60, { steps: 5 });
  await on.mouse.up();
}
/** The middle of the board that is open, which nothing covers. */
const boardOn = (page: Page) => page.screenshot({ clip: { x: 20, y: 200, width: 350, height: 300 } });

/** Gives a way to lose the page's connection while something is done. It ends once all its lines are back. */
async function lineOf(page: Page) {
  const sockets: WebSocketRoute[] = [];
  await page.routeWebSocket(/socket\.io/, socket => void sockets.push(socket, socket.connectToServer()));
  return async (act: () => Promise<void>) => {
    await page.context().setOffline(true);
    const lost = sockets.splice(0);
    await Promise.all(lost.map(socket => socket.close()));
    await act();
    sockets.splice(0);
    await page.context().setOffline(false);
    await expect.poll(() => sockets.length).toBeGreaterThanOrEqual(lost.length);
  };
}

test('teacher and student meet in the room of their lesson, also after a break of the line, write on the same page, and are asked how it was', async ({
  app: { page: teacher, address, openAs },
  browser,
}) => {
  const student = await browser.newPage();
  const withoutLine = await lineOf(student);
  await openAs('teacher@example.com', about({ t: 9, bs: 72 }));
  await openAs('noah@example.com', about({ t: 4, bs: 72 }), student);
  await press(teacher, 'Enter Lesson');
  await press(student, 'Enter Lesson');
  for (const page of [teacher, student]) await expect.poll(() => picturesOf(page)).toBeGreaterThan(1);

  const camera = callOf(student).getByRole('button', { name: 'Camera' });
  await camera.click();
  await expect.poll(() => picturesOf(teacher)).toBe(1);
  await withoutLine(() => camera.click());
  await expect.poll(() => picturesOf(teacher)).toBe(2);

  await callOf(teacher).getByRole('button', { name: 'Smart Board' }).click();
  await teacher.getByText('Tap here to start a new blank page').click();
  await press(student, 'Go to Smartboard');
  await expect(student.getByRole('tab', { name: '1' })).toBeVisible();
  let before = await boardOn(teacher);
  for (const [who, y] of [[teacher, 230] as const, [student, 380] as const]) {
    await drawLine(who, y);
    const isShared = async () => {
      const [one, other] = [await boardOn(teacher), await boardOn(student)];
      return one.equals(other) && !one.equals(before);
    };
    await expect.poll(isShared).toBe(true);
    before = await boardOn(teacher);
  }
  await press(student, 'Add');
  await student.getByText('Upload Image(s)').click();
  await chooseFile(student, 'Photo', 'src/img/icon.png');
  await press(student, 'Upload (1)');
  await expect(teacher.getByRole('tab', { name: '2' })).toBeVisible();

  // The phone's back button, which does nothing here.
  await student.keyboard.press('Escape');
  await press(student, 'Back to Video Call');
  await callOf(student).getByRole('button', { name: 'Exit' }).click();
  await expect(student.getByText('Rate the teacher')).toBeVisible();
  await press(teacher, 'Back to Video Call');
  await callOf(teacher).getByRole('button', { name: 'Exit' }).click();
  await expect(teacher.getByText('What do you want to do?')).toBeVisible();

  await teacher.goto(`${address}/stand-in/`);
  await expect(teacher.getByText(/Lesson on .* in the room from .* until/).first()).toBeVisible();
});
