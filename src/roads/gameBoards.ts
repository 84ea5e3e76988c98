import type { Ui } from '../protocol/layouts';
import type { Board } from './Board';
import type { Figure } from './Figures';

/**
 * Which of its boards a table's card shows:
 * - "strip": the one small road of a compact card;
 * - "narrow" and "wide": those of a link card on an upright screen and across a whole one;
 * - "plain": the main road alone, for the big-road style;
 * - a layout: all the roads and statistics, as it has them.
 */
export type BoardView =
  | 'strip'
  | 'narrow'
  | 'wide'
  | 'plain'
  | (typeof Ui)['ClassicDesktop' | 'CardsPhone' | 'CardsDesktop' | 'FullVideoPhone' | 'FullVideoDesktop'];

export type CardShell = 'link' | 'compact' | 'section';

/** How a game's road record is shown on a card. */
export interface GameBoards {
  Board(view: BoardView): Board;
  counters: Record<CardShell, readonly Figure[]>;
  /** How often each result came up, for the games that have few. */
  results?: readonly Figure[];
}

/** The same counters in every shell. */
export const Everywhere = (figures: readonly Figure[]): GameBoards['counters'] => ({
  link: figures,
  compact: figures,
  section: figures,
});
