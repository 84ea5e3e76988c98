import { expect, test } from 'vitest';
import { Panorama } from './panorama';

test.each([
  ['https://live.example/live/1/720p.flv?at=live', 'https://live.example/livef/1/720p.flv?at=live'],
  ['wss://example//tablelive2/live.flv', 'wss://example/tablelive2f/live.flv'],
  ['https://example/livef/1.flv', 'https://example/livef/1.flv'],
  ['https://live.example/1.flv', 'https://live.example/1.flv'],
  ['', ''],
])('the panorama of "%s"', (flvUrl, panorama) => {
  expect(Panorama({ flvUrl, hlsUrl: '', wsUrl: '' }).flvUrl).toBe(panorama);
});
