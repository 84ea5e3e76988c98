import { spawnSync } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { defineConfig } from '@playwright/test';
import { FindBrowser, screens } from './tests/support/browser';

// Every worker reads this file too. Where a core can be had for each, a browser's threads wait less for one another
// there than spread over all: the whole takes a fifth less time.
const { TEST_PARALLEL_INDEX: worker, CI } = process.env;
if (worker && process.platform === 'linux') {
  spawnSync('taskset', ['-cp', `${Number(worker) % availableParallelism()}`, `${process.pid}`]);
}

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
