/*
 * Builds the road boards of a dice room, and decides which of them go under the board and which
 * into the road panel. The choice depends on the geometry, on whether the layout is compact and on
 * whether it has board tools. `Strip` and `Views` make new boards at each call and leave the
 * drawing to the road panel. The statistics are the exception: one board is made for the room and
 * redrawn through the table totals.
 */
import { GetGeometry } from '../../common/appearance';
import { type Child, Fill } from '../../common/jsx';
import { session } from '../../common/session';
import { Text } from '../../common/Text';
import { DiceRoad, type DiceRound, DiceRounds, diceRoads, ScoreDice, SumRoad } from '../../games/dice';
import { StreakRoad } from '../../games/roadData';
import { type Trait, traitTexts } from '../../games/traits';
import { type LayoutID, Ui } from '../../protocol/layouts';
import type { GroupRecord } from '../../protocol/records';
import type { HistoryData } from '../../protocol/serverMessage';
import { Above, Beside, type Board, Group, Latest, MarkRoad } from '../../roads/Board';
import { DiceCounts, DiceRoundRoad, type RoundDetail } from '../../roads/diceBoards';
import { Count, Figures } from '../../roads/Figures';
import { Road } from '../../roads/Road';
import { TraitFigure, TraitLook, traitTones } from '../../roads/traitMarks';
import type { TableTotals } from '../../room/bet/TableTotals';
import { IsCompactLayout, Layout } from '../../room/layouts';
import type { RoomModule } from '../../room/RoomModule';
import { RoadPanel } from '../../room/roads/RoadPanel';
import type { View } from '../../room/roads/TabbedViews';
import type { Variant } from './variant';

/** The columns of the dice road, the sum road and each streak road. */
interface Columns {
  dice: number;
  sums: number;
  streaks: number;
}

/**
 * The usual sizes. An entry of `differences` replaces `main`, `compact` or `rounds` as a whole, so
 * an override has to give all three column counts.
 */
const usual = {
  main: { dice: 14, sums: 10, streaks: 20 },
  compact: { dice: 5, sums: 10, streaks: 10 },
  /** The rounds in the panel's list. */
  rounds: 15,
};

/** These hold only in a layout that has the road panel. */
const differences: Partial<Record<LayoutID, Partial<typeof usual>>> = {
  [Ui.CardsDesktop]: { compact: { dice: 3, sums: 5, streaks: 5 }, rounds: 10 },
  [Ui.FullVideoPhone]: { main: { dice: 5, sums: 12, streaks: 15 }, rounds: 30 },
  [Ui.FullVideoDesktop]: { main: { dice: 5, sums: 12, streaks: 12 }, rounds: 46 },
};

const STRIP_ID = 'openinfo-box-history';
const STRIP_ROUNDS = 9;
const COMPACT_ROUNDS = 6;
/** A cell of the dice road is as wide as this many others. */
const DICE_CELL = 2;

/** By the sum alone, whatever the game calls it. */
const SumTone = (sum: number) => (sum > 10 ? 'red' : 'blue');

/**
 * Shared by the size and the parity road; `diceRoads` gives the history key and the traits of
 * each.
 */
function TraitRoad(road: keyof typeof diceRoads, columns: number): Board {
  const { key, traits } = diceRoads[road];
  return MarkRoad({
    columns,
    Codes: (history) => StreakRoad(history, key),
    // Codes count from 1, so code 1 is the first trait. A code with no trait at its place is drawn
    // as a triple.
    Look: (code) => TraitLook(traits[code - 1] ?? 'triple'),
  });
}

/**
 * The code of a cell is the sum itself, so it serves for both the tone and the printed number.
 */
const SumPlate = (columns: number): Board =>
  MarkRoad({ columns, Codes: SumRoad, Look: (sum) => ({ shape: 'bead', tone: SumTone(sum), points: sum }) });

/**
 * A road draws a list of numbers, but a throw has three faces. The throws are therefore kept aside
 * in `throws`, and the road gets only their indexes.
 */
function DicePlate(columns: number): Board {
  let throws: DiceRound[] = [];
  const road = new Road({
    columns,
    class: 'dice-plate',
    Render(cell, index) {
      // An index without a throw falls back to no faces, which leaves the cell without text.
      const { faces = [], sum = 0 } = throws[index] ?? {};
      cell.className = `mark-${SumTone(sum)}`;
      cell.textContent = faces.join();
    },
  });
  return {
    element: road.element,
    Draw(history) {
      // `throws` must be replaced before the road draws, because `Render` looks the faces up in
      // it. Three throws are drawn as 0, 1, 2.
      throws = DiceRoad(history).map(ScoreDice);
      road.Draw([...throws.keys()]);
    },
  };
}

/** The latest rounds, newest first. */
function RoundList({ Face }: Variant, id: string, count: number, details: readonly RoundDetail[]): Board {
  const element = <ol id={id} class="dice-rounds scroll" />;
  const Letter = (trait: Trait) => <Text id={traitTexts[trait].mark} class={`tone-${traitTones[trait]}`} />;
  function Detail(round: DiceRound, detail: RoundDetail): Child {
    if (detail === 'sum') return <b class="dice_count">{round.sum}</b>;
    // In the compact layouts a triple gets no parity letter; its size letter already says that it
    // is a triple.
    return !(detail === 'parity' && round.size === 'triple' && IsCompactLayout()) && Letter(round[detail]);
  }
  // Index 0 is the newest round, because `Draw` asks for that order, and it alone is marked as
  // `on`.
  const Entry = (round: DiceRound, index: number) => (
    <li class={index === 0 && 'on'}>
      {round.faces.map((face) => (
        <Face face={face} />
      ))}
      <span class="round-details">{details.map((detail) => Detail(round, detail))}</span>
    </li>
  );
  return {
    element,
    // The whole list is filled again at each draw, cut to the latest `count` rounds.
    Draw: (history) => Fill(element, Latest(DiceRounds(history), { columns: count, bNewestFirst: true }).map(Entry)),
  };
}

