import type { BitReader } from './BitReader';

/** What `readCode` gives for bits that are no code; no table holds this value. */
export const INVALID_CODE = -0x8000;

export type Code = readonly [bits: string, value: number];

/** Indexed by the next `width` bits. An entry is value × 32 + code length, or 0 where no code begins so. */
interface CodeTable {
  readonly width: number;
  readonly entries: Int32Array;
}

/** Reads a list of "bits=value" pairs; bits may be grouped by "_". */
export function parseCodes(list: string, parseValue: (text: string) => number = Number): Code[] {
  return [...list.matchAll(/([01_]+)=(\S+)/g)].map(([, bits = '', value = '']) => [
    bits.replace(/_/g, ''),
    parseValue(value),
  ]);
}

export function buildCodeTable(codes: readonly Code[]): CodeTable {
  const width = Math.max(...codes.map(([bits]) => bits.length));
  const entries = new Int32Array(1 << width);
  for (const [bits, value] of codes) {
    const spare = width - bits.length;
    const first = Number.parseInt(bits, 2) << spare;
    entries.fill(value * 32 + bits.length, first, first + (1 << spare));
  }
  return { width, entries };
}

export function readCode(buffer: BitReader, table: CodeTable): number {
  const entry = table.entries[buffer.nextBits(table.width)] ?? 0;
  buffer.advance(entry & 31);
  return entry === 0 ? INVALID_CODE : entry >> 5;
}
