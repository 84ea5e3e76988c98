export const NOT_FOUND = -1;

/** Reads bits, most significant first. Everything behind the valid bytes reads as zero. */
export class BitReader {
  /** The number of valid bytes. */
  writePos: number;
  /** The read position, in bits. */
  index = 0;
  private readonly view: DataView;

  constructor(readonly bytes: Uint8Array) {
    this.writePos = bytes.length;
    this.view = new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
  }

  /** The first byte that reading has not touched. */
  get nextByte(): number {
    return Math.ceil(this.index / 8);
  }

  /** At least 25 bits from `index` on, in the top of a signed word. */
  wordAt(index: number): number {
    const at = index >>> 3;
    return (at + 4 <= this.writePos ? this.view.getInt32(at) : this.lastWord(at)) << (index & 7);
  }

  /** `count` is 1 to 25. */
  nextBits(count: number): number {
    return this.wordAt(this.index) >>> (32 - count);
  }

  getBits(count: number): number {
    const value = this.nextBits(count);
    this.index += count;
    return value;
  }

  advance(count: number): void {
    this.index += count;
  }

  rewind(count: number): void {
    this.index -= count;
  }

  /** Moves behind the next complete start code and returns its code byte; stays put when there is none. */
  findNextMPEGStartCode(): number {
    const { bytes, writePos } = this;
    for (let at = this.nextByte; at + 3 < writePos; at++) {
      const third = bytes[at + 2];
      if (third === 0) continue;
      if (third === 1 && bytes[at] === 0 && bytes[at + 1] === 0 && !this.isPrefix(at + 3)) {
        this.index = (at + 4) * 8;
        return bytes[at + 3] ?? 0;
      }
      // A byte that is not zero also rules out the two positions that would have it in their prefix.
      at += 2;
    }
    return NOT_FOUND;
  }

  findStartCode(code: number): number {
    let found = this.findNextMPEGStartCode();
    while (found !== code && found !== NOT_FOUND) found = this.findNextMPEGStartCode();
    return found;
  }

  /** A prefix with another straight behind it was cut off; it would take the other's first byte for its code. */
  private isPrefix(at: number): boolean {
    return this.wordAt(at * 8) >>> 8 === 1;
  }

  private lastWord(at: number): number {
    let word = 0;
    for (let i = at; i < at + 4; i++) word = (word << 8) | (i < this.writePos ? (this.bytes[i] ?? 0) : 0);
    return word;
  }
}
