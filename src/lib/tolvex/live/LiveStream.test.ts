/*
 * Checks the way of a live stream from socket messages to shown pictures: cutting, pacing and the
 * change of hosts. `connect` joins a `LiveStream` to a fake socket and a watched decoder, and its
 * `play` delivers messages, advances the fake clock and returns the picture numbers seen so far,
 * including those of earlier calls. The ring and the pacer are also driven directly, where exact
 * bytes or waits matter. A socket has to be opened before messages are delivered to it.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { BitReader } from '../decoder/BitReader';
import { FakeSocket } from '../fixtures/FakeSocket';
import {
  decodeAll,
  identify,
  PICTURE_START,
  pictureOffsets,
  range,
  readStream,
  seededRandom,
  splitByPicture,
  streamHeader,
  watchedDecoder,
} from '../fixtures/fixtures';
import { type LiveHost, LiveStream } from './LiveStream';
import { Pacer } from './Pacer';
import { PictureRing } from './PictureRing';

const file = readStream('slices');
const originals = decodeAll(file);
/** A picture is cut only when the next begins. */
const stream = Buffer.concat([file, PICTURE_START]);
const messages = splitByPicture(stream);
const header = (fps: number) => streamHeader(64, 64, fps);

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('WebSocket', FakeSocket);
  // With three hosts, floor(0.5 * 3) is 1, so the first one tried is 'b'.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  vi.spyOn(console, 'log').mockImplementation(() => {});
  FakeSocket.made = [];
});

afterEach(() => {
  vi.useRealTimers();
});

function connect(requestDecoding: LiveHost['requestDecoding'] = (decode) => decode()) {
  const { decoder, pictures } = watchedDecoder();
  const live = new LiveStream(['a', 'b', 'c'], 81, decoder, { onHeader() {}, requestDecoding });
  /** Sends the messages, lets them play out and gives the numbers of all pictures shown so far. */
  const play = (...data: Uint8Array[]) => {
    FakeSocket.last.deliver(...data);
    // Twelve pictures 40 ms apart take about half a second, so this leaves ample time for all of
    // them.
    vi.advanceTimersByTime(2000 + data.length * 10);
    return identify(pictures, originals);
  };
  return { live, play };
}

describe('cutting', () => {
  // At 0 a second, messages that come before the header has been read still queue up; the tick
  // that reads it then passes them on without pacing.
  it.each([
    [25, 1],
    [25, 9],
    [25, 2000],
    [0, 1],
    [0, 40],
  ])('at %i a second, messages of up to %i bytes give the same pictures', (fps, longest) => {
    const { play } = connect();
    const random = seededRandom(longest);
    const pieces: Buffer[] = [];
    for (let at = 0; at < stream.length; at += pieces.at(-1)?.length ?? 0) {
      pieces.push(stream.subarray(at, at + 1 + random(longest)));
    }
    FakeSocket.last.open();
    expect(play(header(fps), ...pieces)).toEqual(range(0, 12));
  });

  it('waits for a usable header, and then for an intra picture', () => {
    const { play } = connect();
    FakeSocket.last.open();
    // Neither the first 7 bytes of a header nor one of 65535 by 65535 is accepted, so pictures 4
    // to 8 stay uncut in the ring.
    expect(play(header(25).subarray(0, 7), streamHeader(65535, 65535, 25), ...messages.slice(4, 9))).toEqual([]);
    // Pictures 6 to 8 came before the usable header and are still shown from the ring. Only 4 and
    // 5 are left out, as they precede the intra picture 6.
    expect(play(header(25), ...messages.slice(9))).toEqual(range(6, 12));
  });

  it('keeps the reference up to date while no picture can be shown', () => {
    const requests: (() => void)[] = [];
    const { play } = connect((decode) => requests.push(decode));
    FakeSocket.last.open();
    expect(play(header(25), ...messages.slice(0, 6))).toEqual([]);
    // Pictures 0 to 3 were decoded without output as their successors were cut. The first request
    // shows 4, and the others find nothing left to decode.
    for (const decode of requests) decode();
    expect(play()).toEqual([4]);
  });

  function cutAll(ring: PictureRing, pieces: Uint8Array[]): Buffer[] {
    const buffer = new BitReader(new Uint8Array(stream.length));
    const chunks: Buffer[] = [];
    for (const piece of pieces) {
      ring.append(piece);
      // Each start code found has to be dealt with by `checkIntra` or `cut` before the next
      // search, as `LiveStream` does it.
      while (ring.search()) {
        if (ring.waitForIntraFrame) ring.checkIntra();
        else {
          ring.cut(buffer);
          // Copied, because the next cut writes into the same buffer.
          chunks.push(Buffer.from(buffer.bytes.subarray(0, buffer.writePos)));
        }
      }
    }
    return chunks;
  }

  it('loses nothing wherever the ring wraps, even inside a start code', () => {
    const expected = cutAll(new PictureRing(stream.length), [stream]);
    expect(expected).toHaveLength(12);
    const bytes = Array.from(stream, (byte) => Uint8Array.of(byte));
    for (const offset of pictureOffsets(stream).slice(6)) {
      // From `offset` to `offset + 4` bytes: the end of the ring moves across the four bytes of a
      // start code, from just before it to just behind it.
      for (const capacity of range(offset, offset + 5)) {
        expect(Buffer.concat(cutAll(new PictureRing(capacity), bytes)).equals(Buffer.concat(expected))).toBe(true);
      }
    }
  });

  it('starts again at an intra picture after more than the ring holds', () => {
    const pieces = [...messages.slice(0, 2), Buffer.alloc(5000, 255), ...messages.slice(2)];
    const expected = cutAll(new PictureRing(4000), messages);
    // Picture 1 is lost because its end had not come when the ring overflowed, and 2 to 5 are
    // skipped while waiting for the intra picture 6.
    expect(cutAll(new PictureRing(4000), pieces)).toEqual([expected[0], ...expected.slice(6)]);
  });
});

