// What the small card and the large one share. A card is drawn on 100 x 140 and is styled
// by attributes alone, since a picture for a canvas sees no style sheet.

import { Range } from '../common/numbers';
import type { Card } from '../games/cards';
import { monogram } from './brand';

/** Clubs, diamonds, hearts and spades, 20 high around the origin. */
const suitShapes = [
  'M0-10a4.6 4.6 0 0 1 3.5 7.6A4.6 4.6 0 1 1 1 4.2Q1.2 8 3.8 10h-7.6Q-1.2 8-1 4.2A4.6 4.6 0 1 1-3.5-2.4 4.6 4.6 0 0 1 0-10z',
  'M0-10Q3.5-4.5 8 0 3.5 4.5 0 10-3.5 4.5-8 0-3.5-4.5 0-10z',
  'M0 9.5C-3 4.5-9.5 1-9.5-4-9.5-10-1.7-11 0-4.8 1.7-11 9.5-10 9.5-4 9.5 1 3 4.5 0 9.5z',
  'M0-10C3-5.5 9-2.5 9 2 9 7 3 7.7 1 4.2Q1.2 8 3.8 10h-7.6Q-1.2 8-1 4.2C-3 7.7-9 7-9 2-9-2.5-3-5.5 0-10z',
];
const rankLetters: Record<number, string> = { 1: 'A', 11: 'J', 12: 'Q', 13: 'K' };

/** A screen reader says these signs in its own language. */
export const CardName = ({ rank, suit }: Card): string => `${rankLetters[rank] ?? rank} ${'♣♦♥♠'[suit]}`;

export const SuitInk = (suit: number): string => (suit === 1 || suit === 2 ? '#d3222a' : '#15171a');

interface Spot {
  x: number;
  y: number;
  size: number;
}

/** A negative size turns the shape on its head. */
export function Suit({ suit, x, y, size }: Spot & { suit: number }) {
  return <path d={suitShapes[suit]} transform={`translate(${x} ${y}) scale(${size / 20})`} />;
}

export function Rank({ rank, x, y, size }: Spot & { rank: number }) {
  return (
    <text
      x={x}
      y={y}
      font-size={size}
      font-family="Inter, system-ui, Arial, sans-serif"
      font-weight="700"
      letter-spacing={rank === 10 ? -size / 12 : 0}
      text-anchor="middle"
    >
      {rankLetters[rank] ?? rank}
    </text>
  );
}

export function CardBlank() {
  return <rect x=".5" y=".5" width="99" height="139" rx="8" fill="#fffefb" stroke="#c9c4b6" />;
}

const lattice = Range(0, 53)
  .map((index) => `M${20 + (index % 6) * 12} ${16 + Math.floor(index / 6) * 12}l6 6-6 6-6-6z`)
  .join('');

/** The house's own back is red, the card maker's blue. */
export function CardBack({ bMakers = false }) {
  const [ground, pattern, centre] = bMakers ? ['#173f7d', '#0f2c5c', '#0a1e45'] : ['#7d1524', '#5c0e1a', '#45091a'];
  return (
    <g stroke="#e3bd6b">
      <CardBlank />
      <rect x="5" y="5" width="90" height="130" rx="5" fill={ground} stroke="none" />
      <rect x="10" y="11" width="80" height="118" rx="2" fill="none" />
      <path d={lattice} fill={pattern} stroke-width=".5" stroke-opacity=".7" />
      <circle cx="50" cy="70" r="22" fill={centre} stroke-width="1.5" />
      <g fill="#e3bd6b" stroke="none">
        {bMakers ? (
          <Suit suit={3} x={50} y={70} size={26} />
        ) : (
          <path d={monogram} transform="translate(31 51) scale(.8)" />
        )}
      </g>
    </g>
  );
}
