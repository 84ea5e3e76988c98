/*
 * Builds a drawer with a column of game buttons beside the tables of the selected game. Open and a
 * button press both go through SelectGame, which settles the selection, and then ShowGame, which
 * brings the buttons, the sort controls and the list into line with it. Selection works by family:
 * the first game of a family stands for all of its members, and the list shows the tables of them
 * all.
 */
import { Message, ShowMessage } from '../../common/messages';
import { Effect, PlaySound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { games } from '../../games/games';
import { dtGameID } from '../../protocol/gameID';
import type { GroupRecord } from '../../protocol/records';
import { Card } from './Card';
import { CardList } from './CardList';
import { ClassicFace } from './ClassicFace';
import { CloseButton, Mark, SortButtons, StopClick } from './controls';
import type { Drawer } from './Drawer';
import { FamilyOf, HasTables, IsOpenGame, OnlyModeGames } from './tables';

/** Announced for as long as they have no tables. */
const comingSoon = [112, 117, 121, 122];
/**
 * The order of the buttons in the column, with the announced games last. SelectGame also uses it
 * to tell which games have a list.
 */
const gameIDArr = [101, 102, 103, 104, 111, 128, 108, 107, 110, 105, 106, ...comingSoon];

function CreateCard(group: GroupRecord): Card {
  const { gameID, groupID, groupType } = group;
  const element = <div id={`changeTable_${gameID}_${groupID}_${groupType}`} class="changeTableItem Cardroad_box" />;
  return new Card(element, group, (current) => new ClassicFace(element, current));
}

/** A column of games beside the small cards of one of them. */
export class ClassicDrawer implements Drawer {
  readonly element: HTMLElement;
  readonly list: CardList;
  private readonly sorts: SortButtons;
  /**
   * Field initializers run in order, before the constructor's body, so the buttons must be
   * declared ahead of the column that holds them.
   */
  private readonly btnCtgameDom = new Map(gameIDArr.map((gameID) => [gameID, this.GameButton(gameID)]));
  private readonly gameColumn = <nav class="switcher-games scroll">{[...this.btnCtgameDom.values()]}</nav>;
  private selectGameID: number = dtGameID.bacNet;

  constructor(OnTableClick: (group: GroupRecord, event: MouseEvent) => void) {
    this.list = new CardList(<div class="switcher-list scroll" />, CreateCard, OnTableClick);
    this.sorts = new SortButtons(
      'table_changetable_up',
      [
        ['popularity', 'hotSwitch_changeTable'],
        ['goodroad', 'sortSwitch_changeTable'],
        ['betTime', 'betSwitch_changeTable'],
      ],
      this.list,
    );
    this.element = (
      <aside id="changetable-box" class={['switcher classic', OnlyModeGames() && 'onlymode']}>
        {this.gameColumn}
        <div id="table-list">
          <header class="switcher-head">
            <Text id={6257} class="switcher-heading ellipsis" />
            <CloseButton id="changetable_close_btn" />
          </header>
          {this.sorts.element}
          {this.list.element}
        </div>
      </aside>
    );
  }

  /**
   * Buttons are brought up to date first, because games may have opened or gained tables since the
   * last time. The scroll comes last, once it is settled which buttons show and which one is
   * selected.
   */
  Open(gameID: number): void {
    for (const [id, button] of this.btnCtgameDom) {
      button.hidden = !IsOpenGame(id);
      button.querySelector('.switcher-soon')?.toggleAttribute('hidden', HasTables(id));
    }
    // One layout opens on baccarat whatever the room, but an only-mode keeps to its game.
    this.SelectGame(OnlyModeGames()?.[0] ?? gameID);
    this.ShowGame();
    this.gameColumn.scrollTop = this.btnCtgameDom.get(this.selectGameID)?.offsetTop ?? 0;
  }

  /** A game that has no list leaves the selection as it was. */
  SelectGame(gameID: number): void {
    // A later member of a family selects the first one, since only that one is looked up among the
    // buttons.
    const [first] = FamilyOf(gameID);
    if (gameIDArr.includes(first) || OnlyModeGames()?.includes(first)) this.selectGameID = first;
  }

  UpdateTableSort(): void {
    // The sort controls are hidden for the other games, whose tables keep the order in which they
    // were listed.
    if (this.selectGameID === dtGameID.bacNet) this.sorts.UpdateTableSort();
  }

  /**
   * The list is filled before it is sorted, as the sort only places cards that exist. Cards are
   * not cleared first, so showing the same game again keeps them.
   */
  private ShowGame(): void {
    const { selectGameID, list } = this;
    for (const [gameID, button] of this.btnCtgameDom) Mark(button, gameID === selectGameID);
    this.sorts.element.hidden = selectGameID !== dtGameID.bacNet;
    list.element.id = `table-item-game${selectGameID}`;
    list.SetGroupList(FamilyOf(selectGameID));
    list.element.scrollTo(0, 0);
    this.UpdateTableSort();
  }

  /**
   * Only the announced games get the extra label, which is why Open looks for it with an optional
   * call.
   */
  private GameButton(gameID: number): HTMLElement {
    const name = games.get(gameID)?.text;
    return (
      <button type="button" id={`btn-ctgame${gameID}`} onClick={(event) => this.OnGameClick(gameID, event)}>
        {name && <Text id={name} />}
        {comingSoon.includes(gameID) && <Text id={132} class="switcher-soon" />}
      </button>
    );
  }

  private OnGameClick(gameID: number, event: Event): void {
    PlaySound(Effect.Button);
    // One family member that is open or has tables is enough to show the list. Otherwise the
    // selection stays and the player gets a message.
    if (FamilyOf(gameID).some((id) => IsOpenGame(id) || HasTables(id))) {
      StopClick(event);
      this.SelectGame(gameID);
      this.ShowGame();
    } else ShowMessage(Message.Maintenance);
  }
}
