import { Fill } from '../../common/jsx';
import { Text } from '../../common/Text';
import type { CardCode } from '../../games/cards';
import { type FourHandGame, hands, players } from '../../games/fourHands';
import { FlatRoad } from '../../games/roadData';
import { Beside, type Board, Group, type Reader, type RoundWindow } from '../../roads/Board';
import { Count, ShareOf } from '../../roads/Figures';
import { NamedHandRoad, OutcomeRoad } from '../../roads/fourHandBoards';
import { RoadPanel, type RoadSize } from '../../room/roads/RoadPanel';
import type { View } from '../../room/roads/TabbedViews';
import { handTones } from './BetBoard';
import type { FourHandVariant } from './variant';

/**
 * A road whose columns keep a width that can be read. Where they do not fit it scrolls, from its newest round. It needs
 * the number of rounds, since a young shoe's lie at the other end.
 */
export function Scrolled(road: Board, { columns, bNewestFirst }: RoundWindow, content: 'marks' | 'names'): Board {
  const element = <div class={['hand-road scroll', content, !bNewestFirst && 'from-end']} />;
  const board = Group([road], element);
  return {
    element,
    Draw(history) {
      board.Draw(history);
      const rounds = FlatRoad(history, 'dataArr1').length;
      element.style.setProperty('--rounds', String(Math.min(rounds, columns)));
    },
  };
}

export const Outcomes = (game: FourHandGame, columns: number): Board =>
  Scrolled(OutcomeRoad(game, { columns }), { columns }, 'marks');

export const Names = (game: FourHandGame, shown: RoundWindow): Board =>
  Scrolled(NamedHandRoad(game, shown), shown, 'names');

export const Results = (board: Board, id = 'resultBtn'): View => ({ id, title: 'room_results', board });

/** The longer road, for the panel of a screen whose strip holds only the latest rounds. */
export const LongRoad = (board: Board): View => Results(board, 'longRoadBtn');

export const LastTwo = (board: Board): View => ({ id: 'lastTwoBtn', title: 'room_last_two', board });

/** The tiles of two rounds: a column a hand, a row a round. */
export function TileRounds(
  game: FourHandGame,
  Tile: (props: { code: CardCode }) => HTMLElement,
  Rounds: Reader<CardCode[][][]>,
): Board {
  const element = <div class="tile-rounds" />;
  const Tiles = (codes: readonly CardCode[] = []) => (
    <span class="tile-hand">
      {codes.map((code) => (
        <Tile code={code} />
      ))}
    </span>
  );
  return {
    element,
    Draw(history) {
      const rounds = Rounds(history);
      Fill(
        element,
        hands.map((hand) => [
          <Text id={game.handTexts[hand]} class={['tile-title', hand === 0 ? 'tone-red' : 'tone-blue']} />,
          Tiles(rounds[0]?.[hand]),
          Tiles(rounds[1]?.[hand]),
        ]),
      );
    },
  };
}

/** The outcomes of the latest rounds beside the tiles of the last two, as far as a strip has room. */
export const BesideTiles = (game: FourHandGame, size: RoadSize, tiles: Board): Board =>
  size === 'wide' ? Beside([Outcomes(game, 15), 2], [tiles, 1]) : Beside([Outcomes(game, 4), 2], [tiles, 3]);

/** The game's boards, beside the wins of the three player hands. */
export function FourHandRoads({ game, roads: { Strip, Views, bPercent } }: FourHandVariant): RoadPanel {
  const Whole = Count(...game.winCounters);
  const counters = players.map((player) => {
    const key = game.winCounters[player - 1] ?? '';
    return { key, text: game.handTexts[player], tone: handTones[player], Written: ShareOf(Count(key), Whole) };
  });
  return new RoadPanel({
    Strip: ({ size }) => Strip(size),
    Views: ({ size }) => Views?.(size) ?? [],
    Counters: () => ({
      counters,
      Rounds: (history) => FlatRoad(history, 'dataArr1').length,
      Whole,
      leastBar: 15,
      emptyShare: 33,
      bPercent,
    }),
  });
}
