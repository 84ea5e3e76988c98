/*
 * Tests a video player in a real browser page, against an HTTP and WebSocket server that the
 * source fixture starts anew for each test. A test builds a player in the page with MakePlayer,
 * feeds it over the socket with Send or from a URL with load, and ExpectPicture compares the
 * canvas with a picture decoded in the test process. The player is held in window.tolvexPlayer,
 * which Pixels and the tests read, so MakePlayer has to come first, and a second call replaces the
 * player.
 */
import { once } from 'node:events';
import { readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { test as base, expect, type Page } from '@playwright/test';
import { type WebSocket, WebSocketServer } from 'ws';
import type { FileOptions } from '../src/lib/tolvex/file/FilePlayback';
import {
  decodeAll,
  PICTURE_START,
  readStream,
  splitByPicture,
  streamHeader,
} from '../src/lib/tolvex/fixtures/fixtures';
import type { Player } from '../src/lib/tolvex/Player';

declare const tolvex: typeof Player;
declare global {
  interface Window {
    tolvexPlayer: Player;
  }
}

type Mode = '2D' | 'WebGL' | 'worker';

const motion = { stream: readStream('motion'), width: 100, height: 74 };
/** The GPU shows the coded width, so only a whole number of macroblocks compares pixel by pixel. */
const square = { stream: readStream('slices'), width: 64, height: 64 };
type Clip = typeof motion;

/** No page of the client loads the player, so the tests bring their own, with a stream source on the same port. */
const test = base.extend<{ source: { port: number; connection: Promise<WebSocket> } }>({
  source: async ({ page }, use) => {
    const server = createServer(({ url = '' }, response) => {
      if (url.startsWith('/lib/tolvex/')) {
        response.setHeader('Content-Type', 'text/javascript').end(readFileSync(`dist${url}`));
      } else if (url.startsWith('/page/')) {
        response.setHeader('Content-Type', 'text/html').end('<script src="../lib/tolvex/tolvex.js"></script>');
      } else if (url === '/stalled.mpg') {
        // Announces 131072 bytes but sends 32768 and never ends, so a download of this file stands
        // at one quarter for as long as a test looks.
        response.writeHead(200, { 'Content-Type': 'video/mpeg', 'Content-Length': 131072 }).write(Buffer.alloc(32768));
      } else response.writeHead(404).end();
    });
    const sockets = new WebSocketServer({ server });
    const connection = new Promise<WebSocket>((resolve) => sockets.once('connection', resolve));
    await once(server.listen(0, '127.0.0.1'), 'listening');
    const { port } = server.address() as AddressInfo;
    const errors: Error[] = [];
    page.on('pageerror', (error) => errors.push(error));
    await page.goto(`http://127.0.0.1:${port}/page/index.html?from=a/b`);
    await use({ port, connection });
    // closeAllConnections leaves upgraded sockets alone, so the WebSockets are ended by hand. Page
    // errors are judged last, when a failure can no longer leave the server running.
    for (const socket of sockets.clients) socket.terminate();
    server.closeAllConnections();
    server.close();
    expect(errors).toEqual([]);
  },
});

function MakePlayer(page: Page, mode: Mode, hosts: string[], port: number, options: FileOptions = {}) {
  return page.evaluate(
    ({ mode, hosts, port, options }) => {
      const canvas = document.createElement('canvas');
      // Asked for first, so that the picture can still be read after it has been shown.
      if (mode !== '2D' && !canvas.getContext('webgl', { preserveDrawingBuffer: true })) throw new Error('No WebGL');
      // Taking Worker away before the player is built leaves it no way to decode in one, which
      // sets this mode apart from 'worker'.
      if (mode === 'WebGL') Object.assign(window, { Worker: undefined });
      const onfinished = () => canvas.classList.add('finished');
      const forceCanvas2D = mode === '2D';
      window.tolvexPlayer = new tolvex(hosts, port, { ...options, canvas, forceCanvas2D, onfinished });
      window.tolvexPlayer.onInit = () => document.body.replaceChildren(canvas);
    },
    { mode, hosts, port, options },
  );
}

function Pixels(page: Page): Promise<number[]> {
  return page.evaluate(() => {
    const { canvas } = window.tolvexPlayer;
    // A canvas that already has a WebGL context gives no 2D one, so the picture is drawn onto a
    // second canvas and read there, as four values (RGBA) per pixel.
    const copy = new OffscreenCanvas(canvas.width, canvas.height).getContext('2d');
    copy?.drawImage(canvas, 0, 0);
    return [...(copy?.getImageData(0, 0, canvas.width, canvas.height).data ?? [])];
  });
}

/** Waits until the canvas shows that picture of the clip, by the mean error against a plain conversion to RGB. */
async function ExpectPicture(page: Page, { stream, width, height }: Clip, number: number): Promise<void> {
  const picture = decodeAll(stream)[number] ?? Buffer.of();
  const size = width * height;
  const expected = Uint8ClampedArray.from(
    [...picture.subarray(0, size)].flatMap((y, i) => {
      // The chroma planes follow the luma plane, at half its width and height. In the 64 x 64
      // clip, pixel 130 is column 2 of row 2, so its Cb lies at 4096 + 1 * 32 + 1 = 4129 and its
      // Cr 1024 bytes further on.
      const chroma = size + (Math.floor(i / width) >> 1) * (width / 2) + ((i % width) >> 1);
      const cb = picture.readUInt8(chroma) - 128;
      const cr = picture.readUInt8(chroma + size / 4) - 128;
      return [y + 1.402 * cr, y - 0.344 * cb - 0.714 * cr, y + 1.772 * cb, 255];
    }),
  );
  const MeanError = async () => {
    const pixels = await Pixels(page);
    // A pixel that the canvas lacks makes the mean infinite, and a clip without that picture makes
    // it 0 / 0, which is NaN; neither is below 3, so both fail.
    return expected.reduce((sum, value, i) => sum + Math.abs(value - (pixels[i] ?? Infinity)), 0) / expected.length;
  };
  await expect.poll(MeanError).toBeLessThan(3);
}

function Send(socket: WebSocket, { stream, width, height }: Clip, fps: number): void {
  socket.send(streamHeader(width, height, fps));
  for (const message of splitByPicture(stream)) socket.send(message);
}

for (const [mode, clip, fps] of [
  ['2D', motion, 25],
  ['WebGL', square, 25],
  ['worker', square, 25],
  ['worker', square, 0],
] as const) {
  test(`plays a stream of frame rate ${fps} in ${mode} mode, and stops`, async ({ page, source }) => {
    await MakePlayer(page, mode, ['127.0.0.1'], source.port);
    const socket = await source.connection;
    Send(socket, clip, fps);
    await expect(page.locator('canvas')).toHaveAttribute('width', `${clip.width}`);
    expect(page.workers()).toHaveLength(mode === 'worker' ? 1 : 0);
    // A worker's picture is dropped while another waits to be drawn, so the stream ends on a repeated intra picture.
    const intra = Buffer.concat(splitByPicture(clip.stream).slice(6, 7));
    // An intra picture decodes without any other, so however many were dropped, sending part 6
    // again ends on the picture that is compared.
    const repeat = setInterval(() => socket.send(intra), 100);
    await ExpectPicture(page, clip, 6).finally(() => clearInterval(repeat));

    const closed = once(socket, 'close');
    await page.evaluate(() => window.tolvexPlayer.stop());
    await closed;
  });
}

for (const [mode, progressive] of [
  ['2D', true],
  ['worker', false],
] as const) {
  test(`a recording plays back, loaded ${progressive ? 'in pieces' : 'whole'}`, async ({ page, source }) => {
    await MakePlayer(page, '2D', ['127.0.0.1'], source.port);
    const socket = await source.connection;
    await page.waitForFunction(() => window.tolvexPlayer.canRecord());
    await page.evaluate(() => window.tolvexPlayer.startRecording());
    Send(socket, square, 25);
    // The last picture ends only where another start code begins, so one more is sent to complete
    // the twelfth.
    socket.send(PICTURE_START);
    await page.waitForFunction(() => window.tolvexPlayer.recordedFrames === 12);
    const url = await page.evaluate(() => URL.createObjectURL(window.tolvexPlayer.stopRecording()));

    await MakePlayer(page, mode, [], 0, { progressive, seekable: true, autoplay: true });
    await page.evaluate((url) => window.tolvexPlayer.load(url), url);
    await expect(page.locator('canvas')).toHaveClass('finished');
    await ExpectPicture(page, square, 11);
    expect(page.workers()).toEqual([]);
    expect(await page.evaluate(() => window.tolvexPlayer.duration)).toBe(12 / 25);
    // 0.17 s at 25 frames a second is 4.25 frames, so the picture on show is number 4, counted
    // from 0.
    await page.evaluate(() => window.tolvexPlayer.seekToTime(0.17, true));
    await ExpectPicture(page, square, 4);
  });

  test(`a file loaded ${progressive ? 'in pieces' : 'whole'} shows its progress`, async ({ page, source }) => {
    await MakePlayer(page, mode, [], source.port, { progressive });
    await page.evaluate(() => window.tolvexPlayer.load('/stalled.mpg'));
    // The bottom quarter of a canvas that is still 300 x 150.
    const WhiteRows = async () => {
      const pixels = await Pixels(page);
      // One quarter loaded fills the canvas from 150 * 0.75 = 112.5 downwards, so rows 110 and 114
      // lie on either side of the edge. Each index points at the red value of a row's first pixel.
      return [0, 110, 114, 149].map((row) => pixels[row * 300 * 4] === 255);
    };
    await expect.poll(WhiteRows).toEqual([false, false, true, true]);
  });
}
