/*
 * Describes one four-hand game as a variant object: its bets with their odds, how a hand is
 * labelled and spoken, which roads stand beside the table, and how some layouts differ. The roads
 * are chosen inside functions, so session.ui and the geometry are read when a road is asked for,
 * not when the module loads.
 */
import { ThisBarTile } from '../../art/Tiles';
import { GetGeometry } from '../../common/appearance';
import { session } from '../../common/session';
import type { DealtHand } from '../../games/hands';
import { thisBar as odds } from '../../games/printedOdds';
import { JudgeThisBar, ThisBarLabel, ThisBarRounds, thisBar, tileValues } from '../../games/thisBar';
import { Ui } from '../../protocol/layouts';
import { Beside, type Board } from '../../roads/Board';
import type { RoadSize } from '../../room/roads/RoadPanel';
import type { View } from '../../room/roads/TabbedViews';
import { BesideTiles, LastTwo, LongRoad, Names, Outcomes, Results, TileRounds } from '../fourHands/roads';
import { type FourHandVariant, Lose, Tie, Win } from '../fourHands/variant';
import { OpenedTileBoard } from './OpenedTiles';

/** The layouts that list the latest hands by name. */
const handLists: Partial<Record<number, { columns: number; bNewestFirst: boolean }>> = {
  [Ui.ClassicDesktop]: { columns: 18, bNewestFirst: true },
  [Ui.CardsPhone]: { columns: 8, bNewestFirst: true },
  [Ui.CardsDesktop]: { columns: 8, bNewestFirst: false },
};

const ResultRoad = () => Outcomes(thisBar, 15);

/**
 * The later of the two rounds comes first. With a single round in the history the list holds just
 * that one.
 */
const Tiles = () =>
  TileRounds(thisBar, ThisBarTile, (history) =>
    ThisBarRounds(history)
      .slice(-2)
      .reverse()
      .map(({ tiles }) => tiles),
  );

/** Whether the results tab has room for the last two rounds. */
const HoldsTiles = () => !handLists[session.ui] && GetGeometry() !== 'sideways';

/**
 * The second tab holds the opened tiles in all three cases; what changes is what shares the space.
 * A layout with a name list never passes HoldsTiles, so the last return can count on both names
 * and list.
 */
function Tabs(size: RoadSize): View[] {
  const list = handLists[session.ui];
  const names = list && Names(thisBar, list);
  const Both = (results: Board, opened: Board): View[] => [
    Results(results),
    { id: 'openedCardBtn', title: 'room_opened_tiles', board: opened },
  ];
  if (HoldsTiles()) return Both(BesideTiles(thisBar, size, Tiles()), OpenedTileBoard());
  if (!names || size === 'narrow') return Both(names ?? ResultRoad(), OpenedTileBoard());
  return Both(Beside([ResultRoad(), 10], [names, list.columns]), Beside([OpenedTileBoard(), 2], [Tiles(), 1]));
}

/**
 * Points give 2 * points + 4, so 0.5 gives 5 and 9.5 gives 23. Zero points takes 24, a pair counts
 * up from 26 by its place in tileValues, and the remaining kind takes 25. Without a judged hand
 * the result is undefined.
 */
function Clip(cards: DealtHand): number | undefined {
  const hand = JudgeThisBar(cards);
  if (hand?.kind === 'pair') return 26 + tileValues.indexOf(hand.value);
  if (hand?.kind === 'points') return hand.points === 0 ? 24 : 2 * hand.points + 4;
  return hand && 25;
}

export const thisBarVariant: FourHandVariant = {
  prefix: 'thisBar',
  game: thisBar,
  titles: [33, 6179, 6180, 6181],
  main: [Win('Win', odds.Player1Win), Lose('Lose', odds.Player1Lose)],
  side: [{ name: 'Pair', tone: 'plain', odds: odds.Player1Pair }, Tie('Tie', odds.Player1Tie)],
  bTotals: true,
  hands: {
    Face: ThisBarTile,
    leastCards: 4,
    bYields: true,
    Label: (cards) => ThisBarLabel(JudgeThisBar(cards), session.ui === Ui.CardsPhone ? 'full' : 'number'),
    speech: { banker: 2, winners: 36, Clip, bAtEveryTable: true },
  },
  roads: {
    Strip: (size) => (size === 'compact' ? Outcomes(thisBar, 7) : Tabs(size)),
    Views(size) {
      if (size !== 'narrow') return [];
      if (HoldsTiles()) return [LongRoad(ResultRoad())];
      // With a name list, the narrow tabs show names in place of the result road, so the road is
      // added here.
      return [...(handLists[session.ui] ? [LongRoad(ResultRoad())] : []), LastTwo(Tiles())];
    },
  },
  settlement: { bNeedsResult: true, bWholeRowsOnly: true },
  differences: {
    [Ui.CardsPhone]: { bSplitsStake: true },
    [Ui.CardsDesktop]: { bSplitsStake: true },
    [Ui.FullVideoPhone]: { tips: 'none' },
    [Ui.FullVideoDesktop]: { tips: 'none' },
  },
  options: { bHalfChip: true },
};
