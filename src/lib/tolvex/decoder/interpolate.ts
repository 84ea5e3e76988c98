// Copies of a square block at whole and half sample positions. Each works on four samples at once,
// masking the word so that no carry crosses from one sample into the next.

const average = (a: number, b: number) => ((a | b) - (((a ^ b) >>> 1) & 0x7f7f7f7f)) | 0;

export function copyWhole(view: DataView, from: number, to: number, stride: number, size: number): void {
  for (let row = 0; row < size; row++, from += stride, to += stride) {
    view.setInt32(to, view.getInt32(from, true), true);
    view.setInt32(to + 4, view.getInt32(from + 4, true), true);
    if (size === 8) continue;
    view.setInt32(to + 8, view.getInt32(from + 8, true), true);
    view.setInt32(to + 12, view.getInt32(from + 12, true), true);
  }
}

export function copyHalfRight(view: DataView, from: number, to: number, stride: number, size: number): void {
  for (let row = 0; row < size; row++, from += stride, to += stride) {
    for (let x = 0; x < size; x += 8) {
      const at = from + x;
      view.setInt32(to + x, average(view.getInt32(at, true), view.getInt32(at + 1, true)), true);
      view.setInt32(to + x + 4, average(view.getInt32(at + 4, true), view.getInt32(at + 5, true)), true);
    }
  }
}

export function copyHalfDown(view: DataView, from: number, to: number, stride: number, size: number): void {
  for (let x = 0; x < size; x += 8) {
    let source = from + x;
    let left = view.getInt32(source, true);
    let right = view.getInt32(source + 4, true);
    for (let row = 0, target = to + x; row < size; row++, target += stride) {
      source += stride;
      const leftBelow = view.getInt32(source, true);
      const rightBelow = view.getInt32(source + 4, true);
      view.setInt32(target, average(left, leftBelow), true);
      view.setInt32(target + 4, average(right, rightBelow), true);
      left = leftBelow;
      right = rightBelow;
    }
  }
}

// The sum of four samples is taken in two parts, the two low bits and the six high bits, so that each fits its byte.
const lowSum = (a: number, b: number) => (a & 0x03030303) + (b & 0x03030303);
const highSum = (a: number, b: number) => ((a >>> 2) & 0x3f3f3f3f) + ((b >>> 2) & 0x3f3f3f3f);

export function copyHalfBoth(view: DataView, from: number, to: number, stride: number, size: number): void {
  for (let x = 0; x < size; x += 4) {
    let source = from + x;
    const a = view.getInt32(source, true);
    const b = view.getInt32(source + 1, true);
    let low = lowSum(a, b);
    let high = highSum(a, b);
    for (let row = 0, target = to + x; row < size; row++, target += stride) {
      source += stride;
      const c = view.getInt32(source, true);
      const d = view.getInt32(source + 1, true);
      const lowBelow = lowSum(c, d);
      const highBelow = highSum(c, d);
      view.setInt32(target, (high + highBelow + (((low + lowBelow + 0x02020202) >>> 2) & 0x03030303)) | 0, true);
      low = lowBelow;
      high = highBelow;
    }
  }
}
