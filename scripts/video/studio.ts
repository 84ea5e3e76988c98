// The demo loops' picture. The dealer stands in the upper half; the lower half is bare felt, for bet areas to lie over.
import { monogram, ring } from '../../src/art/brand';
import { DrawArms, DrawBody } from './dealer';
import { Each, gold, Scatter, type Scene, Stops } from './drawing';

/**
 * One unit of the drawing is one pixel of the page, as `Layer` sets no `viewBox`. The browser's
 * viewport is opened at this size too.
 */
export const WIDTH = 1280;
export const HEIGHT = 720;

/**
 * Maps x to 1280 - x, so the pillar at 300 appears again at 980. The markup is written out twice,
 * so it must not define an id.
 */
const Mirrored = (left: string) => `${left}<g transform="translate(${WIDTH}) scale(-1 1)">${left}</g>`;

/**
 * Defined once, in the first layer, and used by the other layers too, since an id holds for the
 * whole document. A scene that brings its own gradients must therefore give them other names.
 * `soft` has a much enlarged region because shadows are flat: the default margin would cut off
 * their blur above and below.
 */
const paints = `
  <linearGradient id="brass">${Stops('#6b4c1a', '#f5dc9a', '#b98c3c', '#5c4015')}</linearGradient>
  <linearGradient id="wood" x2="0" y2="1">${Stops('#6a4226', '#2c190e', '#1a0e08')}</linearGradient>
  <linearGradient id="fall" x2="0" y2="1">${Stops('#000000b8', '#00000020', '#00000010', '#000000a0')}</linearGradient>
  <linearGradient id="shade" x2="0" y2="1">${Stops('#ffd88a', '#fff6dc', '#ffc566')}</linearGradient>
  <radialGradient id="glow">${Stops('#ffc877b0', '#ff9d4a48', '#ff8a3a14', '#ff8a3a00')}</radialGradient>
  <radialGradient id="niche" cy=".55" r=".6">${Stops('#8a5526', '#4a2615', '#1c0d0b')}</radialGradient>
  <radialGradient id="felt" gradientUnits="userSpaceOnUse" cx="640" cy="450" r="760" gradientTransform="translate(0 180) scale(1 .6)">
    ${Stops('#198562', '#116b4e', '#0b4c39', '#062e23')}</radialGradient>
  <radialGradient id="vignette" r=".75">${Stops('#0000', '#0000', '#0002', '#000a')}</radialGradient>
  <filter id="far"><feGaussianBlur stdDeviation="1.6"/></filter>
  <filter id="soft" x="-50%" y="-100%" width="200%" height="300%"><feGaussianBlur stdDeviation="6"/></filter>`;

/**
 * The folds start about 39 apart, shifted by up to 14 so that they look uneven. The first starts
 * at -10 at the latest and the last reaches at least 1307, so both edges of the picture are
 * covered. The colours come from `fold`, which `StudioPage` makes for the scene, so the same
 * markup serves them all.
 */
const curtain = Each(34, (index) => {
  const x = index * 39 - 24 + Scatter(index) * 14;
  return `<rect x="${x}" width="${44 + Scatter(index + 50) * 16}" height="520" fill="url(#fold)"/>`;
});

/** A lit arch with a fan of brass rays, which frames the dealer. */
const arch = `
  <path d="M450 420V215a190 190 0 0 1 380 0v205z" fill="url(#niche)"/>
  ${Each(23, (index) => `<path d="M640 95V38" stroke="${gold}" stroke-width="${index % 2 ? 1 : 2}" opacity=".4" transform="rotate(${index * 9 - 99} 640 215)"/>`)}
  <g fill="none" stroke="${gold}">
    <path d="M450 420V215a190 190 0 0 1 380 0v205" stroke-width="6" opacity=".85"/>
    <path d="M463 420V215a177 177 0 0 1 354 0v205M520 420V215a120 120 0 0 1 240 0v205" stroke-width="1.5" opacity=".5"/>
  </g>`;

/**
 * Drawn around x = 0 and put in place by the outer transform. The glow comes before the lamp, so
 * that the lamp stays bright on top.
 */
const Pillar = (x: number) => `<g transform="translate(${x})">
  <rect x="-40" width="80" height="520" fill="#000" opacity=".6" filter="url(#soft)"/>
  <rect x="-30" width="60" height="520" fill="#1d110c"/>
  <path d="M-30 0v520M30 0v520" stroke="#a9813a" stroke-width="3"/>
  <path d="M-15 0v520M0 0v520M15 0v520" stroke="#a9813a" opacity=".25"/>
  <ellipse cy="165" rx="170" ry="210" fill="url(#glow)"/>
  <path d="M-4 190h8v44l-4 10-4-10z" fill="url(#brass)"/>
  <path d="M-23 128h46l-9 66h-28z" fill="url(#shade)"/>
  <path d="M-25 125h50v5h-50zM-17 191h34v7h-34z" fill="url(#brass)"/></g>`;

