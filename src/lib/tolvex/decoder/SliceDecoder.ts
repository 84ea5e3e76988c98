import type { BitReader } from './BitReader';
import { BlockDecoder } from './BlockDecoder';
import {
  CODE_BLOCK_PATTERN,
  FORWARD,
  INTRA,
  MACROBLOCK_ADDRESS_INCREMENT,
  MACROBLOCK_ESCAPE,
  MACROBLOCK_STUFFING,
  MACROBLOCK_TYPE_I,
  MACROBLOCK_TYPE_P,
  MOTION,
  PATTERN,
  QUANT,
} from './codes';
import { INVALID_CODE, readCode } from './codeTable';
import { PICTURE_TYPE_I, PICTURE_TYPE_P } from './constants';
import type { PictureStore } from './PictureStore';

/** Decodes slices and their macroblocks into the store's current picture. */
export class SliceDecoder {
  readonly blocks: BlockDecoder;
  pictureCodingType = 0;
  private fullPelForward = 0;
  private forwardRSize = 0;
  /** The last vector in the stream's units, which predicts the next. */
  private motionFwHPrev = 0;
  private motionFwVPrev = 0;

  constructor(readonly store: PictureStore) {
    this.blocks = new BlockDecoder(store.samples);
  }

  /** False for a picture that is passed over: any but an I picture or a P picture with a vector range. */
  readPictureHeader(buffer: BitReader): boolean {
    buffer.advance(10); // temporal_reference
    this.pictureCodingType = buffer.getBits(3);
    buffer.advance(16); // vbv_delay
    if (this.pictureCodingType !== PICTURE_TYPE_P) return this.pictureCodingType === PICTURE_TYPE_I;
    this.fullPelForward = buffer.getBits(1);
    this.forwardRSize = buffer.getBits(3) - 1;
    return this.forwardRSize >= 0;
  }

  /** `slice` is the vertical position. False when the slice was abandoned at an invalid code or address. */
  decodeSlice(buffer: BitReader, slice: number): boolean {
    const { mbWidth, mbSize } = this.store.geometry;
    this.resetVectors();
    this.blocks.resetPredictors();
    this.blocks.quantizerScale = buffer.getBits(5);
    while (buffer.getBits(1)) buffer.advance(8); // extra_information_slice

    let address = (slice - 1) * mbWidth - 1;
    let sliceBegin = true;
    do {
      const increment = readAddressIncrement(buffer);
      if (increment === INVALID_CODE || address + increment >= mbSize) return false;
      if (increment > 1 && !sliceBegin) {
        this.resetVectors();
        this.blocks.resetPredictors();
        this.store.copySkipped(address + 1, address + increment);
      }
      sliceBegin = false;
      address += increment;
      const mbRow = (address / mbWidth) | 0;
      if (!this.decodeMacroblock(buffer, mbRow, address - mbRow * mbWidth)) return false;
      // No macroblock begins with 23 zeros: they are stuffing, a start code or the end of the data.
    } while (buffer.nextBits(23) !== 0);
    return true;
  }

  private decodeMacroblock(buffer: BitReader, mbRow: number, mbCol: number): boolean {
    const { blocks, store } = this;
    const type = readCode(buffer, this.pictureCodingType === PICTURE_TYPE_I ? MACROBLOCK_TYPE_I : MACROBLOCK_TYPE_P);
    if (type === INVALID_CODE) return false;
    if (type & QUANT) blocks.quantizerScale = buffer.getBits(5);
    if (!(type & FORWARD)) this.resetVectors();
    else if (!this.decodeMotionVectors(buffer)) return false;

    const bIntra = (type & INTRA) !== 0;
    let pattern = 63;
    if (!bIntra) {
      blocks.resetPredictors();
      const h = this.motionFwHPrev << this.fullPelForward;
      const v = this.motionFwVPrev << this.fullPelForward;
      store.copyMacroblock(mbRow, mbCol, h, v);
      if (!(type & PATTERN)) return true;
      pattern = readCode(buffer, CODE_BLOCK_PATTERN);
      if (pattern === INVALID_CODE) return false;
    }

    const { codedWidth, halfWidth } = store.geometry;
    // Block 0 has the highest of the six bits.
    while (pattern !== 0) {
      const block = Math.clz32(pattern) - 26;
      pattern ^= 32 >> block;
      const at = store.blockOffset(mbRow, mbCol, block);
      if (!blocks.decodeBlock(buffer, block, bIntra, at, block < 4 ? codedWidth : halfWidth)) return false;
    }
    return true;
  }

  private decodeMotionVectors(buffer: BitReader): boolean {
    this.motionFwHPrev = this.readVector(buffer, this.motionFwHPrev);
    this.motionFwVPrev = this.readVector(buffer, this.motionFwVPrev);
    return this.motionFwHPrev !== INVALID_CODE && this.motionFwVPrev !== INVALID_CODE;
  }

  private readVector(buffer: BitReader, predictor: number): number {
    const rSize = this.forwardRSize;
    let difference = readCode(buffer, MOTION);
    if (difference === INVALID_CODE) return INVALID_CODE;
    if (difference !== 0 && rSize > 0) {
      const magnitude = ((Math.abs(difference) - 1) << rSize) + buffer.getBits(rSize) + 1;
      difference = difference < 0 ? -magnitude : magnitude;
    }
    // The vector wraps round as a signed number of 5 + rSize bits.
    return ((predictor + difference) << (27 - rSize)) >> (27 - rSize);
  }

  private resetVectors(): void {
    this.motionFwHPrev = 0;
    this.motionFwVPrev = 0;
  }
}

function readAddressIncrement(buffer: BitReader): number {
  let escaped = 0;
  for (;;) {
    const code = readCode(buffer, MACROBLOCK_ADDRESS_INCREMENT);
    if (code === INVALID_CODE) return INVALID_CODE;
    if (code === MACROBLOCK_ESCAPE) escaped += 33;
    else if (code !== MACROBLOCK_STUFFING) return escaped + code;
  }
}
