/*
 * Draws two sets of portraits as SVG text: dealers in a lit room behind a table, and players on a
 * flat colour. A whole row goes to DrawPerson, and the markup it gives back is laid over the
 * background that the same row chose; Svg then wraps the layers into one picture. Later markup
 * paints over earlier, so the order of the pieces decides what stands in front. The pictures keep
 * the order of the rows, so moving a row moves its picture.
 */
import { DrawPerson, type Person } from './person';

/**
 * The names take their colours by position, so espresso is the second value, #33211a. A colour
 * added to one list needs the same place in the other, or those after it shift.
 */
const [black, espresso, chestnut, auburn, blonde, silver] = [
  '#1d1a20',
  '#33211a',
  '#5c3620',
  '#94401f',
  '#d3a355',
  '#b9bcc4',
];

/** A person, and the colour behind them. */
type Sitter = Person & { backdrop: string };

// Women, like the demo's dealer names and the dealer in its video.
// biome-ignore format: a row for each
const dealers: Sitter[] = [
  { skin: 'light', hair: 'long', hairColour: espresso, outfit: 'waistcoat', cloth: '#1c2029', backdrop: '#9a2f3c' },
  { skin: 'light', hair: 'bun', hairColour: black, outfit: 'qipao', cloth: '#c0232f', extras: ['earrings', 'flower'], backdrop: '#2f6aa3' },
  { skin: 'fair', hair: 'waves', hairColour: blonde, eyes: '#3d74a8', outfit: 'gown', cloth: '#1d2f6e', backdrop: '#27856a' },
  { skin: 'light', hair: 'bob', hairColour: black, outfit: 'waistcoat', cloth: '#8f1626', backdrop: '#b07f33' },
  { skin: 'tan', hair: 'waves', hairColour: chestnut, outfit: 'gown', cloth: '#b01c30', extras: ['earrings'], backdrop: '#65429e' },
  { skin: 'light', hair: 'ponytail', hairColour: black, outfit: 'waistcoat', cloth: '#232a3a', extras: ['earrings'], backdrop: '#a8483a' },
  { skin: 'brown', hair: 'long', hairColour: black, outfit: 'gown', cloth: '#0f7a58', backdrop: '#b5793a' },
  { skin: 'fair', hair: 'ponytail', hairColour: espresso, outfit: 'qipao', cloth: '#20489a', extras: ['earrings'], backdrop: '#a33c68' },
  { skin: 'deep', hair: 'curls', hairColour: black, outfit: 'gown', cloth: '#d9a32b', extras: ['earrings'], backdrop: '#2a8a9c' },
  { skin: 'tan', hair: 'bun', hairColour: espresso, outfit: 'waistcoat', cloth: '#43246e', extras: ['earrings'], backdrop: '#2f8a62' },
  { skin: 'brown', hair: 'bob', hairColour: black, outfit: 'waistcoat', cloth: '#7d1524', extras: ['earrings'], backdrop: '#3c70b0' },
  { skin: 'fair', hair: 'long', hairColour: auburn, eyes: '#3f7d55', outfit: 'gown', cloth: '#181b22', backdrop: '#3f5aa8' },
];

