import { expect, test, vi } from 'vitest';

test.each([
  ['iPhone', 5, true],
  ['Macintosh', 5, true],
  ['Macintosh', 0, false],
  ['Windows', 10, false],
])('a %s with %i touch points is mobile: %s', async (userAgent, maxTouchPoints, bExpected) => {
  vi.resetModules();
  vi.stubGlobal('navigator', { userAgent, maxTouchPoints });
  expect((await import('./device')).bMobile).toBe(bExpected);
});
