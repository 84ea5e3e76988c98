import { BitReader, NOT_FOUND } from '../decoder/BitReader';
import { PICTURE_TYPE_I, START_CODE_BITS, START_PICTURE } from '../decoder/constants';
import { hasPictureType, peekPictureType } from '../decoder/pictureType';

/**
 * Collects the received bytes and cuts them into chunks: from just behind one picture start code up to and
 * including the next.
 */
export class PictureRing {
  waitForIntraFrame = true;
  private readonly ring: BitReader;
  private chunkBegin = 0;

  constructor(capacity: number) {
    this.ring = new BitReader(new Uint8Array(capacity));
    this.clear();
  }

  clear(): void {
    this.ring.writePos = this.ring.index = this.chunkBegin = 0;
  }

  append(data: Uint8Array): void {
    const { ring } = this;
    const capacity = ring.bytes.length;
    if (ring.writePos + data.length > capacity) this.wrap();
    if (ring.writePos + data.length > capacity) {
      // More is pending than the ring can hold. Give it up and start afresh at an intra picture.
      this.clear();
      this.waitForIntraFrame = true;
    }
    const kept = data.length > capacity ? data.subarray(-capacity) : data;
    ring.bytes.set(kept, ring.writePos);
    ring.writePos += kept.length;
  }

  /** Moves behind the next picture start code; false when none has come yet. */
  search(): boolean {
    const { ring } = this;
    if (ring.findStartCode(START_PICTURE) === NOT_FOUND) {
      // The last three bytes may be the beginning of a start code.
      ring.index = Math.max(ring.index, (ring.writePos - 3) * 8);
      return false;
    }
    if (!this.waitForIntraFrame || hasPictureType(ring)) return true;
    ring.rewind(START_CODE_BITS);
    return false;
  }

  /** After a search: an intra picture ends the wait and becomes the first chunk. */
  checkIntra(): void {
    if (peekPictureType(this.ring) !== PICTURE_TYPE_I) return;
    this.waitForIntraFrame = false;
    this.chunkBegin = this.ring.nextByte;
  }

  /** After a search: copies the chunk that the found start code completes. */
  cut(buffer: BitReader): void {
    const end = this.ring.nextByte;
    buffer.bytes.set(this.ring.bytes.subarray(this.chunkBegin, end));
    buffer.writePos = end - this.chunkBegin;
    buffer.index = 0;
    this.chunkBegin = end;
  }

  /** Carries the unfinished chunk and the unsearched bytes to the front, so that nothing is ever split by the wrap. */
  private wrap(): void {
    const { ring } = this;
    const from = this.waitForIntraFrame ? ring.nextByte : this.chunkBegin;
    ring.bytes.copyWithin(0, from, ring.writePos);
    ring.writePos -= from;
    ring.index -= from * 8;
    this.chunkBegin = 0;
  }
}
