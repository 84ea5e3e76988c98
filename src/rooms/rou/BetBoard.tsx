/*
 * Lays out the roulette table, the racetrack and a small copy of the table, and turns taps into
 * bets. Each main cell comes from the bet panel; a tap on an inside bet is offered to the special
 * bets first and becomes a plain bet only if they decline it. The layout read in Init decides what
 * the two pages hold. Number cells are collected while the main table is drawn, and the marks for
 * covered and tapped numbers are set on those.
 */
import type { Child, ClassValue } from '../../common/jsx';
import { Text } from '../../common/Text';
import type { RouletteArea } from '../../games/roulette';
import { PocketColor } from '../../games/rouletteWheel';
import { BetPages } from '../../room/bet/BetPages';
import type { BetPanel } from '../../room/bet/BetPanel';
import { Scroller } from '../../room/largeBoard/Scroller';
import type { VideoView } from '../../room/largeBoard/VideoView';
import { IsCompactLayout, Layout } from '../../room/layouts';
import type { RoomModule } from '../../room/RoomModule';
import { slots } from '../../room/slots';
import { AreaLabel } from '../../ui/AreaLabel';
import { Neighbors, Straights } from './betSets';
import { PreviewOn } from './preview';
import { Racetrack } from './Racetrack';
import { type Pages, SpecialBets } from './SpecialBets';
import type { Statistics } from './Statistics';
import { IsCombination, IsInside, LineLook, PlaceOnTable } from './tableGrid';
import { KeepTapsInPlace } from './touch';
import type { Variant } from './variant';

function LookOf(area: RouletteArea): ClassValue {
  // Lines are sorted out before the kinds, so that they take their look from LineLook.
  if (IsCombination(area)) return ['combination', LineLook(area)];
  if (area.kind === 'straight') return ['number', PocketColor(area.numbers[0] ?? 0)];
  return ['outside', area.kind, area.name.toLowerCase()];
}

/** A number stands for itself, and a line between numbers needs no words but for a screen reader. */
function LabelOf(area: RouletteArea): Child {
  const [first] = area.numbers;
  if (area.kind === 'straight') return <b class="area-label">{first}</b>;
  if (area.kind !== 'column') return <AreaLabel area={area} />;
  return (
    <span class="area-label">
      <Text id="rou_column" />
      {first}
    </span>
  );
}

/** The table with all its areas, and the special-bet panel; in the compact layouts the table's two halves. */
export class BetBoard implements RoomModule, Pages {
  readonly special: SpecialBets;
  /**
   * Unset until Init, so a request for the special panel before that does nothing.
   */
  private pages?: BetPages;
  /** The main table's cell of each number. */
  private readonly numberCells = new Map<number, HTMLElement>();
  private readonly element = <div id="gamebet-box" class="table_box" />;

  constructor(
    private readonly variant: Variant,
    private readonly bet: BetPanel,
    private readonly video: VideoView,
    private readonly statistics: Statistics,
  ) {
    this.special = new SpecialBets(variant.game, bet, this);
    KeepTapsInPlace(this.element);
  }

  Init(): void {
    // The special bets are initialised before the pages ask them for their buttons.
    this.special.Init();
    const bCompact = IsCompactLayout();
    this.pages = bCompact
      ? new BetPages(this.Halves(), { ids: ['table_box_ui2_01', 'table_box_ui2_02'] })
      : new BetPages([this.MainTable(), this.SpecialPanel()], {
          ids: ['betzone-box-no1', 'betzone-box-no2'],
          // Under the large video there is room for the racetrack, but not for its buttons.
          OnTurn: (page) => page > 0 && this.video.HideVideo(),
        });
    this.element.classList.toggle('halves', bCompact);
    // Replaces the old pages instead of adding to them.
    this.element.replaceChildren(...this.pages.pages);
    slots.board.append(this.element);
    slots.controls.append(
      this.pages.Switch(
        'changeplaytype',
        bCompact ? { icon: 'grid', text: 'rou_numbers' } : { icon: 'wheel', text: 110 },
      ),
    );
    slots.overlay.append(this.special.rules.element);
  }

  ShowSpecialPanel(bShow: boolean): void {
    // Page 0 or 1. In the compact layouts page 1 is the half with the numbers, as the special
    // panel is not among their pages.
    this.pages?.Show(Number(bShow));
  }

