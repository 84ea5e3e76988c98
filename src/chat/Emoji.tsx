/*
 * Draws the chat's emoji as inline SVG, without image files. Small helpers build path strings,
 * which are gathered into named eyes and mouths; each drawing is a list of such strokes, mostly a
 * face with one of each. Emoji picks a drawing by its number and paints the strokes in order, so
 * later ones cover earlier ones.
 */
import { Circles } from '../art/pips';

/** A path on a 32 x 32 grid: filled with a colour, or drawn as a line of that width. */
type Stroke = readonly [path: string, colour?: string, width?: number];

const INK = '#4a2c0a';
const RED = '#e5383f';
const WATER = '#55b4f5';
const GOLD = '#f6b21b';
const GREEN = '#2fb573';
const WHITE = '#fff';

/**
 * The width is what makes a stroke an outline. Entries without one, like those from Disc, are
 * filled.
 */
const Line = (path: string, colour = INK, width = 1.7): Stroke => [path, colour, width];
const Disc = (x: number, y: number, r: number) => Circles([[x, y]], r);
/**
 * Repeats a shape at x = 11 and x = 21, five units to each side of the middle of the 32-unit grid.
 */
const Both = (Draw: (x: number) => string) => Draw(11) + Draw(21);
/**
 * The point is at (x, y), and the drop reaches three units to each side and nine down. Drop(28.5,
 * 14) therefore ends at 31.5 across, just inside the grid.
 */
const Drop = (x: number, y: number): Stroke => [`M${x} ${y}q3 4.5 3 6a3 3 0 0 1-6 0q0-1.5 3-6`, WATER];
/**
 * The second path is a shadow along the lower edge. Its colour ends in the alpha value 33, about
 * 20 percent, so it darkens any face colour. A face must come first in its drawing, or it would
 * cover the features.
 */
const Face = (colour = '#ffcf40'): Stroke[] => [
  [Disc(16, 16.5, 14.5), colour],
  ['M1.6 18a14.5 14.5 0 0 0 28.8 0 15.3 15.3 0 0 1-28.8 0', '#b4550033'],
];

/**
 * It has no colour of its own, so Emoji fills it with INK.
 */
const dots: Stroke = [Both((x) => Disc(x, 13.5, 1.9))];
/**
 * With `satisfies` the entries are checked as strokes while the names stay known to the compiler,
 * so a misspelt one is an error. In `wide` and `coins` the larger disc comes first, because the
 * detail is painted on top of it.
 */
const eyes = {
  dots: [dots],
  happy: [Line(Both((x) => `M${x - 3} 14.5q3-4.5 6 0`))],
  shut: [Line(Both((x) => `M${x - 3} 14q3 3 6 0`))],
  wink: [[Disc(11, 13.5, 1.9)], Line('M18 14q3-3 6 0')],
  squint: [Line('M8 10.5l5 3-5 2.5M24 10.5l-5 3 5 2.5')],
  crossed: [Line(Both((x) => `M${x - 2.2} 11l4.4 4.4m0-4.4-4.4 4.4`))],
  angry: [dots, Line('M7.5 9l6 2.8M24.5 9l-6 2.8')],
  worried: [dots, Line('M7.5 10.5 12.5 8M24.5 10.5 19.5 8')],
  aside: [[Both((x) => Disc(x + 1.5, 14, 1.7))], Line(Both((x) => `M${x - 3} 12.3h6`))],
  wide: [[Both((x) => Disc(x, 13, 4)), WHITE], [Both((x) => Disc(x, 13, 1.7))]],
  hearts: [[Both((x) => `M${x} 17.5c-8-5-3-11 0-6.5 3-4.5 8 1.5 0 6.5`), RED]],
  stars: [[Both((x) => `M${x} 8l1.5 3.2 3.4.4-2.5 2.4.6 3.4-3-1.7-3 1.7.6-3.4-2.5-2.4 3.4-.4z`), RED]],
  coins: [
    [Both((x) => Disc(x, 13, 4.2)), '#1d9a5c'],
    [Both((x) => `M${x - 1.4} 11.6h2.8v2.8h-2.8z`), WHITE],
  ],
  shades: [['M3 10h26v2l-2 .8q-.3 5.2-5 5.2t-5-5h-2q-.3 5-5 5t-5-5.2L3 12z', '#16181d']],
} satisfies Record<string, Stroke[]>;

/**
 * Stands apart from `mouths` because `laugh` builds on it, and an object literal can't refer to
 * its own entries.
 */
const grin: Stroke[] = [['M8 19h16a8 8 0 0 1-16 0'], ['M9.5 20h13l-.8 2.2H10.3z', WHITE]];
/**
 * The frame of `teeth` is made of two lines on the same path: white 4.3 wide over ink 6.5 wide
 * leaves an edge of 1.1 above and below. The thin uprights then divide the white.
 */
