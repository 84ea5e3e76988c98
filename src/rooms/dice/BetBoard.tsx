/*
 * Builds the betting board of a dice table from its variant. `Init` turns the variant's zones into
 * pages, each page into lists, each list into families and each family into cells, and the bet
 * panel makes the element of each cell. `AttachItems` uses the same cells for a panel beside the
 * board, under other ID prefixes. The crowd figures come from the shared table totals, and only on
 * the board itself.
 */
import type { Child } from '../../common/jsx';
import { Text } from '../../common/Text';
import type { DiceArea } from '../../games/diceGame';
import { traitTones } from '../../roads/traitMarks';
import { BetPages } from '../../room/bet/BetPages';
import type { BetPanel } from '../../room/bet/BetPanel';
import type { TableTotals } from '../../room/bet/TableTotals';
import type { BetList } from '../../room/largeBoard/BetList';
import { Scroller } from '../../room/largeBoard/Scroller';
import { Layout } from '../../room/layouts';
import type { RoomModule } from '../../room/RoomModule';
import { slots } from '../../room/slots';
import { AreaLabel } from '../../ui/AreaLabel';
import { HasPool, PrintedOdds } from './families';
import type { Family, List, Variant } from './variant';

/**
 * Only a trait has a tone of its own; sums and areas of dice are green.
 */
export const ToneOf = (area: DiceArea): string => `hue-${area.kind === 'trait' ? traitTones[area.trait] : 'green'}`;

/** An area's dice, or else its name. */
export function Picture({ Face }: Variant, area: DiceArea): HTMLElement {
  // A screen reader gets the label in `sr` and skips the drawn dice, so an area of three dice is
  // read once by name and not as three pictures.
  if (area.kind !== 'faces') return <AreaLabel area={area} />;
  return (
    <span class="dice-box" style={{ '--dice': area.faces.length }}>
      <span class="sr">
        <AreaLabel area={area} />
      </span>
      <span aria-hidden="true">
        {area.faces.map((face) => (
          <Face face={face} />
        ))}
      </span>
    </span>
  );
}

/** The zones and lists of a dice table, and the areas that a panel beside it offers again. */
export class BetBoard implements RoomModule {
  constructor(
    private readonly variant: Variant,
    private readonly bet: BetPanel,
    private readonly totals: TableTotals,
    private readonly betList: BetList<DiceArea>,
  ) {}

  Init(): void {
    // The zones are asked for once, here, so the board keeps the arrangement of the layout in
    // force when `Init` runs.
    const { Zones, switchID = 'changeplaytype' } = this.variant;
    const zones = new BetPages(
      Zones().map((lists) => lists.map((list) => this.List(list))),
      { ids: ['betzone-box-no1', 'betzone-box-no2'] },
    );
    slots.board.append(new Scroller(zones.pages).element);
    // With a single page there is nothing to switch to, so the button is left out.
    if (zones.pages.length > 1) slots.controls.append(zones.Switch(switchID, { icon: 'dice', text: 'dice_more' }));
  }

  /** What the panel beside the board holds. */
  AttachItems(): Child {
    // A variant without `attached` yields empty lists, and one without a sheet of its own offers
    // `areas` there too. The sheet holds cells alone; the other layouts add the bet list in a
    // column.
    const { areas = [], sheet = areas } = this.variant.attached ?? {};
    if (Layout().attach === 'sheet') return sheet.map((area) => this.Cell(area, 'ui7_light'));
    return [areas.map((area) => this.Cell(area, 'attach')), this.betList.InColumn()];
  }

  private List(list: List): HTMLElement {
    return (
      <div class="table_list" style={{ '--areas': list.flatMap(({ areas }) => areas).length }}>
        {list.map((family) => this.Family(family))}
      </div>
    );
  }

  /**
   * Fourteen areas from `Sums` have `across` 7 and `acrossLow` 14: two lines on a usual board and
   * one on a low board. Both pairs go out as style properties, so the stylesheet can choose
   * without a new render.
   */
  private Family({ areas, across, acrossLow = across, notes }: Family): Child {
    // Rounded up, so that a last line that is not full still counts: five areas at four across
    // need two lines.
    const Lines = (count: number) => Math.ceil(areas.length / count);
    // False for an area without a pool, which then gets no crowd figures.
    const Crowd = (area: DiceArea) => HasPool(area) && this.totals.CellCrowd(area.id, area.name);
    return [
      <div
        class="area-family"
        style={{
          '--across': across,
          '--lines': Lines(across),
          '--across-low': acrossLow,
          '--lines-low': Lines(acrossLow),
        }}
      >
        {areas.map((area) => this.Cell(area, 'light', Crowd(area)))}
      </div>,
      notes && (
        <div class="family-notes">
          {notes.map((id) => (
            <Text id={id} />
          ))}
        </div>
      ),
    ];
  }

  /**
   * The prefix keeps element IDs apart when one area is offered both on the board and beside it.
   * `odds` is undefined where the variant has served odds, but false for an area that shows dice,
   * so the bet panel can tell the two cases apart.
   */
  private Cell(area: DiceArea, idPrefix: string, extra?: Child): HTMLElement {
    return this.bet.Area(area, {
      id: idPrefix + area.name,
      class: ['table_item', area.kind, ToneOf(area)],
      label: area.kind === 'sum' ? <b class="area-label">{area.sum}</b> : Picture(this.variant, area),
      odds: this.variant.bServedOdds ? undefined : PrintedOdds(area),
      extra,
    });
  }
}
