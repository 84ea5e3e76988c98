import { Range } from '../../src/common/numbers';

/** What one loop shows that the others do not. */
export interface Scene {
  /** The colours across one fold of the curtain. */
  curtain: string[];
  /** A wide shot puts the table's things in the upper half, above the bet areas that lie over the rest. */
  bWide?: boolean;
  /** What stands still on the table. */
  props: string;
  /** What moves on the table, at a `phase` of the loop from 0 to 1. */
  DrawPlay?(phase: number): string;
}

export const gold = '#e3bd6b';

export const Each = (count: number, Draw: (index: number) => string): string =>
  Range(0, count - 1)
    .map(Draw)
    .join('');

/** The same scatter on every run, from 0 to 1. */
export const Scatter = (index: number): number => Math.abs(Math.sin(index * 12.9898 + 4.1) * 43758.5453) % 1;

export const Stops = (...colours: string[]): string =>
  colours.map((colour, index) => `<stop offset="${index / (colours.length - 1)}" stop-color="${colour}"/>`).join('');

/** How much flatter than wide a circle on the table looks. */
export const TILT = 0.42;

export const Disc = (radius: number, y: number, paint: string): string =>
  `<ellipse cy="${y}" rx="${radius}" ry="${radius * TILT}" ${paint}/>`;

/** The side of a cylinder whose top is at `y`. */
export const Drum = (radius: number, y: number, height: number, paint: string): string =>
  `<path d="M${-radius} ${y}v${height}a${radius} ${radius * TILT} 0 0 0 ${2 * radius} 0v${-height}z" ${paint}/>`;

export const Shadow = (radius: number, y: number): string => Disc(radius, y, 'fill="#000a" filter="url(#soft)"');
