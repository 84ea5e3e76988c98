import { FanTanBeads } from '../../art/FanTanBeads';
import type { Child } from '../../common/jsx';
import { type FanTanArea, type FanTanFamily, fanTan } from '../../games/fanTan';
import { fanTan as odds } from '../../games/printedOdds';
import { AreasNamed } from '../../games/types';
import { FanTanLook, fanTanTones } from '../../roads/countBoards';
import { BetPages } from '../../room/bet/BetPages';
import type { BetPanel } from '../../room/bet/BetPanel';
import type { TableTotals } from '../../room/bet/TableTotals';
import { Scroller } from '../../room/largeBoard/Scroller';
import { Layout } from '../../room/layouts';
import type { RoomModule } from '../../room/RoomModule';
import { slots } from '../../room/slots';
import { AreaLabel } from '../../ui/AreaLabel';

const Named = (names: string) => AreasNamed(fanTan, names.trim().split(/\s+/));

/** Each number has a side of the square. Its Nims lie along that side, and the Kwoks on the corners between two. */
const square = Named(`
  Kwok23 Nim32 Nim31 Nim34 Kwok34
  Nim23  Fan2  Fan3  Fan4  Nim43
  Nim24  Odd         Even  Nim42
  Nim21        Fan1        Nim41
  Kwok12 Nim12 Nim13 Nim14 Kwok14`);

/** By the number on which they lose. The board has a column for each. */
const covers = Named(`
  Nga231 Nga241 Nga341 Ssh234
  Nga132 Nga142 Nga342 Ssh134
  Nga123 Nga143 Nga243 Ssh124
  Nga124 Nga134 Nga234 Ssh123`);

/** The others have no room for their odds. */
const withOdds: readonly FanTanFamily[] = ['Odd', 'Even', 'Fan', 'Kwok'];

/** A Fan has its number's colour in the roads. */
export function ToneOf({ oddsKey, wins: [number = 0] }: FanTanArea): string {
  if (oddsKey === 'Odd' || oddsKey === 'Even') return `hue-${fanTanTones[oddsKey === 'Odd' ? 'odd' : 'even']}`;
  if (oddsKey === 'Fan') return `hue-${FanTanLook(number)?.tone}`;
  return oddsKey === 'Kwok' || oddsKey === 'Ssh' ? 'hue-gold' : 'hue-green';
}

/** The two zones: side by side, or in turns. */
export class BetBoard implements RoomModule {
  constructor(
    private readonly bet: BetPanel,
    private readonly totals: TableTotals,
  ) {}

  Init(): void {
    const zones = [square, covers].map((areas, index) => (
      <div id={`betzone-box-no${index + 1}`} class="table_list">
        {areas.map((area) => this.Cell(area, `light${area.name}`, area.name))}
      </div>
    ));
    const turns = Layout().bZonesTurn ? new BetPages(zones) : undefined;
    slots.board.append(new Scroller(turns?.pages ?? zones).element);
    if (turns) slots.controls.append(turns.Switch('newChangePlayType', { icon: 'discs', text: 'dice_more' }));
  }

  /** The Nga areas again, for the side column. */
  AttachItems(): Child {
    return covers
      .filter(({ oddsKey }) => oddsKey === 'Nga')
      .map((area) => this.Cell(area, `attach${area.name}`, `Attach${area.name}`));
  }

  private Cell(area: FanTanArea, id: string, crowdName: string): HTMLElement {
    const { oddsKey, wins } = area;
    return this.bet.Area(area, {
      id,
      class: ['table_item', oddsKey.toLowerCase(), ToneOf(area)],
      label: [oddsKey === 'Fan' && <FanTanBeads count={wins[0] ?? 0} />, <AreaLabel area={area} />],
      odds: withOdds.includes(oddsKey) && odds[oddsKey],
      extra: this.totals.CellCrowd(area.id, crowdName),
    });
  }
}
