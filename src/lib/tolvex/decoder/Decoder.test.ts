/*
 * Checks the decoder from three sides: encoded streams, the coefficient code tables, and small
 * streams composed bit by bit. The encoded streams are first compared with stored reference
 * planes, then damaged, cut or shortened and decoded again. Those later runs compare against the
 * decoder's own output for the intact stream, by picture number, so they test recovery and not
 * accuracy. The handwritten streams put a P picture behind one intra picture and look at four
 * samples of the result.
 */
import { readFileSync } from 'node:fs';
import { gunzipSync } from 'node:zlib';
import { describe, expect, it } from 'vitest';
import {
  decodeAll,
  fixturePath,
  identify,
  pictureOffsets,
  REFERENCE_STEP,
  range,
  readStream,
  seededRandom,
} from '../fixtures/fixtures';
import { DCT_COEFF_LONG, DCT_COEFF_SHORT } from './codes';

const lastGroup = (stream: Buffer) => stream.lastIndexOf(Buffer.of(0, 0, 1, 0xb3));

describe('encoded streams', () => {
  it.each(['motion', 'slices', 'finest', 'stuffed', 'skipped', 'matrices', 'bidirectional'])(
    '"%s" matches the reference planes',
    (name) => {
      const reference = gunzipSync(readFileSync(fixturePath(`${name}.yuv.gz`)));
      const pictures = decodeAll(readStream(name)).filter((_, i) => (i + 1) % REFERENCE_STEP === 0);
      // Comparing the total length first catches missing pictures, which the loop below would
      // simply not visit.
      expect(Buffer.concat(pictures).length).toBe(reference.length);
      for (const [number, picture] of pictures.entries()) {
        const errors = Array.from(picture, (sample, i) =>
          Math.abs(sample - reference.readUInt8(number * picture.length + i)),
        );
        const meanSquare = errors.reduce((sum, error) => sum + error * error, 0) / errors.length;
        // 45 dB allows a mean square error of about 2.06, which is 65025 / 10^4.5. Identical
        // planes divide by zero, give Infinity and pass.
        expect(10 * Math.log10(255 ** 2 / meanSquare)).toBeGreaterThanOrEqual(45);
        // A few badly wrong samples hardly move the mean, so the worst one has its own limit.
        expect(Math.max(...errors)).toBeLessThanOrEqual(12);
      }
    },
  );

  it.each(['motion', 'slices'])('"%s" recovers from damage at the next group of pictures', (name) => {
    const stream = readStream(name);
    const originals = decodeAll(stream);
    const [first = 0] = pictureOffsets(stream);
    const random = seededRandom(1);
    for (let round = 0; round < 300; round++) {
      const damaged = Buffer.from(stream);
      // The hits fall between the first picture and the last 0xb3 start code, so the opening
      // sequence header and the whole last group stay intact.
      for (let hits = random(40); hits > 0; hits--) damaged[first + random(lastGroup(stream) - first)] = random(256);
      // Counted from the end, because damage may change how many pictures come out before the last
      // group.
      expect(identify(decodeAll(damaged).slice(-6), originals)).toEqual(range(6, 12));
    }
  });

  it('finds the intra picture straight behind a gap, wherever the gap begins', () => {
    const stream = readStream('slices');
    const originals = decodeAll(stream);
    const [first = 0, , , , , , intra] = pictureOffsets(stream);
    for (const gap of range(first, lastGroup(stream))) {
      // The tail begins at picture 6 itself, without the sequence header ahead of it, so the
      // decoder must go on with the size it already knows.
      const pictures = decodeAll(Buffer.concat([stream.subarray(0, gap), stream.subarray(intra)]));
      expect(identify(pictures.slice(-6), originals), `gap at ${gap}`).toEqual(range(6, 12));
    }
  });

  it('shows every whole picture of a stream that ends anywhere', () => {
    const stream = readStream('slices');
    const originals = decodeAll(stream);
    for (let end = 0; end < stream.length; end += 3) {
      // The last picture begun may be cut short, hence the minus one: three offsets up to `end`
      // give two whole pictures, and no offset gives 0.
      const whole = Math.max(pictureOffsets(stream).filter((offset) => offset <= end).length - 1, 0);
      expect(identify(decodeAll(stream.subarray(0, end)).slice(0, whole), originals)).toEqual(range(0, whole));
    }
  });
});

