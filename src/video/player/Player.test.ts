// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { StreamRequests } from '../../common/StreamRequests';
import { session } from '../../common/session';
import { type VideoKind, videoKinds, videoPlayerInfo } from '../../common/videoInfo';
import type { EngineEvents } from './engines/Engine';
import { TrimLatency } from './engines/latency';
import { kinds } from './kinds';
import { NamedPlayer } from './NamedPlayer';
import { Player } from './Player';

// Drives the real `Player` through its states with a fake engine and a fake clock, and checks
// which addresses it opens, what it reports and when. A test starts an address, fires engine
// events by hand and moves time on, then reads the recorded starts and reports. `NamedPlayer`,
// `StreamRequests` and `TrimLatency` are tested here too.
vi.mock('../../common/settings', () => ({ GetSettings: () => ({ signedHostMarker: 'signed' }) }));

const [A, B, SIGNED] = ['https://a.test/live1/720p', 'https://b.test/live1/720p', 'https://signed1.test/live1/720p'];
/**
 * `wsUrl` stays empty, so a kind that took its address from there would pause instead of opening a
 * stream.
 */
const At = (url: string) => ({ flvUrl: url, hlsUrl: url, wsUrl: '' });
/**
 * Even a wait of 0 ms matters: it lets the promise chain from `Load` to `engine.Start` run.
 */
const Wait = (ms = 0) => vi.advanceTimersByTimeAsync(ms);

/**
 * Replaces only the kind's engine; its watchdog time, address field and other settings stay real.
 */
function Make(kind: VideoKind, { muted = false, bSupported = true } = {}) {
  const starts: (EngineEvents & { url: string; signal: AbortSignal })[] = [];
  const reports: string[] = [];
  const engine = {
    bSupported,
    progress: 0,
    // The events are kept so that a test can fire them, and the signal so that it can tell whether
    // the stream was closed.
    Start: (url: string, events: EngineEvents, signal: AbortSignal) => starts.push({ url, signal, ...events }),
    SetVolume: vi.fn(),
  };
  vi.spyOn(kinds[kind], 'Load').mockResolvedValue(() => engine);
  const target = { postMessage: ({ message }: { message: string }) => reports.push(message) } as unknown as Window;
  const parent = document.createElement('div');
  const player = new Player(kind, { name: 'main', parent, target, muted });
  // Entering a new state aborts the signal of the attempt before it, so a correct player has at
  // most one address here.
  const Open = () => starts.filter(({ signal }) => !signal.aborted).map(({ url }) => url);
  const Start = async (url: string) => {
    player.Start(At(url));
    await Wait();
  };
  return { player, engine, starts, reports, parent, Open, Start };
}

