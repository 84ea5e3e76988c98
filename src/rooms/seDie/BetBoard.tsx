import { OddsFor } from '../../games/odds';
import { seDie as odds } from '../../games/printedOdds';
import { type SeDieArea, seDie } from '../../games/seDie';
import { AreasNamed } from '../../games/types';
import type { BetPanel } from '../../room/bet/BetPanel';
import type { TableTotals } from '../../room/bet/TableTotals';
import type { RoomModule } from '../../room/RoomModule';
import { slots } from '../../room/slots';
import { DiscsLabel } from '../../ui/DiscsLabel';

const patterns = ['R4', 'R3W1', 'W3R1', 'W4'];
/** As on the roads, Even and Big are red. They lie on the side of the red discs. */
const areas = AreasNamed(seDie, ['Even', 'Big', 'Small', 'Odd', ...patterns]);

export function ToneOf({ name }: SeDieArea): string {
  if (patterns.includes(name)) return 'hue-green';
  return name === 'Even' || name === 'Big' ? 'hue-red' : 'hue-blue';
}

/** The four even bets over the four patterns, each with the table's totals. */
export class BetBoard implements RoomModule {
  constructor(
    private readonly bet: BetPanel,
    private readonly totals: TableTotals,
  ) {}

  Init(): void {
    slots.board.append(<div class="table_box">{areas.map((area) => this.Cell(area))}</div>);
  }

  private Cell(area: SeDieArea): HTMLElement {
    const { id, name } = area;
    return this.bet.Area(area, {
      id: `light${name}`,
      class: ['table_item', ToneOf(area)],
      label: <DiscsLabel name={name} />,
      odds: OddsFor(area, odds),
      extra: this.totals.CellCrowd(id, name),
    });
  }
}
