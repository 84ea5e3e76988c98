/*
 * Describes the pai gow room as a variant of the four-hand room, with a win and a lose bet for
 * each player hand and tiles in place of cards. The banker takes no bet and so gets no seat. The
 * roads combine a board of outcomes with the tiles of the last two rounds.
 */
import { PaiGowTile } from '../../art/Tiles';
import { LastTwoRounds, paiGow } from '../../games/paiGow';
import { paiGow as odds } from '../../games/printedOdds';
import { Ui } from '../../protocol/layouts';
import { InEveryLayout } from '../../room/layouts';
import { BesideTiles, LastTwo, LongRoad, Outcomes, TileRounds } from '../fourHands/roads';
import { type FourHandVariant, Lose, Win } from '../fourHands/variant';

/**
 * Called anew for each strip or view that shows the tiles.
 */
const Tiles = () => TileRounds(paiGow, PaiGowTile, LastTwoRounds);

export const paiGowVariant: FourHandVariant = {
  prefix: 'paiGow',
  game: paiGow,
  titles: [33, 6182, 6183, 6184],
  main: [Win('win', odds.Player1win), Lose('lose', odds.Player1lose)],
  bTotals: false,
  hands: { Face: PaiGowTile, leastCards: 3, bYields: true },
  roads: {
    Strip: (size) => (size === 'compact' ? Outcomes(paiGow, 7) : BesideTiles(paiGow, size, Tiles())),
    // The wide size needs no further view. The compact strip has outcomes alone, so its view
    // supplies the tiles; otherwise the view is a longer road of outcomes.
    Views(size) {
      if (size === 'wide') return [];
      return [size === 'compact' ? LastTwo(Tiles()) : LongRoad(Outcomes(paiGow, 15))];
    },
    bPercent: true,
  },
  // A result of 0 is a round that the banker swept.
  settlement: { bNeedsResult: false },
  options: { bTableStrip: false },
  differences: InEveryLayout(
    { chipsShow: 5, bStatusBar: false, bQuietBalance: false, bReopensPanel: false },
    { [Ui.CardsPhone]: { bSplitsStake: true, bEarlyHands: false }, [Ui.CardsDesktop]: { bSplitsStake: true } },
  ),
};
