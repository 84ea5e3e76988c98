// The table of the dice, disc and bead games. The dice never rest and the bowl stays shut, so no result is shown.
import { Disc, Drum, Each, gold, Scatter, type Scene, Shadow, Stops, TILT } from './drawing';

type Vector = readonly [x: number, y: number, z: number];

const place = 'translate(640 512)';
const HALF_EDGE = 17;
/** The pips of each face, as places on a grid of three by three. */
const pips = ['4', '08', '048', '0268', '02468', '023568'];
/** Two edges and the normal of each face, from one to six. */
// biome-ignore format: a row for each
const faces: (readonly [Vector, Vector, Vector])[] = [
  [[1, 0, 0], [0, 1, 0], [0, 0, 1]],
  [[0, 1, 0], [0, 0, 1], [1, 0, 0]],
  [[0, 0, 1], [1, 0, 0], [0, 1, 0]],
  [[0, 0, 1], [1, 0, 0], [0, -1, 0]],
  [[0, 1, 0], [0, 0, 1], [-1, 0, 0]],
  [[1, 0, 0], [0, 1, 0], [0, 0, -1]],
];

/** Turns about each axis in turn. */
const Turn = (vector: Vector, angles: number[]) =>
  angles.reduce<Vector>(
    ([x, y, z], angle) => [y * Math.cos(angle) - z * Math.sin(angle), y * Math.sin(angle) + z * Math.cos(angle), x],
    vector,
  );

function Die(angles: number[]): string {
  const seen = faces.flatMap(([across, down, out], index) => {
    const [u, v, normal] = [Turn(across, angles), Turn(down, angles), Turn(out, angles)];
    if (normal[2] <= 0) return [];
    const matrix = [u, v, normal].flatMap(([x, y]) => [x * HALF_EDGE, y * HALF_EDGE]);
    const light = 82 + 12 * normal[2] - 10 * normal[1];
    const colour = index === 0 || index === 3 ? '#c9202b' : '#18203a';
    const marks = [...(pips[index] ?? '')].map(Number).map((at) => {
      const [x, y] = [(at % 3) - 1, Math.floor(at / 3) - 1];
      return `<circle cx="${x * 0.48}" cy="${y * 0.5}" r="${index === 0 ? 0.4 : 0.2}" fill="${colour}"/>`;
    });
    return `<g transform="matrix(${matrix})"><rect x="-1" y="-1" width="2" height="2" rx=".12" fill="#cfc7b6"/>
      <rect x="-.97" y="-.97" width="1.94" height="1.94" rx=".36" fill="hsl(40 40% ${light}%)"/>${marks.join('')}</g>`;
  });
  return seen.join('');
}

const shaker = `<g transform="${place}">
  <linearGradient id="lacquer">${Stops('#0b090c', '#2f2a33', '#4a4350', '#1c191f', '#09070a')}</linearGradient>
  <linearGradient id="glass">${Stops('#ffffff50', '#ffffff14', '#ffffff06', '#ffffff06', '#ffffff10', '#ffffff44')}</linearGradient>
  ${Shadow(112, 40)}${Drum(106, 26, 8, 'fill="url(#brass)"')}${Disc(106, 26, 'fill="url(#brass)"')}
  ${Drum(100, 4, 22, 'fill="url(#lacquer)"')}${Drum(100, 0, 5, 'fill="url(#brass)"')}${Disc(100, 0, 'fill="url(#brass)"')}
  ${Disc(88, 0, 'fill="#8c1826" stroke="#3d0a10" stroke-width="3"')}${Disc(62, 0, `fill="#a01f2d" stroke="${gold}" stroke-opacity=".35"`)}</g>`;

const dome = `<path d="M-90 0V-62a90 78 0 0 1 180 0V0a90 ${90 * TILT} 0 0 1-180 0z" fill="url(#glass)" stroke="#ffffff70" stroke-width="1.5"/>
  <g fill="none" stroke="#fff" stroke-linecap="round"><path d="M-77-10V-62q0-40 36-59" stroke-width="6" opacity=".4"/>
  <path d="M79-22V-62q0-16-7-30" stroke-width="3" opacity=".3"/></g>
  ${Disc(17, -138, 'fill="url(#brass)"')}<circle cy="-147" r="8" fill="url(#brass)"/>`;

