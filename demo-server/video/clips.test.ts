/*
 * Starts the demo server, asks its gateway for the stream addresses and builds the client's paths
 * from the reply, to check that each listed game's address leads back to its own loop.
 */
import { afterAll, expect, it } from 'vitest';
import { BuildLines } from '../../src/core/videoLines';
import { ManualClock } from '../clock';
import { StartDemoServer } from '../server';
import { ClipOfStream } from './clips';
import { Segment } from './hls';

const server = await StartDemoServer({ root: 'dist', clock: new ManualClock() });
afterAll(() => server.Close());
const reply = await fetch(`${server.url}api/web/Gateway.php`, {
  method: 'POST',
  body: new URLSearchParams({ cmd: 'GetUrl' }),
});
const { result } = await reply.json();

it.each([
  [101, 11, 'studio'],
  [103, 1, 'wheel'],
  [129, 2, 'wheel'],
  [107, 1, 'beads'],
  [108, 1, 'discs'],
  [112, 1, 'dominoes'],
  [113, 1, 'tiles'],
  [125, 1, 'dice'],
] as const)('game %i, table %i, shows the %s loop in every kind of stream', (gameID, groupID, clip) => {
  for (const type of ['flv', 'hls', 'ws'] as const) {
    // Two lines times two channels must give exactly four addresses, or the comparison below
    // fails.
    const addresses = BuildLines(type, result[type]).flatMap(({ base, GetPath }) =>
      [0, 1].map((channel) => `${base}/${GetPath({ gameID, groupID, channel, videoQuality: 0, seatNo: 1 })}`),
    );
    expect(addresses.map((address) => ClipOfStream(new URL(address)))).toEqual(Array(4).fill(clip));
  }
  // Making a segment also proves that the loop's file can be read and cut.
  expect(Segment(clip, 0).length).toBeGreaterThan(10_000);
});
