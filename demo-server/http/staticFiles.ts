import { readdir, readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { NotFound } from './exchange';

const types: Partial<Record<string, string>> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
  '.mp3': 'audio/mpeg',
  '.m4a': 'audio/mp4',
  '.ogg': 'audio/ogg',
  '.wav': 'audio/wav',
  '.mp4': 'video/mp4',
  '.wasm': 'application/wasm',
};

/** A file with a hash in its name never changes. Every other file is revalidated on every use. */
const hashedAddress = /-[A-Z\d]{8}\.\w+(\?|$)/;

/**
 * The file that a path names. The client may be asked for under any sub-path, so the path counts from its first
 * segment that is one of the root's entries or a frame's folder: a missing frame is then missing, not the entry page.
 */
async function FileOf(root: string, path: string): Promise<string | undefined> {
  const segments = decodeURIComponent(path.replace(/\/$/, '/index.html')).split('/');
  if (segments.some((segment) => segment.startsWith('.') || /[\\\0]/.test(segment))) return undefined;
  const entries = await readdir(root).catch((): string[] => []);
  const start = segments.findIndex((segment) => entries.includes(segment) || segment.startsWith('iframe_'));
  return start < 0 ? undefined : join(root, ...segments.slice(start));
}

export async function ServeFile(
  root: string,
  path: string,
  request: IncomingMessage,
  response: ServerResponse,
  bGzip = false,
): Promise<void> {
  const file = await FileOf(root, path);
  const stats = file === undefined ? undefined : await stat(file).catch(() => undefined);
  if (file === undefined || !stats?.isFile()) return NotFound(response);

  const bForGood = extname(file) !== '.html' && hashedAddress.test(request.url ?? '');
  const headers = {
    ETag: `"${stats.size}-${stats.mtimeMs}"`,
    'Cache-Control': bForGood ? 'max-age=31536000, immutable' : 'no-cache',
  };
  if (request.headers['if-none-match'] === headers.ETag) {
    response.writeHead(304, headers).end();
    return;
  }
  const type = types[extname(file)] ?? 'application/octet-stream';
  let body = await readFile(file);
  if (bGzip && /^text|svg/.test(type)) {
    body = gzipSync(body);
    response.setHeader('Content-Encoding', 'gzip');
  }
  response.writeHead(200, { ...headers, 'Content-Type': type, 'Content-Length': body.length }).end(body);
}