it('has one coefficient code for every run and level that needs no escape', () => {
  // The index is the run: run 0 reaches level 40, run 1 level 18, and runs 17 to 31 only level 1.
  const highestLevels = [40, 18, 5, 4, 3, 3, 3, ...Array(10).fill(2), ...Array(15).fill(1)];
  const expected = highestLevels.flatMap((highest, run) => range(1, highest + 1).map((level) => run * 256 + level));
  const values = new Set([...DCT_COEFF_SHORT, ...DCT_COEFF_LONG].map((entry) => entry >> 5));
  // The low byte is the level, so this drops values without one, such as the 0 of an unused entry.
  expect([...values].filter((value) => value & 255).sort((a, b) => a - b)).toEqual(expected);
});

describe('streams written by hand, three macroblocks wide', () => {
  /** A start code and the bits behind it, filled up to a whole byte. */
  function unit(code: number, ...fields: string[]): number[] {
    const bytes =
      fields
        .join('')
        .replace(/ /g, '')
        .match(/.{1,8}/g) ?? [];
    return [0, 0, 1, code, ...bytes.map((byte) => Number.parseInt(byte.padEnd(8, '0'), 2))];
  }
  // The size fields 0x030 and 0x010 make 48 x 16 pixels, a single row of macroblocks. The last two
  // bits are 0 and select the default matrices.
  const sequence = [0, 0, 1, 0xb3, 0x03, 0x00, 0x10, 0x13, 0xff, 0xff, 0xe1, 0x58];
  const picture = (type: string, vectors = '') => unit(0, '0000000000', type, '1'.repeat(16), vectors, '0');
  const slice = (...macroblocks: string[]) => unit(1, '00001 0', ...macroblocks);
  /** An even macroblock 16 brighter than the one before. */
  const brighter = `1 1 1110 10000 10 ${'100 10 '.repeat(3)} 00 10 00 10`;
  // From the starting level of 128, the three macroblocks become 144, 160 and 176.
  const intra = [...sequence, ...picture('001'), ...slice(brighter, brighter, brighter)];
  // Address increment 1, a forward vector without coefficients, and two zero differences. The
  // vector before it is therefore kept, not reset.
  const still = '1 001 1 1';
  const P = picture('010', '0 001');

  // The samples of the top row on either side of the two macroblock borders.
  it.each([
    ['a last macroblock within the last byte', [...P, ...slice(still, still, still)], [144, 160, 160, 176]],
    [
      'a vector that points above the picture',
      [...P, ...slice('1 001 1 011', '1 001 1 010', still)],
      [0, 160, 160, 176],
    ],
    [
      'stuffing codes and a skipped macroblock',
      [...P, ...slice(still, '00000001111 011 001 1 1')],
      [144, 160, 160, 176],
    ],
    ['a half-pixel vector', [...P, ...slice('1 001 010 1', still, still)], [152, 160, 168, 176]],
    ['a full-pixel vector', [...picture('010', '1 001'), ...slice('1 001 010 1', still, still)], [160, 160, 176, 176]],
    ['a vector that wraps from 16 to -16', [...P, ...slice(still, '1 001 00000011000 1', still)], [144, 144, 160, 160]],
    [
      'an invalid code, and a slice behind it',
      [...P, ...slice(still, '1 000000 1', still), ...slice('010 001 1 1')],
      [144, 0, 0, 176],
    ],
    ['an address beyond the picture', [...P, ...slice(still, '010 001 1 1')], [144, 0, 0, 0]],
    ['a P picture without a vector range', [...picture('010', '0 000'), ...slice('1 001 010 1')], [144, 160, 160, 176]],
  ])('decodes %s', (_, following, expected) => {
    const last = decodeAll(Uint8Array.from([...intra, ...following])).pop();
    expect([15, 16, 31, 32].map((x) => last?.[x])).toEqual(expected);
  });
});
