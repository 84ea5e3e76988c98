import type { DuelGame, DuelWinner } from '../../games/duel';
import { FlatRoad } from '../../games/roadData';
import { Above, type Reader } from '../../roads/Board';
import { DuelBigRoad, DuelHandRoad, DuelLetter, DuelTones, DuelWinnerRoad } from '../../roads/duelBoards';
import { Count, ShareOf } from '../../roads/Figures';
import { CurrentRoads } from '../../room/cardTable/roadLayouts';
import type { CounterOptions } from '../../room/roads/RoadCounters';
import { RoadPanel } from '../../room/roads/RoadPanel';

/** The big road's columns, which is also how many winners the line under the hands holds. */
const sizes = { wide: { columns: 46, hands: 8 }, narrow: { columns: 20, hands: 5 } };

/** With `bPercent` the shares are written too, and start at thirds. */
export function DuelCounters(game: DuelGame, bPercent: boolean): CounterOptions {
  const Whole = Count(...Object.values(game.counters));
  const emptyShare = bPercent ? 33 : 0;
  const Share = (winner: DuelWinner) => ShareOf(Count(game.counters[winner]), Whole, emptyShare);
  // The tie gets what the sides leave of 100. Both may have been rounded up.
  const Rest: Reader<number> = (history) => Math.max(0, 100 - Share('blue')(history) - Share('red')(history));
  return {
    counters: (['blue', 'red', 'tie'] as const).map((winner) => ({
      key: game.counters[winner],
      text: DuelLetter(game, winner),
      tone: DuelTones(game)[winner],
      Written: winner === 'tie' ? Rest : undefined,
    })),
    Rounds: (history) => FlatRoad(history, 'dataArr1').length,
    Whole,
    leastBar: 15,
    emptyShare,
    bPercent,
  };
}

interface DuelRoadOptions {
  bPercent?: boolean;
  /** In the layouts where the game has a size of its own. */
  Size?(): typeof sizes.wide | undefined;
}

/** The big road, and on a second tab the latest hands over a line of winners. */
export const DuelRoads = (game: DuelGame, { bPercent = false, Size }: DuelRoadOptions = {}): RoadPanel =>
  new RoadPanel({
    Strip({ size }) {
      if (size === 'compact') return DuelBigRoad(game, CurrentRoads().big ?? sizes.narrow.columns);
      const { columns, hands } = Size?.() ?? sizes[size];
      const rounds = Above([DuelHandRoad(game, hands), 9], [DuelWinnerRoad(game, columns), 2]);
      return [
        { id: 'btn_hot', title: 4, board: DuelBigRoad(game, columns) },
        { id: 'btn_history', title: 116, board: rounds },
      ];
    },
    Counters: () => DuelCounters(game, bPercent),
  });