/**
 * Beads hang 17 apart, the last one larger: with 7 beads it is at y = 8 + 6 * 17 = 110.
 */
const Strand = (x: number, beads: number) =>
  Each(
    beads,
    (index) =>
      `<circle cx="${x}" cy="${8 + index * 17}" r="${index === beads - 1 ? 5 : 2.2}" fill="#ffdf9a" opacity=".6"/>`,
  );

/** How a wide shot moves the dealer with the room, the table, and the things on it. A phone's header lies over its top. */
const wideShot = {
  room: 'translate(640 42) scale(.515) translate(-640)',
  table: 'translate(0 -134)',
  props: 'translate(640 322) scale(.88) translate(-640 -505)',
};
/**
 * Moving and still markup of the same part must go through here alike, or they come apart in a
 * wide shot. For `props` the point (640, 505) lands on (640, 322), and everything shrinks around
 * it to 0.88.
 */
const Framed = ({ bWide }: Scene, part: keyof typeof wideShot, markup: string) =>
  bWide ? `<g transform="${wideShot[part]}">${markup}</g>` : markup;

/**
 * The blur lies on the whole group, so the room looks out of focus behind a sharp dealer. A wide
 * shot moves only the arch and the pillars; the curtain and the strands still fill the full width.
 */
const Backdrop = (
  scene: Scene,
) => `<g filter="url(#far)">${curtain}<rect width="${WIDTH}" height="500" fill="url(#fall)"/>
  ${Framed(scene, 'room', arch + Mirrored(Pillar(300)))}
  ${Mirrored([7, 10, 13, 9, 6].map((beads, index) => Strand(70 + index * 26, beads)).join(''))}</g>`;

const chipColours = ['#c9323a', '#2b6fe0', '#1d9a5c', '#20242c', '#d9a32b', '#7a45c4', '#e8e2d4', '#c9323a'];
/**
 * Each row of chips is one thick line, stroked three times: its colour, white dashes for the marks
 * on the rims, and fine dark dashes for the gaps between chips. The rows spread towards the
 * viewer, 19.7 apart at the back and 20.7 at the front. `Scatter` shortens them by up to 9, so
 * that they look unevenly filled.
 */
export const tray = `<path d="M556 388h168l7 36H549z" fill="#0007" filter="url(#soft)"/>
  <path d="M558 384h164l6 35H552z" fill="#15100c" stroke="#b98c3c" stroke-width="1.5"/>
  ${chipColours
    .map((colour, index) => {
      const row = `M${571 + index * 19.7} ${388 + Scatter(index) * 9}L${567.5 + index * 20.7} 416`;
      return `<path d="${row}" stroke="${colour}" stroke-width="16"/><path d="${row}" stroke="#fff" stroke-width="4" stroke-dasharray="2 3" opacity=".7"/><path d="${row}" stroke="#0006" stroke-width="16" stroke-dasharray=".7 1.8"/>`;
    })
    .join('')}`;

const shoe = `<g transform="translate(868 402)"><ellipse cx="8" cy="20" rx="62" ry="12" fill="#0009" filter="url(#soft)"/>
  <path d="M-14 24l72-20v-30l-58 16z" fill="#0e0d11"/><path d="M-30-18L28-33l30 7L0-10z" fill="#2a2730"/>
  <path d="M-23-18l44-11 23 5L0-13z" fill="#e9e3d6"/><path d="M-46 14l16-32L0-10l-14 34z" fill="#1c1a21"/>
  <path d="M-40 11l12-24 22 6-11 25z" fill="#a8242f" stroke="#f6f2ea" stroke-width="1.5"/>
  <path d="M-46 14l16-32 58-15 30 7v30l-72 20zM0-10l58-16M0-10l-14 34" fill="none" stroke="#b98c3c"/></g>`;

/**
 * The nearly transparent case is painted last, so that the cards show through it.
 */
const discards = `<g transform="translate(408 402)"><ellipse cy="16" rx="42" ry="10" fill="#0009" filter="url(#soft)"/>
  <path d="M-30 10l36 9 22-13v-14l-58 4z" fill="#d9d2c2"/><path d="M-30 6l36 9 22-13M-30 1l36 9 22-13" fill="none" stroke="#0003"/>
  <path d="M-30-4l23-12 35 8L6 5z" fill="#a8242f" stroke="#f6f2ea" stroke-width="1.5"/>
  <path d="M-34 11v-30l26-13 40 9v30L6 22z" fill="#ffffff14" stroke="#ffffff48"/></g>`;

