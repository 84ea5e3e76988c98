import { Guard } from '../common/guard';
import type { GroupRecord } from '../protocol/records';

interface ListedCard {
  /** Its table, for as long as the card is good for it. */
  readonly group: GroupRecord | undefined;
  Refresh(): void;
  Remove(): void;
}

type TableID = Pick<GroupRecord, 'gameID' | 'groupID'>;

const Key = ({ gameID, groupID }: TableID) => `${gameID}_${groupID}`;

/** The cards of a list, by their tables. */
export class CardMap<Card extends ListedCard> {
  private readonly cards = new Map<string, Card>();

  get all(): Card[] {
    return [...this.cards.values()];
  }

  Get(table: TableID): Card | undefined {
    return this.cards.get(Key(table));
  }

  Set(table: TableID, card: Card): void {
    this.cards.set(Key(table), card);
  }

  RemoveCards(IsStale: (card: Card) => boolean): void {
    for (const [key, card] of this.cards) {
      if (!IsStale(card)) continue;
      card.Remove();
      this.cards.delete(key);
    }
  }

  /** Removes the cards whose tables have gone, and refreshes the rest. */
  Refresh(): void {
    this.RemoveCards((card) => !card.group);
    for (const card of this.cards.values()) Guard(() => card.Refresh());
  }
}
