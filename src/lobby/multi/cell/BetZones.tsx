import { MayBetAt } from '../../../betting/admission';
import { lateText, type Refusal, TellRefusal } from '../../../betting/refusal';
import { SelectedChip } from '../../../betting/selectedChip';
import { Effect, PlaySound } from '../../../common/sounds';
import { main } from '../../../frame/main';
import type { BetArea } from '../../../games/types';
import { Stage } from '../../../protocol/gameID';
import type { GroupRecord } from '../../../protocol/records';
import { QuickZoneView } from '../../../ui/QuickZoneView';
import type { Form } from '../forms';
import type { LiveTable } from '../LiveTable';
import type { Step } from './LazyView';

/** A longer row folds in two where a cell is narrow. */
const NARROW_ROW = 3;

/** Says why chips were not laid: on the cell when the time is up, else as every screen does. */
export function TellCellRefusal(table: LiveTable, refusal: Refusal | undefined): void {
  if (refusal === 'late') table.SetAlertMsg(lateText);
  else TellRefusal(refusal);
}

/** Queues a tap on a part of a cell. The cell may have gone by then, and a chip in it could no longer be seen. */
export function QueueTap(part: Element, Step: () => void): void {
  main.tick.priorityFunArr.push(() => part.isConnected && Step());
}

/** A cell's bet areas, with their odds, the player's chips and the lights of the winners. */
export class BetZones {
  readonly element: HTMLElement;
  /** Each fills one row. */
  readonly rows: readonly Step[];
  private readonly zones: QuickZoneView[] = [];

  constructor(
    private readonly table: LiveTable,
    private readonly cellID: string,
    form: Form,
  ) {
    this.element = <div id={`${cellID}_betBox`} class="multi-zones" />;
    this.rows = (table.definition.zones[form] ?? []).map((names) => {
      const folded = names.length > NARROW_ROW ? Math.ceil(names.length / 2) : names.length;
      const row = this.element.appendChild(<div style={{ '--folded': folded }} />);
      return () => row.append(...names.map((name) => this.AddZone(name)));
    });
  }

  Draw(group: GroupRecord): void {
    const { book, shown } = this.table;
    for (const zone of this.zones) {
      zone.SetOdds(group);
      zone.SetStake(book.Stake(zone.area.id));
      zone.Light(shown.score?.winBetAreaArr ?? []);
      zone.element.classList.toggle('shut', group.gameStage !== Stage.Betting || !this.Takes(zone.area, group));
    }
  }

  private Takes(area: BetArea, group: GroupRecord): boolean {
    return MayBetAt(group) && !this.table.game.IsAreaClosed?.(area.id, group.gameNoRound);
  }

  private BetBoxClick(area: BetArea): void {
    const { table } = this;
    if (!table.group || !this.Takes(area, table.group)) return;
    PlaySound(Effect.Chip);
    const chip = SelectedChip();
    QueueTap(this.element, () => TellCellRefusal(table, table.book.Tap(area.id, chip)));
  }

  private AddZone(name: string): HTMLElement {
    const { game, definition } = this.table;
    const area = game.areas.find((each) => each.name === name);
    if (!area) throw new RangeError(`Game ${game.id} has no area ${name}`);
    const zone = new QuickZoneView(this.cellID, area, definition.tones[name], () => this.BetBoxClick(area), {
      label: definition.ZoneLabel?.(area),
    });
    zone.element.classList.toggle('minor', definition.minorAreas?.includes(name) ?? false);
    this.zones.push(zone);
    return zone.element;
  }
}
