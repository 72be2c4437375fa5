import { defineConfig } from '@playwright/test';

/** Journeys run against the browser build in dist/web, which `npm test` makes first. */
export default defineConfig({
  testDir: '.',
  outputDir: '../../test-results',
  workers: process.env.CI ? 5 : undefined,
  // On a busy computer a press can meet a window that is just closing. What needed a second try is reported as flaky.
  retries: process.env.CI ? 1 : 0,
  timeout: 180_000,
  expect: { timeout: 45_000 },
  reporter: 'list',
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'en-AU',
    timezoneId: 'Australia/Melbourne',
    // A button that isn't there is told soon.
    actionTimeout: 45_000,
    trace: process.env.CI ? 'on-first-retry' : 'retain-on-failure',
    launchOptions: {
      executablePath: process.env.CHROMIUM || undefined,
      args: ['--use-fake-ui-for-media-stream', '--use-fake-device-for-media-stream'],
    },
  },
});
