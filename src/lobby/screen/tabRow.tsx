/*
 * Draws the row of game tabs and decides which are on offer. The constructor builds the tabs from
 * gameData plus one for slots; CheckGameBtn and ShowSlotBtn then set the class open_btn, and
 * GetOffered reads it back. The DOM thus holds the state, and CheckGameBtn has to run before
 * GetOffered can find a tab.
 */
import { Icon } from '../../art/Icon';
import { Text } from '../../common/Text';
import { GetHallName } from '../choices';
import { Choice, MarkChosen } from './Choice';
import { type GameTabEntry, GetTables, gameData, IsOpenGame, MULTI } from './gameTabs';
import { GetLayout } from './layouts';

const SLOT_TAB = 'game_btn_slot';

function IsTabOffered(entry: GameTabEntry, hall: string): boolean {
  // Here a single tab is offered, whatever its tables or the hall.
  if (GetLayout().bBaccaratOnly) return entry.element_id === 'game_btn_101';
  if (entry.id[0] === MULTI) return true;
  // One open id is enough for an entry with several, and an empty hall accepts any table.
  return entry.id.some(IsOpenGame) && GetTables(entry).some((table) => !hall || GetHallName(table) === hall);
}

/** The tabs above the cards. One that has nothing to show is left out. */
export class TabRow {
  readonly element: HTMLElement;
  private readonly tabs: Map<GameTabEntry, HTMLElement>;
  private readonly slotTab: HTMLElement;

  constructor(OnChoose: (entry: GameTabEntry) => void, OnSlots: () => void) {
    this.tabs = new Map(
      gameData.map((entry) => [
        entry,
        <Choice id={entry.element_id} class="game_btn" onClick={() => OnChoose(entry)}>
          <Icon name={entry.icon} />
          <Text id={entry.text} />
        </Choice>,
      ]),
    );
    this.slotTab = (
      <Choice id={SLOT_TAB} class="game_btn" onClick={OnSlots}>
        <Icon name="slots" />
        <Text id={6254} />
      </Choice>
    );
    this.element = (
      <nav id="game_btn_box" class="tabs lobby-tabs">
        {[...this.tabs.values(), this.slotTab]}
      </nav>
    );
  }

  Init(): void {
    // Separate from open_btn: the slots tab stays hidden in other layouts even after ShowSlotBtn.
    this.slotTab.hidden = !GetLayout().bSlotTab;
  }

  /** With a hall, only its tables count. */
  CheckGameBtn(hall: string): void {
    for (const [entry, tab] of this.tabs) tab.classList.toggle('open_btn', IsTabOffered(entry, hall));
  }

  ShowSlotBtn(): void {
    this.slotTab.classList.add('open_btn');
  }

  /** The preferred tab while it is offered, or else the first that is. */
  GetOffered(preferred?: GameTabEntry): GameTabEntry | undefined {
    // The slots tab is not among the candidates, and the result is undefined when no game tab is
    // open.
    return [preferred, ...gameData].find((entry) => entry && this.tabs.get(entry)?.classList.contains('open_btn'));
  }

  Mark(chosen: GameTabEntry | 'slots' | undefined): void {
    // The scroll below centres the tab: at offset 300 and 100 wide in a row 250 wide, 300 + (100 -
    // 250) / 2 gives 225. Without a tab the row keeps its position.
    const tab = chosen === 'slots' ? this.slotTab : chosen && this.tabs.get(chosen);
    MarkChosen(this.element.children, tab);
    // Not `scrollIntoView`, which would also move the top window's stage.
    if (tab) this.element.scrollLeft = tab.offsetLeft + (tab.offsetWidth - this.element.clientWidth) / 2;
  }
}
