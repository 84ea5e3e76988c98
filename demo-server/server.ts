import { once } from 'node:events';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { WebSocketServer } from 'ws';
import { Casino } from './casino';
import { type Clock, realClock } from './clock';
import { Controls } from './controls';
import type { Rules, TableSetup } from './engine/rules';
import { ReadForm, Reply } from './http/exchange';
import { routes } from './http/routes';
import { ServeFile } from './http/staticFiles';
import type { Credentials } from './members';
import { Random } from './random';
import { ServeGameSocket, SocketGameID } from './sockets/gameSocket';
import { LineOf, Streams } from './video/Streams';

/** The play-money account that every run starts with. */
export const demoMember: Credentials = { account: 'demo1', password: 'demo1234' };

export interface DemoOptions {
  /** A free one when left out. */
  port?: number;
  /** Loopback when left out. */
  host?: string;
  /** The folder of static files. */
  root: string;
  /** The same seed deals the same games. */
  seed?: number;
  /** With a `ManualClock` the tables stand still until a test moves them. */
  clock?: Clock;
  /** Keeps what the clients send, passwords included, for a test to read. */
  bRecord?: boolean;
  /** Other tables than a game's usual ones. */
  TablesFor?: (rules: Rules) => readonly TableSetup[];
  /** False names no video lines, so that the tables show no video and a browser has none to decode. */
  bVideo?: boolean;
  /** Compresses pages, scripts, sheets and what the sockets say, as a real server would. */
  bGzip?: boolean;
}

export interface DemoServer extends Controls {
  /** The entry page's address; it ends with a slash. */
  url: string;
  Close(): Promise<void>;
}

const MAX_FRAME_BYTES = 256 * 1024;

const AddressOf = (request: IncomingMessage) => new URL(`http://${request.headers.host}${request.url}`);

export async function StartDemoServer(options: DemoOptions): Promise<DemoServer> {
  const { port = 0, host = '127.0.0.1', root, seed = Date.now(), clock = realClock, bRecord = false } = options;
  const http = createServer();
  await once(http.listen(port, host), 'listening');
  const casino = new Casino(clock, new Random(seed), demoMember, options.TablesFor);
  const controls = new Controls(casino, new Streams(bRecord));
  const { streams } = controls;
  if (options.bVideo === false) Object.assign(controls.urlOverrides, { flv: '', hls: '', ws: '' });

  async function Serve(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const url = AddressOf(request);
    if (LineOf(url)) return streams.ServeHttp(url, request, response);
    for (const route of routes) {
      const match = route.pattern.exec(url.pathname);
      if (!match) continue;
      const form = await ReadForm(request, url);
      if (bRecord && request.method === 'POST') controls.gatewayCalls.push(Object.fromEntries(form));
      const base = url.origin + url.pathname.slice(0, match.index);
      const { urlOverrides } = controls;
      return route.Serve({ casino, form, base, urlOverrides, request, response, groups: match.slice(1) });
    }
    // A settings.js in the folder is an operator's, and names another gateway than this one.
    const path = url.pathname.replace(/\/settings\.js$/, '/settings.example.js');
    return ServeFile(root, path, request, response, options.bGzip);
  }

  http.on('request', (request, response) => {
    Serve(request, response).catch((error) => {
      console.warn(`A request failed: ${error}`);
      if (response.headersSent) response.destroy();
      else Reply(response, 400, 'text/plain', 'Bad request');
    });
  });

  const sockets = new WebSocketServer({
    noServer: true,
    maxPayload: MAX_FRAME_BYTES,
    perMessageDeflate: options.bGzip ?? false,
  });
  http.on('upgrade', (request, stream, head) => {
    const url = URL.canParse(`http://${request.headers.host}${request.url}`) && AddressOf(request);
    if (url && LineOf(url) && streams.Admits(url)) {
      return sockets.handleUpgrade(request, stream, head, (socket) => streams.ServeSocket(url, socket));
    }
    const gameID = SocketGameID(casino, request.url ?? '');
    if (!url || gameID === undefined) return stream.destroy();
    const subPath = url.pathname.replace(/(\/gs)?\/\d+$/, '');
    sockets.handleUpgrade(request, stream, head, (socket) => {
      ServeGameSocket(casino, gameID, socket, subPath, (message) => bRecord && controls.received.push(message));
    });
  });

  async function Close(): Promise<void> {
    casino.Close();
    for (const socket of sockets.clients) socket.terminate();
    const closed = new Promise((resolve) => http.close(resolve));
    http.closeAllConnections();
    await closed;
  }

  const url = `http://${host.includes(':') ? `[${host}]` : host}:${(http.address() as AddressInfo).port}/`;
  return Object.assign(controls, { url, Close });
}
