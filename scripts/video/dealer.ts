// The dealer of the demo loop, in the coordinates of `DrawPerson`. Every motion comes round in a `phase` from 0 to 1.
import { DrawPerson, type Person } from '../pictures/person';

const dealer: Person = {
  skin: 'light',
  hair: 'bun',
  hairColour: '#241714',
  outfit: 'waistcoat',
  cloth: '#191c25',
  extras: ['earrings'],
};
const [skin, skinShade, linen, linenShade] = ['#f3cfab', '#dca982', '#f6f2ea', '#d8d0c2'];
const blinks = [0.12, 0.46, 0.81];

type Side = -1 | 1;

const Wave = (phase: number, times: number) => Math.sin(2 * Math.PI * phase * times);
/** Rises from 0 to 1 and back between two phases. */
const Swell = (phase: number, from: number, to: number) =>
  phase < from || phase > to ? 0 : (1 - Math.cos((2 * Math.PI * (phase - from)) / (to - from))) / 2;
/** How far an arm is swept out over the table, inviting bets: first one, then the other. */
const Reach = (phase: number, side: Side) => (side < 0 ? Swell(phase, 0.04, 0.44) : Swell(phase, 0.54, 0.94));

function Joints(phase: number, side: Side) {
  const reach = Reach(phase, side);
  return {
    shoulder: `64 ${246 + Wave(phase, 3)}`,
    elbow: { x: 86 + 16 * reach, y: 326 - 4 * reach },
    wrist: { x: 110 + 54 * reach, y: 384 + 4 * reach },
  };
}

function Sleeve(phase: number, side: Side): string {
  const { shoulder, elbow, wrist } = Joints(phase, side);
  const d = `M${shoulder}L${elbow.x} ${elbow.y}l${(wrist.x - elbow.x) * 0.72} ${(wrist.y - elbow.y) * 0.72}`;
  return `<g fill="none" stroke-linecap="round" stroke-linejoin="round"><path d="${d}" stroke="${linenShade}" stroke-width="31"/>
    <path d="${d}" stroke="${linen}" stroke-width="24" transform="translate(2 -1)"/></g>`;
}

const BothSides = (Draw: (side: Side) => string) =>
  ([-1, 1] as const).map((side) => `<g transform="scale(${side} 1)">${Draw(side)}</g>`).join('');

/** What is behind the table. */
export function DrawBody(phase: number): string {
  const tilt = 3.5 * (Reach(phase, 1) - Reach(phase, -1)) + Wave(phase, 2);
  const bEyesShut = blinks.some((at) => Math.abs(phase - at) < 0.006);
  const upperArms = BothSides((side) => Sleeve(phase, side));
  // The figure's own arms hang straight down, so they are cut off.
  return `<clipPath id="torso"><path d="M-90 0H90V228L66 232 59 262 61 299Q53 344 53 400H-53Q-53 344-61 299L-59 262-66 232-90 228z"/></clipPath>
    ${upperArms}<g clip-path="url(#torso)" transform="translate(0 ${Wave(phase, 3)})">${DrawPerson(dealer, { tilt, bEyesShut })}</g>`;
}

const hand = `<path d="M-9 0Q-13 14-12 22H12Q13 12 9 0z" fill="${skin}"/>
  <g fill="none" stroke-linecap="round" stroke="${skin}" stroke-width="6.2"><path d="M-9 20l-1 17M-3 21v20M3 21l1 18M9 19l2 14M-8 8q-8 5-11 15"/></g>
  <path d="M-6.3 26l-.3 11M.3 27l.3 12M6.6 25l1 10" stroke="${skinShade}" stroke-linecap="round"/>
  <path d="M-10 37v1M-3 41v1M4 39v1M11 33v1" stroke="#c53c45" stroke-width="3.4" stroke-linecap="round"/>
  <rect x="-13" y="-9" width="26" height="11" rx="2" fill="#fff"/><circle cx="8" cy="-3.5" r="2" fill="#d9a32b"/>`;

/** What lies over the table. */
export const DrawArms = (phase: number): string =>
  '<clipPath id="forearm"><path d="M0 285h300v150H0z"/></clipPath>' +
  BothSides((side) => {
    const { elbow, wrist } = Joints(phase, side);
    const angle = (Math.atan2(elbow.x - wrist.x, wrist.y - elbow.y) * 180) / Math.PI;
    const shadow = `<ellipse cx="${wrist.x + 12}" cy="${wrist.y + 30}" rx="26" ry="14" fill="#0007" filter="url(#soft)"/>`;
    return `${shadow}<g clip-path="url(#forearm)">${Sleeve(phase, side)}</g>
      <g transform="translate(${wrist.x} ${wrist.y}) rotate(${angle})">${hand}</g>`;
  });
