// The roulette table. The ball never drops: a number in the picture would contradict the round's own.
import { PocketColor, wheelOrder } from '../../src/games/rouletteWheel';
import { Disc, Drum, Each, gold, type Scene, Shadow, Stops, TILT } from './drawing';

const place = 'translate(640 505)';
const PITCH = 360 / wheelOrder.length;
const paints = { red: '#b81f2b', black: '#16151a', green: '#12854f' };
/** Whole turns in a loop, so that it has no seam. */
const turns = { rotor: 1, ball: -6 };

const bowl = `
  <linearGradient id="mahogany">${Stops('#24100a', '#5d2a14', '#8d4620', '#562511', '#200e08')}</linearGradient>
  <linearGradient id="track" x2="0" y2="1">${Stops('#d9a45c', '#a86a30', '#5a3015')}</linearGradient>
  <linearGradient id="apron" x2="0" y2="1">${Stops('#8a4520', '#54240f', '#32150a')}</linearGradient>
  <radialGradient id="cone" cy=".4">${Stops('#f0c67e', '#c4873f', '#74401a')}</radialGradient>
  ${Shadow(216, 34)}${Drum(212, 0, 27, 'fill="url(#mahogany)"')}${Drum(212, 0, 27, 'fill="#0005"')}
  <path d="M-212 21a212 ${212 * TILT} 0 0 0 424 0" fill="none" stroke="url(#brass)" stroke-width="3"/>
  ${Disc(212, 0, 'fill="url(#mahogany)" stroke="#c98a4a" stroke-opacity=".5"')}
  ${Disc(193, 0, `fill="url(#track)" stroke="${gold}" stroke-width="2"`)}
  ${Disc(173, 4, 'fill="url(#apron)" stroke="#0006"')}
  <g transform="translate(0 5) scale(1 ${TILT})">
    ${Each(8, (index) => `<path d="M0-168l${index % 2 ? '5 9-5 9-5-9' : '11 7-11 7-11-7'}z" fill="#f5dc9a" transform="rotate(${index * 45 + 22.5})"/>`)}
  </g>`;

function Sector(inner: number, outer: number, paint: string): string {
  const slope = Math.tan((PITCH * Math.PI) / 360);
  return `<path d="M${-outer * slope} ${-outer}H${outer * slope}L${inner * slope} ${-inner}H${-inner * slope}z" ${paint}/>`;
}

const pockets = wheelOrder
  .map((number, index) => {
    const paint = `fill="${paints[PocketColor(number)]}" stroke="${gold}"`;
    return `<g transform="rotate(${index * PITCH})">${Sector(94, 146, paint)}${Sector(94, 116, `fill="#0005" stroke="${gold}" stroke-width="1.6"`)}
      <text transform="translate(0 -123) scale(1 1.5)" text-anchor="middle" font-family="sans-serif" font-weight="700" font-size="14" text-rendering="geometricPrecision" fill="#fff">${number}</text></g>`;
  })
  .join('');

function DrawPlay(phase: number): string {
  const angle = 360 * turns.rotor * phase;
  const Turning = (y: number, markup: string) =>
    `<g transform="translate(0 ${y}) scale(1 ${TILT}) rotate(${angle})">${markup}</g>`;
  const inlay = Each(8, (index) => `<path d="M0 0V-93" stroke="#4a240e88" transform="rotate(${index * 45})"/>`);
  const handles = Each(4, (index) => {
    const turn = ((angle + index * 90) * Math.PI) / 180;
    const [x, y] = [46 * Math.cos(turn), 46 * TILT * Math.sin(turn) - 36];
    return `<path d="M0-36L${x} ${y}" stroke="#8a6424" stroke-width="6"/><path d="M0-37L${x} ${y - 1}" stroke="#f5dc9a" stroke-width="3"/>
      <circle cx="${x}" cy="${y}" r="5.5" fill="url(#brass)"/>`;
  });
  const ball = Each(7, (lag) => {
    const turn = 2 * Math.PI * turns.ball * phase + lag * 0.022;
    return `<circle cx="${182 * Math.cos(turn)}" cy="${182 * TILT * Math.sin(turn) - 1}" r="${6.5 - lag / 2}" fill="#fff" opacity="${lag ? 0.22 : 1}"/>`;
  });
  return `<g transform="${place}">${Disc(149, 6, 'fill="url(#brass)"')}${Turning(6, pockets)}
    ${Disc(94, 5, `fill="url(#cone)" stroke="${gold}" stroke-width="2"`)}${Turning(5, inlay)}
    ${Disc(34, 3, 'fill="#0004"')}${Drum(28, -5, 5, 'fill="#6b4c1a"')}${Disc(28, -5, 'fill="url(#brass)"')}
    <path d="M-17-6Q-5-12-5-36H5Q5-12 17-6Q0 3-17-6z" fill="url(#brass)"/>${handles}
    <circle cy="-38" r="9" fill="url(#brass)"/><circle cy="-50" r="5" fill="url(#brass)"/>${ball}</g>`;
}

export const wheel: Scene = {
  curtain: ['#060b22', '#14245e', '#1f357d', '#0e1947', '#060b22'],
  bWide: true,
  props: `<g transform="${place}">${bowl}</g>`,
  DrawPlay,
};
