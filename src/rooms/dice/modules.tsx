/*
 * Assembles the modules that the dice rooms have in common, and the layout settings they start
 * from. A variant supplies the game and its options, and the caller supplies the video view. One
 * set of totals, one bet panel and one bet list are made first and then shared, so that the board,
 * the pool, the roads and the info panel work on the same state.
 */
import type { DiceArea } from '../../games/diceGame';
import { AreasNamed } from '../../games/types';
import { Ui } from '../../protocol/layouts';
import { BetTime } from '../../room/BetTime';
import { AttachPanel } from '../../room/bet/AttachPanel';
import { BetPanel } from '../../room/bet/BetPanel';
import { TableTotals } from '../../room/bet/TableTotals';
import { ChipsBox } from '../../room/ChipsBox';
import { InfoPanel } from '../../room/info/InfoPanel';
import { Pool, ShareBar } from '../../room/info/Pool';
import { BetList } from '../../room/largeBoard/BetList';
import { BoardKeys } from '../../room/largeBoard/BoardKeys';
import { largeBoardDifferences } from '../../room/largeBoard/differences';
import type { VideoView } from '../../room/largeBoard/VideoView';
import { IsCompactLayout, Layout, type LayoutDifferences, usualLayouts } from '../../room/layouts';
import { ServedOdds } from '../../room/oddsColumn';
import { ResultBox } from '../../room/ResultBox';
import type { RoomOptions } from '../../room/RoomDefinition';
import type { RoomModule } from '../../room/RoomModule';
import { SettlementPanel } from '../../room/SettlementPanel';
import { BetBoard, Picture, ToneOf } from './BetBoard';
import { HasPool } from './families';
import { DicePainter } from './result';
import { DiceRoads } from './roads';
import type { Variant } from './variant';

/**
 * The spread is shallow: an entry named here replaces the shared entry for that layout as a whole.
 * Each one therefore spreads the shared entry again before changing a setting, or the other
 * settings would be lost.
 */
export const diceDifferences: LayoutDifferences = {
  ...largeBoardDifferences,
  [Ui.CardsDesktop]: { ...largeBoardDifferences[Ui.CardsDesktop], bTipButton: false },
  [Ui.FullVideoPhone]: { ...largeBoardDifferences[Ui.FullVideoPhone], bChipArc: false },
  [Ui.FullVideoDesktop]: { ...largeBoardDifferences[Ui.FullVideoDesktop], attach: 'none' },
};

/** What the definitions of the dice rooms share. */
export const diceBasics: RoomOptions = {
  name: 'dice-room',
  family: 'felt',
  layouts: usualLayouts,
  differences: diceDifferences,
};

/** The panels that every dice room has. */
export function DiceModules(variant: Variant, video: VideoView): RoomModule[] {
  const { game, attached, bSummary, Separator } = variant;
  // The bet list and the pool show an area with the same picture as the board does.
  const Label = (area: DiceArea) => Picture(variant, area);
  const totals = new TableTotals();
  const bet = new BetPanel({ game });
  const betList = new BetList(game, Label);
  const board = new BetBoard(variant, bet, totals, betList);
  // Built anew at each call, so the bar follows the present layout. It needs both a variant with
  // `bSummary` and a layout with a full pool.
  const TablePool = () =>
    Pool(totals, {
      areas: game.areas.filter(HasPool),
      Label,
      bar: bSummary && Layout().bFullPool && ShareBar(totals, AreasNamed(game, ['Big', 'Small']), ToneOf),
    });

  // The attach panel is present only if the variant has `attached`. `bSheet` tells whether a
  // separate sheet list was given; the board falls back to `areas` without one.
  return [
    totals,
    video,
    new ChipsBox(),
    bet,
    board,
    new BoardKeys(),
    ...(attached
      ? [new AttachPanel(() => board.AttachItems(), { title: attached.title, bSheet: !!attached.sheet })]
      : []),
    betList,
    ...DiceRoads(variant, totals),
    new BetTime('dice'),
    new ResultBox(DicePainter(variant)),
    new SettlementPanel({ game, Odds: ServedOdds }),
    new InfoPanel({
      totals,
      RoomName: () => game.text,
      // Compact layouts get false and so no details. In the others the bet list's info part stands
      // above the pool.
      Details: () => !IsCompactLayout() && [betList.inInfo, TablePool()],
      Separator: Separator ?? (() => '-'),
      bVerify: true,
    }),
  ];
}
