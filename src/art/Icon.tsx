/*
 * Holds the program's line icons as SVG path data and draws one of them by name. Small helpers
 * write circles and rounded boxes as path text, so that an icon with several parts is still one
 * string for a single path element. Shapes that recur are built once as constants and joined into
 * the table of icons. The table's keys become the type of the names, which ties what a caller may
 * ask for to what can be drawn.
 */
import type { ClassValue } from '../common/jsx';
import { Circles } from './pips';

/**
 * The text starts with an absolute M, so it can be joined to the end of another path. It leaves
 * the pen at the circle's left edge, therefore whatever follows it has to start with its own M as
 * well.
 */
const Ring = (x: number, y: number, r: number) => Circles([[x, y]], r);
const Dot = (x: number, y: number) => Ring(x, y, 0.5);
/**
 * A box with its top left corner at x, y and corners rounded by r. Keep r to at most half of the
 * shorter side, or a straight run turns negative and the outline crosses itself; this is why the
 * narrow boxes pass a smaller r than the default.
 */
const Box = (x: number, y: number, width: number, height: number, r = 2) => {
  // The straight runs are what the two corners leave of a side: a box of 18 x 16 with r = 2 has
  // runs of 14 and 12. The sweep flag of 1 bends the arcs outwards for a clockwise outline.
  const [w, h, arc] = [width - 2 * r, height - 2 * r, `a${r} ${r} 0 0 1`];
  // Runs clockwise from the left end of the top edge. Box(3, 4, 18, 16) starts at 5, 4, goes 14
  // right, rounds to 21, 6, goes 12 down, and so on back to the start.
  return `M${x + r} ${y}h${w}${arc} ${r} ${r}v${h}${arc} ${-r} ${r}h${-w}${arc} ${-r} ${-r}v${-h}${arc} ${r} ${-r}z`;
};

/**
 * Reaches from 3 to 21, which leaves a margin of 3 on every side of the grid.
 */
const disc = Ring(12, 12, 9);
const lens = `${Ring(10.5, 10.5, 6.5)}M15.5 15.5l5 5`;
/**
 * Ends at x = 11.5, so that the waves of one icon and the cross of the other have room on the
 * right.
 */
const speaker = 'M3 9.5v5h3.5L11.5 19V5l-5 4.5z';
/**
 * The lens starts at x = 15.5, the right side of the box, and needs no closing line because that
 * side closes it.
 */
const camcorder = `${Box(2.5, 6, 13, 12)}M15.5 10.5l6-3.5v10l-6-3.5`;
/**
 * The t and T commands mirror the control point before them, so half of each lid is enough: the
 * upper one bends towards 6, 5 and then by itself towards 18, 5. Moving one control point
 * therefore changes both halves of its lid.
 */
const eye = `M2 12q4-7 10-7t10 7q-4 7-10 7T2 12z${Ring(12, 12, 3)}`;
const slash = 'M3.5 3.5l17 17';

