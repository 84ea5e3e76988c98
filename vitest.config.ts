import { defineConfig } from 'vitest/config';

// A test that needs a page says so in its first line: // @vitest-environment happy-dom
export default defineConfig({
  test: {
    include: ['{src,demo-server,scripts}/**/*.test.{ts,tsx}'],
    silent: 'passed-only',
    testTimeout: 60_000,
  },
});
