import { defineConfig } from '@playwright/test';
import { FindBrowser, screens } from './tests/support/browser';
import { TakeCore } from './tests/support/cores';

// Every worker reads this file too.
const { TEST_PARALLEL_INDEX: worker, CI } = process.env;
if (worker) TakeCore(Number(worker));

export default defineConfig({
  testDir: 'tests',
  testMatch: '**/*.test.ts',
  fullyParallel: true,
  workers: '100%',
  forbidOnly: true,
  // A shared runner can stall; a test that needed its second try is reported as flaky.
  retries: CI ? 1 : 0,
  timeout: 120_000,
  expect: { timeout: 15_000 },
  reporter: 'dot',
  use: {
    ...screens.desktop,
    actionTimeout: 20_000,
    launchOptions: { executablePath: FindBrowser() },
  },
});
