import type { IncomingMessage, ServerResponse } from 'node:http';
import type { WebSocket } from 'ws';
import { NotFound, Reply } from '../http/exchange';
import { ClipOfStream } from './clips';
import { PlayFlv, type SoundTrack } from './flv';
import { Playlist, Segment } from './hls';
import { MayPlay } from './signing';

/** "dead" refuses a stream, "stalled" sends no more of it, and "corrupt" sends noise in its place. */
type Fault = 'dead' | 'stalled' | 'corrupt';

/** A reader that falls this far behind is dropped. */
const MAX_UNSENT_BYTES = 8 * 1024 * 1024;
const headers = { 'Access-Control-Allow-Origin': '*', 'Cache-Control': 'no-store' };

/** The brands' extra cameras, as the shipped settings name them. */
const brandCamera = /^\/(?:pmr|qe|uo)\d+\/\w+\.(?:flv|m3u8|ts)$/;

/** The number of the line that a path is on, if it is a stream's. */
export function LineOf({ pathname }: URL): number | undefined {
  if (brandCamera.test(pathname)) return 1;
  return Number(/\/video\/(?:flv|hls|ws)\/([12])\//.exec(pathname)?.[1]) || undefined;
}

/** The stream servers. Every table and camera of a game shows the same loop, on two lines, in real time. */
export class Streams {
  /** The FLV streams that are being sent, over HTTP or a socket. */
  readonly open = new Set<URL>();
  /** The path of every stream and playlist that was asked for; kept only with `bRecord`. */
  readonly requested: string[] = [];
  /** By line, for a test to set. */
  readonly faults: Record<number, Fault | undefined> = {};
  /** Of the FLV streams. */
  sound: SoundTrack = 'sent';

  constructor(private readonly bRecord: boolean) {}

  Admits(url: URL): boolean {
    return this.FaultOf(url) !== 'dead' && MayPlay(url);
  }

  ServeHttp(url: URL, request: IncomingMessage, response: ServerResponse): void {
    const [, name, extension] = /(\w+)\.(flv|m3u8|ts)$/.exec(url.pathname) ?? [];
    const bProbe = request.method === 'HEAD';
    if (this.bRecord && !bProbe && extension !== 'ts') this.requested.push(url.pathname);

    if (!extension || this.FaultOf(url) === 'dead') NotFound(response);
    else if (bProbe) response.writeHead(200, headers).end();
    else if (!MayPlay(url)) Reply(response, 403, 'text/plain', 'Not signed');
    else if (extension === 'flv') {
      response.writeHead(200, { ...headers, 'Content-Type': 'video/x-flv' });
      const Send = (bytes: Buffer) =>
        response.writableLength > MAX_UNSENT_BYTES ? response.destroy() : response.write(bytes);
      response.on('close', this.Play(url, Send));
    } else if (extension === 'm3u8') {
      response
        .writeHead(200, { ...headers, 'Content-Type': 'application/vnd.apple.mpegurl' })
        .end(Playlist(url.search));
    } else if (!/^\d{1,9}$/.test(name ?? '')) NotFound(response);
    else {
      const segment = this.Spoil(url, Segment(ClipOfStream(url), Number(name)));
      if (segment) response.writeHead(200, { ...headers, 'Content-Type': 'video/mp2t' }).end(segment);
    }
  }

  ServeSocket(url: URL, socket: WebSocket): void {
    if (this.bRecord) this.requested.push(url.pathname);
    const Send = (bytes: Buffer) =>
      socket.bufferedAmount > MAX_UNSENT_BYTES ? socket.terminate() : socket.send(bytes, { compress: false });
    socket.on('error', () => socket.terminate());
    socket.on('close', this.Play(url, Send));
  }

  private FaultOf(url: URL): Fault | undefined {
    return this.faults[LineOf(url) ?? 0];
  }

  private Spoil(url: URL, bytes: Buffer): Buffer | undefined {
    const fault = this.FaultOf(url);
    if (fault === 'corrupt') return Buffer.from(bytes.map((byte, index) => byte ^ (index * 31 + 7)));
    return fault ? undefined : bytes;
  }

  private Play(url: URL, Send: (bytes: Buffer) => void): () => void {
    this.open.add(url);
    const Stop = PlayFlv(
      ClipOfStream(url),
      (bytes) => {
        const sent = this.Spoil(url, bytes);
        if (sent) Send(sent);
      },
      this.sound,
    );
    return () => {
      Stop();
      this.open.delete(url);
    };
  }
}
