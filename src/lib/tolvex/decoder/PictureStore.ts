import type { Geometry, Planes } from './geometry';
import { copyHalfBoth, copyHalfDown, copyHalfRight, copyWhole } from './interpolate';

interface Picture extends Planes {
  /** Where the picture's planes begin in the store: Y, then Cb, then Cr. */
  readonly offset: number;
}

/** From this many macroblocks on, copying whole rows outweighs the cost of a call for each row. */
const LONG_RUN = 4;

/** The picture being decoded and its reference, in one allocation, and the prediction of one from the other. */
export class PictureStore {
  readonly samples: Uint8ClampedArray;
  current: Picture;
  forward: Picture;
  private readonly view: DataView;

  constructor(readonly geometry: Geometry) {
    const { codedSize } = geometry;
    const quarter = codedSize >> 2;
    const memory = new ArrayBuffer(codedSize * 3);
    const pictureAt = (offset: number) => ({
      offset,
      Y: new Uint8Array(memory, offset, codedSize),
      Cb: new Uint8Array(memory, offset + codedSize, quarter),
      Cr: new Uint8Array(memory, offset + codedSize + quarter, quarter),
    });
    this.samples = new Uint8ClampedArray(memory);
    this.view = new DataView(memory);
    this.current = pictureAt(0);
    this.forward = pictureAt(quarter * 6);
  }

  /** The finished picture becomes the reference. */
  exchange(): void {
    const finished = this.current;
    this.current = this.forward;
    this.forward = finished;
  }

  /** Where a block of the current picture begins in `samples`: 0 to 3 are the luminance quarters, 4 is Cb, 5 Cr. */
  blockOffset(mbRow: number, mbCol: number, block: number): number {
    const { codedWidth, codedSize, halfWidth } = this.geometry;
    const inPicture =
      block < 4
        ? (mbRow * 16 + (block >> 1) * 8) * codedWidth + mbCol * 16 + (block & 1) * 8
        : (codedSize >> 2) * block + (mbRow * halfWidth + mbCol) * 8;
    return this.current.offset + inPicture;
  }

  /** Predicts a macroblock from the reference; the vector is in half pixels. */
  copyMacroblock(mbRow: number, mbCol: number, h: number, v: number): void {
    const { codedWidth, codedSize, halfWidth } = this.geometry;
    const quarter = codedSize >> 2;
    const chromaAt = (mbRow * halfWidth + mbCol) * 8;
    // Halved toward zero.
    const chromaH = (h + (h >>> 31)) >> 1;
    const chromaV = (v + (v >>> 31)) >> 1;
    this.predict(0, codedSize, (mbRow * codedWidth + mbCol) * 16, codedWidth, 16, h, v);
    this.predict(codedSize, quarter, chromaAt, halfWidth, 8, chromaH, chromaV);
    this.predict(codedSize + quarter, quarter, chromaAt, halfWidth, 8, chromaH, chromaV);
  }

  /** Takes the macroblocks from `address` up to `end` from the reference as they are. */
  copySkipped(address: number, end: number): void {
    const { mbWidth, codedWidth, halfWidth } = this.geometry;
    while (address < end) {
      const mbRow = (address / mbWidth) | 0;
      const mbCol = address - mbRow * mbWidth;
      const count = Math.min(end - address, mbWidth - mbCol);
      if (count < LONG_RUN) {
        for (let i = 0; i < count; i++) this.copyMacroblock(mbRow, mbCol + i, 0, 0);
      } else {
        this.copyRows(this.blockOffset(mbRow, mbCol, 0), count * 16, codedWidth, 16);
        this.copyRows(this.blockOffset(mbRow, mbCol, 4), count * 8, halfWidth, 8);
        this.copyRows(this.blockOffset(mbRow, mbCol, 5), count * 8, halfWidth, 8);
      }
      address += count;
    }
  }

  private copyRows(to: number, length: number, stride: number, rows: number): void {
    let from = to - this.current.offset + this.forward.offset;
    for (let row = 0; row < rows; row++, from += stride, to += stride) this.samples.copyWithin(to, from, from + length);
  }

  private predict(plane: number, length: number, at: number, stride: number, size: number, h: number, v: number): void {
    const right = h & 1;
    const down = v & 1 ? stride : 0;
    const start = this.forward.offset + plane;
    const from = start + at + (v >> 1) * stride + (h >> 1);
    const to = this.current.offset + plane + at;
    if (from < start || from + (size - 1) * stride + size + right + down > start + length) {
      this.predictOverEdge(start, start + length, from, to, stride, size, right, down);
    } else if (right === 0) {
      if (down === 0) copyWhole(this.view, from, to, stride, size);
      else copyHalfDown(this.view, from, to, stride, size);
    } else if (down === 0) copyHalfRight(this.view, from, to, stride, size);
    else copyHalfBoth(this.view, from, to, stride, size);
  }

  /** Only a damaged stream points outside the plane; the samples that would need the outside become 0. */
  private predictOverEdge(
    start: number,
    end: number,
    from: number,
    to: number,
    stride: number,
    size: number,
    right: number,
    down: number,
  ): void {
    const { samples } = this;
    for (let row = 0; row < size; row++, from += stride, to += stride) {
      for (let x = 0; x < size; x++) {
        const at = from + x;
        const upper = (samples[at] ?? 0) + (samples[at + right] ?? 0);
        const lower = (samples[at + down] ?? 0) + (samples[at + down + right] ?? 0);
        samples[to + x] = at < start || at + down + right >= end ? 0 : (upper + lower + 2) >> 2;
      }
    }
  }
}
