import { copyFileSync, linkSync, mkdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { ListRecordings } from '../sounds/files';
import type { BuildOptions } from './output';

/** assets/ keeps each recording once. This puts it under every other path that serves it, such as other languages'. */
export function FillSoundFolders({ out }: BuildOptions): void {
  for (const { stored, copies } of ListRecordings()) {
    for (const copy of copies) {
      const [from, to] = [join(out, stored), join(out, copy)];
      mkdirSync(dirname(to), { recursive: true });
      try {
        linkSync(from, to);
      } catch {
        // Not every file system has hard links.
        copyFileSync(from, to);
      }
    }
  }
}