/** Strokes on a 24 x 24 grid. */
const icons = {
  close: 'M6 6l12 12M18 6 6 18',
  back: 'M15 5l-7 7 7 7',
  forward: 'M9 5l7 7-7 7',
  first: 'M18 5l-7 7 7 7M6 5v14',
  last: 'M6 5l7 7-7 7M18 5v14',
  up: 'M5 15l7-7 7 7',
  down: 'M5 9l7 7 7-7',
  menu: 'M4 6h16M4 12h16M4 18h16',
  home: 'M3 11.5 12 3.5l9 8M5.5 9.5v11H10v-6h4v6h4.5v-11',
  exit: 'M14 4h4a2 2 0 0 1 2 2v12a2 2 0 0 1-2 2h-4M8 8l-4 4 4 4M4 12h11',
  logout: 'M12 3v9M7 6.2a8 8 0 1 0 10 0',
  user: `${Ring(12, 8, 4)}M4.5 20.5c.5-8 14.5-8 15 0`,
  users: `${Ring(9, 8, 3.5)}M2.5 20c.5-7 12.5-7 13 0M16 4.7a3.5 3.5 0 0 1 0 6.6M18 15q3.3 1.2 3.5 5`,
  star: 'M12 3l2.8 5.9 6.4.9-4.7 4.4 1.2 6.4L12 17.5l-5.7 3.1 1.2-6.4-4.7-4.4 6.4-.9z',
  heart: 'M12 20.5C-3 11 5.5 0 12 7.5 18.5 0 27 11 12 20.5z',
  trophy: 'M7 4h10v5a5 5 0 0 1-10 0zM7 6H3.5q0 5 4 5.5M17 6h3.5q0 5-4 5.5M12 14v6M8 20h8',
  crown: 'M5 16.5 3 7l5 4 4-6.5 4 6.5 5-4-2 9.5zM5.5 20h13',
  report: `${Box(4.5, 3, 15, 18)}M8.5 17v-4M12 17V8M15.5 17v-6`,
  rules: 'M12 6.5Q8 3.5 3 5v13.5q5-1.5 9 1.5 4-3 9-1.5V5q-5-1.5-9 1.5V20',
  sound: `${speaker}M15 9q2.5 3 0 6M18 6q5 6 0 12`,
  mute: `${speaker}M16 9.5l5 5M21 9.5l-5 5`,
  music: `M9 18V6l11-2.5V16M9 10l11-2.5${Ring(6.5, 18, 2.5)}${Ring(17.5, 16, 2.5)}`,
  chip: `${disc}${Ring(12, 12, 4.5)}M12 3v4.5M12 21v-4.5M4.2 7.5l3.9 2.3M19.8 16.5l-3.9-2.3M4.2 16.5l3.9-2.3M19.8 7.5l-3.9 2.3`,
  lock: `${Box(5, 10.5, 14, 10)}M8 10.5v-3a4 4 0 0 1 8 0v3M12 14.5v2`,
  key: `${Ring(8, 16, 4.5)}M11.2 12.8 20 4M17.5 6.5l3 3M14.5 9.5l2 2`,
  globe: `${disc}M3 12h18M12 3c-5.5 5-5.5 13 0 18 5.5-5 5.5-13 0-18`,
  signal: 'M5 20v-3M9.7 20v-7M14.3 20V9M19 20V4',
  wifi: `M3 8.7q9-8 18 0M6.2 12.2q5.8-5 11.6 0M9.4 15.7q2.6-2.2 5.2 0${Dot(12, 19)}`,
  video: camcorder,
  'zoom-in': `${lens}M8 10.5h5M10.5 8v5`,
  fullscreen: 'M4 9V4h5M15 4h5v5M20 15v5h-5M9 20H4v-5',
  layout: `${Box(3, 4, 18, 16)}M3 9.5h18M9.5 9.5V20`,
  service: `M4.5 12v-1a7.5 7.5 0 0 1 15 0v1${Box(3, 12, 4, 6, 1.5)}${Box(17, 12, 4, 6, 1.5)}M19 18q0 3-6 3`,
  wallet: `${Box(3, 7, 18, 13)}M5 7l11-3.5L17 7M21 11.5h-4a2 2 0 0 0 0 4h4`,
  coins: 'M5 6.5a7 3 0 1 0 14 0 7 3 0 1 0-14 0v11a7 3 0 0 0 14 0v-11M5 12a7 3 0 0 0 14 0',
  gift: `${Box(3, 8, 18, 4.5, 1)}M5 12.5v8h14v-8M12 8v12.5M12 8C3 8 8-1 12 8c4-9 9 0 0 0`,
  chat: 'M5 4h14a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2h-7l-5 4v-4H5a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2M8 8.7h8M8 12.3h5',
  smile: `${disc}${Dot(9, 9.5)}${Dot(15, 9.5)}M8 14.2q4 4.5 8 0`,
  send: 'M21 3 3 10l7.5 3.5L14 21zM21 3 10.5 13.5',
  tables: `${Box(3, 9, 14, 11)}M7 5h12a2 2 0 0 1 2 2v9M3 13h14`,
  grid: [4, 13.5].flatMap((x) => [4, 13.5].map((y) => Box(x, y, 6.5, 6.5, 1.5))).join(''),
  strip: `${Box(8, 7, 8, 10)}M2 7h1a2 2 0 0 1 2 2v6a2 2 0 0 1-2 2H2M22 7h-1a2 2 0 0 0-2 2v6a2 2 0 0 0 2 2h1`,
  list: `M9 6h11M9 12h11M9 18h11${Dot(4.5, 6)}${Dot(4.5, 12)}${Dot(4.5, 18)}`,
  chart: 'M4 4v16h16M8 15l4-5 3 3 5-7',
  road: Ring(5, 5, 2) + Ring(5, 12, 2) + Ring(5, 19, 2) + Ring(12, 5, 2) + Ring(19, 5, 2) + Ring(19, 12, 2),
  info: `${disc}M12 11.5v5${Dot(12, 7.8)}`,
  limit: 'M5 3h14M5 21h14M12 7v10M9 9.5l3-3 3 3M9 14.5l3 3 3-3',
  check: 'M4.5 12.5l5 5L19.5 7',
  repeat: 'M4 12v-1a4 4 0 0 1 4-4h12M16.5 3.5 20 7l-3.5 3.5M20 12v1a4 4 0 0 1-4 4H4M7.5 13.5 4 17l3.5 3.5',
  refresh: 'M19.7 14.5A8 8 0 1 1 18 6.7L20.3 9M20.5 4v5.2h-5.2',
  search: lens,
  filter: 'M3.5 4.5h17L14 12.5v6l-4 2v-8z',
  play: 'M7.5 4.5v15l12-7.5z',
  pause: Box(6, 5, 4, 14, 1) + Box(14, 5, 4, 14, 1),
  download: 'M12 3.5V15M7.5 10.5 12 15l4.5-4.5M4 16v2a2 2 0 0 0 2 2h12a2 2 0 0 0 2-2v-2',
  news: 'M3.5 9v5.5H9l9 4.5V4.5L9 9zM6.5 14.5l1.5 6h2.5L9 14.5V9M21 10v3.5',
  eye,
  'eye-off': eye + slash,
  settings: `${Ring(12, 12, 3)}M10 2.8h4l.5 2.7 1.9 1.1 2.6-.9 2 3.4-2.1 1.8v2.2l2.1 1.8-2 3.4-2.6-.9-1.9 1.1-.5 2.7h-4l-.5-2.7-1.9-1.1-2.6.9-2-3.4 2.1-1.8v-2.2L3 9.1l2-3.4 2.6.9 1.9-1.1z`,
  plus: 'M12 5v14M5 12h14',
  minus: 'M5 12h14',
  double: 'M3 10l7 8M10 10l-7 8M14 8.5c.5-5 9-3.5 6.5 2L14 18h7.5',
  split: 'M12 21v-8L5 6M12 13l7-7M4.5 10.5v-5h5M19.5 10.5v-5h-5',
  flag: 'M5.5 21V4M5.5 5c5-3 8 3 14 0v9c-6 3-9-3-14 0',
  clock: `${disc}M12 7v5l3.5 2`,
  rotate: `${Box(3, 12.5, 18, 8.5)}M4 9V5a2 2 0 0 1 2-2h3a2 2 0 0 1 2 2v4M14.5 3.5q4.5.5 4.5 5.5M16.5 7 19 9.3 21.3 7`,
  camera: `M5 7h2.5L9 4.5h6L16.5 7H19a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V9a2 2 0 0 1 2-2${Ring(12, 13, 3.5)}`,
  shield: 'M12 3l7.5 2.5V12q0 6-7.5 9-7.5-3-7.5-9V5.5zM9 12l2.2 2.2L15.3 10',
  warning: `M12 3.5 2.5 20h19zM12 9.5v4${Dot(12, 16.8)}`,
  dice: Box(3.5, 3.5, 17, 17, 3.5) + Dot(8, 8) + Dot(16, 8) + Dot(12, 12) + Dot(8, 16) + Dot(16, 16),
  cards: `${Box(8.5, 3, 12.5, 17)}M8.5 5.5 4 6.7q-1.5.5-1.1 2l3 11q.5 1.5 2 1.1l3-.8M14.75 8l2.5 3.5-2.5 3.5-2.5-3.5z`,
  wheel: `${disc}${Ring(12, 12, 5.5)}M12 3v3.5M12 21v-3.5M3 12h3.5M21 12h-3.5M5.6 5.6l2.5 2.5M18.4 18.4l-2.5-2.5M5.6 18.4l2.5-2.5M18.4 5.6l-2.5 2.5${Ring(12, 12, 1)}`,
  discs: `${Ring(7, 7, 3.5)}${Ring(17, 7, 3.5)}${Ring(7, 17, 3.5)}${Ring(17, 17, 3.5)}${Dot(7, 7)}${Dot(17, 17)}`,
  slots: `${Box(2.5, 4.5, 15.5, 15)}M7.5 8.5h5.5L9.5 16M18 15h3.2V8${Ring(21.2, 6.8, 0.9)}`,
  sports: `${disc}M12 8l3.8 2.8-1.4 4.4H9.6l-1.4-4.4zM12 8V3M15.8 10.8l4.7-1.6M14.4 15.2l2.9 4M9.6 15.2l-2.9 4M8.2 10.8 3.5 9.2`,
  flame: 'M12 3c.5 4.5 6.5 6 6.5 11.5a6.5 6.5 0 0 1-13 0c0-2 1-3.7 2.3-5 .3 1.5 1 2.3 1.9 2.5C9.3 8.5 10 5.5 12 3z',
  frost: 'M12 3v18M4.2 7.5l15.6 9M4.2 16.5l15.6-9M9.5 4.5 12 7l2.5-2.5M9.5 19.5 12 17l2.5 2.5',
  more: Ring(5, 12, 0.9) + Ring(12, 12, 0.9) + Ring(19, 12, 0.9),
} satisfies Record<string, string>;

/**
 * Works because the table is checked with `satisfies` and not annotated: an annotation as
 * Record<string, string> would widen the keys, and a misspelt name would no longer fail to
 * compile.
 */
export type IconName = keyof typeof icons;

/** 1em square, in the colour of the text around it. `fill: currentColor` makes a star or a heart solid. */
export function Icon({ name, class: extra }: { name: IconName; class?: ClassValue }) {
  // Screen readers skip the picture, so a button that shows nothing but an icon needs a label of
  // its own.
  return (
    <svg class={['icon', extra]} viewBox="0 0 24 24" aria-hidden="true">
      <path d={icons[name]} />
    </svg>
  );
}
