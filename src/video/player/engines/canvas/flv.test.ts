/*
 * Follows FLV data from raw bytes to decoder-ready packets and through the jitter buffer. The
 * reader is fed the start of a real clip, the packet readers get short hex strings, and the buffer
 * gets a clock made up by the test, so no timers are involved.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { FlvReader, VIDEO } from './FlvReader';
import { JitterBuffer } from './JitterBuffer';
import { ReadAudioPacket, ReadVideoPacket } from './packets';

const Bytes = (hex: string) => new Uint8Array(Buffer.from(hex.replaceAll(' ', ''), 'hex'));
const clip = readFileSync('demo-server/video/studio.flv');

test('the tags are the same however the stream is cut, and noise is refused', () => {
  const head = clip.subarray(0, 70_000);
  const whole = new FlvReader().Read(head);
  const reader = new FlvReader();
  // The cuts split the file header at 2, end right after it at 13, and leave one-byte pieces at
  // 400 and at the end, where the missing next cut means "to the end".
  const cuts = [0, 2, 13, 20, 400, 401, 30_000, 69_999];
  const pieces = cuts.map((cut, index) => reader.Read(head.subarray(cut, cuts[index + 1])));
  const Summary = (tags: typeof whole) =>
    tags.map(({ type, time, body }) => [type, time, Buffer.from(body).toString('hex')]);
  expect(whole.length).toBeGreaterThan(10);
  expect(Summary(pieces.flat())).toEqual(Summary(whole));
  // These 15 bytes exceed the 13 that the reader waits for before it checks the signature.
  expect(() => new FlvReader().Read(new TextEncoder().encode('<!doctype html>'))).toThrow('not FLV');
  // The 13 valid bytes pass the header check; 0xff masked with 0x1f then gives tag type 31, which
  // is unknown.
  expect(() => new FlvReader().Read(Buffer.concat([clip.subarray(0, 13), Buffer.alloc(20, 0xff)]))).toThrow('corrupt');
});

/**
 * The flags 60000000 read in reverse bit order give 6, and the byte 5d gives level 93.
 */
const hevcRecord = '01 01 60000000 900000000000 5d f000';

test.each([
  ['17 00 000000 01 64001f ff', { config: { codec: 'avc1.64001f' } }],
  [`1c 00 000000 ${hevcRecord}`, { config: { codec: 'hvc1.1.6.L93.90.00.00.00.00.00' } }],
  [`90 68766331 ${hevcRecord}`, { config: { codec: 'hvc1.1.6.L93.90.00.00.00.00.00' } }],
  ['27 01 ffffd8 aa', { bKey: false, delay: -40, data: Bytes('aa') }],
  ['91 68766331 000028 aa', { bKey: true, delay: 40, data: Bytes('aa') }],
  ['a3 68766331 aa', { bKey: false, delay: 0, data: Bytes('aa') }],
])('the video packet %s', (hex, packet) => expect(ReadVideoPacket(Bytes(hex))).toMatchObject(packet));

test('AAC is read, and other sound left out', () => {
  expect(ReadAudioPacket(Bytes('af 00 1210'))).toMatchObject({
    config: { codec: 'mp4a.40.2', sampleRate: 44100, numberOfChannels: 2 },
  });
  expect(ReadAudioPacket(Bytes('2f fffb 9000'))).toBeUndefined();
});

test('the buffer fills for a second, keeps the pace, catches up after a burst and fills again when dry', () => {
  const buffer = new JitterBuffer(1000);
  const Feed = (now: number, ...times: number[]) => {
    for (const time of times) buffer.Add({ type: VIDEO, time, body: new Uint8Array() });
    return buffer.Take(now).map(({ tag }) => tag.time);
  };
  expect(Feed(0, 0, 500)).toEqual([]);
  expect(Feed(100, 1000)).toEqual([0]);
  expect(Feed(599)).toEqual([]);
  expect(Feed(600)).toEqual([500]);
  // The newest tag is 3400 ms ahead of the playhead at 600, more than twice the buffer, so the
  // playhead jumps to 4000 - 1000 = 3000.
  expect(Feed(700, 2000, 3000, 4000)).toEqual([1000, 2000, 3000]);
  expect(Feed(1700)).toEqual([4000]);
  // Taking from the empty buffer clears the offset, so 4100 has to wait until 5100 makes a full
  // second again.
  expect(Feed(1715)).toEqual([]);
  expect(Feed(9000, 4100)).toEqual([]);
  expect(Feed(9900, 5100)).toEqual([4100]);
});