/** Upside down on its plate. */
const bowl = `<g transform="translate(858 500)">
  <linearGradient id="china">${Stops('#a9b0bd', '#fff', '#f1f2f4', '#c9ced8', '#8b93a3')}</linearGradient>
  ${Shadow(80, 12)}${Disc(78, 5, 'fill="#8b93a3"')}${Disc(80, 0, `fill="url(#china)" stroke="${gold}" stroke-width="2"`)}
  ${Disc(71, 0, 'fill="none" stroke="#27488f" stroke-width="2.5"')}${Disc(58, 3, 'fill="#0003"')}
  <path d="M-55 0C-55-36-36-54-20-58H20C36-54 55-36 55 0a55 ${55 * TILT} 0 0 1-110 0z" fill="url(#china)"/>
  <g fill="none" stroke="#27488f"><path d="M-54.5-5a54.5 23 0 0 0 109 0" stroke-width="4"/>
  <path d="M-53-14a53 22 0 0 0 106 0" stroke-width="5" stroke-dasharray="0 9" stroke-linecap="round"/>
  <path d="M-50-23a50 21 0 0 0 100 0M-33-51a33 13 0 0 0 66 0" stroke-width="1.5"/></g>
  ${Drum(21, -63, 7, 'fill="url(#china)"')}${Disc(21, -63, `fill="#dfe2e8" stroke="${gold}" stroke-width="2"`)}</g>`;

/** A heap of beads, and the rod that counts them. */
const beads = `<g transform="translate(424 500)">${Shadow(52, 6)}
  ${Each(90, (index) => {
    const radius = 56 * Math.sqrt(1 - index / 90);
    const x = radius * Math.cos(index * 2.4) + 4 * Scatter(index);
    const y = radius * TILT * Math.sin(index * 2.4) - (56 - radius) * 0.45;
    return `<ellipse cx="${x}" cy="${y + 2}" rx="7" ry="4.5" fill="#9d9684"/><ellipse cx="${x}" cy="${y}" rx="7" ry="4.2" fill="#f8f4ea"/>`;
  })}
  <g stroke-linecap="round"><path d="M-84 28L62 56" stroke="#0005" stroke-width="5"/><path d="M-84 24L62 52" stroke="#d9b06a" stroke-width="4"/>
  <path d="M-84 24l32 6" stroke="#5d2a14" stroke-width="6"/></g></g>`;

function DrawPlay(phase: number): string {
  // Every count of turns and hops is whole, so that the loop has no seam.
  const dice = [0, 1, 2].map((index) => {
    const round = 2 * Math.PI * (2 * phase + index / 3);
    const height = 46 * Math.abs(Math.sin(Math.PI * ((17 + 2 * index) * phase + index / 3)));
    const angles = [7 + index, 3 * index - 5, 4].map((turns) => 2 * Math.PI * turns * phase + index);
    return { x: 45 * Math.cos(round), y: 45 * TILT * Math.sin(round), height, angles };
  });
  dice.sort((a, b) => a.y - b.y);
  const shadows = dice.map(
    ({ x, y, height }) => `<g transform="translate(${x})">${Disc(23 - height / 6, y + 3, 'fill="#0005"')}</g>`,
  );
  const bodies = dice.map(
    ({ x, y, height, angles }) => `<g transform="translate(${x} ${y - height - HALF_EDGE})">${Die(angles)}</g>`,
  );
  return `<g transform="${place}">${shadows.join('')}${bodies.join('')}${dome}</g>`;
}

export const dice: Scene = {
  curtain: ['#150620', '#3c1458', '#542074', '#2c0e42', '#150620'],
  bWide: true,
  props: beads + bowl + shaker,
  DrawPlay,
};
