/*
 * Builds the small figures on a table's card that tell how much is staked and by how many. The
 * constructor makes the elements once, and `AddLine` keeps the spans that hold figures. `Draw`
 * then writes a table's current totals into those same spans. The owner places `total` and `sides`
 * and calls `Draw` when there are new figures.
 */
import { Icon } from '../art/Icon';
import { AbbreviateNumber } from '../common/format';
import { Text } from '../common/Text';
import { dtGameID, WHOLE_TABLE } from '../protocol/gameID';
import type { GroupRecord } from '../protocol/records';
import { Write } from '../roads/Figures';
import type { Tone } from '../roads/marks';
import type { TextID } from '../texts/texts';
import { ShownBettors } from './bettors';

/** A side whose bets a card shows beside the table's total. */
type BetSide = readonly [name: string, area: number, label: TextID, tone: Tone];

const dragonAndTiger: BetSide[] = [
  ['dragon', 1, 302, 'red'],
  ['tiger', 2, 301, 'blue'],
];

/**
 * Sides appear in the order listed here, not by area number: golden flower shows area 2 before
 * area 1. A game without an entry gives undefined, for which `BetTotals` shows no sides.
 */
export const betSidesByGame: Partial<Record<number, readonly BetSide[]>> = {
  [dtGameID.bacNet]: [
    ['banker', 1, 283, 'red'],
    ['player', 2, 286, 'blue'],
  ],
  [dtGameID.dgTgNet]: dragonAndTiger,
  [dtGameID.dgTg2Net]: dragonAndTiger,
  [dtGameID.andarBaharNet]: [
    ['andar', 1, 702, 'blue'],
    ['bahar', 2, 704, 'red'],
  ],
  [dtGameID.goldenFlowerNet]: [
    ['dragon', 2, 302, 'blue'],
    ['phoenix', 1, 91, 'red'],
  ],
};

/** What is staked in this round, and by how many: on the whole table, and on its sides. */
export class BetTotals {
  readonly total: HTMLElement;
  readonly sides: HTMLElement[];
  private readonly lines: { area: number; amount: HTMLElement; people: HTMLElement }[] = [];

  constructor(
    private readonly cardID: string,
    sides: readonly BetSide[] = [],
  ) {
    // The whole table is one more line with an area key of its own, so `Draw` needs no special
    // case for it.
    const whole = this.AddLine('total', WHOLE_TABLE);
    this.total = (
      <span class="card-total">
        <span>
          <Icon name="coins" />
          <Text id="table_bets" class="sr" />
          {whole.amount}
        </span>
        <span>
          <Icon name="users" />
          <Text id="table_bettors" class="sr" />
          {whole.people}
        </span>
      </span>
    );
    this.sides = sides.map(([name, area, label, tone]) => {
      const { amount, people } = this.AddLine(name, area);
      return (
        <span class="card-side">
          <Text id={label} class={`tone-${tone}`} />
          {amount}/{people}
        </span>
      );
    });
  }

  Draw(group: GroupRecord): void {
    for (const { area, amount, people } of this.lines) {
      // An area without an entry in `dtNowBet` counts as 0, so figures of an earlier round don't
      // linger after a reset.
      Write(amount, AbbreviateNumber(group.dtNowBet[area]?.value ?? 0, 1));
      Write(people, ShownBettors(group, area));
    }
  }

  private AddLine(name: string, area: number) {
    // For the card `c1` and the name `banker` the ids are `c1_bankerBetAmount` and
    // `c1_bankerBetPeople`, so names must differ within a card.
    const id = `${this.cardID}_${name}Bet`;
    const line = { area, amount: <span id={`${id}Amount`} />, people: <span id={`${id}People`} /> };
    this.lines.push(line);
    return line;
  }
}
