/*
 * Checks how a film is loaded, played and sought, under fake timers and with a stubbed `fetch`
 * whose body the tests send piece by piece. `load` sets a playback on a decoder whose output is
 * collected, and `shown` turns that output into picture numbers to compare. Time moves only
 * through `wait`, which also lets pending stream reads run, so a test has to wait after sending
 * before it looks at the result.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import {
  decodeAll,
  identify,
  PICTURE_START,
  pictureOffsets,
  range,
  readStream,
  seededRandom,
  watchedDecoder,
} from '../fixtures/fixtures';
import { type FileOptions, FilePlayback } from './FilePlayback';

const short = readStream('finest');
const originals = decodeAll(short);
/** Long enough to start before it has all come. */
const long = Buffer.concat(Array(8).fill(short));
/**
 * The long film is the short one eight times over, so its picture 12 is identified as picture 0
 * again.
 */
const longOrder = range(0, 96).map((i) => i % 12);
const wait = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds);

beforeEach(() => {
  vi.useFakeTimers();
});

afterEach(() => {
  vi.useRealTimers();
});

/** Starts a streamed load whose body the test then sends. */
function load(options: FileOptions, init?: ResponseInit) {
  const { readable, writable } = new TransformStream<Uint8Array, Uint8Array>();
  const writer = writable.getWriter();
  vi.stubGlobal('fetch', async () => new Response(readable, init));
  const { decoder, pictures } = watchedDecoder();
  const listener = { onProgress: vi.fn(), onLoad: vi.fn(), onFinished: vi.fn() };
  const playback = new FilePlayback(decoder, options, listener);
  playback.load('film.mpg');
  const send = (piece: Uint8Array) => {
    // Not awaited: when the status is refused nobody reads the body, and this promise could stay
    // pending for good.
    writer.write(piece);
    return wait(0);
  };
  const end = () => {
    writer.close();
    return wait(0);
  };
  return { playback, decoder, listener, send, end, shown: () => identify(pictures, originals) };
}

async function loadWhole(options: FileOptions, file: Uint8Array = short, init?: ResponseInit) {
  const loading = load(options, init);
  await loading.send(file);
  await loading.end();
  return loading;
}

describe('a streamed load', () => {
  // The announced lengths are right, too small, huge, no number and absent. Where too little was
  // set aside, the buffer has to grow without losing its read position.
  it.each([`${long.length}`, '1000', '99999999999', 'many', undefined])(
    'starves and resumes without losing a picture, with Content-Length %s',
    async (length) => {
      const { playback, listener, send, end, shown } = load(
        { autoplay: true },
        { headers: length ? { 'Content-Length': length } : {} },
      );
      // This is 65536 of the 131072 bytes needed for a start, hence the share of 0.5 and no
      // picture.
      await send(long.subarray(0, 65536));
      expect(listener.onProgress).toHaveBeenLastCalledWith(0.5);
      expect(shown()).toEqual([]);
      const random = seededRandom(3);
      for (let at = 65536, size = 65536; at < long.length; at += size, size = 1 + random(2000)) {
        await send(long.subarray(at, at + size));
        // At 25 pictures a second this is time for 100, more than the whole film has, so playback
        // has starved by the end of each wait.
        await wait(4000);
        expect(playback.playing).toBe(false);
      }
      expect(listener.onFinished).not.toHaveBeenCalled();
      await end();
      await wait(200);
      expect(shown()).toEqual(longOrder);
      expect([listener.onLoad.mock.calls.length, listener.onFinished.mock.calls.length]).toEqual([1, 1]);
    },
  );

  it('stays paused when more comes', async () => {
    const { playback, send, end, shown } = load({ autoplay: true });
    const cut = pictureOffsets(long)[90];
    await send(long.subarray(0, cut));
    await wait(5000);
    playback.pause();
    await send(long.subarray(cut));
    await end();
    await wait(5000);
    // Picture 89 has arrived, but only the start code of picture 90 would prove it whole, so 88 is
    // the last one shown.
    expect(shown()).toEqual(longOrder.slice(0, 89));
  });

  it.each([
    ['an error status', short, 404],
    ['a body that is no video', Buffer.from('<h1>Welcome</h1>'), 200],
  ])('loads nothing from %s', async (_, body, status) => {
    const { playback, listener, shown } = await loadWhole({ autoplay: true }, body, { status });
    expect([playback.nextFrame(), shown(), listener.onLoad.mock.calls]).toEqual([false, [], []]);
  });
});

describe('playing', () => {
  it('keeps the picture rate through pauses, long and short', async () => {
    const { playback, shown } = await loadWhole({}, long);
    await wait(1000);
    expect(shown()).toEqual([0]);
    for (let i = 0; i < 3; i++) {
      playback.pause();
      playback.play();
    }
    await wait(2000);
    // In 2000 ms 50 pictures fall due, and one was shown on loading. Waiting for animation frames
    // may shift the count by one.
    expect(Math.abs(shown().length - 51)).toBeLessThanOrEqual(1);
    playback.pause();
    await wait(5000);
    // Counted only now, because `pause` lets the picture that is already scheduled still come.
    const before = shown().length;
    playback.play();
    await wait(100);
    // `play` sets the target time anew, so the pause does not count as lateness: pictures fall due
    // after 40 and 80 ms.
    expect(shown().length - before).toBe(2);
  });

  it('loops, and stop goes back to the first picture', async () => {
    const { playback, listener, shown } = await loadWhole({ autoplay: true, loop: true });
    // The film ends after about 480 ms and would end again after about 1000, so this wait sees
    // exactly one finish.
    await wait(800);
    expect(shown().slice(0, 15)).toEqual(longOrder.slice(0, 15));
    expect(listener.onFinished).toHaveBeenCalledOnce();
    playback.stop();
    await wait(1000);
    // The picture still scheduled at the stop is read from the rewound buffer, which is why
    // picture 0 comes last.
    expect([shown().at(-1), playback.playing]).toEqual([0, false]);
  });

  it('runs back to back in benchmark mode and prints the mean', async () => {
    const log = vi.spyOn(console, 'log').mockImplementation(() => {});
    await loadWhole({ autoplay: true, loop: true, benchmark: true });
    await wait(150);
    expect(log.mock.calls).toEqual([['Average time per frame:', expect.any(Number), 'ms']]);
  });
});

describe('seeking', () => {
  // Intra pictures lie at 0 and 6. An exact 9 decodes 6, 7 and 8 without output first; an exact 5
  // has to start from 0.
  it.each([
    [9, false, 6],
    [9, true, 9],
    [5, true, 5],
    [6, true, 6],
  ])('to picture %i, exact: %s, shows %i and goes on from there', async (frame, bExact, expected) => {
    const { playback, decoder, shown } = await loadWhole({ seekable: true });
    expect(playback.seekToFrame(frame, bExact)).toBe(true);
    expect([decoder.currentFrame, decoder.currentTime]).toEqual([expected, expected / 25]);
    playback.nextFrame();
    expect(shown()).toEqual([0, expected, expected + 1]);
  });

  it('is refused outside the file and without an index', async () => {
    const { playback } = await loadWhole({ seekable: true }, Buffer.concat([short, PICTURE_START]));
    // No intra picture lies at or before -1. The bare start code at the end is not counted, so 12
    // equals the frame count. NaN passes the range check but matches no intra picture.
    expect([-1, 12, Number.NaN].map((frame) => playback.seekToFrame(frame, true))).toEqual([false, false, false]);
    // Without `seekable` the frame count stays 0, so even picture 0 is out of range.
    expect((await loadWhole({})).playback.seekToFrame(0, false)).toBe(false);
  });
});
