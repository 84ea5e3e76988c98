// The form of a language's rule texts. Odds and sample hands are shared, so a translation holds words alone.

import type { CardCode } from '../games/cards';
import type { TextID } from '../texts/texts';

/** The English titles, which other languages show as subtitles. */
export const englishTopics = {
  intro: 'Introduction',
  play: 'How to play',
  drawing: 'Drawing rules',
  counting: 'Counting the hand',
  comparing: 'Comparing hands',
  tiles: 'Ranking of the tiles',
  ball: 'The spin',
  bets: 'Bet types',
  payouts: 'Payouts',
  notes: 'Good to know',
  terms: 'Terms of play',
  voided: 'Void rounds',
};
export type Topic = keyof typeof englishTopics;

/** A number is odds: 8 reads "1:8". */
export type Cell = string | number | { text: TextID } | { art: 'card' | 'domino' | 'tile'; codes: readonly CardCode[] };

export interface Table {
  head: readonly string[];
  rows: readonly (readonly Cell[])[];
}

/** A paragraph, a list or a table. */
export type Block = string | string[] | Table;
export type Section = readonly [Topic, ...Block[]];

/** The entries of the page in its order, each with the words of its name. */
export const gameEntries = [
  [101, 40],
  [102, 41],
  [126, 6453],
  [103, 42],
  [104, 43],
  [105, 44],
  [106, 27],
  [107, 46],
  [108, 48],
  [110, 47],
  [111, 173],
  [112, 6174],
  [113, 6173],
  [117, 6218],
  [121, 6222],
  [127, 8],
  [122, 6225],
  [120, 6241],
  [128, 6493],
] as const satisfies [number, TextID][];

/** The reverse-scoring games are explained where their plain form is. */
export const sharedEntries: Partial<Record<number, number>> = { 125: 104, 129: 103 };

export interface RuleContent {
  topics: Record<Topic, string>;
  games: Record<(typeof gameEntries)[number][0], readonly Section[]>;
  /** The entries after the games: 98 is the user agreement, 99 the voiding of rounds. */
  notices: readonly { id: 98 | 99; name: string; sections: readonly Section[] }[];
}
