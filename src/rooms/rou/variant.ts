import { session } from '../../common/session';
import type { RouletteGame } from '../../games/roulette';
import type { LayoutID } from '../../protocol/layouts';

/** What the two roulette rooms differ in. */
export interface Variant {
  game: RouletteGame;
  /** A bet wins when its numbers do not come up, and the hit rates count those rounds. */
  bReverse: boolean;
  /** The layouts with the count selectors, the fast bets, the rules window and the statistics. */
  cardLayouts: readonly LayoutID[];
}

export const IsCardLayout = ({ cardLayouts }: Variant): boolean => cardLayouts.includes(session.ui);
