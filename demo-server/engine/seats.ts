import { BetKind, blackJack, chipKinds, KindOf, SeatArea, SeatOf, seats } from '../../src/games/blackJack';
import type { BetArea } from '../../src/games/types';
import { Protocol } from '../../src/protocol/protocol';
import type { SeatPrompt } from '../../src/protocol/serverMessage';
import { type Cents, Times } from '../cents';
import type { Member } from '../member';
import { MessageID } from '../messageID';
import type { Chip } from './betSheet';
import type { Script } from './round';
import type { Table } from './table';

export const DECISION_TIME = 12_000;
/** A seat is lost after so many rounds in a row without an ante. */
export const IDLE_ROUNDS = 3;
/** How long a simulated player thinks. */
const THINKING_TIME = 1000;

/** What is put to all seats at once, if it can be. */
export type TableOffer = 'Insurance' | 'Surrender';

/** Those who play a round's hands. `byTheBook` is what a simulated player does. */
export interface SeatPlayers {
  /** The seats with an ante, in dealing order. */
  Playing(): readonly number[];
  /** Asks at the `open` seats. Gives those whose holders took the offer. */
  Offer(offer: TableOffer, open: readonly number[], byTheBook: readonly number[]): Script<readonly number[]>;
  /** Gives the chosen action, or nothing when the time ran out. An action that names a bet area costs the ante. */
  Turn(seatID: number, actions: readonly string[], byTheBook: string): Script<string | undefined>;
}

/** An answer that a member may give at a seat. One with a chip is given by staking that chip. */
interface Choice {
  member: Member;
  seatID: number;
  action: string;
  chip?: Chip;
}

/** The seats of a blackjack table: who holds them, who may stake what on them, and the decisions that are open. */
export class Seats implements SeatPlayers {
  private readonly holders = new Map<number, { member: Member; idleRounds: number }>();
  private open: Choice[] = [];
  private made: Choice[] = [];

  constructor(
    private readonly table: Table,
    crowdSeats: readonly number[],
  ) {
    for (const [index, member] of table.crowd.players.entries()) {
      const seatID = crowdSeats[index];
      if (seatID) this.holders.set(seatID, { member, idleRounds: 0 });
    }
  }

  HeldBy(member: Member): number[] {
    return seats.filter((seatID) => this.Holder(seatID) === member);
  }

  /** Each seat's holder, with their bets. */
  Roster() {
    return [...this.holders].map(([seatID, { member }]) => this.SeatData(member, seatID));
  }

  /** Seats a member, if the seat is free. */
  Take(member: Member, seatID: unknown): boolean {
    const free = seats.find((seat) => seat === seatID && !this.holders.has(seat));
    if (!free || !this.table.Admits(member)) return false;
    this.holders.set(free, { member, idleRounds: 0 });
    this.table.Publish(Protocol.TakeSeat, this.SeatData(member, free));
    return true;
  }

  /** Frees the seats of those who have gone. One with an ante stays theirs for the round: they may come back to it. */
  FreeAbandoned(): void {
    for (const [seatID, { member }] of this.holders) {
      if (!this.table.Players().includes(member) && !this.Ante(seatID)) this.Free(member, seatID);
    }
  }

  EndRound(): void {
    for (const [seatID, holder] of this.holders) {
      const { member } = holder;
      holder.idleRounds = this.Ante(seatID) ? 0 : holder.idleRounds + 1;
      if (holder.idleRounds >= IDLE_ROUNDS || !this.table.Players().includes(member)) this.Free(member, seatID);
    }
  }

  /** Whether the member may lay a chip on the area while bets are taken. */
  Admits(member: Member, { id }: BetArea): boolean {
    const [seatID, kind] = [SeatOf(id), KindOf(id)];
    const bOwn = this.Holder(seatID) === member;
    if (kind === BetKind.Ante) return bOwn;
    return chipKinds.includes(kind) && this.Ante(seatID) > 0 && !(bOwn && kind === BetKind.SideAnte);
  }

  /** Takes an answer that costs nothing, or gives the id of the message that says why not. */
  Act(member: Member, seatID: unknown, action: unknown): number | undefined {
    return this.Answer(member, (choice) => !choice.chip && choice.seatID === seatID && choice.action === action);
  }

  /** Takes an answer that is a bet, or gives the id of the message that says why not. */
  Stake(member: Member, [chip, ...more]: readonly Chip[]): number | undefined {
    if (!chip || more.length > 0) return MessageID.BetFailed;
    return this.Answer(member, (choice) => choice.chip?.area === chip.area && choice.chip.cents === chip.cents);
  }

  /** The round goes on as soon as nobody is left to answer. */
  Proceed(): void {
    if (this.made.length > 0 && this.open.length === 0) this.table.Step();
  }

  Playing(): number[] {
    return seats.filter((seatID) => this.Ante(seatID) > 0);
  }

