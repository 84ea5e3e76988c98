import { createHash } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

export interface BuildOptions {
  /** The folder that the build writes. */
  out: string;
  /** Unminified, with source maps, under the development folders. */
  bDev: boolean;
}

/** The oldest browsers that the client supports: the first with both container units and `:has()`. */
export const target = ['chrome105', 'safari16', 'firefox121'];

/** Where scripts and sheets go, under the build's root. */
export const Folders = ({ bDev }: BuildOptions) =>
  bDev
    ? { scripts: 'zq_js/js', common: 'zq_js/js_original', styles: 'zq_css/zq_v3/' }
    : { scripts: 'js', common: 'js', styles: '' };

/** The build neither writes nor deletes this one: it is an operator's. */
const OPERATORS_FILE = 'settings.js';

export function Clear({ out }: BuildOptions): void {
  mkdirSync(out, { recursive: true });
  for (const name of readdirSync(out)) if (name !== OPERATORS_FILE) rmSync(join(out, name), { recursive: true });
}

export function Write({ out }: BuildOptions, path: string, content: string | Uint8Array): void {
  mkdirSync(dirname(join(out, path)), { recursive: true });
  writeFileSync(join(out, path), content);
}

export const Hash = (...contents: (string | Uint8Array)[]): string =>
  contents
    .reduce((hash, content) => hash.update(content), createHash('sha256'))
    .digest('hex')
    .slice(0, 8)
    .toUpperCase();

/** One hash of every script and sheet written so far, and of files that are yet to be. */
export function HashRelease({ out }: BuildOptions, files: Record<string, string>): string {
  const IsPart = (file: string) => /\.(js|css)$/.test(file) && file !== OPERATORS_FILE;
  const written = readdirSync(out, { recursive: true, encoding: 'utf8' }).filter(IsPart);
  return Hash(...written.sort().map((file) => readFileSync(join(out, file))), JSON.stringify(files));
}
