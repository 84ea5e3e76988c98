/*
 * Tests the demo server from outside, through real HTTP requests and sockets: seeded dealing,
 * static files and the gateway. Apart from the seed test, which starts three servers of its own,
 * the tests share one server and one temporary folder. Changes to members, balances and overrides
 * therefore last from one test to the next.
 */
import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, describe, expect, it } from 'vitest';
import { Protocol } from '../src/protocol/protocol';
import { ManualClock } from './clock';
import { demoMember, StartDemoServer } from './server';
import { Last, TestClient } from './testClient';

/**
 * mkdtemp adds a random ending to the name, so runs at the same time do not share a folder.
 */
const folder = await mkdtemp(join(tmpdir(), 'demo-server-'));
const root = join(folder, 'dist');
await mkdir(join(root, 'iframe_101'), { recursive: true });
// Lies beside the served root, not in it. An answer of "secret" would show that a path had climbed
// out of the root.
await writeFile(join(folder, 'secret.txt'), 'secret');
await writeFile(join(root, 'index.html'), 'entry');
await writeFile(join(root, 'iframe_101', 'index.html'), 'room');

/**
 * Without a port each server takes a free one, so several can run side by side. The manual clock
 * keeps the tables from moving on between two readings.
 */
const Start = (seed: number) => StartDemoServer({ root, seed, clock: new ManualClock() });
const server = await Start(1);
// Close also ends the sockets that are still open, which is why the tests do not close their
// clients.
afterAll(() => Promise.all([server.Close(), rm(folder, { recursive: true })]));

/**
 * `path` has no leading slash because server.url ends with one. URLSearchParams makes fetch send
 * an ordinary form.
 */
async function Post(form: Record<string, string>, path = 'api/web/Gateway.php') {
  return (await fetch(server.url + path, { method: 'POST', body: new URLSearchParams(form) })).json();
}

// Two servers with seed 1 must match in the full data of every table. The third, with seed 2,
// shows that the match is not merely a fixed deal.
it('deals the same games from the same seed', async () => {
  const servers = [await Start(1), await Start(1), await Start(2)];
  const [first, same, other] = servers.map(({ casino }) => casino.tables.map((table) => table.FullData()));
  expect(same).toEqual(first);
  expect(other).not.toEqual(first);
  await Promise.all(servers.map((started) => started.Close()));
});

// The server learns the sub-path from the socket's own address, by cutting off the game's number
// at its end. The empty case guards against a doubled or missing slash.
it.each(['', 'casino/web/'])('names the dealers\' pictures for a client under "/%s"', async (subPath) => {
  const client = await TestClient.LogIn({ url: server.url + subPath }, 101, demoMember);
  const joined = Last(await client.Ask(Protocol.JoinTable, { groupID: 1 }), Protocol.TableInfo);
  expect(joined?.dealerImage).toBe(`/${subPath}images/dealers/1.svg`);
});

// The encoded separators reach the server as written: fetch resolves plain `../` before sending,
// but not `..%2f` or `..%5c`.
describe('static files', () => {
  it.each([
    ['?ui=4', 'entry'],
    ['casino/web/', 'entry'],
    ['casino/web/iframe_101/index.html?version=1', 'room'],
    ['iframe_102/index.html', 'Not found'],
    ['iframe_101/..%2f..%2fsecret.txt', 'Not found'],
    ['iframe_101/..%5c..%5csecret.txt', 'Not found'],
  ])('answer "%s" with "%s"', async (path, body) => expect(await (await fetch(server.url + path)).text()).toBe(body));
});

describe('the gateway', () => {
  it("gives addresses under the caller's sub-path, and a test's own keys", async () => {
    // The override stays set for the tests that follow, none of which reads `ui`.
    server.urlOverrides.ui = '7';
    const { result } = await Post({ cmd: 'GetUrl' }, 'casino/api/web/Gateway.php');
    expect(result).toMatchObject({
      api: `${server.url}casino`,
      gs: `${server.url.replace('http', 'ws')}casino/gs`,
      ui: '7',
    });
    for (const type of ['flv', 'hls', 'ws']) expect(result[type].split(';')).toHaveLength(2);
    expect(await (await fetch(result.depositurl)).text()).toContain('Deposit');
  });

  // No command, an unknown command, a command without its session and a session that does not
  // exist. The name `constructor` is there because a plain lookup on an object would find the
  // inherited one.
  it.each([[{}], [{ cmd: 'constructor' }], [{ cmd: 'GetRed' }], [{ cmd: 'GetGameList', sid: 'dead' }]])(
    'refuses %j',
    async (form) => {
      expect((await Post(form)).errorCode).toBeGreaterThan(0);
    },
  );

  it('registers an account once, and its session logs in', async () => {
    const form = { cmd: 'MemberRegister', username: 'newcomer', password: 'secret1', name: 'New', currency: 'RMB' };
    // The bad name is tried first with the same username, so the success that follows also shows
    // that a refused call does not use the username up.
    expect((await Post({ ...form, name: 'a;b' })).errorCode).toBeGreaterThan(0);
    const { sid } = (await Post(form)).result;
    expect((await Post(form)).errorCode).toBeGreaterThan(0);
    const reply = Last(await (await TestClient.Open(server, 109)).Ask(1, { sid }), 0);
    expect(reply).toMatchObject({
      bOk: true,
      accountType: 1,
      account: 'newcomer',
      userName: 'New',
      currencyCode: 'RMB',
    });
  });

  it('pays a red packet once', async () => {
    const member = server.casino.demoMember;
    // The balance is copied here, before the packet is paid, so that the last line can compare it
    // with the member's new one.
    const { sid, balance } = member;
    expect((await Post({ cmd: 'CheckRedPacket', sid })).errorCode).toBe(0);
    const { money } = (await Post({ cmd: 'GetRed', sid })).result;
    // After the payout both the check and a second claim must fail; the balance below shows that
    // the money was added once.
    for (const cmd of ['CheckRedPacket', 'GetRed']) expect((await Post({ cmd, sid })).errorCode).toBeGreaterThan(0);
    expect(member.balance).toBeCloseTo(balance + money, 6);
  });

  it("leads from another provider's game to its page", async () => {
    const { sid } = server.casino.demoMember;
    const [{ code, gameId, name }] = (await Post({ cmd: 'GetGameList', lang: 'en', sid })).result;
    // This login goes to a different path and names its call with `action`, not `cmd`. It uses
    // whichever game the list gives first.
    const { url } = (await Post({ action: 'login', sid, code, gameId }, 'api/Gateway.php')).result;
    expect(await (await fetch(url)).text()).toContain(name);
  });
});
