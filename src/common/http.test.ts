import { afterEach, beforeEach, expect, test, vi } from 'vitest';

let asked: string[];
/** Requests without an answer. */
let open: number;
let logged: string;

/** Each address answers by its name. */
async function Http() {
  vi.resetModules();
  vi.stubGlobal('fetch', async (address: string, { signal }: RequestInit) => {
    asked.push(address);
    open++;
    const ended = new Promise((_, fail) => signal?.addEventListener('abort', fail));
    const pause = { slow: 65_000, silent: 1e9 }[address];
    const answered = pause && new Promise((done) => setTimeout(done, pause));
    await Promise.race([ended, answered]).finally(() => open--);
    if (address === 'dead') throw new TypeError('network');
    return new Response(address === 'page' ? '<p>sid=secret' : '{"errorCode":0,"result":1}', { status: 500 });
  });
  return import('./http');
}

beforeEach(() => {
  asked = [];
  open = 0;
  logged = '';
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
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
  expect(asked).toEqual(['dead', 'page', 'good', 'good']);
  expect(onReply.mock.calls).toEqual([[{ errorCode: 0, result: 1 }]]);
  expect(logged).not.toContain('secret');
});

test('an accepted request is not sent again when its reply handler fails', async () => {
  const { PostRequest } = await Http();
  PostRequest(['good', 'good'], {}, () => JSON.parse('{'), undefined, true);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(asked).toHaveLength(1);
});

test('a slow address is not given up: others are tried beside it, a few at a time, until one answers', async () => {
  const { PostRequest } = await Http();
  const onReply = vi.fn();
  PostRequest(['slow', 'silent'], {}, onReply, undefined, true);
  await vi.advanceTimersByTimeAsync(64_999);
  expect([asked.length, open, onReply.mock.calls.length]).toEqual([7, 4, 0]);
  await vi.advanceTimersByTimeAsync(1);
  await vi.advanceTimersByTimeAsync(60_000);
  expect([asked.length, open, onReply.mock.calls.length]).toEqual([7, 0, 1]);
  PostRequest(['slow', 'silent']);
  expect(asked.at(-1)).toBe('slow');
});

test('a command gives up after one try of each address, unless told to retry or to go out only once', async () => {
  const { CallGateway, PostRequest, NO_ANSWER } = await Http();
  const reply = CallGateway(['dead', 'page'], {}, Number);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await reply).toMatchObject({ bOk: false, errorCode: NO_ANSWER });
  expect(asked).toHaveLength(2);
  PostRequest('dead', {}, undefined, undefined, true);
  await vi.advanceTimersByTimeAsync(9000);
  expect(asked).toHaveLength(6);

  asked = [];
  const Order = () => CallGateway(['page', 'good'], {}, Number, true);
  expect([await Order(), asked]).toMatchObject([{ errorCode: NO_ANSWER }, ['page']]);
  expect([await Order(), asked]).toMatchObject([{ result: 1 }, ['page', 'good']]);
});
