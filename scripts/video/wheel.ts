// The roulette table. The ball lies in a wheel too quick to be read, so that no number contradicts the round's own.
import { Disc, Drum, Each, gold, type Scene, Shadow, Stops, TILT } from './drawing';

/**
 * Shared by the still bowl and the turning parts, which are drawn in different layers and must
 * have the same centre.
 */
const place = 'translate(640 505)';
/** Whole ones in a loop, so that it has no seam. */
const TURNS = 4;

/**
 * `cone` is defined here but used by `DrawPlay`, so the bowl has to be on the page with it. The
 * eight studs are turned first and then flattened together by their group, so those at the sides
 * look as foreshortened as the rim.
 */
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

const Circle = (radius: number, width: number, colour: string) =>
  `<circle r="${radius}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;

/** Red and black run into each other, and each number into a blur. At 0 degrees, where the ball lies, it is neither colour. */
const pockets =
  Each(180, (index) => {
    // The share of red swings between 15 and 85 percent, once in ten wedges or 20 degrees, which
    // makes 18 red and 18 black stretches. Index 0 gives 50, index 2 about 83 and index 7 about
    // 17.
    const red = 50 + 35 * Math.sin((Math.PI * index) / 5);
    // A wedge spans about 2.35 degrees but the next is turned by only 2, so they overlap and leave
    // no gaps.
    return `<path d="M0 0H146v6z" fill="color-mix(in srgb, #c4202c ${red}%, #16151a)" transform="rotate(${index * 2})"/>`;
  }) +
  Circle(105, 22, '#0006') +
  '<circle r="131" pathLength="36" fill="none" stroke="#fff6" stroke-width="8" stroke-dasharray=".5" stroke-dashoffset="-.25" filter="url(#far)"/>' +
  Circle(116, 2, gold) +
  Circle(146, 2, gold);

/** A point of the turning wheel. */
function At(radius: number, degrees: number): [x: number, y: number] {
  // Flattens the position only, so that what is drawn there, such as the ball, stays round.
  // Degrees run clockwise, as in an SVG `rotate`, which keeps the ball in step with the pockets.
  const turn = (degrees * Math.PI) / 180;
  return [radius * Math.cos(turn), radius * TILT * Math.sin(turn)];
}

function DrawPlay(phase: number): string {
  const angle = 360 * TURNS * phase;
  // The transform on the right applies first: the markup turns as a flat circle and is then
  // tilted. The other way round, the whole ellipse would swing about.
  const Turning = (y: number, markup: string) =>
    `<g transform="translate(0 ${y}) scale(1 ${TILT}) rotate(${angle})">${markup}</g>`;
  const inlay = Each(9, (index) => `<path d="M0 0V-93" stroke="#4a240e88" transform="rotate(${index * 40})"/>`);
  // Lag 0 is the ball itself; the other copies are its faint trail. Each lies 0.6 degrees further
  // back, up to 17.4, and the radius falls from 6.5 to about 4.1.
  const ball = Each(30, (lag) => {
    const [x, y] = At(105, angle - lag * 0.6);
    return `<circle cx="${x}" cy="${y + 3}" r="${6.5 - lag / 12}" fill="#fff" opacity="${lag ? 0.13 : 1}"/>`;
  });
  const handles = Each(4, (index) => {
    const [x, y] = At(46, angle + index * 90);
    return `<g transform="translate(0 -36)"><path d="M0 0L${x} ${y}" stroke="#8a6424" stroke-width="6"/><path d="M0-1L${x} ${y - 1}" stroke="#f5dc9a" stroke-width="3"/>
      <circle cx="${x}" cy="${y}" r="5.5" fill="url(#brass)"/></g>`;
  });
  // Painted from the pockets up to the knob, so that each higher part covers the lower ones.
  return `<g transform="${place}">${Disc(149, 6, 'fill="url(#brass)"')}${Turning(6, pockets)}
    ${Disc(94, 5, `fill="url(#cone)" stroke="${gold}" stroke-width="2"`)}${Turning(5, inlay)}${ball}
    ${Disc(34, 3, 'fill="#0004"')}${Drum(28, -5, 5, 'fill="#6b4c1a"')}${Disc(28, -5, 'fill="url(#brass)"')}
    <path d="M-17-6Q-5-12-5-36H5Q5-12 17-6Q0 3-17-6z" fill="url(#brass)"/>${handles}
    <circle cy="-38" r="9" fill="url(#brass)"/><circle cy="-50" r="5" fill="url(#brass)"/></g>`;
}

export const wheel: Scene = {
  curtain: ['#060b22', '#14245e', '#1f357d', '#0e1947', '#060b22'],
  bWide: true,
  props: `<g transform="${place}">${bowl}</g>`,
  DrawPlay,
};
