import { afterEach, beforeEach, expect, test, vi } from 'vitest';

let asked: string[];
let logged: string;

/** Each address answers by its name. */
async function Http() {
  vi.resetModules();
  vi.stubGlobal('fetch', async (address: string) => {
    asked.push(address);
    if (address === 'dead') throw new TypeError('network');
    if (address === 'slow') await new Promise((done) => setTimeout(done, 25_000));
    return new Response(address === 'page' ? '<p>sid=secret' : '{"errorCode":0,"result":1}', { status: 500 });
  });
  return import('./http');
}

beforeEach(() => {
  asked = [];
  logged = '';
  vi.useFakeTimers({ toFake: ['setTimeout'] });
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

test('a slow address is not given up: others are tried beside it, and the first answer counts', async () => {
  const { PostRequest } = await Http();
  const onReply = vi.fn();
  PostRequest('slow', {}, onReply, undefined, true);
  await vi.advanceTimersByTimeAsync(24_999);
  expect([asked.length, onReply.mock.calls.length]).toEqual([3, 0]);
  await vi.advanceTimersByTimeAsync(60_000);
  expect([asked.length, onReply.mock.calls.length]).toEqual([3, 1]);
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
