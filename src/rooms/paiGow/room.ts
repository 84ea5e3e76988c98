import { PaiGowTile } from '../../art/Tiles';
import { LastTwoRounds, paiGow } from '../../games/paiGow';
import { Beside } from '../../roads/Board';
import { InEveryLayout } from '../../room/layouts';
import { LastTwo, Outcomes, Results, TileRounds } from '../fourHands/roads';
import { type FourHandVariant, Lose, Win } from '../fourHands/variant';

const Tiles = () => TileRounds(paiGow, PaiGowTile, LastTwoRounds);

export const paiGowVariant: FourHandVariant = {
  prefix: 'paiGow',
  game: paiGow,
  titles: [33, 6182, 6183, 6184],
  main: [Win('win', '1:0.99'), Lose('lose', '1:0.93')],
  bTotals: false,
  hands: { Face: PaiGowTile, leastCards: 3 },
  roads: {
    Strip(size) {
      if (size === 'wide') return Beside([Outcomes(paiGow, 15), 2], [Tiles(), 1]);
      return size === 'compact' ? Outcomes(paiGow, 7) : [Results(Outcomes(paiGow, 15)), LastTwo(Tiles())];
    },
    Views: (size) => (size === 'compact' ? [LastTwo(Tiles())] : []),
    bPercent: true,
  },
  // A result of 0 is a round that the banker swept.
  settlement: { bNeedsResult: false },
  extras: { bTableStrip: false },
  differences: InEveryLayout(
    { chipsShow: 5, bStatusBar: false, bQuietBalance: false },
    { 4: { bSplitsStake: true, bEarlyHands: false }, 6: { bSplitsStake: true } },
  ),
};
