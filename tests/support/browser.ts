import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { delimiter, join, resolve } from 'node:path';
import { brotliDecompressSync } from 'node:zlib';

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

/** Where browsers lie that are not on the PATH, on macOS and on Windows. Every Windows has the last one. */
function UsualPlaces({ HOME, PROGRAMFILES, LOCALAPPDATA, 'PROGRAMFILES(X86)': older }: NodeJS.ProcessEnv): string[] {
  const forMac = 'Applications/Google Chrome.app/Contents/MacOS/Google Chrome';
  const forWindows = 'Google/Chrome/Application/chrome.exe';
  return [
    `/${forMac}`,
    `${HOME}/${forMac}`,
    `${PROGRAMFILES}/${forWindows}`,
    `${LOCALAPPDATA}/${forWindows}`,
    `${older}/Microsoft/Edge/Application/msedge.exe`,
  ];
}

const packed = 'node_modules/@sparticuz/chromium/bin';
const unpacked = resolve('node_modules/.cache/chromium');

/**
 * A slim system lacks libraries and a font configuration. The package has both. The browser sets the first two variables
 * itself while other threads read the environment, and now and then crashes unless they are there.
 */
const startScript = `#!/bin/sh
here=$(dirname "$0")
export FC_FONTATIONS=1 DBUS_SESSION_BUS_ADDRESS=disabled:
"$here/chromium" --version >/dev/null 2>&1 || export LD_LIBRARY_PATH="$here/lib"
[ -e /etc/fonts/fonts.conf ] || export FONTCONFIG_PATH="$here"
exec "$here/chromium" "$@"
`;

function Unpack(): void {
  const Read = (archive: string) => brotliDecompressSync(readFileSync(join(packed, archive)));
  // A run that is cut short must not leave half a browser in its place.
  const folder = `${unpacked}-${process.pid}`;
  mkdirSync(folder, { recursive: true });
  writeFileSync(join(folder, 'chromium'), Read('chromium.br'), { mode: 0o755 });
  for (const archive of ['swiftshader', 'al2023', 'fonts']) {
    execFileSync('tar', ['-xoC', folder], { input: Read(`${archive}.tar.br`) });
  }
  writeFileSync(join(folder, 'fonts.conf'), '<fontconfig><dir prefix="relative">fonts</dir></fontconfig>');
  writeFileSync(join(folder, 'start'), startScript, { mode: 0o755 });
  try {
    renameSync(folder, unpacked);
  } catch {
    // Another run was first.
    rmSync(folder, { recursive: true });
  }
}

function FromNpm(): string | undefined {
  if (process.platform !== 'linux' || process.arch !== 'x64') return undefined;
  if (!existsSync(unpacked)) Unpack();
  const browser = join(unpacked, 'start');
  return spawnSync(browser, ['--version']).status === 0 ? browser : undefined;
}

/**
 * The browser for tests and benchmarks: $CHROME_BIN, else the one from npm where it starts, else one that is installed. A
 * full Chrome needs half as long again as the one from npm, which is a headless shell.
 */
export function FindBrowser(): string {
  const { env } = process;
  const folders = (env.PATH ?? '').split(delimiter);
  const onPath = names.flatMap((name) => folders.map((folder) => join(folder, name)));
  const browser = env.CHROME_BIN || FromNpm() || [...onPath, ...UsualPlaces(env)].find(existsSync);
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

/** What its browser's own bars leave of an upright phone. */
export const belowBars = { ...screens.upright, viewport: { width: 390, height: 664 } };
