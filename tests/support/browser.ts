import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

// The headless shell comes first: it runs the tests in less than half the time.
const names = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
  'chrome.exe',
];

async function FromNpm(): Promise<string | undefined> {
  if (process.platform !== 'linux') return undefined;
  const { default: chromium } = await import('@sparticuz/chromium');
  const browser = await chromium.executablePath().catch(() => undefined);
  const failure = browser && spawnSync(browser, ['--version'], { encoding: 'utf8' }).stderr;
  const library = /lib\w+\.so/.exec(failure ?? '')?.[0];
  if (library) console.error(`The browser from npm needs ${library}; on Debian: apt-get install libnss3`);
  return library ? undefined : browser;
}

/** The browser for tests and benchmarks: $CHROME_BIN, else one on the PATH, else the one from npm. */
export async function FindBrowser(): Promise<string> {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const onPath = names.flatMap((name) => folders.map((folder) => join(folder, name)));
  const browser = process.env.CHROME_BIN || onPath.find(existsSync) || (await FromNpm());
  if (browser && existsSync(browser)) return browser;
  console.error('No browser found: install Chromium or Chrome, or set CHROME_BIN to its path.');
  process.exit(1);
}

const phoneAgent =
  'Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/130.0.0.0 Mobile Safari/537.36';
const phone = { userAgent: phoneAgent, isMobile: true, hasTouch: true };

/** The three screens that the client is drawn for, as options of a browser context. */
export const screens = {
  desktop: { viewport: { width: 1600, height: 900 } },
  upright: { ...phone, viewport: { width: 390, height: 780 } },
  sideways: { ...phone, viewport: { width: 780, height: 390 } },
};
export type Screen = keyof typeof screens;
