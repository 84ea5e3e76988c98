/*
 * Puts together the modules that both roulette rooms run, and the options their definitions share.
 * RouletteModules creates the objects that several panels need first, then hands them on: the
 * totals feed the pool in the info panel, and the statistics serve both the board and the
 * history's views. The variant decides what differs between the rooms. Choices that depend on the
 * layout are wrapped in functions, to be read when a panel asks and not when the room is built.
 */
import { RouletteNumber } from '../../art/Roulette';
import { SpeechID } from '../../common/sounds';
import type { RouletteArea } from '../../games/roulette';
import { AreasNamed } from '../../games/types';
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
import { LargeBoardRoads } from '../../room/largeBoard/LargeBoardRoads';
import type { VideoView } from '../../room/largeBoard/VideoView';
import { IsCompactLayout, Layout, usualLayouts } from '../../room/layouts';
import { ServedOdds } from '../../room/oddsColumn';
import { ResultBox } from '../../room/ResultBox';
import type { RoomOptions } from '../../room/RoomDefinition';
import type { RoomModule } from '../../room/RoomModule';
import { SettlementPanel } from '../../room/SettlementPanel';
import { AreaLabel } from '../../ui/AreaLabel';
import { BetBoard } from './BetBoard';
import { SpinPainter } from './result';
import { LatestNumbers, Roads } from './roads';
import { Statistics } from './Statistics';
import { IsInside } from './tableGrid';
import type { Variant } from './variant';

/** What the definitions of both roulette rooms share. */
export const rouletteBasics: RoomOptions = {
  name: 'rou',
  layouts: usualLayouts,
  differences: largeBoardDifferences,
  welcome: SpeechID('rou', 1),
};

/**
 * An inside bet is named by its numbers, a badge for each, so a split of 8 and 11 shows two. An
 * outside bet uses its label, as red alone would take 18 badges.
 */
const ListLabel = (area: RouletteArea) =>
  IsInside(area) ? area.numbers.map((number) => <RouletteNumber number={number} />) : <AreaLabel area={area} />;

/** What everybody has on the even-money bets; a full pool has all the outside bets and the table's total. */
function TablePool({ game, bReverse }: Variant, totals: TableTotals) {
  // The reverse game gets the short list in every layout, and with it no red and black bar.
  const bWhole = Layout().bFullPool && !bReverse;
  return Pool(totals, {
    areas: game.areas
      .filter((area) => (bWhole ? !IsInside(area) : area.kind === 'evenMoney'))
      .sort((a, b) => a.ordinal - b.ordinal),
    bar: bWhole && ShareBar(totals, AreasNamed(game, ['Red', 'Black']), ({ name }) => name.toLowerCase()),
  });
}

/** The panels that both roulette rooms have. */
export function RouletteModules(variant: Variant, video: VideoView): RoomModule[] {
  const { game } = variant;
  const totals = new TableTotals();
  // The board and the history must share this instance: drawing the views is what fills the
  // markers that the board is given.
  const statistics = new Statistics(variant);
  const betList = new BetList(game, ListLabel);

  const rou_ui_bet = new BetPanel({ game });
  // Takes the bet panel and the statistics in its constructor, so both have to exist by now.
  const board = new BetBoard(variant, rou_ui_bet, video, statistics);
  const rou_ui_history = LargeBoardRoads({
    Latest: LatestNumbers,
    Roads,
    // Without board tools there are no views at all, and so nothing here that would draw the
    // statistics.
    Views: () => (Layout().bBoardTools ? statistics.Views() : []),
  });
  const rou_ui_info = new InfoPanel({
    totals,
    RoomName: () => game.text,
    // A compact layout passes false, which leaves out both the bet list and the pool.
    Details: () => !IsCompactLayout() && [betList.inInfo, TablePool(variant, totals)],
    Separator: () => (variant.bReverse && !IsCompactLayout() ? '/' : '-'),
    bVerify: true,
  });

  // The totals, the bet list and the board are modules in their own right, besides being passed to
  // other panels, so they belong in this list too.
  return [
    totals,
    video,
    new ChipsBox(),
    rou_ui_bet,
    board,
    new BoardKeys(),
    new AttachPanel(() => board.special.AttachItems(), { title: 6454, bSheet: false }),
    betList,
    rou_ui_history,
    new BetTime('wheel'),
    new ResultBox(SpinPainter(game)),
    new SettlementPanel({ game, Odds: ServedOdds }),
    rou_ui_info,
  ];
}
