// The loop as a live HLS stream: a sliding playlist of MPEG-TS segments, one for each key frame.
import { Range } from '../../src/common/numbers';
import { type FlvTag, VIDEO } from '../../src/video/player/engines/canvas/FlvReader';
import type { Clip } from './clips';
import { FramesBetween, GetLoop, KEY_FRAME_MS, LOOP_MS } from './loop';

const LISTED_SEGMENTS = 6;
const PACKET = 188;
const [PAT, PMT, VIDEO_PID, AUDIO_PID] = [0, 0x1000, 0x100, 0x101];
/** The tables, with their checksums: one programme of H.264 and AAC, timed by the video. */
const pat = Buffer.from('0000b00d0001c100000001f0002ab104b2', 'hex');
const pmt = Buffer.from('0002b0170001c10000e100f0001be100f0000fe101f0002f44b99b', 'hex');
const startCode = Buffer.from([0, 0, 0, 1]);
const accessUnitDelimiter = Buffer.from([9, 0xf0]);

/** Segments are numbered from a lap before the server's start, so that the first playlist is full. */
const epoch = Date.now() - LOOP_MS;

export function Playlist(search: string): string {
  const last = Math.floor((Date.now() - epoch) / KEY_FRAME_MS);
  const first = last - LISTED_SEGMENTS + 1;
  const seconds = KEY_FRAME_MS / 1000;
  const head = ['#EXTM3U', '#EXT-X-VERSION:3', `#EXT-X-TARGETDURATION:${seconds}`, `#EXT-X-MEDIA-SEQUENCE:${first}`];
  return [...head, ...Range(first, last).map((index) => `#EXTINF:${seconds}.000,\n${index}.ts${search}`), ''].join(
    '\n',
  );
}

/** The units that follow one another in `bytes`, each behind its length. */
function Units(bytes: Buffer, lengthSize: number, count = Infinity): Buffer[] {
  const units: Buffer[] = [];
  for (let at = 0; at < bytes.length && units.length < count; ) {
    const end = at + lengthSize + bytes.readUIntBE(at, lengthSize);
    units.push(bytes.subarray(at + lengthSize, end));
    at = end;
  }
  return units;
}

function Picture(clip: Clip, { body }: FlvTag): Buffer {
  const record = Buffer.from(GetLoop(clip).videoConfig.body).subarray(11);
  const parameterSets = [...Units(record, 2, 1), ...Units(record.subarray(record.readUInt16BE() + 3), 2, 1)];
  const units = [
    accessUnitDelimiter,
    ...(body[0] === 0x17 ? parameterSets : []),
    ...Units(Buffer.from(body).subarray(5), 4),
  ];
  return Buffer.concat(units.flatMap((unit) => [startCode, unit]));
}

/** An AAC frame behind its ADTS header: low complexity, 32 kHz, one channel. */
function Sound({ body }: FlvTag): Buffer {
  const length = body.length - 2 + 7;
  const header = [0xff, 0xf1, 0x54, 0x40 | (length >> 11), length >> 3, (length << 5) | 0x1f, 0xfc];
  return Buffer.concat([Buffer.from(header), body.subarray(2)]);
}

function Pes(clip: Clip, tag: FlvTag, ticks: number): Buffer {
  const bVideo = tag.type === VIDEO;
  const data = bVideo ? Picture(clip, tag) : Sound(tag);
  const length = bVideo ? 0 : data.length + 8;
  const time = [
    0x21 | (Math.floor(ticks / 2 ** 30) << 1),
    ticks >>> 22,
    (ticks >>> 14) | 1,
    ticks >>> 7,
    (ticks << 1) | 1,
  ];
  return Buffer.concat([
    Buffer.from([0, 0, 1, bVideo ? 0xe0 : 0xc0, length >> 8, length, 0x80, 0x80, 5, ...time]),
    data,
  ]);
}

function ClockBytes(ticks: number): number[] {
  const half = Math.floor(ticks / 2);
  return [half >>> 24, half >>> 16, half >>> 8, half, 0x7e, 0];
}

export function Segment(clip: Clip, index: number): Buffer {
  const packets: Buffer[] = [];
  const counters = new Map([PAT, PMT].map((pid) => [pid, index]));

  function Write(pid: number, payload: Buffer, clock?: number): void {
    for (let at = 0; at < payload.length; ) {
      // A segment is made on its own, so a track's packet count starts over in it: the first packet says so.
      const restart = counters.has(pid) ? 0 : 0x80;
      const field = at === 0 && clock !== undefined ? [restart | 0x10, ...ClockBytes(clock)] : [restart];
      const size = Math.min(payload.length - at, PACKET - 5 - field.length);
      const counter = counters.get(pid) ?? 0;
      counters.set(pid, counter + 1);
      // The adaptation field pads the packet to its size.
      const packet = Buffer.alloc(PACKET, 0xff);
      packet.set([0x47, (at === 0 ? 0x40 : 0) | (pid >> 8), pid, 0x30 | (counter % 16), PACKET - 5 - size, ...field]);
      payload.copy(packet, PACKET - size, at, at + size);
      packets.push(packet);
      at += size;
    }
  }

  Write(PAT, pat);
  Write(PMT, pmt);
  for (const tag of FramesBetween(clip, index * KEY_FRAME_MS, (index + 1) * KEY_FRAME_MS)) {
    const ticks = (tag.time * 90) % 2 ** 33;
    if (tag.type === VIDEO) Write(VIDEO_PID, Pes(clip, tag, ticks), ticks);
    else Write(AUDIO_PID, Pes(clip, tag, ticks));
  }
  return Buffer.concat(packets);
}
