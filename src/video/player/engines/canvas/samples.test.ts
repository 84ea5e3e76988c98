/*
 * Checks that each sample format comes out as the same two channels of floats, with a fake copyTo
 * that hands over prepared planes.
 */
import { expect, test } from 'vitest';
import { ReadChannels } from './samples';

// Interleaved formats have one plane with the channels alternating; in u8, 192 becomes (192 - 128)
// / 128 = 0.5.
test.each<[AudioSampleFormat, number[][]]>([
  [
    'f32-planar',
    [
      [0.5, -1],
      [0, 0.25],
    ],
  ],
  ['f32', [[0.5, 0, -1, 0.25]]],
  ['s16', [[16384, 0, -32768, 8192]]],
  [
    'u8-planar',
    [
      [192, 0],
      [128, 160],
    ],
  ],
])('%s is read without asking the browser to convert it', (format, planes) => {
  const copyTo: AudioData['copyTo'] = (target, options) => {
    expect(options.format).toBeUndefined();
    (target as Float32Array).set(planes[options.planeIndex] ?? []);
  };
  const channels = ReadChannels({ format, numberOfChannels: 2, numberOfFrames: 2, copyTo });
  expect(channels.map((samples) => [...samples])).toEqual([
    [0.5, -1],
    [0, 0.25],
  ]);
});
