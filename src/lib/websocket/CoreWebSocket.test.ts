/*
 * Drives CoreWebSocket through a fake socket and fake timers, so that half a minute of silence
 * passes at once. Each test starts with a gated connection whose first attempt is still under way,
 * and plays the server by calling the handlers of the latest socket. OnDown counts the
 * disconnections.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CoreWebSocket } from './CoreWebSocket';

class FakeSocket {
  static latest: FakeSocket;
  readonly sent: number[] = [];
  onopen?: () => void;
  onclose?: () => void;
  onerror?: (event: object) => void;
  onmessage?: (event: { data: unknown }) => void;

  constructor() {
    FakeSocket.latest = this;
  }
  send(bytes: Uint8Array) {
    // Keeps only the protocol numbers, so that a test can compare the order of sending.
    this.sent.push(JSON.parse(new TextDecoder().decode(bytes)).protocol);
  }
  /**
   * Calls back at once, so a socket that is discarded with its handlers still attached would be
   * counted as a disconnection.
   */
  close() {
    this.onclose?.();
  }
}

let ws: CoreWebSocket;
const OnDown = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('WebSocket', FakeSocket);
  OnDown.mockClear();
  ws = CoreWebSocket.CreateNew();
  // The last argument turns the login gate on.
  ws.Init(101, 'json', true);
  ws.disconnectedEventFuncArray.push(OnDown);
  ws.Reset('ws://game');
});
afterEach(() => vi.useRealTimers());

test('nothing but heartbeats and stream requests passes before the login, which goes out again after a reconnect', () => {
  ws.SendToServer(999);
  ws.SendToServer(35);
  FakeSocket.latest.onopen?.();
  for (const protocol of [10, 19, 999]) ws.SendToServer(protocol);
  expect(FakeSocket.latest.sent).toEqual([19, 999]);
  ws.SendToServer(1, { sid: 'a' }, true);
  // The login goes first, then the queue in its order: 35 from before the open, 10 from after it.
  // The early heartbeat was never queued.
  expect(FakeSocket.latest.sent).toEqual([19, 999, 1, 35, 10]);

  ws.Reset();
  FakeSocket.latest.onopen?.();
  expect(FakeSocket.latest.sent).toEqual([1]);
  expect(OnDown).not.toHaveBeenCalled();
});

test('an error with its close is one disconnection', () => {
  FakeSocket.latest.onerror?.({});
  FakeSocket.latest.onclose?.();
  expect(OnDown).toHaveBeenCalledTimes(1);
});

test('an attempt that hangs times out; an open socket beats, and does so only when a heartbeat stays without an answer', () => {
  // The first check falls 25 to 30 seconds after Reset, so this step covers it whatever the random
  // part is.
  vi.advanceTimersByTime(30_000);
  expect(OnDown).toHaveBeenCalledTimes(1);

  ws.Reset();
  FakeSocket.latest.onopen?.();
  for (const beats of [1, 2, 3]) {
    vi.advanceTimersByTime(30_000);
    expect(FakeSocket.latest.sent).toEqual(Array(beats).fill(999));
    FakeSocket.latest.onmessage?.({ data: '{"protocol":999}' });
  }
  // The fourth heartbeat goes out here and gets no answer; the check after it reports the loss.
  vi.advanceTimersByTime(30_000);
  expect(OnDown).toHaveBeenCalledTimes(1);
  vi.advanceTimersByTime(30_000);
  expect(OnDown).toHaveBeenCalledTimes(2);
});

test('of two attempts that hang, one leaves the other time for a turn', () => {
  // The draws give the first socket 30 - 5 = 25 seconds and the second the full 30.
  vi.spyOn(Math, 'random').mockReturnValueOnce(1).mockReturnValueOnce(0);
  for (const name of [1, 2]) {
    const socket = CoreWebSocket.CreateNew();
    socket.Init(name);
    socket.disconnectedEventFuncArray.push(() => OnDown(name));
    socket.Reset('ws://game');
  }
  vi.advanceTimersByTime(25_000);
  expect(OnDown.mock.calls).toEqual([[1]]);
});

test('a page that wakes has a heartbeat answered within ten seconds, however often it looks away meanwhile', () => {
  FakeSocket.latest.onopen?.();
  ws.WakeUp();
  FakeSocket.latest.onmessage?.({ data: '{"protocol":999}' });
  vi.advanceTimersByTime(10_000);
  // The second 999 comes from the check ten seconds after waking, which found the first one
  // answered.
  expect([FakeSocket.latest.sent, OnDown.mock.calls.length]).toEqual([[999, 999], 0]);

  ws.Reset();
  FakeSocket.latest.onopen?.();
  // These add up to 9999 ms. The later WakeUp calls find a heartbeat unanswered and neither send
  // another nor extend its time.
  for (const wait of [4000, 4000, 1999]) {
    ws.WakeUp();
    vi.advanceTimersByTime(wait);
  }
  expect([FakeSocket.latest.sent, OnDown.mock.calls.length]).toEqual([[999], 0]);
  vi.advanceTimersByTime(1);
  expect(OnDown).toHaveBeenCalledTimes(1);
});
