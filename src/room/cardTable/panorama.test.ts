/*
 * Checks which folders and files of a stream address gain the panorama's "f", and which addresses
 * come back unchanged.
 */
import { expect, test } from 'vitest';
import { Panorama } from './panorama';

// In the second row the empty segment of `//` is dropped, and `live.flv` stays because it already
// holds an "f".
test.each([
  ['https://live.example/live/1/720p.flv?at=live', 'https://live.example/livef/1/720p.flv?at=live'],
  ['wss://example//tablelive2/live.flv', 'wss://example/tablelive2f/live.flv'],
  ['https://example/livef/1.flv', 'https://example/livef/1.flv'],
  ['https://live.example/1.flv', 'https://live.example/1.flv'],
  ['', ''],
])('the panorama of "%s"', (flvUrl, panorama) => {
  expect(Panorama({ flvUrl, hlsUrl: '', wsUrl: '' }, 'live').flvUrl).toBe(panorama);
});

test("another game's marker leaves a segment alone", () => {
  const addresses = { flvUrl: 'https://example/dt/dtsp1/720p.flv', hlsUrl: '', wsUrl: '' };
  expect(Panorama(addresses, 'dtsp').flvUrl).toBe('https://example/dt/dtsp1f/720p.flv');
});
