// A scaled Arai-Agui-Nakajima inverse transform in integers. The factors are 256 times sqrt 2 (362),
// 2 cos(pi/8) (473) and 2 sin(pi/8) (196). Both passes spell the 8-point step out: it is the decoder's hottest code.

const round = (x: number) => (x + 128) >> 8;

/**
 * Transforms premultiplied coefficients into 8 x 8 samples, which replace those in the plane or, with `bAdd`, are
 * added to them. Leaves `block` all zero.
 */
export function IDCT(block: Int32Array, plane: Uint8ClampedArray, at: number, stride: number, bAdd: boolean): void {
  // The columns must go first: they are transformed in place at full scale, and the row pass then
  // consumes the block.
  transformColumns(block);
  transformRows(block, plane, at, stride, bAdd);
}

/** The same for a block that holds coefficient 0 alone, which gives one value throughout. */
export function flatIDCT(block: Int32Array, plane: Uint8ClampedArray, at: number, stride: number, bAdd: boolean): void {
  // Equals the full transform, where a lone coefficient 0 passes through both passes unchanged
  // until the final rounding: 4096 gives 16 everywhere.
  const value = round(block[0] ?? 0);
  block[0] = 0;
  for (let row = 0; row < 8; row++, at += stride) {
    // `value` may be negative or push the sum past 255; the clamped array limits it on storing, so
    // 250 + 16 becomes 255.
    if (bAdd) for (let x = at; x < at + 8; x++) plane[x] = (plane[x] ?? 0) + value;
    else for (let x = at; x < at + 8; x++) plane[x] = value;
  }
}

function transformColumns(block: Int32Array): void {
  for (let i = 0; i < 8; i++) {
    const x0 = block[i] ?? 0;
    const x1 = block[i + 8] ?? 0;
    const x2 = block[i + 16] ?? 0;
    const x3 = block[i + 24] ?? 0;
    const x4 = block[i + 32] ?? 0;
    const x5 = block[i + 40] ?? 0;
    const x6 = block[i + 48] ?? 0;
    const x7 = block[i + 56] ?? 0;
    // A column of zeros transforms to zeros, so skipping it changes nothing.
    if ((x0 | x1 | x2 | x3 | x4 | x5 | x6 | x7) === 0) continue;

    // The odd inputs give o, a, b and c, the even ones s, t, e and f. For x1 = 256 alone, o = 256,
    // a = 473 - 256 = 217, b = 217 - 362 = -145 and c = 196.
    const p = (x1 + x7) | 0;
    const q = (x3 + x5) | 0;
    const o = (p + q) | 0;
    const m = (x1 - x7) | 0;
    const d = (x5 - x3) | 0;
    const e = (x2 + x6) | 0;
    const a = (round(Math.imul(473, m) - Math.imul(196, d)) - o) | 0;
    const b = (a - round(Math.imul(362, p - q))) | 0;
    const c = round(Math.imul(473, d) + Math.imul(196, m));
    const s = (x0 + x4) | 0;
    const t = (x0 - x4) | 0;
    const f = (round(Math.imul(362, x2 - x6)) - e) | 0;
    // Outputs mirrored about the middle share their even part and take the odd part with opposite
    // signs. The example above gives 256, 217, 145, 51, -51, -145, -217, -256.
    block[i] = s + e + o;
    block[i + 8] = t + f + a;
    block[i + 16] = t - f - b;
    block[i + 24] = s - e + b + c;
    block[i + 32] = s - e - b - c;
    block[i + 40] = t - f + b;
    block[i + 48] = t + f - a;
    block[i + 56] = s + e - o;
  }
}

function transformRows(block: Int32Array, plane: Uint8ClampedArray, at: number, stride: number, bAdd: boolean): void {
  for (let i = 0; i < 64; i += 8, at += stride) {
    const x0 = block[i] ?? 0;
    const x1 = block[i + 1] ?? 0;
    const x2 = block[i + 2] ?? 0;
    const x3 = block[i + 3] ?? 0;
    const x4 = block[i + 4] ?? 0;
    const x5 = block[i + 5] ?? 0;
    const x6 = block[i + 6] ?? 0;
    const x7 = block[i + 7] ?? 0;
    // Cleared only after all eight values are held in locals; this is what leaves the block zero
    // for its next use.
    block[i] = block[i + 1] = block[i + 2] = block[i + 3] = 0;
    block[i + 4] = block[i + 5] = block[i + 6] = block[i + 7] = 0;

    // The same step as for the columns, so a change to one belongs in the other too.
    const p = (x1 + x7) | 0;
    const q = (x3 + x5) | 0;
    const o = (p + q) | 0;
    const m = (x1 - x7) | 0;
    const d = (x5 - x3) | 0;
    const e = (x2 + x6) | 0;
    const a = (round(Math.imul(473, m) - Math.imul(196, d)) - o) | 0;
    const b = (a - round(Math.imul(362, p - q))) | 0;
    const c = round(Math.imul(473, d) + Math.imul(196, m));
    const s = (x0 + x4) | 0;
    const t = (x0 - x4) | 0;
    const f = (round(Math.imul(362, x2 - x6)) - e) | 0;
    // Only here is the factor of 256 removed. The residual is rounded before the old sample is
    // added, and clamping applies to the sum. A row of zeros is not skipped, since without `bAdd`
    // it must still overwrite the plane.
    plane[at] = round(s + e + o) + (bAdd ? (plane[at] ?? 0) : 0);
    plane[at + 1] = round(t + f + a) + (bAdd ? (plane[at + 1] ?? 0) : 0);
    plane[at + 2] = round(t - f - b) + (bAdd ? (plane[at + 2] ?? 0) : 0);
    plane[at + 3] = round(s - e + b + c) + (bAdd ? (plane[at + 3] ?? 0) : 0);
    plane[at + 4] = round(s - e - b - c) + (bAdd ? (plane[at + 4] ?? 0) : 0);
    plane[at + 5] = round(t - f + b) + (bAdd ? (plane[at + 5] ?? 0) : 0);
    plane[at + 6] = round(t + f - a) + (bAdd ? (plane[at + 6] ?? 0) : 0);
    plane[at + 7] = round(s + e - o) + (bAdd ? (plane[at + 7] ?? 0) : 0);
  }
}
