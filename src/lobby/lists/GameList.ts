/*
 * Keeps the cards of one list definition in step with the store, and turns a click on a card into
 * a request to join its table. ShowPage lists the open games and starts the timer, SetGroupList
 * brings the set of cards up to date, and SetGameInfo refreshes a single card. The cards stand
 * both in `cards` and in a container shared with the other lists, so a list must add and remove
 * its own cards there and leave the rest alone.
 */
import { MayEnter } from '../../betting/admission';
import { bMobile } from '../../common/device';
import { PostToTop, SendToGame } from '../../common/frames';
import { session } from '../../common/session';
import { Effect, PlaySound } from '../../common/sounds';
import { main } from '../../frame/main';
import { Ui } from '../../protocol/layouts';
import { Protocol } from '../../protocol/protocol';
import type { GroupRecord } from '../../protocol/records';
import { gData } from '../../store/gData';
import { IsHiddenInBaht } from '../../ui/bahtRule';
import { CardMap } from '../../ui/CardMap';
import { PickedSeat } from '../../ui/SeatList';
import { SortGroupRule } from '../../ui/sortRules';
import { Rearrange } from '../../ui/tapShield';
import { viewport } from '../../ui/viewport';
import { boxes } from '../boxes';
import { IsInChosenHall } from '../choices';
import { lobby_ui_lobby } from '../lobby_ui_lobby';
import type { TableList } from '../modules';
import { CardLayoutOf } from './cardLayouts';
import type { ListDefinition } from './ListDefinition';
import { TableCard } from './TableCard';

const STAGE_PERIOD = 1000;
/** After this the room covers the lobby, and the home page can come back unseen. */
const HOME_DELAY = 500;

/** The list of one game's tables, or of two games that share one. */
export class GameList implements TableList {
  readonly gameIDs: readonly number[];
  private readonly cards = new CardMap<TableCard>();
  private siID1?: ReturnType<typeof setInterval>;

  constructor(private readonly definition: ListDefinition) {
    this.gameIDs = definition.games.map((game) => game.id);
  }

  Init(): void {
    this.Reset();
  }

  /**
   * A card keeps the layout it was built with, so after a change of layout the old cards have to
   * go before ShowPage builds new ones.
   */
  Reset(): void {
    clearInterval(this.siID1);
    this.cards.RemoveCards(() => true);
  }

  ShowPage(): void {
    const bCompact = CardLayoutOf(this.definition).shell === 'compact';
    // With games 102 and 126, a compact layout slices to [102], while the others slice to
    // `undefined` and keep both. Games that are not open then drop out.
    const open = this.gameIDs.slice(0, bCompact ? 1 : undefined).filter((id) => gData.myData.liOpenGame.includes(id));
    for (const gameID of open) {
      this.SetGroupList(gameID);
      if (this.definition.bPreload && !bMobile && session.ui !== Ui.CompactBehind)
        PostToTop('GameStartLoad', undefined, { gameID });
    }
    // Without this, a second ShowPage would leave two timers running.
    clearInterval(this.siID1);
    if (open.length > 0) this.siID1 = setInterval(() => this.SetStage(), STAGE_PERIOD);
  }

  /**
   * Without a game id it only takes away cards that no longer belong; with the id of an open game
   * it also adds the missing ones.
   */
  SetGroupList(gameID?: number): void {
    Rearrange(boxes.tablesContainer, () => this.ListTables(gameID));
  }

  private ListTables(gameID?: number): void {
    // This comes before the lookups below, which go by game and table. A table that has changed
    // its type would otherwise find its old card there.
    this.cards.RemoveCards(({ group }) => !group || !this.IsListed(group));
    if (gameID === undefined || !gData.myData.liOpenGame.includes(gameID)) return;
    const groups = gData.GetVisibleGroups(gameID).filter((group) => this.IsListed(group));
    // The filter has made a new array, so sorting it leaves the store's order alone.
    groups.sort(SortGroupRule);
    // Other games' cards may follow, so a new table goes before the next one of its own.
    let next: Node | null | undefined = groups.map((group) => this.cards.Get(group)).find(Boolean)?.element;
    // If cards 1 and 3 stand and table 2 is new, `next` starts at card 1 and moves on to card 3,
    // so card 2 goes in between. If no card stands yet, `next` is undefined and the new ones go to
    // the end of the container.
    for (const group of groups) {
      const card: TableCard = this.cards.Get(group) ?? this.AddCard(group, next);
      card.Refresh();
      next = card.element.nextSibling;
    }
  }

  SetGameInfo(gameID: number, groupID: number): void {
    this.cards.Get({ gameID, groupID })?.Refresh();
  }

  // A refresh finds out for itself what has changed.
  readonly SetHistory = this.SetGameInfo;
  /**
   * These fields hold the method unbound, so they have to be called on the list itself.
   */
  readonly SetPlayerInfo = this.SetGameInfo;

  SetNowBetInfo(gameID: number, groupID: number): void {
    this.cards.Get({ gameID, groupID })?.RefreshBets();
  }

  /** The timer runs on while the lobby is hidden or scrolls, so no way back to the cards can find them frozen. */
  private SetStage(): void {
    if (!main.showNow || !viewport.bRunAnime) return;
    this.cards.Refresh();
  }

  private OnTableClick({ gameID, group }: TableCard, event: MouseEvent): void {
    const { bValidPassword, dtBetLimitSelectID } = gData.myData;
    PostToTop('CheckPasswordChanged');
    if (!bValidPassword) return;
    if (!this.definition.bSilent) PostToTop('SoundLoad', { gameID });
    // The click is heard even if MayEnter then refuses the table.
    PlaySound(Effect.Button);
    if (!group || !MayEnter(group)) return;

    // For a list without seats this is not an object, and spreading it below adds no `seatID` to
    // the request.
    const seat = this.definition.bSeats && { seatID: PickedSeat(event, group) };
    // Showing the room opens the connection that the request goes out on.
    PostToTop('ChangeIFrame', { gameID });
    SendToGame(gameID, Protocol.JoinTable, { dtBetLimitSelectID, groupID: group.groupID, ...seat });
    setTimeout(() => lobby_ui_lobby.ShowPage(), HOME_DELAY);
  }

  private IsListed(group: GroupRecord): boolean {
    if (!gData.CheckGroupShouldVisible(group) || IsHiddenInBaht(group)) return false;
    return IsInChosenHall(group, this.definition.hallPlace ?? 'lists');
  }

  /**
   * `insertBefore` with null appends, which is what a missing `next` comes to through the default.
   */
  private AddCard(group: GroupRecord, next: Node | null = null): TableCard {
    const card = new TableCard(this.definition, group, (clicked, event) => this.OnTableClick(clicked, event));
    this.cards.Set(group, card);
    boxes.tablesContainer.insertBefore(card.element, next);
    return card;
  }
}
