/**
 * Encodes notes timed in beats as the bytes of a MIDI file. ToMidi makes tempo, instrument and
 * note events, sorts them by tick, and stores each with its distance from the one before. The sort
 * keeps equal ticks in order, so instruments are set before the first notes sound.
 */
export interface Note {
  channel: number;
  /** Start and length in beats. */
  at: number;
  length: number;
  pitch: number;
  velocity: number;
}

const TICKS_PER_BEAT = 240;

/**
 * Seven bits to a byte, with the top bit set on all but the last: 480 becomes 0x83 0x60.
 */
function VariableLength(value: number): number[] {
  const bytes = [value & 0x7f];
  for (let rest = value >> 7; rest > 0; rest >>= 7) bytes.unshift(0x80 | (rest & 0x7f));
  return bytes;
}

const BigEndian = (value: number, size: number) =>
  Array.from({ length: size }, (_, i) => (value >> (8 * (size - 1 - i))) & 0xff);
const Chunk = (name: string, body: number[]) => [...Buffer.from(name), ...BigEndian(body.length, 4), ...body];

/** A one-track MIDI file. `programs` are the General MIDI instruments of the channels from 0 on. */
export function ToMidi(bpm: number, programs: number[], notes: Note[]): Uint8Array {
  const Event = (beat: number, ...bytes: number[]) => ({ tick: Math.round(beat * TICKS_PER_BEAT), bytes });
  const events = [
    Event(0, 0xff, 0x51, 3, ...BigEndian(Math.round(60e6 / bpm), 3)),
    ...programs.flatMap((program, channel) => [
      Event(0, 0xc0 | channel, program),
      Event(0, 0xb0 | channel, 91, 70), // reverb
    ]),
    ...notes.flatMap(({ channel, at, length, pitch, velocity }) => [
      Event(at, 0x90 | channel, pitch, Math.round(velocity)),
      Event(at + length - 0.03, 0x80 | channel, pitch, 0),
    ]),
  ].sort((a, b) => a.tick - b.tick);
  const track = events.flatMap(({ tick, bytes }, i) => [
    ...VariableLength(tick - (events[i - 1]?.tick ?? 0)),
    ...bytes,
  ]);
  // Two silent beats before the end let the last notes ring out.
  const end = [...VariableLength(2 * TICKS_PER_BEAT), 0xff, 0x2f, 0];
  return Uint8Array.from([
    ...Chunk('MThd', [0, 0, 0, 1, ...BigEndian(TICKS_PER_BEAT, 2)]),
    ...Chunk('MTrk', [...track, ...end]),
  ]);
}
