import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

export interface BuildOptions {
  /** The folder that the build writes. */
  out: string;
  /** Unminified, with source maps, under the development folders. */
  bDev: boolean;
}

/** The oldest browsers that the client supports. */
export const target = ['chrome111', 'safari16.2', 'firefox115'];

/** Where scripts and sheets go, under the build's root. */
export const Folders = ({ bDev }: BuildOptions) =>
  bDev
    ? { scripts: 'zq_js/js', common: 'zq_js/js_original', styles: 'zq_css/zq_v3/' }
    : { scripts: 'js', common: 'js', styles: '' };

export function Write({ out }: BuildOptions, path: string, content: string | Uint8Array): void {
  mkdirSync(dirname(join(out, path)), { recursive: true });
  writeFileSync(join(out, path), content);
}