beforeEach(() => {
  // The fake clock covers `Date` as well, which the player compares with its start time to ignore
  // a repeated address.
  vi.useFakeTimers();
  vi.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

// At 999 ms the same address is ignored, at 1000 ms it opens again. Pausing sets the start time
// back to 0, so resuming need not wait out the second. Stopping also clears the address, which
// leaves `Resume` nothing to open.
test.each(videoKinds)('%s starts an address once a second, and at once after a pause', async (kind) => {
  const { player, starts, Start, Open } = Make(kind);
  await Start(A);
  starts[0]?.OnPlaying();
  await Wait(999);
  await Start(A);
  expect(starts).toHaveLength(1);
  await Wait(1);
  await Start(A);
  player.Pause();
  expect(Open()).toEqual([]);
  player.Resume();
  await Wait();
  expect([starts.length, Open()]).toEqual([3, [A]]);
  player.Stop();
  player.Resume();
  await Wait(60_000);
  expect([starts.length, Open()]).toEqual([3, []]);
});

test.each([
  ['Hls', 3000],
  ['HttpFlv', 5000],
  ['V3', 5000],
] as const)('%s reports a silent stream after %i ms and restarts 2 s later', async (kind, watchdog) => {
  const { starts, reports, Start } = Make(kind);
  await Start(A);
  await Wait(watchdog - 1);
  expect(reports).toEqual([]);
  await Wait(1);
  expect(reports).toEqual(['VideoUnableToConnect']);
  await Wait(1999);
  expect(starts).toHaveLength(1);
  await Wait(1);
  expect(starts).toHaveLength(2);
});

// The answer cancels the 3000 ms watchdog but begins the stall count. Four still checks by 4000 ms
// are one short of the five that fail; the first change of `progress` resets the count, and five
// more still seconds at the end bring the failure.
test('a stream that has answered may start late, and fails once its picture stands still', async () => {
  const { engine, starts, reports, Start } = Make('Hls');
  await Start(A);
  starts[0]?.OnAnswer?.();
  await Wait(4000);
  starts[0]?.OnPlaying();
  for (let second = 0; second < 20; second++) {
    engine.progress++;
    await Wait(1000);
  }
  expect(reports).toEqual(['VideoStartPlaying']);
  await Wait(5000);
  expect(reports).toEqual(['VideoStartPlaying', 'VideoUnableToConnect']);
});

test.each(['OnPlaying', 'OnError'] as const)(
  'FLV holds a new address until %s, and reports nothing of the old',
  async (end) => {
    // The first start has to be awaited: a new address is held back only once the engine is there.
    const { starts, reports, Start, Open } = Make('HttpFlv');
    await Start(A);
    await Start(B);
    expect(Open()).toEqual([A]);
    starts[0]?.[end]();
    await Wait();
    expect([Open(), reports]).toEqual([[B], []]);
  },
);

// The first error makes `failures` 1, so another host opens at once. The second makes it 2, and
// `UpdateHost` then only swaps the address that the pending restart will use.
test('the first failover is immediate; when every line is dead the tries keep 2 s apart', async () => {
  const { player, starts, Start, Open } = Make('V3');
  await Start(A);
  starts[0]?.OnError();
  player.UpdateHost(At(B));
  await Wait();
  expect(Open()).toEqual([B]);
  starts[1]?.OnError();
  player.UpdateHost(At(A));
  await Wait(1999);
  expect(Open()).toEqual([]);
  await Wait(1);
  expect(Open()).toEqual([A]);
  player.Pause();
  player.UpdateHost(At(B));
  await Wait(5000);
  expect(Open()).toEqual([]);
});

// The first address is the table's own, query aside, so the next one replaces it whole. The others
// keep their path and take at most a new host. Where the host is the same or none is given, the
// address comes back through the 2 s restart, hence the wait below.
test.each([
  [`${A}?sign=1`, 'wss://b.test:8/own1', 'wss://b.test:8/own1'],
  ['https://a.test/hall/1?sign=1', 'wss://b.test:8/own1', 'wss://b.test:8/hall/1'],
  ['https://a.test/hall/1', 'https://a.test/own1', 'https://a.test/hall/1'],
  ['https://a.test/hall/1', '', 'https://a.test/hall/1'],
])("when the table's line changes, %s gives way to %s as %s", async (playing, next, expected) => {
  const { player, starts, Start, Open } = Make('V3');
  await Start(playing);
  starts[0]?.OnError();
  player.UpdateHost(At(next), At(A));
  await Wait(2000);
  expect(Open()).toEqual([expected]);
});

test('a marked address waits for its signature; an answer for a table that was left starts nothing', async () => {
  const { player, reports, Start, Open } = Make('V3');
  await Start(SIGNED);
  // No watchdog runs while the player waits for a signature, so a minute brings neither a failure
  // nor a second request.
  await Wait(60_000);
  expect([reports, Open()]).toEqual([['VideoPlayerNeedParameter'], []]);
  player.TakeAnswer(At(`${SIGNED}?sign=1`));
  await Wait();
  expect(Open()).toEqual([`${SIGNED}?sign=1`]);

  await Start(`${SIGNED}2`);
  player.Stop();
  player.TakeAnswer(At(`${SIGNED}2?sign=2`));
  await Wait();
  expect(Open()).toEqual([]);
});

// The second id follows directly on the first, so the repeated ask in between used up none.
test('a request is sent once while it waits, and again once it has been answered', () => {
  const Send = vi.fn();
  const requests = new StreamRequests({ gameID: 101, Send });
  const Ask = () => requests.Ask({ url: SIGNED, type: '_player_Start', content: At(SIGNED) }, window);
  Ask();
  Ask();
  requests.Complete(1010001, '?sign=1');
  Ask();
  expect(Send.mock.calls.map(([id]) => id)).toEqual([1010001, 1010002]);
});

// The first kind gives up: pausing aborts its watchdog. The other's fires at 3000 ms and restarts
// it at 5000 ms, so the next report would come at 8000 ms, after the check.
test.each([
  ['HttpFlv', []],
  ['Hls', ['VideoUnableToConnect']],
] as const)('%s says so on a device that cannot play it', async (kind, expected) => {
  const { parent, reports, Start } = Make(kind, { bSupported: false });
  await Start(A);
  expect(parent.textContent).toBe('Not Support');
  await Wait(6000);
  expect(reports).toEqual(expected);
});

// 1.7 is stored as 1 before there is an engine and passed on when it loads; -1 becomes 0, and the
// string is dropped. The muted engine gets 0 twice, once on loading and once for the call.
test('the volume is clamped, waits for the engine, and is 0 when muted', async () => {
  const loud = Make('V3');
  loud.player.SetVolume(1.7);
  await loud.Start(A);
  for (const value of [-1, 'high']) loud.player.SetVolume(value as number);
  expect(loud.engine.SetVolume.mock.calls).toEqual([[1], [0]]);
  const muted = Make('WF', { muted: true });
  await muted.Start(A);
  muted.player.SetVolume(1);
  expect(muted.engine.SetVolume.mock.calls).toEqual([[0], [0]]);
});

// A volume of 0 is the case that a plain truth test on the remembered value would lose.
test('a player of another kind takes over the place and the volume, even one of 0', async () => {
  const made = { HttpFlv: Make('HttpFlv'), Hls: Make('Hls'), V3: Make('V3'), WF: Make('WF') };
  const main = new NamedPlayer('main', (kind) => made[kind].player);
  main.SetVolume(0);
  main.Position({ xPercent: 6, yPercent: 8 });
  main.Start(At(A));
  await Wait();
  // With these decoders present and the session's stream set, the default kind changes, so the
  // second `Start` switches players.
  for (const name of ['VideoDecoder', 'AudioDecoder']) vi.stubGlobal(name, {});
  session.stream = 'v3';
  main.Start(At(A));
  await Wait();
  expect([made.HttpFlv.Open(), made.HttpFlv.player.video.hidden, made.V3.Open()]).toEqual([[], true, [A]]);
  expect(made.V3.engine.SetVolume).toHaveBeenLastCalledWith(0);
  expect(made.V3.player.screen.position).toEqual({ xPercent: 6, yPercent: 8 });
  expect(videoPlayerInfo.main).toMatchObject({ lastVideoType: 'V3', lastVideoDelay: 3000 });
});

// At 8 s the picture is 2 s behind the data and is moved to 1.5 s behind; at 8.6 s it is 1.4 s
// behind and stays.
test.each([
  [8, 8.5],
  [8.6, 8.6],
])('with data up to 10 s, a picture at %f s goes on from %f s', (currentTime, expected) => {
  const video = { currentTime, buffered: { length: 1, start: () => 0, end: () => 10 } };
  TrimLatency(video);
  expect(video.currentTime).toBe(expected);
});
