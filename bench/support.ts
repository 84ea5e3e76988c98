import { gzipSync } from 'node:zlib';
import type { Page } from '@playwright/test';

const media = /\.(mp3|flv|m3u8|ts)(\?|$)|mpegts/;

/** Counts what a page downloads from now on, sounds and video apart. Each call of the result gives what is new since the last. */
export function CountBytes(page: Page): () => Promise<number> {
  const seen = new Set<string>();
  const sizes: Promise<number>[] = [];
  page.on('response', (response) => {
    if (media.test(response.url()) || seen.has(response.url())) return;
    seen.add(response.url());
    sizes.push(
      response.body().then(
        (body) => gzipSync(body).length,
        () => 0,
      ),
    );
  });
  return async () => (await Promise.all(sizes.splice(0))).reduce((sum, size) => sum + size, 0);
}

export const Kilobytes = (bytes: number): string => `${(bytes / 1000).toFixed(1)} kB`;