  *Offer(offer: TableOffer, open: readonly number[], byTheBook: readonly number[]): Script<number[]> {
    // A side bet of the holder's rules both offers out.
    const choices = this.Playing()
      .filter((seatID) => !this.Staked(this.Holder(seatID), seatID, BetKind.Pair))
      .filter((seatID) => !this.Staked(this.Holder(seatID), seatID, BetKind._21Plus3))
      .flatMap((seatID) => [...this.table.sheet.tickets.keys()].flatMap((by) => this.Choices(by, seatID, offer)));
    const allowed = choices.filter(({ seatID }) => open.includes(seatID));
    const bSpares = choices.some((choice) => choice.member.kind !== 'simulated' && !allowed.includes(choice));
    if (!bSpares) return yield* this.Question(offer, -1, allowed, byTheBook);

    // A question to the whole table shows at every seat. If it must skip a player's, the holders are asked one by one.
    const taken: number[] = [];
    for (const seatID of open) {
      const own = allowed.filter((choice) => choice.seatID === seatID && choice.member === this.Holder(seatID));
      taken.push(...(yield* this.Question(offer, seatID, own, byTheBook)));
    }
    return taken;
  }

  *Turn(seatID: number, actions: readonly string[], byTheBook: string): Script<string | undefined> {
    const member = this.Holder(seatID);
    if (!member) return undefined;
    const choices = actions.map((action): Choice => {
      const area = blackJack.areas.find(({ name }) => name === action);
      return { member, seatID, action, chip: area && { area, cents: this.Ante(seatID) } };
    });
    const prompt = { actionArr: [{ seatID, checkArr: [...actions] }], nowSeatID: seatID };
    const wanted = choices.filter(({ action }) => action === byTheBook);
    const made = yield* member.kind === 'simulated' ? this.Ask(prompt, [], wanted) : this.Ask(prompt, choices, []);
    return made[0]?.action;
  }

  /** Puts an offer to one seat, or to the table as seat -1. */
  private *Question(
    offer: TableOffer,
    to: number,
    choices: readonly Choice[],
    byTheBook: readonly number[],
  ): Script<number[]> {
    const bByHolder = ({ member, seatID, chip }: Choice) => chip !== undefined && this.Holder(seatID) === member;
    const asked = choices.filter(({ member }) => member.kind !== 'simulated');
    const wanted = choices.filter(
      (each) => !asked.includes(each) && bByHolder(each) && byTheBook.includes(each.seatID),
    );
    const prompt = { actionArr: [{ seatID: to, checkArr: [offer] }], nowSeatID: to };
    const made = yield* this.Ask(prompt, asked, wanted);
    return made.filter(bByHolder).map(({ seatID }) => seatID);
  }

  /** Prompts once the video has shown the cards. `wanted` are the simulated players' answers. */
  private *Ask(prompt: SeatPrompt, asked: Choice[], wanted: Choice[]): Script<Choice[]> {
    if (asked.length + wanted.length === 0) return [];
    const { round } = this.table;
    yield* round.UntilSeen();
    round.Countdown(DECISION_TIME, prompt);
    this.open = asked;
    if (asked.length === 0) yield* round.Pause(THINKING_TIME);
    for (const choice of wanted) if (!this.Make(choice) && choice.chip) this.table.PublishBets(choice.member);
    yield* round.UntilCountdownEnds(() => this.open.length === 0);
    const { made } = this;
    this.open = [];
    this.made = [];
    return made;
  }

  /** To take the offer or to decline it, for a member who holds the seat or has bet behind it. */
  private Choices(member: Member, seatID: number, offer: TableOffer): Choice[] {
    const bOwn = this.Holder(seatID) === member;
    const stake = this.Staked(member, seatID, bOwn ? BetKind.Ante : BetKind.SideAnte);
    const area = blackJack.areaByID.get(SeatArea(seatID, BetKind[bOwn ? offer : (`Side${offer}` as const)]));
    if (!stake || !area) return [];
    const chip = offer === 'Insurance' ? { area, cents: Times(stake, 0.5) } : { area, cents: stake, bFree: true };
    return [
      { member, seatID, action: area.name, chip },
      { member, seatID, action: `No${offer}` },
    ];
  }

  private Answer(member: Member, Matches: (choice: Choice) => boolean): number | undefined {
    const choice = this.open.find((each) => each.member === member && Matches(each));
    return choice && this.table.bInTime ? this.Make(choice) : MessageID.BetFailed;
  }

  private Make(choice: Choice): number | undefined {
    const { member, seatID, action, chip } = choice;
    const refusal = chip && this.table.sheet.Raise(member, chip);
    if (refusal) return refusal;
    this.made.push(choice);
    this.open = this.open.filter((other) => other.member !== member || other.seatID !== seatID);
    if (this.Holder(seatID) === member) this.table.Publish(Protocol.SeatAction, { seatID, action });
    return undefined;
  }

  private Free(member: Member, seatID: number): void {
    this.holders.delete(seatID);
    this.table.Publish(Protocol.LeaveSeat, { ...this.table.areaIDs, memberID: member.memberID, seatID });
  }

  private SeatData(member: Member, seatID: number) {
    return { ...this.table.areaIDs, ...member.Profile(), seatID, ...this.table.sheet.TicketOf(member).Data() };
  }

  private Holder(seatID: number): Member | undefined {
    return this.holders.get(seatID)?.member;
  }

  private Ante(seatID: number): Cents {
    return this.Staked(this.Holder(seatID), seatID, BetKind.Ante);
  }

  private Staked(member: Member | undefined, seatID: number, kind: number): Cents {
    const sums = member ? this.table.sheet.TicketOf(member).Sums() : [];
    return sums.find(({ area }) => area.id === SeatArea(seatID, kind))?.cents ?? 0;
  }
}