describe('pacing', () => {
  it.each([
    ['a picture', messages],
    ['a few bytes', range(0, Math.ceil(stream.length / 16)).map((at) => stream.subarray(16 * at, 16 * at + 16))],
  ])('spreads a burst out to the frame rate, with %s to a message', (_, pieces) => {
    const times: number[] = [];
    const { play } = connect(() => times.push(Date.now()));
    FakeSocket.last.open();
    play(header(25), ...pieces);
    // `times[i]` is the entry before `time`, since the slice starts at 1. Twelve requests give
    // eleven intervals of 1000 / 25 ms.
    const intervals = times.slice(1).map((time, i) => time - (times[i] ?? 0));
    expect(intervals).toEqual(Array(11).fill(40));
  });

  // In the first row, a picture 5 ms late is followed by a wait of 35. After one 30 ms late the
  // wait is 20, not 10, so catching up never takes more than half of the 40.
  it.each([
    { delay: 40, idles: 0, lateness: [0, 5, 30, 2, 2], waits: [40, 35, 20, 20, 38] },
    { delay: 40, idles: 5, lateness: [45, 14, 0], waits: [20, 20, 40] },
    { delay: 16, idles: 0, lateness: [16, 21, 0, 0], waits: [1, 1, 1, 16] },
  ])('makes up for lateness: %o', ({ delay, idles, lateness, waits }) => {
    const pacer = new Pacer();
    let now = 1000;
    let wait = pacer.nextWait(delay, now);
    expect(wait).toBe(delay);
    const actual = lateness.map((late) => {
      // The timer fires `late` ms after the wait that the pacer asked for.
      now += wait + late;
      wait = pacer.nextWait(delay, now);
      for (let i = 0; i < idles; i++) pacer.idle();
      return wait;
    });
    expect(actual).toEqual(waits);
  });

  it('drops a backlog of more than 10,000 messages', () => {
    const { play } = connect();
    FakeSocket.last.open();
    // The header has to be read first, because the limit applies only once it is known.
    play(header(25));
    // 6 pictures and 9995 single bytes make 10001 waiting messages, so the arrival of picture 6
    // empties the queue and is then queued itself.
    expect(play(...messages.slice(0, 6), ...Array(9995).fill(Buffer.of(0)), ...messages.slice(6))).toEqual(
      range(6, 12),
    );
  });
});

describe('hosts', () => {
  const tried = () => FakeSocket.made.map(({ url }) => url);

  it('moves on at once when a connection closes, and plays on', () => {
    const { play } = connect();
    FakeSocket.last.open();
    play(header(25), ...messages.slice(0, 3));
    FakeSocket.last.close();
    expect(tried()).toEqual(['ws://b:81', 'ws://c:81']);
    FakeSocket.last.open();
    // Picture 2 was never cut, as its successor had not begun, and opening the new connection
    // clears it from the ring.
    expect(play(header(25), ...messages.slice(6))).toEqual([0, 1, ...range(6, 12)]);
  });

  it('moves on after a pause from a host that refuses or stays silent', () => {
    connect();
    FakeSocket.last.close();
    expect(tried()).toHaveLength(1);
    vi.advanceTimersByTime(1000);
    expect(tried()).toHaveLength(2);
    // The silent host costs 10,000 ms until the open timeout and 1000 ms of pause.
    vi.advanceTimersByTime(11_000);
    expect(tried()).toEqual(['ws://b:81', 'ws://c:81', 'ws://a:81']);
  });

  // A header alone does not count as streaming: more than `HEADER_SIZE` bytes must have come for
  // the next host to be called without a pause.
  it.each([[[]], [[header(25)]]])('pauses after a host that accepts and closes without a picture', (sent) => {
    connect();
    FakeSocket.last.open();
    FakeSocket.last.deliver(...sent);
    FakeSocket.last.close();
    expect(tried()).toHaveLength(1);
    vi.advanceTimersByTime(1000);
    expect(tried()).toHaveLength(2);
  });

  it.each([
    ['before opening', () => {}],
    ['when open', () => FakeSocket.last.open()],
    ['between two hosts', () => FakeSocket.last.close()],
  ])('stops for good %s', (_, prepare) => {
    const { live } = connect();
    prepare();
    live.stop();
    // The socket is closed (3), no second host was called, and neither a tick nor a retry or open
    // timeout is left running.
    expect([FakeSocket.last.readyState, tried().length, vi.getTimerCount()]).toEqual([3, 1, 0]);
  });
});