/**
 * The big, small, odd and even figures use the trait as their name as well. Triples are shown
 * under the name `leopard` and counted by the variant's own reader.
 */
function Statistics({ Face, Triples }: Variant): Board {
  const counters = Figures(
    [
      { name: 'total', label: 6258, Value: Count('totalCount') },
      ...(['big', 'small', 'odd', 'even'] as const).map((trait) => TraitFigure(trait, trait)),
      TraitFigure('triple', 'leopard', Triples),
    ],
    'proportion',
  );
  return Group([counters, DiceCounts(Face)], <div class="dice-statistics" />);
}

/**
 * The weight is the board's share of the space next to its neighbours, given in columns.
 */
type Part = [board: Board, weight: number];

/** The size and parity roads, and the sum and dice roads. */
const RoadPairs = ({ dice, sums, streaks }: Columns): [Part[], Part[]] => [
  [
    [TraitRoad('size', streaks), streaks],
    [TraitRoad('parity', streaks), streaks],
  ],
  [
    [SumPlate(sums), sums],
    [DicePlate(dice), dice * DICE_CELL],
  ],
];

/** A desktop has the roads under the board. A phone has the latest rounds there, and the roads in the panel. */
export function DiceRoads(variant: Variant, totals: TableTotals): RoomModule[] {
  // A function, as are the two below, so that each use reads the layout in force at that moment.
  const HasPanel = () => Layout().bBoardTools;
  // Later spreads win. With the panel in `Ui.CardsDesktop`, `main` stays at 14, 10 and 20 columns
  // while `compact` becomes 3, 5 and 5 and `rounds` 10. A layout without an entry keeps the usual
  // sizes. Without the panel only `rounds` changes, to 9.
  const Sizes = () => ({ ...usual, ...(HasPanel() ? differences[session.ui] : { rounds: STRIP_ROUNDS }) });
  const Details = (): readonly RoundDetail[] => (HasPanel() ? ['sum', 'size', 'parity'] : ['sum', 'size']);

  // The statistics are redrawn with the table's totals, not with its roads.
  const statistics = Statistics(variant);
  // The history last drawn. It is compared by identity, so an update of the totals that brings the
  // same history object costs no redraw. A history changed in place would go unnoticed.
  let counted: HistoryData | undefined;
  function Recount({ historyData }: GroupRecord): void {
    if (historyData !== counted) statistics.Draw(historyData);
    counted = historyData;
  }

  function Strip(): Board | View[] {
    // Compact layouts come first, whatever the geometry: they get the short list with the
    // variant's own details. Other phones get nine rounds, and only a desktop goes on to the tabs.
    if (IsCompactLayout()) return RoundList(variant, STRIP_ID, COMPACT_ROUNDS, variant.compactDetails);
    if (GetGeometry() !== 'desktop') return RoundList(variant, STRIP_ID, STRIP_ROUNDS, Details());
    // A function, because both tabs show the rounds and one element cannot stand in two places.
    // Each call makes a board of its own.
    const Rounds = (): Part => [DiceRoundRoad(variant.Face, Details(), { columns: STRIP_ROUNDS }), STRIP_ROUNDS];
    // With the usual sizes the first tab is divided 20 to 20 to 9. The second is divided 10 to 28
    // to 9, as 14 dice columns count double.
    const [streaks, plates] = RoadPairs(Sizes().main);
    return [
      { id: 'btn_hot', title: 120, board: Beside(...streaks, Rounds()) },
      { id: 'btn_history', title: 121, board: Beside(...plates, Rounds()) },
    ];
  }

  function Views(): View[] {
    const geometry = GetGeometry();
    // No views where the strip has to do: in compact layouts, and on a desktop without the panel,
    // which has its roads under the board already.
    if (IsCompactLayout() || (geometry === 'desktop' && !HasPanel())) return [];
    const { main, compact, rounds } = Sizes();
    // Side by side, the weights share out the width by columns. Stacked boards each have the full
    // width, so column counts say nothing about their height and both get a weight of 1.
    const Pair = (parts: Part[]) =>
      geometry === 'desktop' ? Beside(...parts) : Above(...parts.map(([board]): Part => [board, 1]));
    // Only the sideways geometry takes the wide `main` sizes here; a desktop panel and an upright
    // phone take `compact`.
    const [streaks, plates] = RoadPairs(geometry === 'sideways' ? main : compact);
    const views: View[] = [
      { id: 'cardroadtable_list_btn1', title: 120, board: Pair(streaks) },
      { id: 'cardroadtable_list_btn2', title: 121, board: Pair(plates) },
      {
        id: 'cardroadtable_list_btn3',
        title: 581,
        board: RoundList(variant, 'cardroadtable_list3', rounds, Details()),
        bAtFirst: variant.bOpensAtRounds,
      },
    ];
    // The tab shows the one statistics element of the room. Its `Draw` does nothing, because
    // `Recount` already fills that element.
    if (HasPanel() && session.ui !== Ui.CardsDesktop) {
      views.push({
        id: 'statistical_data_btn',
        title: 'room_statistics',
        board: { element: statistics.element, Draw: () => undefined },
      });
    }
    return views;
  }

  // The second module exists only to start watching the totals at `Init`. Without it the
  // statistics would never be drawn.
  return [new RoadPanel({ Strip, Views }), { Init: () => totals.Watch(Recount) }];
}
