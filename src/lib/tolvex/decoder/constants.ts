export const PICTURE_TYPE_I = 1;
export const PICTURE_TYPE_P = 2;

export const START_PICTURE = 0x00;
export const START_SLICE_FIRST = 0x01;
export const START_SLICE_LAST = 0xaf;
export const START_USER_DATA = 0xb2;
export const START_SEQUENCE = 0xb3;
export const START_EXTENSION = 0xb5;
export const START_CODE_BITS = 32;

/** Pictures per second by picture_rate code; the codes from 9 on are reserved. */
export const PICTURE_RATE = [0, 23.976, 24, 25, 29.97, 30, 50, 59.94, 60];
export const DEFAULT_PICTURE_RATE = 30;

/** The raster position of each coefficient, in transmission order. */
// biome-ignore format: an 8 x 8 table
export const ZIG_ZAG = new Uint8Array([
   0,  1,  8, 16,  9,  2,  3, 10,
  17, 24, 32, 25, 18, 11,  4,  5,
  12, 19, 26, 33, 40, 48, 41, 34,
  27, 20, 13,  6,  7, 14, 21, 28,
  35, 42, 49, 56, 57, 50, 43, 36,
  29, 22, 15, 23, 30, 37, 44, 51,
  58, 59, 52, 45, 38, 31, 39, 46,
  53, 60, 61, 54, 47, 55, 62, 63,
]);

// biome-ignore format: an 8 x 8 table
export const DEFAULT_INTRA_QUANT_MATRIX = new Uint8Array([
   8, 16, 19, 22, 26, 27, 29, 34,
  16, 16, 22, 24, 27, 29, 34, 37,
  19, 22, 26, 27, 29, 34, 34, 38,
  22, 22, 26, 27, 29, 34, 37, 40,
  22, 26, 27, 29, 32, 35, 40, 48,
  26, 27, 29, 32, 35, 40, 48, 58,
  26, 27, 29, 34, 38, 46, 56, 69,
  27, 29, 35, 38, 46, 56, 69, 83,
]);

export const DEFAULT_NON_INTRA_QUANT_MATRIX = new Uint8Array(64).fill(16);

const scale = (k: number) => (k === 0 ? 1 : Math.SQRT2 * Math.cos((k * Math.PI) / 16));

/** The inverse transform's scale factors, folded into the dequantisation. */
export const PREMULTIPLIER_MATRIX = Uint8Array.from({ length: 64 }, (_, p) =>
  Math.round(32 * scale(p >> 3) * scale(p & 7)),
);
