import { DecodeDuel, type DuelGame, type DuelSide, duelHandAreas } from '../../games/duel';
import { HandWords } from '../../roads/HandTable';
import type { Hand } from '../../room/cardTable/Hands';
import type { CardRules } from '../../room/cardTable/OpenCard';

type SideLook = Omit<Hand, 'cardAreas'>;

/** Three cards a side. The hands are named from the table's `result` alone, and only once the video has shown it. */
export function DuelCards(game: DuelGame, looks: Record<DuelSide, SideLook>): CardRules {
  const Side = (side: DuelSide): Hand => ({ ...looks[side], cardAreas: duelHandAreas[side] });
  const hands = { blue: Side('blue'), red: Side('red') };
  return {
    hands: [hands.blue, hands.red],
    arrangement: 'spread',
    // The places are numbered from the red side, though the blue one is dealt first.
    PlaceID: (cardArea) => `miCardContainer${cardArea % 2 ? cardArea + 1 : cardArea - 1}`,
    leastCards: 1,
    bAlwaysDisabled: true,
    Total(_, { hand, group, bScored }) {
      const round = bScored && DecodeDuel(group.result);
      return round && HandWords(game.Label(hand === hands.blue ? round.blue : round.red));
    },
    Outcome({ result }) {
      const winner = DecodeDuel(result)?.winner;
      return (
        winner && (winner === 'tie' ? { winners: [], ties: [hands.blue, hands.red] } : { winners: [hands[winner]] })
      );
    },
  };
}
