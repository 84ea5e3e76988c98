import type { RouletteGame } from '../../games/roulette';

/** What the two roulette rooms differ in. */
export interface Variant {
  game: RouletteGame;
  /** A bet wins when its numbers do not come up, and the hit rates count those rounds. */
  bReverse: boolean;
}
