import { MayEnter } from '../../betting/admission';
import { PostToTop, SendToGame } from '../../common/frames';
import { Effect, PlaySound } from '../../common/sounds';
import { extendContainer } from '../../core/containers';
import { frames } from '../../core/frames';
import { main } from '../../core/main';
import type { Table } from '../../protocol/frameMessages';
import { Protocol } from '../../protocol/protocol';
import type { GroupRecord } from '../../protocol/records';
import type { ServerMessage } from '../../protocol/serverMessage';
import { PickedSeat } from '../../ui/SeatList';
import { SetShown } from '../../ui/tapShield';
import { CardDrawer } from './CardDrawer';
import { ClassicDrawer } from './ClassicDrawer';
import type { Drawer } from './Drawer';
import { Layout } from './layouts';
import { QuickChip } from './QuickChip';
import { IsHere, OnlyModeGames } from './tables';

/** The classic drawer shows its games alone for this long before their tables. */
const REVEAL_MS = 550;
const STAGE_MS = 1000;
const SORT_MS = 5000;
/** A connection that has opened has this long to log in and bring its tables. */
const RECONNECTED_MS = 500;

/** The drawer from which a player in a room sees the other tables, bets on them and moves to them. */
export class ChangeTable {
  readonly chip: QuickChip;
  private readonly layout = Layout();
  private readonly drawer: Drawer;
  /** `drawer` is one of these two; the other is unset. */
  private readonly cards?: CardDrawer;
  private readonly classic?: ClassicDrawer;
  private readonly mask = <div id="leftMenuMask" />;
  private bOpen = false;
  /** The room that the drawer was opened over. */
  private nowGameID = main.nowGameID;
  private intervals: number[] = [];
  private openTimeout = 0;

  constructor(RoomChip: () => number) {
    this.chip = new QuickChip(RoomChip);
    const OnTableClick = this.OnTableClick.bind(this);
    if (this.layout.bCards) this.drawer = this.cards = new CardDrawer(OnTableClick, this.chip);
    else this.drawer = this.classic = new ClassicDrawer(OnTableClick);
    for (const element of [this.mask, this.drawer.element]) element.addEventListener('click', () => this.Dismiss());
    extendContainer.append(this.mask, this.drawer.element);
  }

  Open(gameID: number): void {
    const { drawer } = this;
    this.nowGameID = main.nowGameID;
    drawer.element.dataset.room = String(main.nowGameID);
    this.SetOpen(true);
    this.chip.FollowRoom();
    drawer.Open(gameID);
    this.Reveal();
    if (this.layout.bOpensItself) frames.Post(this.nowGameID, 'OpenChangeTable');
    this.intervals = [
      window.setInterval(() => drawer.list.SetStage(), STAGE_MS),
      window.setInterval(() => drawer.UpdateTableSort(), SORT_MS),
    ];
  }

  Close(): void {
    if (!this.bOpen) return;
    this.SetOpen(false);
    for (const panel of this.cards?.panels.values() ?? []) panel.Close();
    if (!this.layout.bDocked) frames.Post(this.nowGameID, 'CloseChangeTable');
  }

  Remove(): void {
    this.drawer.list.Clear();
    this.drawer.element.remove();
    this.mask.remove();
  }

  /** The player has joined a table. A room whose switcher is open opens it again. */
  Reset(): void {
    this.cards?.Reset();
    if (!this.layout.bOpensItself) this.drawer.list.Clear();
  }

  SelectGame(gameID: number): void {
    if (!this.bOpen) this.classic?.SelectGame(gameID);
  }

  CheckChangeTableBtn(): void {
    this.cards?.CheckChangeTableBtn();
  }

  OnScaled(): void {
    this.cards?.OnScaled();
  }

  OnConnected(): void {
    setTimeout(() => this.bOpen && this.cards?.CreateGameTables(), RECONNECTED_MS);
  }

  RefreshCard(table: Table): void {
    if (this.bOpen) this.drawer.list.RefreshCard(table);
  }

  SetDataFromServer(message: ServerMessage): void {
    for (const panel of this.cards?.panels.values() ?? []) panel.SetDataFromServer(message);
    const { gameID, groupID } = message.data;
    if (gameID !== undefined && groupID !== undefined) this.RefreshCard({ gameID, groupID });
  }

  /** Full cards take bets, so they are put in place at once: a list that jumped later could send a tap elsewhere. */
  private Reveal(): void {
    const { element, list } = this.drawer;
    const Show = () => {
      element.classList.remove('opening');
      list.ScrollToHere();
    };
    if (!this.layout.bMask || OnlyModeGames()) Show();
    else {
      element.classList.add('opening');
      this.openTimeout = window.setTimeout(Show, REVEAL_MS);
    }
  }

  private SetOpen(bOpen: boolean): void {
    this.bOpen = bOpen;
    clearTimeout(this.openTimeout);
    SetShown(this.drawer.element, bOpen);
    SetShown(this.mask, bOpen && this.layout.bMask);
    for (const interval of this.intervals) clearInterval(interval);
  }

  /** For every click that no control has kept to itself. */
  private Dismiss(): void {
    if (this.layout.bDocked) return;
    PlaySound(Effect.Close);
    this.Close();
  }

  private OnTableClick(group: GroupRecord, event: MouseEvent): void {
    if (!MayEnter(group) || IsHere(group)) return;
    const { gameID, groupID } = group;
    // Showing the room opens the connection that the request goes out on.
    PostToTop('ChangeIFrame', { gameID });
    SendToGame(gameID, Protocol.JoinTable, { groupID, seatID: this.layout.bSeats ? PickedSeat(event, group) : null });
    if (this.layout.bSideMenu) PostToTop('SetSideGameBtn', { gameID });
    this.Close();
  }
}
