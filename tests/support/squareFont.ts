const EM = 1000;
/** What the larger characters cover in Noto Sans. */
const [left, bottom, right, top] = [50, -90, 950, 850];

/** 16-bit numbers, filled up to a multiple of four bytes. */
const Table = (...values: number[]) =>
  Buffer.from(Uint16Array.from(values.length % 2 ? [...values, 0] : values).buffer).swap16();
const zeros = (count: number) => Array<number>(count).fill(0);

/**
 * A TrueType font that draws every character from U+3000 on as the same square, so all Chinese, Japanese and Korean
 * ones. No font sets them wider, and the real ones would take megabytes.
 */
export function SquareFont(): Buffer {
  const [width, height] = [right - left, top - bottom];
  const square = Table(1, left, bottom, right, top, 3, 0, 0x101, 0x101, left, width, 0, -width, bottom, 0, height, 0);
  // Browsers insist on every one of these tables, but not on what stands as 0 here.
  const tables = {
    'OS/2': Table(...zeros(39)),
    cmap: Table(0, 1, 3, 10, 0, 12, 13, 0, 0, 28, 0, 0, 0, 1, 0, 0x3000, 0, 0xfffd, 0, 1),
    glyf: square,
    head: Table(1, 0, 1, 0, 0, 0, 0x5f0f, 0x3cf5, 0, EM, ...zeros(17)),
    hhea: Table(1, 0, 880, -120, ...zeros(13), 1),
    hmtx: Table(EM, left, left),
    loca: Table(0, 0, square.length / 2),
    maxp: Table(1, 0, 2, 4, 1, ...zeros(11)),
    name: Table(0, 0, 6),
    post: Table(3, ...zeros(15)),
  };
  const entries = Object.entries(tables);
  let offset = 12 + 16 * entries.length;
  const directory = entries.map(([tag, { length }]) => {
    offset += length;
    return Buffer.concat([Buffer.from(tag), Table(0, 0, 0, offset - length, 0, length)]);
  });
  return Buffer.concat([Table(1, 0, entries.length, 0, 0, 0), ...directory, ...Object.values(tables)]);
}