const mouths = {
  smile: [Line('M10 20.5q6 6 12 0')],
  grin,
  laugh: [...grin, ['M12 25.5q4-3.5 8 0-4 2.5-8 0', '#f0707a']],
  tongue: [['M12.5 22h7v3a3.5 3.5 0 0 1-7 0z', '#f0586a'], Line('M9.5 20.5q6.5 3.5 13 0')],
  smirk: [Line('M12 23q6 1.5 10-2.5')],
  kiss: [Line('M15 19.5q5 1.5 1 3 4 1.5-1 3')],
  flat: [Line('M11 22.5h10')],
  wavy: [Line('M9.5 23q1.6-2.5 3.25 0t3.25 0 3.25 0 3.25 0')],
  frown: [Line('M11 24q5-5 10 0')],
  wail: [['M11 26a5 6 0 0 1 10 0z']],
  round: [[Disc(16, 23, 3)]],
  teeth: [Line('M11 22.5h10', INK, 6.5), Line('M11 22.5h10', WHITE, 4.3), Line('M13 20v5M16 20v5M19 20v5', INK, 0.7)],
} satisfies Record<string, Stroke[]>;

const blush: Stroke = [Disc(7, 19, 2.6) + Disc(25, 19, 2.6), '#ff6b6b80'];

/**
 * The position is the emoji's number less one, and chat records carry that number. A new drawing
 * therefore belongs at the end; one put in between would change what the later numbers show.
 */
const drawings: Stroke[][] = [
  [...Face(), ...eyes.dots, ...mouths.smile],
  [...Face(), ...eyes.dots, ...mouths.grin],
  [...Face(), ...eyes.squint, ...mouths.laugh],
  [...Face(), ...eyes.happy, ...mouths.laugh, Drop(3.5, 14), Drop(28.5, 14)],
  [...Face(), ...eyes.wink, ...mouths.smile],
  [...Face(), blush, ...eyes.happy, ...mouths.smile],
  [...Face(), ...eyes.hearts, ...mouths.grin],
  [...Face(), ...eyes.wink, ...mouths.kiss, ['M26 27c-8-5-3-11 0-6.5 3-4.5 8 1.5 0 6.5', RED]],
  [...Face(), ...eyes.wink, ...mouths.tongue],
  [...Face(), ...eyes.shades, ...mouths.smirk],
  [...Face(), ...eyes.stars, ...mouths.laugh],
  [...Face(), ...eyes.coins, ...mouths.tongue],
  [...Face(), ...eyes.happy, ...mouths.smile, Line('M6 4a10 2.7 0 1 0 20 0A10 2.7 0 1 0 6 4', WATER, 2)],
  [...Face(), ...eyes.aside, ...mouths.smirk],
  [...Face(), ...eyes.aside, ...mouths.flat],
  [...Face(), ...eyes.wide, ...mouths.round],
  [...Face(), ...eyes.dots, ...mouths.teeth],
  [...Face(), ...eyes.worried, ...mouths.wavy, Drop(27, 3)],
  [...Face(), ...eyes.worried, ...mouths.frown, Drop(8, 16)],
  [...Face(), Line('M9.5 16v11M22.5 16v11', WATER, 3.6), ...eyes.shut, ...mouths.wail],
  [...Face('#f4694e'), ...eyes.angry, ...mouths.frown],
  [...Face(), ...eyes.crossed, ...mouths.round],
  [...Face('#9fd067'), ...eyes.squint, ...mouths.wavy],
  [...Face(), ...eyes.shut, [Disc(16, 23, 2)], Line('M23 2h7l-7 7h7', '#4d94ff', 2)],
  [['M16 29C-8 14 7-4 16 8 25-4 40 14 16 29', RED], Line('M6.5 12q.5-3.5 4-4', '#fff9', 2)],
  [
    ['M10 14q5-4 5.5-11 5.5-.5 3.5 9h8q3.5 1 2.5 4l-2.5 10q-1 3-4 3H10z', '#ffcf40'],
    ['M2.5 13.5h6v16h-6z', '#4d94ff'],
  ],
  [
    Line('M16 15q0 10 6 15', '#1d7a4a', 2.2),
    [
      'M16 15C4 4 12-1 16 4c4-5 12 0 0 11C28 3 33 11 28 15c5 4 0 12-12 0 12 11 4 16 0 11-4 5-12 0 0-11C4 27-1 19 4 15-1 11 4 3 16 15',
      GREEN,
    ],
  ],
  [['M2 9l7.5 7L16 5l6.5 11L30 9l-3 18H5z', GOLD], [Disc(16, 20, 2.6), RED], Line('M6 27h20', '#c47f0c', 2.6)],
];

export const emojiCount = drawings.length;

/** Emoji number 1 to 28, 1em across. Any other number gives an empty place. */
export function Emoji({ number }: { number: number }) {
  // For a number without a drawing, such as 0, 29 or NaN, the lookup gives undefined and the svg
  // stays empty but still takes up its space.
  return (
    <svg class={['emoji_icon', `emoji${number}`]} viewBox="0 0 32 32" aria-hidden="true">
      {drawings[number - 1]?.map(([path, colour = INK, width]) =>
        width ? <path d={path} fill="none" stroke={colour} stroke-width={width} /> : <path d={path} fill={colour} />,
      )}
    </svg>
  );
}
