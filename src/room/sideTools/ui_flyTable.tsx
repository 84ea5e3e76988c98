/*
 * Keeps one item per visible baccarat table, filed by groupID, and shows them in a strip that
 * scrolls sideways. Opening it drops lost tables, adds new ones, redraws the roads and then sets
 * the stages. While it is open, the timer refreshes the stages about once a second and now and
 * then sorts the tables by the time left for betting. A tap checks admission, sends the join and
 * closes the strip. Opening and closing end in SetOpen, whether they start here or in sidePanels.
 */
import { MayEnter } from '../../betting/admission';
import { Effect, WithSound } from '../../common/sounds';
import { main } from '../../frame/main';
import type { GroupRecord } from '../../protocol/records';
import { gData } from '../../store/gData';
import { IconButton } from '../../ui/IconButton';
import { SecondsLeft } from '../../ui/StageBadge';
import { ScrollSideways } from '../../ui/scrolling';
import { SortGroupRule } from '../../ui/sortRules';
import { Rearrange, SetShown } from '../../ui/tapShield';
import { IsSideDocked, Layout } from '../layouts';
import type { RoomModule } from '../RoomModule';
import { sidePanels } from '../sidePanels';
import { slots } from '../slots';
import { thisRoom } from '../thisRoom';
import { FlyTableItem } from './FlyTableItem';
import { BACCARAT, JoinBaccarat, SameTable } from './otherTables';
import { AddSpareTool, MarkOpen } from './toolButtons';

const PANEL = 'flyTable';
const REFRESH_MS = 1000;
/** Often enough to bring open tables forward, seldom enough to hit the one aimed at. */
const REFRESHES_PER_SORT = 11;

type Rule = (a: GroupRecord, b: GroupRecord) => number;
/**
 * Most seconds left comes first, so 12 stands before 3. Equal times give 0, and the usual table
 * order decides.
 */
const SortBetTimeRule: Rule = (a, b) => SecondsLeft(b) - SecondsLeft(a) || SortGroupRule(a, b);

/** A strip of all the baccarat tables in any room. A tap on one moves the player there. */
class FlyTable implements RoomModule {
  private bOpen = false;
  private readonly items = new Map<number, FlyTableItem>();
  private refreshedAt = 0;
  private sortCounter = 0;

  private readonly list: HTMLElement = (
    <div
      id="flytableContent"
      onScroll={() => this.MarkArrows()}
      onWheel={(event) => ScrollSideways(this.list, event)}
    />
  );
  private readonly leftArrow = (
    <IconButton id="flytable_arrow_btn_left" icon="first" name="strip_first" onClick={() => this.ScrollTo(0)} />
  );
  private readonly rightArrow = (
    <IconButton
      id="flytable_arrow_btn_right"
      icon="last"
      name="strip_last"
      onClick={() => this.ScrollTo(this.list.scrollWidth)}
    />
  );
  private readonly box = (
    <section id="flytable_box" class="fly-table">
      {this.leftArrow}
      {this.list}
      <IconButton
        id="flytable_close_btn"
        icon="close"
        name="close"
        onClick={WithSound(Effect.Close, () => this.DisplayFlyTable(true))}
      />
      {this.rightArrow}
    </section>
  );
  private readonly button = (
    <IconButton
      id="flytable_btn"
      class="glass"
      icon="strip"
      name="strip_title"
      onClick={WithSound(Effect.Button, () => this.DisplayFlyTable(this.bOpen))}
    />
  );

  Init(): void {
    this.SetOpen(false);
    // Items take their column count from the layout when they are built, so a new start discards
    // them and the next opening builds them afresh.
    this.items.clear();
    this.list.replaceChildren();
    if (!thisRoom.bTableStrip) return;
    AddSpareTool(this.button);
    slots.strip.append(this.box);
    sidePanels.Add(PANEL, (bOpen) => this.SetOpen(bOpen));
  }

  Reset(): void {
    this.DisplayFlyTable(true);
  }

  TimerFunc(now: number): void {
    if (this.bOpen && now - this.refreshedAt >= REFRESH_MS) Rearrange(this.list, () => this.SetStage());
  }

