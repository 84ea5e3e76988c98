import { Exact, Sum } from '../../src/common/money';
import type { BetArea } from '../../src/games/types';
import { WHOLE_TABLE } from '../../src/protocol/gameID';
import type { NowBetEntry } from '../../src/protocol/serverMessage';
import { Amount, type Cents, Times } from '../cents';
import type { SettledBet } from '../ledger';
import type { Member } from '../member';
import { MessageID } from '../messageID';
import { AreaLimit } from './limits';
import type { Round } from './round';
import type { Outcome, Rules, Wager } from './rules';

export interface Chip {
  area: BetArea;
  cents: Cents;
  /** It only records a decision, such as a surrender: it costs nothing and wins nothing. */
  bFree?: boolean;
}

/** One member's chips of a round. */
export class Ticket implements Wager {
  constructor(
    readonly chips: readonly Chip[] = [],
    readonly commission = 0,
    readonly betTime = 0,
  ) {}

  get stakes(): Map<number, number> {
    return new Map(this.Sums(this.chips).map(({ area, cents }) => [area.id, Amount(cents)]));
  }

  get total(): number {
    return Amount(Sum(this.Sums().map(({ cents }) => cents)));
  }

  /** Adds up the chips of each area. Unless given, they are the ticket's, bar the free ones. */
  Sums(chips: readonly Chip[] = this.chips.filter((chip) => !chip.bFree)): Chip[] {
    const sums = new Map<BetArea, Cents>();
    for (const { area, cents } of chips) sums.set(area, (sums.get(area) ?? 0) + cents);
    return [...sums].map(([area, cents]) => ({ area, cents }));
  }

  Data() {
    const dtAreaBetMoneyArr: Record<number, number[]> = {};
    for (const { area, cents } of this.chips) {
      dtAreaBetMoneyArr[area.id] = [...(dtAreaBetMoneyArr[area.id] ?? []), Amount(cents)];
    }
    // An empty ticket must not undo the commission choice that the player has made on the client.
    const commission = this.chips.length > 0 ? this.commission : undefined;
    const dtAreaBetMoney = Object.fromEntries(this.stakes);
    return { commission, totalBetMoney: this.total, dtAreaBetMoney, dtAreaBetMoneyArr };
  }
}

/** All bets of one round. Money moves here and nowhere else in the engine. */
export class BetSheet {
  readonly tickets = new Map<Member, Ticket>();

  constructor(
    private readonly rules: Rules,
    private readonly round: Round,
  ) {}

  TicketOf(member: Member): Ticket {
    return this.tickets.get(member) ?? new Ticket();
  }

  /** Takes all of the chips, or none and gives the id of the message that says why. */
  Place(member: Member, chips: readonly Chip[], commission: number, now: number): number | undefined {
    const old = this.tickets.get(member);
    // The round's first bet fixes the commission option.
    const ticket = new Ticket([...(old?.chips ?? []), ...chips], old?.commission ?? commission, old?.betTime ?? now);
    for (const area of new Set(chips.map((chip) => chip.area))) {
      const refusal = this.CheckArea(member, area, ticket);
      if (refusal) return refusal;
    }
    return this.Book(member, ticket, chips);
  }

  /** Takes a bet that follows an earlier one in an amount that the game fixes: no limit holds for it. */
  Raise(member: Member, chip: Chip): number | undefined {
    const { chips, commission, betTime } = this.TicketOf(member);
    return this.Book(member, new Ticket([...chips, chip], commission, betTime), chip.bFree ? [] : [chip]);
  }

  /** Gives back what a member has staked on these areas. */
  GiveBack(member: Member, areaIDs: readonly number[]): void {
    const { chips, commission, betTime } = this.TicketOf(member);
    const returned = chips.filter(({ area }) => areaIDs.includes(area.id));
    const kept = chips.filter((chip) => !returned.includes(chip));
    if (kept.length > 0) this.tickets.set(member, new Ticket(kept, commission, betTime));
    else this.tickets.delete(member);
    member.held -= this.ExtraRisk(returned);
    member.Move('refund', Sum(returned.map(({ cents }) => cents)));
  }

  /** What a member's bets return. No money moves before `Pay`. */
  Settle(member: Member, outcome: Outcome): SettledBet[] {
    const ticket = this.TicketOf(member);
    return ticket.Sums().map(({ area, cents }) => {
      const returned = Amount(Times(cents, this.rules.Pays(area, outcome, ticket)));
      return { area, stake: Amount(cents), returned };
    });
  }

  Pay(member: Member, bets: readonly SettledBet[]): void {
    member.held -= this.ExtraRisk(this.TicketOf(member).chips);
    member.Move('payout', Exact(100 * Sum(bets.map(({ returned }) => returned))));
  }

  /** `dtNowBet`: the totals of each area and of the whole table. */
  Totals(): Record<number, NowBetEntry> {
    const totals: Record<number, NowBetEntry> = { [WHOLE_TABLE]: { value: 0, playerCount: 0 } };
    const Add = (key: number, amount: number) => {
      const { value, playerCount } = totals[key] ?? { value: 0, playerCount: 0 };
      totals[key] = { value: Sum([value, amount]), playerCount: playerCount + 1 };
    };
    for (const ticket of this.tickets.values()) {
      for (const { area, cents } of ticket.Sums()) Add(area.id, Amount(cents));
      Add(WHOLE_TABLE, ticket.total);
    }
    return totals;
  }

  private Book(member: Member, ticket: Ticket, added: readonly Chip[]): number | undefined {
    const stake = Sum(added.map((chip) => chip.cents));
    const extraRisk = this.ExtraRisk(added);
    if (stake + extraRisk > member.available) return MessageID.InsufficientBalance;

    this.tickets.set(member, ticket);
    member.held += extraRisk;
    member.Move('bet', -stake);
    return undefined;
  }

  private CheckArea(member: Member, area: BetArea, ticket: Ticket): number | undefined {
    const bBanned = member.bannedAreas.get(this.rules.game.id)?.includes(area.name);
    if (bBanned || this.rules.Admits?.(area, this.round, ticket) === false) return MessageID.BetFailed;
    const { min, max } = AreaLimit(this.rules, member, area);
    const stake = ticket.stakes.get(area.id) ?? 0;
    if (stake < min) return MessageID.UnderMinimum;
    return stake > max ? MessageID.OverMaximum : undefined;
  }

  private ExtraRisk(chips: readonly Chip[]): Cents {
    return Sum(chips.map(({ area, cents }) => Math.ceil(cents * ((this.rules.Risk?.(area) ?? 1) - 1))));
  }
}
