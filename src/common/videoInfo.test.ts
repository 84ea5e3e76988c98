/*
 * Checks the player chosen for a device, with browser globals stubbed and the modules loaded anew
 * for each row.
 */
import { afterEach, expect, test, vi } from 'vitest';

afterEach(() => vi.unstubAllGlobals());

const both = ['VideoDecoder', 'AudioDecoder'];

// 2.17 is just past the range up to 2.16 that gets Hls, and 1.78 lies inside it.
test.each([
  ['iPhone', 2.17, both, undefined, 'V3'],
  ['iPhone', 1.78, both, undefined, 'Hls'],
  ['iPhone', 2.17, ['VideoDecoder'], undefined, 'Hls'],
  ['iPhone', 2.17, [], undefined, 'Hls'],
  ['iPhone', 2.17, [], 'v3', 'Hls'],
  ['Android', 2.17, both, 'v3', 'V3'],
  ['Android', 2.17, [], 'v3', 'HttpFlv'],
  ['Android', 2.17, both, 'hls', 'HttpFlv'],
])('%s with a screen of %f and %j, asked for %s, plays %s', async (userAgent, ratio, decoders, stream, kind) => {
  // `bIOS` is imported as a value, so the modules must load after the stubs; `session` must come
  // from the same reset to be the one `videoInfo` reads.
  vi.resetModules();
  vi.stubGlobal('navigator', { userAgent });
  vi.stubGlobal('screen', { width: 100, height: 100 * ratio });
  vi.stubGlobal('document', { createElement: () => ({ canPlayType: () => 'maybe' }) });
  for (const name of decoders) vi.stubGlobal(name, {});
  (await import('./session')).session.stream = stream;
  expect((await import('./videoInfo')).GetDefaultVideoType()).toBe(kind);
});
