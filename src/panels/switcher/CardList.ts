/*
 * Keeps a container's cards in step with the tables of the chosen games and passes clicks on a
 * card to the drawer. Membership and display order are separate: SetGroupList adds and removes
 * elements, while sorting only writes their CSS order. A drawer therefore fills the list first and
 * sorts afterwards.
 */
import type { Table } from '../../protocol/frameMessages';
import type { GroupRecord } from '../../protocol/records';
import { CardMap } from '../../ui/CardMap';
import { GetSortItem, type Rule } from '../../ui/sortRules';
import { Rearrange } from '../../ui/tapShield';
import { main_ui_setting_goodroad } from '../settings/goodroad';
import type { Card } from './Card';
import { ListedTables } from './tables';

/** The cards in a drawer. */
export class CardList {
  private readonly cards = new CardMap<Card>();

  constructor(
    readonly element: HTMLElement,
    private readonly Create: (group: GroupRecord) => Card,
    OnTableClick: (group: GroupRecord, event: MouseEvent) => void,
  ) {
    element.addEventListener('click', (event) => {
      const path = event.composedPath();
      // One listener serves the cards of every table. A click between cards finds none, and a card
      // whose table has gone yields no group, so both are ignored.
      const group = this.cards.all.find((card) => path.includes(card.element))?.group;
      if (group) OnTableClick(group, event);
    });
  }

  /** Lists these games' tables and no others. A card that stays keeps its place and its chips. */
  SetGroupList(gameIDs: readonly number[]): void {
    const groups = ListedTables(gameIDs);
    Rearrange(this.element, () => {
      this.cards.RemoveCards(({ group }) => !group || !groups.includes(group));
      // Each new card goes in behind the one before it in the list. With cards A and C present and
      // tables A, B, C, only B is inserted, after A; the other two are not moved.
      let previous: Card | undefined;
      for (const group of groups) {
        previous = this.cards.Get(group) ?? this.Add(group, previous);
        previous.Refresh();
      }
    });
  }

  SetStage(): void {
    Rearrange(this.element, () => this.cards.Refresh());
  }

  RefreshCard(table: Table): void {
    this.cards.Get(table)?.Refresh();
  }

  /** Only the display order changes, so nothing in a card is built again. */
  ChangeTableSortFunc(Rule: Rule): void {
    const items = this.cards.all.flatMap(({ element, group }) =>
      group ? { element, ...GetSortItem(group, main_ui_setting_goodroad.setGoodroadType) } : [],
    );
    Rearrange(this.element, () => {
      for (const [place, { element }] of items.sort(Rule).entries()) element.style.order = String(place);
    });
  }

  ScrollToHere(): void {
    const card = this.element.querySelector<HTMLElement>(':scope > .here');
    const { paddingLeft, paddingTop } = getComputedStyle(this.element);
    if (card) this.element.scrollTo(card.offsetLeft - parseFloat(paddingLeft), card.offsetTop - parseFloat(paddingTop));
  }

  Clear(): void {
    this.cards.RemoveCards(() => true);
  }

  private Add(group: GroupRecord, previous: Card | undefined): Card {
    const card = this.Create(group);
    this.cards.Set(group, card);
    if (previous) {
      // Equal CSS orders fall back on document order. A newcomer that copies order 3 from its
      // neighbour thus shows right behind it until the next sort, instead of jumping to the front
      // with the default 0.
      card.element.style.order = previous.element.style.order;
      previous.element.after(card.element);
    } else this.element.prepend(card.element);
    return card;
  }
}
