// The table of the dice games. The shaker stays covered: dice in the picture would contradict the round's own.
import { Disc, Drum, gold, type Scene, Shadow, Stops, TILT } from './drawing';

/**
 * Painted from the base upwards, each part over the one below. `lacquer` and `cover` are defined
 * here, but `brass` and `soft` come from the page. The cover's lower edge is an arc of 90 by 90 *
 * 0.42 = 37.8, the same flattening as `Disc`, so that it sits on the round base.
 */
const shaker = `<g transform="translate(640 508) scale(.9)">
  <linearGradient id="lacquer">${Stops('#0b090c', '#2f2a33', '#4a4350', '#1c191f', '#09070a')}</linearGradient>
  <linearGradient id="cover">${Stops('#3d0a10', '#a01f2d', '#d2505a', '#8c1826', '#3d0a10')}</linearGradient>
  ${Shadow(112, 40)}${Drum(106, 26, 8, 'fill="url(#brass)"')}${Disc(106, 26, 'fill="url(#brass)"')}
  ${Drum(100, 4, 22, 'fill="url(#lacquer)"')}${Drum(100, 0, 5, 'fill="url(#brass)"')}${Disc(100, 0, 'fill="url(#brass)"')}
  <path d="M-90 0V-54a90 74 0 0 1 180 0V0a90 ${90 * TILT} 0 0 1-180 0z" fill="url(#cover)"/>
  <g fill="none" stroke="${gold}"><path d="M-90-6a90 ${90 * TILT} 0 0 0 180 0" stroke-width="5"/>
  <path d="M-90-50a90 ${90 * TILT} 0 0 0 180 0" stroke-width="2" opacity=".7"/></g>
  <path d="M-66-22V-60q4-30 26-42" fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round" opacity=".35"/>
  ${Disc(19, -126, 'fill="url(#brass)"')}<circle cy="-137" r="10" fill="url(#brass)"/></g>`;

/**
 * Without a `DrawPlay` nothing moves on the table; only the dealer and the lights do.
 */
export const dice: Scene = {
  curtain: ['#150620', '#3c1458', '#542074', '#2c0e42', '#150620'],
  bWide: true,
  props: shaker,
};
