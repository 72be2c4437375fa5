import { spawn } from 'node:child_process';
import { resolve } from 'node:path';
import { test as base, expect, type Page } from '@playwright/test';
import type { Trial } from '../server/trials';

export { expect } from '@playwright/test';

/** The address that opens the app by a notification. */
export const about = (push: object) => `/?opened=${encodeURIComponent(JSON.stringify(push))}`;

const root = `${resolve(__dirname, '../..')}/`;

/** The app in a browser, with a stand-in server and a fresh world of its own. */
export type App = {
  page: Page;
  address: string;
  /** Opens the app as somebody who has used it before; `path` may hold a query such as `?link=…`. */
  open: (path?: string) => Promise<void>;
  /** Opens the app signed in, also on the page of another browser. */
  openAs: (email: string, path?: string, on?: Page) => Promise<void>;
  /** Says what goes wrong with the next requests. */
  trials: (...trials: Partial<Trial>[]) => Promise<void>;
};

export const test = base.extend<{ app: App }, { address: string }>({
  // Playwright reads from the pattern what a fixture needs.
  address: [
    // eslint-disable-next-line no-empty-pattern
    async ({}, provide) => {
      const server = spawn(
        'node',
        ['--import', './dev/resolve.mjs', '--disable-warning=ExperimentalWarning', 'dev/server/index.ts'],
        {
          cwd: root,
          env: { STAND_IN_SITE: `${root}dist/web`, ...process.env, STAND_IN_PORT: '0' },
        },
      );
      const port = await new Promise<string>((found, reject) => {
        server.stdout.on('data', output => {
          const port = /on port (\d+)/.exec(String(output));
          if (port) found(port[1]);
        });
        server.stderr.on('data', output => console.error(String(output)));
        server.on('exit', code => reject(new Error(`The stand-in server ended with ${code}.`)));
      });
      await provide(`http://localhost:${port}`);
      server.kill();
    },
    { scope: 'worker' },
  ],

  app: async ({ page, address, browser }, provide) => {
    const post = (path: string, body: unknown) => page.request.post(address + path, { data: body });
    const deadEnds: string[] = [];
    page.context().on('console', message => {
      if (/ has no \w+Screen$/.test(message.text())) deadEnds.push(message.text());
    });
    await post('/stand-in/restart', {});
    const open = async (path = '/', token = '', on = page, pushId = 'journey') => {
      await on.addInitScript(
        ([token, pushId]) => {
          if (localStorage.getItem('alreadyLaunched')) return;
          localStorage.setItem('alreadyLaunched', 'true');
          localStorage.setItem('RN_KEYCHAIN_DOWNGRADE_FIXED', 'true');
          localStorage.setItem('gift@tip', '1');
          localStorage.setItem('pushId', pushId);
          if (token) localStorage.setItem('credentials/token', token);
        },
        [token, pushId],
      );
      await on.goto(address + path);
    };
    await provide({
      page,
      address,
      open: path => open(path),
      openAs: async (email, path, on) => {
        const answer = await post('/lumaris/api/token', { email, password: 'music123', ospid: email });
        await open(path, (await answer.json()).token, on, email);
      },
      trials: async (...trials) => {
        await post('/stand-in/trials', trials);
      },
    });
    expect(deadEnds, 'controls that lead to a scene which these accounts lack').toEqual([]);
    // Whoever stays in the app goes on reading in the world of the next journey.
    const others = browser.contexts().filter(context => context !== page.context());
    await Promise.all(others.map(context => context.close()));
  },
});

/** Signs in on the login. */
export async function signIn(page: Page, email: string) {
  await page.getByRole('textbox', { name: 'E-mail' }).fill(email);
  await page.getByRole('textbox', { name: 'Password' }).fill('music123');
  await page.getByRole('button', { name: 'Login' }).click();
}

/** Puts the app behind another one. */
export const leaveApp = (page: Page) =>
  page.evaluate(() => {
    for (const [name, value] of Object.entries({ hidden: true, visibilityState: 'hidden' }))
      Object.defineProperty(document, name, { configurable: true, value });
    document.dispatchEvent(new Event('visibilitychange'));
  });

export const comeBack = (page: Page) =>
  page.evaluate(() => {
    for (const name of ['hidden', 'visibilityState']) Reflect.deleteProperty(document, name);
    document.dispatchEvent(new Event('visibilitychange'));
  });

/** The call that is open in the app. */
export const callOf = (page: Page) => page.frameLocator('iframe[title="Video Call"]');

/** How many people can be seen there. */
export const picturesOf = (page: Page) =>
  callOf(page)
    .locator('video')
    .evaluateAll(videos => videos.filter(video => (video as HTMLVideoElement).videoWidth > 0).length);

/** Answers the question that the app asks. */
export const answer = (page: Page, name: string) =>
  page.getByRole('alertdialog').getByRole('button', { name, exact: true }).click();

/** Fills in what a student's profile lacks, and saves it. */
export async function completeProfile(page: Page) {
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
  await page.getByRole('radio', { name: 'Female' }).click();
  await page.getByLabel('Date of Birth').fill('2000-01-01');
  await press('Country/Region, Select Country');
  await page.getByRole('radio', { name: 'Australia' }).click();
  await press('Queensland');
  await press('Update Profile');
  await press('OK');
}

/** Presses the button that asks for a file, and chooses one of the project's. */
export async function chooseFile(page: Page, button: string, file: string) {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: button, exact: true }).click();
  await (await chooser).setFiles(root + file);
}

/** Fills in the form of the card gateway and pays. */
export async function payByCard(page: Page, number = '4111111111111111') {
  const form = page.frameLocator('iframe').last();
  await form.getByLabel('Card Number').fill(number);
  await form.getByLabel('Expiry Date').fill('12/40');
  await form.getByLabel('Security Code').fill('123');
  await form.getByRole('button', { name: 'Pay', exact: true }).click();
}
