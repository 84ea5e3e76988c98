/** A picture's size, and the sizes that follow from rounding it up to whole macroblocks. */
export interface Geometry {
  readonly width: number;
  readonly height: number;
  readonly mbWidth: number;
  readonly mbSize: number;
  /** Row length and sample count of the luminance plane. */
  readonly codedWidth: number;
  readonly codedSize: number;
  /** Row length of the chrominance planes, each a quarter of `codedSize`. */
  readonly halfWidth: number;
}

export interface Planes {
  readonly Y: Uint8Array;
  readonly Cb: Uint8Array;
  readonly Cr: Uint8Array;
}

/** MPEG-1 has twelve bits for each dimension. */
export const isPictureSize = (width: number, height: number): boolean =>
  Math.min(width, height) > 0 && Math.max(width, height) < 4096;

export function geometryOf(width: number, height: number): Geometry {
  const mbWidth = (width + 15) >> 4;
  const mbSize = mbWidth * ((height + 15) >> 4);
  return { width, height, mbWidth, mbSize, codedWidth: mbWidth * 16, codedSize: mbSize * 256, halfWidth: mbWidth * 8 };
}