// biome-ignore format: a row for each
const players: Sitter[] = [
  { bMale: true, skin: 'light', hair: 'quiff', hairColour: espresso, outfit: 'jacket', cloth: '#232a3a', backdrop: '#5b93e0' },
  { skin: 'fair', hair: 'waves', hairColour: auburn, eyes: '#3f7d55', outfit: 'jumper', cloth: '#0f6a50', backdrop: '#f0c56a' },
  { bMale: true, skin: 'deep', hair: 'cropped', hairColour: black, outfit: 'jumper', cloth: '#e8e2d4', extras: ['beard'], backdrop: '#e58a4e' },
  { skin: 'light', hair: 'bob', hairColour: black, outfit: 'jumper', cloth: '#c0232f', backdrop: '#6cc7b4' },
  { bMale: true, skin: 'tan', hair: 'cropped', hairColour: espresso, outfit: 'jacket', cloth: '#5a1d28', extras: ['shades', 'hat'], backdrop: '#d9b25a' },
  { skin: 'brown', hair: 'curls', hairColour: espresso, outfit: 'jumper', cloth: '#e9b949', extras: ['earrings'], backdrop: '#a583dd' },
  { bMale: true, skin: 'fair', hair: 'parted', hairColour: silver, eyes: '#3d74a8', outfit: 'jacket', cloth: '#30343d', extras: ['beard', 'glasses'], backdrop: '#3f9a74' },
  { skin: 'light', hair: 'bun', hairColour: black, outfit: 'qipao', cloth: '#8f1626', extras: ['earrings', 'flower'], backdrop: '#ee94a6' },
  { bMale: true, skin: 'light', hair: 'parted', hairColour: black, outfit: 'jumper', cloth: '#27488f', extras: ['glasses'], backdrop: '#9cc75e' },
  { skin: 'fair', hair: 'long', hairColour: blonde, outfit: 'gown', cloth: '#181b22', extras: ['shades'], backdrop: '#d9505a' },
  { bMale: true, skin: 'fair', hair: 'quiff', hairColour: blonde, eyes: '#3d74a8', outfit: 'jumper', cloth: '#22262c', backdrop: '#7a68c9' },
  { skin: 'tan', hair: 'ponytail', hairColour: chestnut, outfit: 'jumper', cloth: '#f6f2ea', extras: ['earrings'], backdrop: '#45aed0' },
];

/**
 * With slice the picture fills its frame and the overflow is cut; YMin keeps the top edge. A 300
 * by 400 picture in a 300 by 300 frame loses its lowest 100 units.
 */
const Svg = (viewBox: string, markup: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${viewBox}" preserveAspectRatio="xMidYMin slice">${markup}</svg>\n`;

const Studio = (colour: string) =>
  '<radialGradient id="light" cy=".35" r=".75"><stop stop-color="#fff" stop-opacity=".3"/><stop offset=".4" stop-opacity=".08"/><stop offset="1" stop-opacity=".8"/></radialGradient>' +
  `<path d="M-150 0h300v400h-300z" fill="${colour}"/>` +
  '<path d="M-150 200h300" stroke="#0002" stroke-width="400" stroke-dasharray="12 18 6 14"/>' +
  '<path d="M-150 0h300v400h-300z" fill="url(#light)"/>' +
  '<g stroke="#ffdf9a" stroke-linecap="round"><path d="M-104 70v.1M108 104v.1M-116 176v.1M92 44v.1" stroke-width="30" opacity=".14"/><path d="M-104 70v.1M108 104v.1M-84 128v.1M118 186v.1" stroke-width="10" opacity=".4"/></g>';

/**
 * The cloth reaches 2 units past both sides and the bottom, which keeps its gold outline out of
 * view there.
 */
const table =
  '<path d="M-150 366q150-24 300 0v34h-300z" fill="#3b2415"/><path d="M-152 376q152-24 304 0v26h-304z" fill="#0e5a43" stroke="#e3bd6b"/>';

/**
 * Scaling comes first, then the shift, so a point at y 100 lands at 1.15 * 100 - 22 = 93. The
 * table goes last to cover the lower part of the figure.
 */
export const DealerPictures = (): string[] =>
  dealers.map((dealer) =>
    Svg(
      '-150 0 300 400',
      `${Studio(dealer.backdrop)}<g transform="translate(0 -22) scale(1.15)">${DrawPerson(dealer)}</g>${table}`,
    ),
  );

/**
 * The square spans x -102 to 102 and y 42 to 246, and the figure is cut off outside it. The
 * backdrop has to be the same square.
 */
export const Avatars = (): string[] =>
  players.map((player) =>
    Svg('-102 42 204 204', `<path d="M-102 42h204v204h-204z" fill="${player.backdrop}"/>${DrawPerson(player)}`),
  );
