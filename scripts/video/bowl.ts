// The tables of the games whose result lies under a bowl. It stays shut, so that no result is shown.
import { Disc, Drum, Each, gold, Scatter, type Scene, Shadow, Stops, TILT } from './drawing';

/** Upside down on its plate. */
const bowl = `<g transform="translate(640 512) scale(1.25)">
  <linearGradient id="china">${Stops('#a9b0bd', '#fff', '#f1f2f4', '#c9ced8', '#8b93a3')}</linearGradient>
  ${Shadow(80, 12)}${Disc(78, 5, 'fill="#8b93a3"')}${Disc(80, 0, `fill="url(#china)" stroke="${gold}" stroke-width="2"`)}
  ${Disc(71, 0, 'fill="none" stroke="#27488f" stroke-width="2.5"')}${Disc(58, 3, 'fill="#0003"')}
  <path d="M-55 0C-55-36-36-54-20-58H20C36-54 55-36 55 0a55 ${55 * TILT} 0 0 1-110 0z" fill="url(#china)"/>
  <g fill="none" stroke="#27488f"><path d="M-54.5-5a54.5 23 0 0 0 109 0" stroke-width="4"/>
  <path d="M-53-14a53 22 0 0 0 106 0" stroke-width="5" stroke-dasharray="0 9" stroke-linecap="round"/>
  <path d="M-50-23a50 21 0 0 0 100 0M-33-51a33 13 0 0 0 66 0" stroke-width="1.5"/></g>
  ${Drum(21, -63, 7, 'fill="url(#china)"')}${Disc(21, -63, `fill="#dfe2e8" stroke="${gold}" stroke-width="2"`)}</g>`;

/**
 * Each bead is turned 2.4 radians, about the golden angle, from the one before, and the square
 * root keeps them evenly dense. Index 0 lies at the rim, with radius 56; index 89 has radius 5.9
 * and is raised by (56 - 5.9) * 0.45, about 22.5. Working inwards paints the higher beads over the
 * lower ones.
 */
const heap = `<g transform="translate(446 506) scale(1.2)">${Shadow(52, 6)}
  ${Each(90, (index) => {
    const radius = 56 * Math.sqrt(1 - index / 90);
    const x = radius * Math.cos(index * 2.4) + 4 * Scatter(index);
    const y = radius * TILT * Math.sin(index * 2.4) - (56 - radius) * 0.45;
    return `<ellipse cx="${x}" cy="${y + 2}" rx="7" ry="4.5" fill="#9d9684"/><ellipse cx="${x}" cy="${y}" rx="7" ry="4.2" fill="#f8f4ea"/>`;
  })}</g>`;

/** Counts the beads off by fours. */
const rod = `<g transform="translate(848 506)" stroke-linecap="round"><path d="M-66 28L86 0" stroke="#0005" stroke-width="7"/>
  <path d="M-66 23L86-5" stroke="#d9b06a" stroke-width="6"/><path d="M-66 23l34-6" stroke="#5d2a14" stroke-width="8"/></g>`;

/** A spare set, in a pile. */
const Pile = (
  x: number,
  face: string,
  edge: string,
  ring: string,
) => `<g transform="translate(${x} 512)">${Shadow(32, 8)}
  ${Each(5, (index) => `${Drum(29, -9 * index, 8, `fill="${edge}"`)}${Disc(29, -9 * index, `fill="${face}" stroke="#0003"`)}`)}
  ${Disc(16, -36, `fill="none" stroke="${ring}" stroke-width="2.5"`)}</g>`;

/**
 * Starts and ends on the same dark colour, so that neighbouring folds meet in shadow.
 */
const curtain = ['#150620', '#3c1458', '#542074', '#2c0e42', '#150620'];

/**
 * Later markup is painted over earlier, so the bowl comes last. The blur of the shadows, `soft`,
 * is defined by the page in `StudioPage`, so these props can't be drawn properly without it.
 */
export const beads: Scene = { curtain, bWide: true, props: heap + rod + bowl };

/**
 * The piles stand in pairs at equal distances from the middle, 640: 212 for the outer and 144 for
 * the inner. The ring colour `#0000` is fully transparent, which leaves the pale piles plain.
 */
export const discs: Scene = {
  curtain,
  bWide: true,
  props:
    Pile(428, '#fffdf7', '#b9b2a0', '#0000') +
    Pile(496, '#fffdf7', '#b9b2a0', '#0000') +
    Pile(784, '#d9323c', '#7d0f18', '#fff9') +
    Pile(852, '#d9323c', '#7d0f18', '#fff9') +
    bowl,
};