  ShowArmed(table: 'main' | 'mini' | undefined): void {
    this.element.classList.toggle('burst', table === 'main');
    this.element.classList.toggle('firedbet', table === 'mini');
  }

  private Cells(Belongs: (area: RouletteArea) => boolean): HTMLElement[] {
    // By ordinal the lines come last, and so lie over the cells whose edges they take.
    const areas = this.variant.game.areas.filter(Belongs).sort((a, b) => a.ordinal - b.ordinal);
    return areas.map((area) => this.Cell(area));
  }

  private Cell(area: RouletteArea): HTMLElement {
    const [first = 0] = area.numbers;
    const bNumber = area.kind === 'straight';
    const cell = this.bet.Area(area, {
      id: `light${area.name}`,
      class: ['table_item', LookOf(area)],
      label: LabelOf(area),
      // Zero prints the odds for all the numbers.
      odds: IsInside(area) && area.name !== 'Num0' ? false : undefined,
      extra: bNumber && Layout().bBoardTools && this.statistics.markers[first],
      OnTap: () => {
        // Fire returns true when it has used the tap, and laying the plain bet as well would stake
        // twice.
        if (IsInside(area) && this.special.Fire('main', area)) return;
        // An outside bet passes an empty list, which clears the marks of the tap before it.
        this.MarkNumbers('onbet', IsInside(area) ? area.numbers : []);
        this.bet.BetFunc(area);
      },
    });
    PreviewOn(
      cell,
      () => area.numbers,
      (numbers) => this.MarkNumbers('covered', numbers),
    );
    // Only main cells are entered here, so the small table never shows these marks.
    if (bNumber) this.numberCells.set(first, cell);
    return PlaceOnTable(area, cell);
  }

  private MarkNumbers(mark: string, numbers: readonly number[]): void {
    // Goes through all the cells, so a new set replaces the old one: after [1, 2], a call with [2,
    // 3] clears 1 and marks 3.
    for (const [number, cell] of this.numberCells) cell.classList.toggle(mark, numbers.includes(number));
  }

  private MainTable(): Child {
    return [
      <div class="roulette-table">{this.Cells(() => true)}</div>,
      Layout().bBoardTools && this.special.FastBets(),
    ];
  }

  /**
   * The even-money bets make up the first page. All other areas share one grid in a scroller, as
   * the lines must lie over the numbers they join.
   */
  private Halves(): Child[] {
    return [
      this.Cells(({ kind }) => kind === 'evenMoney'),
      new Scroller(<div class="roulette-table">{this.Cells(({ kind }) => kind !== 'evenMoney')}</div>).element,
    ];
  }

  private SpecialPanel(): Child {
    // The racetrack shows a number's bets under the id 2 to the power of that number, so 5 goes by
    // 32. It has to be a power and not a shift, which works on 32 bits: 1 << 36 gives 16. The
    // neighbour count is read at each call, so a change to it counts from the next tap.
    const { special, bet } = this;
    return [
      <Racetrack
        Around={(number) => Neighbors(number, special.neighborNum)}
        OnBet={(numbers) => special.Lay(Straights(numbers))}
        Show={(number, pocket) => bet.Show([2 ** number], pocket)}
      />,
      this.MiniTable(),
      special.PanelButtons(Layout().bBoardTools),
    ];
  }

  /** The special-bet panel's small table: it shows the inside bets, and takes a tap only to fire. */
  private MiniTable(): HTMLElement {
    // Sorted like the main table, so that the lines lie on top here too.
    const areas = this.variant.game.areas.filter(IsInside).sort((a, b) => a.ordinal - b.ordinal);
    // What Fire returns is ignored, so a tap it declines lays no plain bet. These ids differ from
    // the main table's, as in the wide layouts both tables are in the page together.
    const Cell = (area: RouletteArea) => (
      <button
        type="button"
        id={`clickArea${area.name}`}
        class={['bet-area', LookOf(area)]}
        onClick={() => this.special.Fire('mini', area)}
      >
        {LabelOf(area)}
      </button>
    );
    return (
      <div id="betzone-box-game2-up-betstatus-box" class="roulette-table mini">
        {areas.map((area) => PlaceOnTable(area, this.bet.Show([area.id], Cell(area))))}
      </div>
    );
  }
}
