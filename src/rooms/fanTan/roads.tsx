import { GetGeometry } from '../../common/appearance';
import { Fill } from '../../common/jsx';
import { session } from '../../common/session';
import { Text } from '../../common/Text';
import { fanTanResults } from '../../games/fanTan';
import { FlatRoad, StreakRoad } from '../../games/roadData';
import { type LayoutID, Ui } from '../../protocol/layouts';
import { Above, type Board, Group, Latest, type Reader } from '../../roads/Board';
import { CountBead, FanTanLook, FanTanParityLook, FanTanRoad, ResultFigure } from '../../roads/countBoards';
import { AsPercent, Count, Figures, ShareOf } from '../../roads/Figures';
import { IsCompactLayout } from '../../room/layouts';
import type { CounterOptions } from '../../room/roads/RoadCounters';
import { RoadPanel } from '../../room/roads/RoadPanel';
import type { View } from '../../room/roads/TabbedViews';

const LONG_COLUMNS = 50;
const NARROW_COLUMNS = 10;
const LATEST_ROUNDS = 10;

/** The columns of the panel's number road and, in the layouts that have it, of its odd and even road. */
const panelColumns: Partial<Record<LayoutID, [numbers: number, parity?: number]>> = {
  [Ui.CompactAbove]: [11],
  [Ui.CompactBehind]: [11],
  [Ui.CardsPhone]: [16, 16],
  [Ui.CardsDesktop]: [NARROW_COLUMNS, NARROW_COLUMNS],
  [Ui.FullVideoPhone]: [16, 16],
  [Ui.FullVideoDesktop]: [20, 20],
};

function Columns(): [numbers: number, parity?: number] {
  if (session.ui === Ui.FullVideoPhone && GetGeometry() === 'upright') return [NARROW_COLUMNS, NARROW_COLUMNS];
  return panelColumns[session.ui] ?? [20];
}

const Rounds: Reader<number> = (history) => FlatRoad(history, 'dataArr1').length;

const counters: CounterOptions = {
  counters: fanTanResults.map((result) => ({
    key: `number${result}Count`,
    text: () => CountBead(FanTanLook, result),
    tone: FanTanLook(result)?.tone ?? 'plain',
  })),
  Rounds,
  leastBar: 0,
  bPercent: true,
};

/** In the phone's card layout a tap on the roads turns the panel's paper black, and white again. */
function PaperSwitch(): HTMLElement {
  const Toggle = () => button.closest('.room-panel')?.classList.toggle('black');
  const button: HTMLElement = (
    <button type="button" class="paper-switch" onClick={Toggle}>
      <Text id={117} class="sr" />
    </button>
  );
  return button;
}

/** Some roads over each number's share of the rounds. */
function WithShares(roads: Board): Board {
  const shares = fanTanResults.map((result) =>
    ResultFigure(FanTanLook, result, `share${result}`, AsPercent(ShareOf(Count(`number${result}Count`), Rounds))),
  );
  return Group(
    [roads, Figures(shares)],
    <div class="shared-roads">{session.ui === Ui.CardsPhone && PaperSwitch()}</div>,
  );
}

/** The last few numbers, newest first. */
function LatestNumbers(): Board {
  const element = <div id="openinfo-box-history" />;
  return {
    element,
    Draw(history) {
      const numbers = Latest(StreakRoad(history, 'dataArr2').flat(), { columns: LATEST_ROUNDS, bNewestFirst: true });
      Fill(
        element,
        numbers.map((number) => CountBead(FanTanLook, number)),
      );
    },
  };
}

const IsDesktop = () => GetGeometry() === 'desktop';
/** Of the phones' layouts, only this one has a strip high enough for a road. */
const HasHighStrip = () => session.ui === Ui.CompactAbove && GetGeometry() === 'sideways';

function Strip(): Board {
  if (IsDesktop()) return FanTanRoad(LONG_COLUMNS);
  return HasHighStrip() ? WithShares(FanTanRoad(Columns()[0])) : LatestNumbers();
}

function ShortRoads(): View[] {
  if (HasHighStrip()) return [];
  const [numberColumns, parityColumns] = Columns();
  const numbers = FanTanRoad(numberColumns);
  const parity = parityColumns && FanTanRoad(parityColumns, FanTanParityLook);
  const First = (board: Board): View => ({ id: 'cardroadtable_list_btn1', title: 116, board: WithShares(board) });
  if (!parity) return [First(numbers)];
  // One above the other, these would leave half of the panel bare.
  if (numberColumns === NARROW_COLUMNS || GetGeometry() === 'sideways') {
    return [First(numbers), { id: 'cardroadtable_list_btn2', title: 253, board: WithShares(parity) }];
  }
  return [First(Above([numbers, 1], [parity, 1]))];
}

/** On a phone the desktop's long road scrolls, in a view of its own. */
function Views(): View[] {
  if (IsDesktop() || IsCompactLayout() || session.ui === Ui.FullVideoPhone) return ShortRoads();
  const board = Group([FanTanRoad(LONG_COLUMNS)], <div class="long-road scroll" />);
  return [...ShortRoads(), { id: 'longRoadBtn', title: 'room_this_shoe', board }];
}

export const FanTanRoads = (): RoadPanel =>
  new RoadPanel({ Strip, Views, Counters: () => (IsDesktop() ? counters : undefined) });
