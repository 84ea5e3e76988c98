/*
 * Picks hair, hat, emblem and perhaps a beard by rank, and two cloth colours by suit, then paints
 * them with a body, face and frame that the three figures share. The shapes lie in the card's own
 * 100 x 140 coordinates and end at y = 70, so that a second copy turned by half a circle completes
 * the picture. SVG paints in document order: the hair goes under the face, while beard, hat and
 * emblem go over it.
 */
import type { Card } from '../games/cards';
import { Suit, SuitInk } from './cardParts';

const [ink, gold, skin, scarlet, navy] = ['#22263a', '#e9b949', '#fbe3c8', '#cf2a32', '#27488f'];

/**
 * The paths are absolute, so a new one must be drawn to fit the shared face and the hand at 74,
 * 60. The beard takes hairColour too.
 */
interface Figure {
  hair: string;
  hairColour: string;
  hat: string;
  /** What is held in the hand. */
  emblem: string;
  beard?: string;
}

const jack: Figure = {
  hair: 'M41 27c-3 8-5 13-2 16 3 2 6 0 7-2h12c1 2 4 4 7 2 3-3 1-8-2-16z',
  hairColour: '#d9962b',
  hat: 'M41 29c-7-7 2-11 11-11s18 4 11 11q-11-3-22 0zM58 20q4-8 13-6-2 8-13 6z',
  emblem: 'M73 62V40l-4 2q-2-4 0-8l4 2v-3l1-7 1 7v29z',
};

const queen: Figure = {
  hair: 'M42 26c-6 8-2 14-7 23q8 5 13-3h8q5 8 13 3c-5-9-1-15-7-23z',
  hairColour: '#8a4a22',
  hat: 'M43 27l-2-8 6 3 5-7 5 7 6-3-2 8q-9-3-18 0z',
  emblem: 'M73.5 62V43c-7 1-6-5-3-5-3-5 2-7 3.5-3 2-4 6-2 3.5 3 3 0 4 6-3 5v19z',
};

const king: Figure = {
  hair: 'M42 26c-4 7-6 14-3 18 3 2 6 0 7-2h12c1 2 4 4 7 2 3-4 1-11-3-18z',
  hairColour: '#e6e2d8',
  hat: 'M42 27l-3-12 7 5 6-7 6 7 7-5-3 12z',
  emblem: 'M73 62v-6h-4v-2h3V27l2-5 2 5v27h3v2h-4v6z',
  beard: 'M43 36q2 4 4 4 3-3 5-1 2-2 5 1 2 0 4-4c1 8-4 13-9 17-5-4-10-9-9-17z',
};

/** The upper half of a jack, queen or king in its frame. */
export function CourtFigure({ suit, rank }: Card) {
  // Rank 11 gives index 0, the jack, and 12 the queen; 13 gives index 2, which is past the end, so
  // the king is the fallback.
  const { hair, hairColour, hat, emblem, beard } = [jack, queen][rank - 11] ?? king;
  // The red suits wear a scarlet robe over a navy tunic, the black ones the reverse. The jack's
  // hat repeats the tunic's colour.
  const [robe, tunic] = suit === 1 || suit === 2 ? [scarlet, navy] : [navy, scarlet];
  return (
    <g stroke={ink} stroke-width=".6" stroke-linejoin="round" stroke-linecap="round">
      <path d="M19 70V11h62v59" fill="#fbf3dc" />
      <path d="M19 70c1-14 11-19 25-23h16c12 4 20 9 21 23" fill={robe} />
      <path d="M44 47h16l-2 23H42z" fill={tunic} stroke="none" />
      <path d="M44 47l-6 2q-1 12-5 21h9q3-10 2-23zM60 47l5 2q-1 11 2 21h-9q-1-12 2-23z" fill={gold} />
      <path d="M51 56l3 4-3.5 4-3-4zM50 66l3 4h-6zM29 58l2 3-3 3-2-3zM25 65l2 2-2 3-2-2z" fill={gold} stroke="none" />
      <path d="M40 53v1M39.5 59v1M38 65v1M62 53v1M61.5 59v1M62.5 65v1" stroke-width="1.3" />
      <path d={hair} fill={hairColour} />
      <path d="M48 42v5q4 6 8 0v-5z" fill={skin} />
      <path d="M43.5 27q8.5-3 17 0c2 11-2 18-8.5 18s-10.5-7-8.5-18z" fill={skin} />
      {beard && <path d={beard} fill={hairColour} />}
      <path d="M46 31q2-1.3 4 0M54 31q2-1.3 4 0M52 33l-1 4.5h2" fill="none" />
      <path d="M48 33v.3M56 33v.3" stroke-width="1.6" />
      <path d="M50 40.7q2 1.3 4 0" stroke={scarlet} stroke-width="1.1" fill="none" />
      <path d={hat} fill={rank === 11 ? tunic : gold} />
      <path d={emblem} fill={gold} />
      <circle cx="74" cy="60" r="3" fill={skin} />
      <g fill={SuitInk(suit)} stroke="none">
        <Suit suit={suit} x={28.5} y={22} size={14} />
      </g>
    </g>
  );
}
