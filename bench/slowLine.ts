// A phone's connection, as a proxy. The browser's own emulation would count what a socket has unpacked.

import { once } from 'node:events';
import { type AddressInfo, connect, createServer, type Socket } from 'node:net';
import { setTimeout as Sleep } from 'node:timers/promises';

const PIECE_BYTES = 1400;

const Until = (time: number) => Sleep(Math.max(0, time - performance.now()));

/** One way of the line. All connections share its width, a piece at a time. */
class Way {
  private freeAt = 0;

  constructor(
    private readonly bytesPerSecond: number,
    private readonly delayMs: number,
  ) {}

  async Carry(from: Socket, to: Socket): Promise<void> {
    let arrived = Promise.resolve();
    const Deliver = (Do: () => void) => {
      const time = this.freeAt + this.delayMs;
      arrived = arrived.then(() => Until(time)).then(Do);
    };
    for await (const chunk of from) {
      for (let start = 0; start < chunk.length; start += PIECE_BYTES) {
        const piece: Buffer = chunk.subarray(start, start + PIECE_BYTES);
        this.freeAt = Math.max(performance.now(), this.freeAt) + (1000 * piece.length) / this.bytesPerSecond;
        Deliver(() => to.write(piece));
        await Until(this.freeAt);
      }
    }
    Deliver(() => to.end());
  }
}

/** Gives the address at which a server can be reached over a slow line. An answer takes `latencyMs` there and back. */
export async function SlowLine(url: string, bitsPerSecond: number, latencyMs: number) {
  const { hostname, port } = new URL(url);
  const down = new Way(bitsPerSecond / 8, latencyMs / 2);
  const up = new Way(bitsPerSecond / 16, latencyMs / 2);
  const proxy = createServer((browser) => {
    const server = connect(Number(port), hostname);
    for (const socket of [browser, server]) {
      socket.setNoDelay(true);
      // Either side may hang up.
      socket.on('error', () => {});
    }
    up.Carry(browser, server).catch(() => server.destroy());
    down.Carry(server, browser).catch(() => browser.destroy());
  });
  await once(proxy.listen(0, hostname), 'listening');
  return { url: `http://${hostname}:${(proxy.address() as AddressInfo).port}/`, Close: () => proxy.close() };
}
