/*
 * Streams each request to the target and the reply back, keeping its status and merging headers,
 * on a port that the system picks; the caller has to call Close.
 */
import { once } from 'node:events';
import { createServer, type OutgoingHttpHeaders, request } from 'node:http';
import type { AddressInfo } from 'node:net';

/** A web server before the demo server, with headers of its own. The sockets go past it. */
export async function StartProxy(target: string, HeadersFor: (path: string, status?: number) => OutgoingHttpHeaders) {
  const proxy = createServer((asked, answer) => {
    const { url = '', method, headers } = asked;
    asked.pipe(
      request(new URL(url, target), { method, headers: { ...headers, host: new URL(target).host } }, (reply) => {
        // Later spreads win: HeadersFor can override the open origin, and both override the
        // target's headers if their names are in lower case, as Node gives them.
        const added = { 'access-control-allow-origin': '*', ...HeadersFor(url, reply.statusCode) };
        reply.pipe(answer.writeHead(reply.statusCode ?? 502, { ...reply.headers, ...added }));
      }).on('error', () => answer.destroy()),
    );
  });
  await once(proxy.listen(0, '127.0.0.1'), 'listening');
  return { url: `http://127.0.0.1:${(proxy.address() as AddressInfo).port}/`, Close: () => proxy.close() };
}