  /** True closes the strip. Opening it closes the side panel, but leaves a docked column as it is. */
  DisplayFlyTable(bClose: boolean): void {
    if (bClose) sidePanels.Close(PANEL);
    else if (!IsSideDocked()) sidePanels.Open(PANEL);
    // Needed when the column is docked, since sidePanels.Open is skipped then. If sidePanels has
    // already called SetOpen, the check at its start makes this second call do nothing.
    this.SetOpen(!bClose);
  }

  private SetOpen(bOpen: boolean): void {
    if (bOpen === this.bOpen) return;
    this.bOpen = bOpen;
    SetShown(this.box, bOpen);
    MarkOpen(this.button, bOpen);
    main.container.classList.toggle('js_btnHidden', bOpen);
    if (!bOpen) return;
    // The order matters: the items must exist before their stages are set, and the arrows are
    // measured last, when the box is shown and filled.
    this.SetFlyTableGroupList();
    this.SetStage();
    this.MarkArrows();
  }

  /**
   * Walks the tables in sorted order and puts each new item after the one before it, leaving
   * existing items where they are. With A and C in the strip and A, B, C in the list, B is
   * inserted after A.
   */
  private SetFlyTableGroupList(): void {
    this.DropLostTables();
    const joined = gData.GetJoinedGroup();
    let previous: Element | undefined;
    for (const group of gData.GetVisibleGroups(BACCARAT).sort(SortGroupRule)) {
      const { groupID } = group;
      let item = this.items.get(groupID);
      if (!item) {
        item = new FlyTableItem(group, Layout().stripColumns, () => this.OnTableClick(groupID));
        this.items.set(groupID, item);
        if (previous) previous.after(item.element);
        else this.list.append(item.element);
      }
      item.road.Show(group);
      previous = item.element;
    }
    // Lost tables were dropped above, so SameTable finds a record for each item; if the player has
    // joined no table, none is marked.
    for (const item of this.items.values()) item.element.classList.toggle('on', SameTable(item) === joined);
  }

  /**
   * Deleting the current entry while looping over a Map is allowed and skips no other entry.
   */
  private DropLostTables(): void {
    for (const item of this.items.values()) {
      if (SameTable(item)) continue;
      item.element.remove();
      this.items.delete(item.groupID);
    }
  }

  private SetStage(): void {
    this.refreshedAt = Date.now();
    this.DropLostTables();
    const groups = [...this.items.values()].flatMap((item) => SameTable(item) ?? []);
    for (const group of groups) this.items.get(group.groupID)?.SetStage(group);
    // The counter also counts the refresh at each opening and is never set back, so the order
    // changes on refreshes 11, 22, 33 and so on.
    if (++this.sortCounter % REFRESHES_PER_SORT !== 0) return;
    const sorted = groups.sort(SortBetTimeRule).flatMap(({ groupID }) => this.items.get(groupID)?.element ?? []);
    // An element that is moved loses the focus, so the others move around the one that has it.
    const focused = sorted.findIndex((element) => element.contains(document.activeElement));
    // With the focus elsewhere findIndex gives -1, and the first element stays still instead. For
    // A, B, C, D with the focus in C, A and B are put in front and D at the end, and C is not
    // touched.
    const still = Math.max(0, focused);
    this.list.prepend(...sorted.slice(0, still));
    this.list.append(...sorted.slice(still + 1));
  }

  /**
   * The item passes just the ID, so the record is looked up at the moment of the tap; a table that
   * has gone or may not be entered leaves the strip open.
   */
  private OnTableClick(groupID: number): void {
    const group = gData.GetGroup(BACCARAT, groupID);
    if (!group || !MayEnter(group)) return;
    JoinBaccarat({ groupID });
    this.DisplayFlyTable(true);
  }

  /**
   * The browser limits the target to the scrollable range, so passing scrollWidth reaches the
   * right end.
   */
  private ScrollTo(left: number): void {
    this.list.scrollTo({ left, behavior: 'smooth' });
  }

  private MarkArrows(): void {
    const { scrollLeft, scrollWidth, clientWidth } = this.list;
    this.leftArrow.toggleAttribute('disabled', scrollLeft <= 0);
    // scrollLeft can be fractional while the two widths are rounded, hence one pixel of tolerance:
    // with widths of 1000 and 400 the arrow is disabled from 599.
    this.rightArrow.toggleAttribute('disabled', scrollLeft >= scrollWidth - clientWidth - 1);
  }
}

export const ui_flyTable = new FlyTable();
