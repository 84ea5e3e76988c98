/*
 * Runs PostRequest and CallGateway against a stubbed fetch under a fake clock. Each test gets a
 * fresh module from Http, so that the remembered address index starts at 0. It then moves the
 * clock by hand and compares the addresses asked, which are collected in a shared list that is
 * emptied before each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

let asked: string[];
let logged: string;

/** Each address answers by its name. */
async function Http() {
  vi.resetModules();
  vi.stubGlobal('fetch', async (address: string, { signal }: RequestInit) => {
    asked.push(address);
    // In milliseconds: slow answers within the third impatient wait of 30 s, but not within those
    // of 10 and 20 s; silent outlasts every test.
    const pause = { slow: 25_000, silent: 1e9 }[address];
    if (pause) {
      await new Promise((done, Fail) => {
        setTimeout(done, pause);
        signal?.addEventListener('abort', Fail);
      });
    }
    if (address === 'dead') throw new TypeError('network');
    // Even the good answer has status 500, as PostRequest goes by the body and never looks at the
    // status.
    return new Response(address === 'page' ? '<p>sid=secret' : '{"errorCode":0,"result":1}', { status: 500 });
  });
  return import('./http');
}

beforeEach(() => {
  asked = [];
  logged = '';
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  // The fake clock does not move the real one.
  vi.spyOn(AbortSignal, 'timeout').mockImplementation((milliseconds) => {
    const end = new AbortController();
    setTimeout(() => end.abort(), milliseconds);
    return end.signal;
  });
  for (const level of ['log', 'error'] as const) {
    vi.spyOn(console, level).mockImplementation((line) => {
      logged += line;
    });
  }
});
afterEach(() => vi.useRealTimers());

test('moves on after a dead address or a page that is not JSON, logs no answer, and starts there next time', async () => {
  const { PostRequest } = await Http();
  const onReply = vi.fn();
  PostRequest(['dead', 'page', 'good'], {}, onReply);
  await vi.advanceTimersByTimeAsync(2999);
  expect(asked).toEqual(['dead']);
  await vi.advanceTimersByTimeAsync(60_000);
  PostRequest(['dead', 'page', 'good']);
  // The second request calls fetch before its first await, so its address is already in the list.
  expect(asked).toEqual(['dead', 'page', 'good', 'good']);
  expect(onReply.mock.calls).toEqual([[{ errorCode: 0, result: 1 }]]);
  expect(logged).not.toContain('secret');
});

test('an accepted request is not sent again when its reply handler fails', async () => {
  const { PostRequest } = await Http();
  PostRequest(['good', 'good'], {}, () => JSON.parse('{'), undefined, Infinity);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(asked).toHaveLength(1);
});

test.each([
  ['gives a lone slow address more time at each try', true, ['slow'], ['slow', 'slow', 'slow'], 'slow'],
  ['goes on from a silent address', true, ['silent', 'good'], ['silent', 'good'], 'good'],
  ['waits for a slow address unless impatient', false, ['slow', 'good'], ['slow'], 'slow'],
])('an endless request %s', async (_, bImpatient, addresses, expected, next) => {
  const { PostRequest } = await Http();
  const onReply = vi.fn();
  PostRequest(addresses, {}, onReply, undefined, Infinity, bImpatient);
  // The lone slow address needs 10 + 3 + 20 + 3 + 25 = 61 s: two waits cut short, two pauses and
  // the answer.
  await vi.advanceTimersByTimeAsync(90_000);
  expect(asked).toEqual(expected);
  expect(onReply).toHaveBeenCalledOnce();
  PostRequest(addresses);
  expect(asked.at(-1)).toBe(next);
});

test('a command gives up after one try of each address, unless told to retry or to go out only once', async () => {
  const { CallGateway, PostRequest, NO_ANSWER } = await Http();
  const reply = CallGateway(['dead', 'page'], {}, Number);
  // The clock must move before the reply is awaited, or the pause between the two tries would
  // never end.
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await reply).toMatchObject({ bOk: false, errorCode: NO_ANSWER });
  expect(asked).toHaveLength(2);
  PostRequest(['dead'], {}, undefined, undefined, Infinity);
  await vi.advanceTimersByTimeAsync(9000);
  // Two requests from before, and four to the dead address at 0, 3, 6 and 9 s.
  expect(asked).toHaveLength(6);

  asked = [];
  const Order = () => CallGateway(['page', 'good'], {}, Number, true);
  expect([await Order(), asked]).toMatchObject([{ errorCode: NO_ANSWER }, ['page']]);
  // The failed order has moved the start on to the second address, so a new order goes there
  // first.
  expect([await Order(), asked]).toMatchObject([{ result: 1 }, ['page', 'good']]);
});
