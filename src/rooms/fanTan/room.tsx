/*
 * Assembles the fan tan room: it sorts the bet areas into those counted by results and the rest,
 * builds the modules, and exports the definition through which the room is opened. A single
 * `TableTotals` and a single `BetPanel` are made per call of `Modules` and shared, so the cells of
 * the board and the pool in the information panel read the same totals. What depends on the layout
 * is wrapped in functions, which look at `session.ui` and `Layout()` when they are called, not
 * when the modules are built.
 */
import { WhileCounting } from '../../betting/gates';
import { format } from '../../common/format';
import { session } from '../../common/session';
import { SpeechID } from '../../common/sounds';
import { fanTan as game } from '../../games/fanTan';
import { AreasNamed } from '../../games/types';
import { type LayoutID, Ui } from '../../protocol/layouts';
import { BetTime } from '../../room/BetTime';
import { AttachPanel } from '../../room/bet/AttachPanel';
import { BetPanel } from '../../room/bet/BetPanel';
import { TableTotals } from '../../room/bet/TableTotals';
import { ChipsBox } from '../../room/ChipsBox';
import { StageZoom } from '../../room/cardTable/VideoZoom';
import { InfoPanel } from '../../room/info/InfoPanel';
import { Pool, ShareBar } from '../../room/info/Pool';
import { ResultCounts } from '../../room/info/sections';
import { BetList } from '../../room/largeBoard/BetList';
import { BoardKeys } from '../../room/largeBoard/BoardKeys';
import { largeBoardDifferences } from '../../room/largeBoard/differences';
import { VideoView } from '../../room/largeBoard/VideoView';
import { IsCompactLayout, Layout, usualLayouts } from '../../room/layouts';
import { ServedOdds } from '../../room/oddsColumn';
import { ResultBox } from '../../room/ResultBox';
import type { RoomDefinition } from '../../room/RoomDefinition';
import type { RoomModule } from '../../room/RoomModule';
import { SettlementPanel } from '../../room/SettlementPanel';
import { TipPanel } from '../../room/tip/TipPanel';
import { AreaLabel } from '../../ui/AreaLabel';
import { BetBoard, ToneOf } from './BetBoard';
import { beadsPainter } from './result';
import { FanTanRoads } from './roads';

const parities = AreasNamed(game, ['Odd', 'Even']);
/**
 * Odd and Even first, then the Fans in the game's own order. `ResultCounts` lists just these, and
 * the pool puts them before the other areas.
 */
const counted = [...parities, ...game.areas.filter(({ oddsKey }) => oddsKey === 'Fan')];
/**
 * `includes` compares objects, not names, so `counted` has to hold the very objects of
 * `game.areas`. `filter` makes a new array, so the sort leaves the game's own order alone. By
 * name, Kwok12 comes before Nga123, then Nim12, then Ssh123.
 */
const others = game.areas.filter((area) => !counted.includes(area)).sort((a, b) => a.name.localeCompare(b.name));

const layoutsWithCounts: LayoutID[] = [Ui.CardsPhone, Ui.FullVideoPhone, Ui.FullVideoDesktop];

function Modules(): RoomModule[] {
  const totals = new TableTotals();
  const bet = new BetPanel({ game, rules: { TapGate: WhileCounting, RepeatGate: WhileCounting } });
  const betList = new BetList(game, (area) => <AreaLabel area={area} />);
  const board = new BetBoard(bet, totals);

  // The bar splits the pool between Odd and Even only, in the colours their cells have on the
  // board, and only where the layout has `bFullPool`.
  const Details = () => [
    betList.inInfo,
    layoutsWithCounts.includes(session.ui) && ResultCounts(totals, counted),
    Pool(totals, {
      areas: [...counted, ...others],
      bar: Layout().bFullPool && ShareBar(totals, parities, ToneOf),
    }),
  ];

  // `board` and `betList` serve twice, as modules and as content of the attach panel. The second
  // set of cells has ids starting with `attach` where the board's start with `light`, so both can
  // be in the page at once.
  return [
    totals,
    new VideoView({ bWide: true, bStaysUpright: true, bRestarts: true }),
    new ChipsBox(),
    bet,
    board,
    new BoardKeys(),
    new AttachPanel(() => [board.AttachItems(), betList.InColumn()], { title: 'room_side_bets', bSheet: false }),
    betList,
    FanTanRoads(),
    new BetTime('discs'),
    new ResultBox(beadsPainter),
    // Nga and Ssh pay odds of three decimals.
    new SettlementPanel({ game, Odds: ServedOdds, Amounts: (stake, payout) => [String(stake), format(payout, 3)] }),
    new TipPanel({ bHeedsSetting: false }),
    new StageZoom({ bByHandOnly: true }),
    new InfoPanel({
      totals,
      RoomName: () => game.text,
      // The call goes to the constant above, not to this property. In a compact layout it is not
      // made at all, so neither counts nor pool are built.
      Details: () => !IsCompactLayout() && Details(),
      Separator: () => '-',
      bVerify: true,
    }),
  ];
}

/**
 * A layout's entry in `differences` replaces the shared one whole, which is why the two changed
 * entries spread the shared entry again before their own field.
 */
export const fanTanRoom: RoomDefinition = {
  name: 'fantan',
  family: 'felt',
  layouts: usualLayouts,
  differences: {
    ...largeBoardDifferences,
    [Ui.CardsDesktop]: { ...largeBoardDifferences[Ui.CardsDesktop], bTipButton: false },
    [Ui.FullVideoPhone]: { ...largeBoardDifferences[Ui.FullVideoPhone], bChipArc: false },
  },
  bEmbedsVideo: true,
  welcome: SpeechID('fanTan', 1),
  Modules,
};
