import type { BitReader } from './BitReader';
import {
  DCT_COEFF_FIRST,
  DCT_COEFF_LONG,
  DCT_COEFF_SHORT,
  DCT_DC_SIZE_CHROMINANCE,
  DCT_DC_SIZE_LUMINANCE,
  DCT_ESCAPE,
  END_OF_BLOCK,
} from './codes';
import { INVALID_CODE, readCode } from './codeTable';
import { DEFAULT_INTRA_QUANT_MATRIX, DEFAULT_NON_INTRA_QUANT_MATRIX, PREMULTIPLIER_MATRIX, ZIG_ZAG } from './constants';
import { flatIDCT, IDCT } from './IDCT';

/** Reads a block's coefficients and turns them into samples. */
export class BlockDecoder {
  readonly intraQuantMatrix = DEFAULT_INTRA_QUANT_MATRIX.slice();
  readonly nonIntraQuantMatrix = DEFAULT_NON_INTRA_QUANT_MATRIX.slice();
  quantizerScale = 1;
  /** For Y, Cb and Cr. */
  private readonly dcPredictors = new Int32Array(3);
  /** Premultiplied coefficients in raster order; all zero between blocks. */
  private readonly blockData = new Int32Array(64);

  constructor(private readonly samples: Uint8ClampedArray) {}

  resetPredictors(): void {
    this.dcPredictors[0] = this.dcPredictors[1] = this.dcPredictors[2] = 128;
  }

  /** False at an invalid code, and then nothing is written. */
  decodeBlock(buffer: BitReader, block: number, bIntra: boolean, at: number, stride: number): boolean {
    if (bIntra && !this.readDC(buffer, block)) return false;
    const end = this.readCoefficients(buffer, bIntra);
    if (end === INVALID_CODE) {
      this.blockData.fill(0);
      return false;
    }
    if (end === 1) flatIDCT(this.blockData, this.samples, at, stride, !bIntra);
    else IDCT(this.blockData, this.samples, at, stride, !bIntra);
    return true;
  }

  private readDC(buffer: BitReader, block: number): boolean {
    const component = Math.max(block - 3, 0);
    const size = readCode(buffer, component === 0 ? DCT_DC_SIZE_LUMINANCE : DCT_DC_SIZE_CHROMINANCE);
    if (size === INVALID_CODE) return false;
    let dc = this.dcPredictors[component] ?? 0;
    if (size > 0) {
      const bits = buffer.getBits(size);
      dc += bits >> (size - 1) ? bits : bits + 1 - (1 << size);
    }
    this.dcPredictors[component] = dc;
    // Times 8 for the DC step, times 32 for the premultiplier.
    this.blockData[0] = dc << 8;
    return true;
  }

  /** Returns the scan position behind the last coefficient, or INVALID_CODE. */
  private readCoefficients(buffer: BitReader, bIntra: boolean): number {
    const { blockData, quantizerScale } = this;
    const matrix = bIntra ? this.intraQuantMatrix : this.nonIntraQuantMatrix;
    const bias = bIntra ? 0 : 1;
    let n = bIntra ? 1 : 0;
    let index = buffer.index;

    for (;;) {
      const word = buffer.wordAt(index);
      let entry = (word >>> 25 === 0 ? DCT_COEFF_LONG[word >>> 16] : DCT_COEFF_SHORT[word >>> 22]) ?? 0;
      if (n === 0 && word < 0) entry = DCT_COEFF_FIRST;
      const length = entry & 31;
      const code = entry >> 5;
      let level = code & 255;
      // 0 for a positive level and -1 for a negative one, so that applying it takes no branch.
      let sign = 0;

      if (level !== 0) {
        n += code >> 8;
        sign = (word << length) >> 31;
        index += length + 1;
      } else if (code === END_OF_BLOCK) {
        index += length;
        break;
      } else if (code === DCT_ESCAPE) {
        // Six bits of code, six of run, and a signed byte; 0 and -128 announce a second byte.
        n += (word >>> 20) & 63;
        level = (word << 12) >> 24;
        index += 20;
        if ((level & 127) === 0) {
          level = level * 2 + (buffer.wordAt(index) >>> 24);
          index += 8;
          if (level === 0) return INVALID_CODE;
        }
        sign = level >> 31;
        level = (level ^ sign) - sign;
      } else return INVALID_CODE;

      if (n > 63) break;
      const position = ZIG_ZAG[n++] ?? 0;
      let magnitude = Math.imul((level * 2 + bias) * quantizerScale, matrix[position] ?? 0) >> 4;
      // Mismatch control: even values move one step toward zero.
      if (magnitude !== 0) magnitude = (magnitude - 1) | 1;
      if (magnitude > 2047) magnitude = 2047 - sign;
      blockData[position] = Math.imul((magnitude ^ sign) - sign, PREMULTIPLIER_MATRIX[position] ?? 0);
    }

    buffer.index = index;
    return n;
  }
}
