import { readFileSync } from 'node:fs';
import { AUDIO, FlvReader, type FlvTag, VIDEO } from '../../src/video/player/engines/canvas/FlvReader';
import type { Clip } from './clips';

/** Every clip is this long, and has a key frame on every second. */
export const LOOP_MS = 12_000;
export const KEY_FRAME_MS = 1000;
/** One AAC frame at 32 kHz; a whole number of them fills the loop. */
const SOUND_FRAME_MS = 32;

interface Loop {
  /** The decoders' settings, which precede everything else. */
  videoConfig: FlvTag;
  audioConfig: FlvTag;
  frames: FlvTag[];
}

const loops: Partial<Record<Clip, Loop>> = {};

function ReadLoop(clip: Clip): Loop {
  const tags = new FlvReader().Read(readFileSync(new URL(`${clip}.flv`, import.meta.url)));
  const Packets = (type: number, kind: number) => tags.filter((tag) => tag.type === type && tag.body[1] === kind);
  const [[videoConfig], [audioConfig]] = [Packets(VIDEO, 0), Packets(AUDIO, 0)];
  if (!videoConfig || !audioConfig) throw new Error('The clip lacks a track');
  const pictures = Packets(VIDEO, 1);
  // Timed afresh: the encoder's own times leave a gap at the seam.
  const frames = [
    ...pictures.map((tag, index) => ({ ...tag, time: Math.round((index * LOOP_MS) / pictures.length) })),
    ...Packets(AUDIO, 1).map((tag, index) => ({ ...tag, time: index * SOUND_FRAME_MS })),
  ];
  return {
    videoConfig,
    audioConfig,
    frames: frames.filter((tag) => tag.time < LOOP_MS).sort((a, b) => a.time - b.time),
  };
}

export function GetLoop(clip: Clip): Loop {
  loops[clip] ??= ReadLoop(clip);
  return loops[clip];
}

/** The frames of the endless stream from one time up to another. */
export function FramesBetween(clip: Clip, from: number, to: number): FlvTag[] {
  const frames: FlvTag[] = [];
  for (let lap = from - (from % LOOP_MS); lap < to; lap += LOOP_MS) {
    for (const tag of GetLoop(clip).frames) {
      const time = lap + tag.time;
      if (time >= from && time < to) frames.push({ ...tag, time });
    }
  }
  return frames;
}
