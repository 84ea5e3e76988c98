import { defineConfig } from '@playwright/test';
import { FindBrowser, screens } from './tests/support/browser';

export default defineConfig({
  testDir: 'tests',
  testMatch: '**/*.test.ts',
  fullyParallel: true,
  // A test keeps a little more than one core busy.
  workers: '75%',
  forbidOnly: true,
  // A shared runner can stall; a test that needed its second try is reported as flaky.
  retries: process.env.CI ? 1 : 0,
  timeout: 120_000,
  expect: { timeout: 15_000 },
  reporter: 'dot',
  use: { ...screens.desktop, actionTimeout: 20_000, launchOptions: { executablePath: FindBrowser() } },
});