/**
 * The centre is below the picture, so only the far part of the table shows. An inset of 0 has its
 * top at 760 - 412 = 348, one of 19 at 367. The sides shrink 1.6 times as fast, which makes the
 * rim broader there. A negative inset grows the oval, as the outer shadow needs.
 */
const Oval = (inset: number, paint: string) =>
  `<ellipse cx="640" cy="760" rx="${900 - inset * 1.6}" ry="${412 - inset}" ${paint}/>`;

/**
 * Painted from the outside in: shadow, wooden rim, felt, the rim's shadow on the felt, then the
 * printed lines.
 */
const table = `${Oval(-8, 'fill="#000" opacity=".6" filter="url(#soft)"')}${Oval(0, 'fill="url(#wood)"')}
  ${Oval(3, 'fill="none" stroke="#ffd9a0" stroke-width="2" opacity=".22"')}
  ${Oval(19, `fill="url(#felt)" stroke="${gold}" stroke-width="2"`)}
  ${Oval(24, 'fill="none" stroke="#000" stroke-width="8" opacity=".3" filter="url(#soft)"')}
  <g fill="none" stroke="${gold}">
    <path d="M235 432C330 575 950 575 1045 432" stroke-width="2" opacity=".3"/>
    <path d="M215 437C315 590 965 590 1065 437" opacity=".22"/>
  </g>`;

/**
 * Ring and monogram form one path, so that `evenodd` counts their outlines together. The scale is
 * half as high as wide, which lays the emblem flat on the felt.
 */
export const emblem = `<path d="${ring}${monogram}" fill="${gold}" fill-rule="evenodd" opacity=".3" transform="translate(587 456) scale(2.2 1.1)"/>`;

/**
 * Without `bWide`, `Framed` leaves its parts where they were drawn. `Film` compares against this
 * very object to decide which clip also yields the still.
 */
export const studio: Scene = {
  curtain: ['#22060b', '#5e1420', '#7d1d2a', '#470e18', '#22060b'],
  props: emblem + tray + shoe + discards,
};

/**
 * Absolute position stacks the layers on the same corner. `will-change` asks the browser to keep
 * each apart, so that a new frame need not repaint the still ones.
 */
const Layer = (markup: string) =>
  `<svg width="${WIDTH}" height="${HEIGHT}" style="position:absolute;will-change:transform">${markup}</svg>`;

/** What stands still. The element "action" is for `DrawAction`; its layers go between these by their z-index. */
export const StudioPage = (scene: Scene): string => `<body style="margin:0;overflow:hidden;background:#000">
  ${Layer(`<defs><linearGradient id="fold">${Stops(...scene.curtain)}</linearGradient>${paints}</defs>${Backdrop(scene)}`)}
  <div style="position:absolute;z-index:2">${Layer(Framed(scene, 'table', table) + Framed(scene, 'props', scene.props))}</div>
  <div style="position:absolute;z-index:4">${Layer(`<rect width="${WIDTH}" height="${HEIGHT}" fill="url(#vignette)"/>`)}</div>
  <div id="action"></div>`;

/** What moves, at a `phase` of the loop from 0 to 1. */
export function DrawAction(scene: Scene, phase: number): string {
  const sparks = Each(22, (index) => {
    // Even sparks circle once in a loop and odd ones twice. Only whole turns bring them back to
    // their start at phase 1; the scatter merely shifts where each begins.
    const angle = 2 * Math.PI * (phase * (1 + (index % 2)) + Scatter(index + 9));
    // Odd sparks stay near the right side, about 860 to 1260, and even ones near the left, 20 to
    // 420, which leaves the middle to the dealer.
    const x = (index % 2 ? 860 : 20) + Scatter(index + 20) * 400 + 6 * Math.cos(angle);
    const y = 40 + Scatter(index + 70) * 280 + 5 * Math.sin(angle);
    return `<circle cx="${x}" cy="${y}" r="${7 + Scatter(index + 30) * 13}" fill="url(#glow)" opacity="${0.4 + 0.3 * Math.sin(angle)}"/>`;
  });
  // Body and arms are in different layers but share this transform and the phase, so that the
  // sleeves meet at the table's edge.
  const Dealer = (markup: string) => Framed(scene, 'room', `<g transform="translate(640 22) scale(.92)">${markup}</g>`);
  const play = Framed(scene, 'props', scene.DrawPlay?.(phase) ?? '');
  // The wrapper "action" has no position or z-index, so its layers are sorted among those of the
  // page: the body above the backdrop but below the table at 2, the arms and the play at 3, under
  // the vignette at 4.
  return `${Layer(sparks + Dealer(DrawBody(phase)))}<div style="position:absolute;z-index:3">${Layer(Dealer(DrawArms(phase)) + play)}</div>`;
}
