import { readFile } from 'node:fs/promises';
import type { Exchange } from '../http/exchange';
import { ClipOfGame } from './clips';

/** The game's clip stands in for the recording of every round. Players ask for it in ranges. */
export async function ServeReplay({ form, request, response }: Exchange): Promise<void> {
  const clip = await readFile(new URL(`${ClipOfGame(Number(form.get('gtype')))}.mp4`, import.meta.url));
  const [range, from = 0, to] = /^bytes=(\d+)-(\d*)$/.exec(request.headers.range ?? '') ?? [];
  const body = clip.subarray(Number(from), to ? Number(to) + 1 : undefined);
  response.writeHead(range ? 206 : 200, {
    'Content-Type': 'video/mp4',
    'Content-Length': body.length,
    'Accept-Ranges': 'bytes',
    ...(range && { 'Content-Range': `bytes ${from}-${Number(from) + body.length - 1}/${clip.length}` }),
  });
  response.end(body);
}
