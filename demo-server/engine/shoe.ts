import { Range } from '../../src/common/numbers';
import { type CardCode, EncodeCard } from '../../src/games/cards';
import type { Random } from '../random';

/** `count` packs of 52 cards. */
export const Decks = (count: number): CardCode[] =>
  Range(0, count * 52 - 1).map((index) => EncodeCard(index % 4, (index % 13) + 1));

/** A table's source of chance: its cards or tiles, and its dice or wheel. */
export class Shoe {
  private cards: number[] = [];
  private fixed: number[] = [];

  constructor(
    private readonly deck: readonly number[],
    private readonly random: Random,
  ) {
    this.Shuffle();
  }

  Shuffle(): void {
    this.cards = [...this.deck];
  }

  /** The next draws and rolls give these values, in this order. */
  Fix(values: readonly number[]): void {
    this.fixed = [...values];
  }

  Draw(): number {
    if (this.cards.length === 0) this.Shuffle();
    const card = this.fixed.shift() ?? this.random.Pick(this.cards);
    const index = this.cards.indexOf(card);
    if (index >= 0) this.cards.splice(index, 1);
    return card;
  }

  Roll(min: number, max: number): number {
    return this.fixed.shift() ?? this.random.Between(min, max);
  }
}
