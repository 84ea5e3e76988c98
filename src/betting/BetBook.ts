import { DOUBLE_TAP } from '../common/doubleTap';
import { Exact, IsPositiveAmount, Sum } from '../common/money';
import type { BetArea, Game } from '../games/types';
import type { Table } from '../protocol/frameMessages';
import { Stage } from '../protocol/gameID';
import type { GroupRecord, MemberRecord } from '../protocol/records';
import type { Bet, BetSlip } from '../protocol/requests';
import { gData } from '../store/gData';
import { MayBetAt } from './admission';
import { autoBet } from './autoBet';
import { betDesk, type DeskListener, On, type TableEvent, Total } from './betDesk';
import type { Gate } from './gates';
import { AreaLimits } from './limits';
import { HasMessage, type Refusal } from './refusal';

/** Where a game's betting differs from the usual. */
export interface GameRules {
  /** A tap that the balance cannot cover lays the whole units that are left. */
  bLaysRest?: boolean;
  /** Each area's chips go out as one sum, in a request of their own. */
  bSummed?: boolean;
  /** A further test of a tap, while the table is betting. */
  TapGate?: Gate;
  /** A further test of Repeat. */
  RepeatGate?: Gate;
  /**
   * The cards come before the stage says so: chips that are not sent lapse as soon as `TapGate` shuts. The room calls
   * `DropLapsed` at the end of its countdown.
   */
  bDealsEarly?: boolean;
  /** Whether Repeat lays an area's chips again. All unless given. */
  Repeats?(areaID: number): boolean;
  /** Repeat lays only what last round's bets have over this round's, and so never a bet that already lies. */
  bRepeatsMissing?: boolean;
  /** The game's own say on each chip, before the limits. */
  Refuse?(areaID: number, group: GroupRecord, book: BetBook): Refusal | undefined;
  /** How much of the balance a unit on an area ties up for this table's chips, since a bet may follow. 1 unless given. */
  Cover?(areaID: number, book: BetBook): number;
}

export interface BetRules extends GameRules {
  game: Game;
  /** The table that the book is kept for. A room's follows the player from table to table. */
  Group(): GroupRecord | undefined;
  /** Its requests name their table. Those of a room's book name none, and are booked wherever the player has joined. */
  bQuick?: boolean;
  /** The next request's number, for the screens that number them. */
  NextSerial?(): number;
  /** `betArr` is in the order of the game's areas, and within an area in the order laid. */
  Send(slip: BetSlip, group: GroupRecord): void;
  /** Some amount has changed: the view draws again. */
  OnChange(): void;
}

/** A bet that answers a question of the table's, in an amount that the game fixes. */
export interface ExactBet extends Bet {
  /** Tells apart the questions of one countdown, such as each seat's. */
  prompt?: number;
  action?: BetSlip['action'];
  /** The area's maximum does not hold for it. */
  bUnlimited?: boolean;
}

/** What the player has on one area. */
export interface Stake {
  amount: number;
  /** The part of `amount` that the server has not recorded. */
  unconfirmed: number;
  /** As they were laid, oldest first. */
  chips: number[];
}

/**
 * The player's chips at one table. The book holds a chip while it is pending; once sent it is the desk's, and once
 * recorded the store's, so every book of a table shows the same stakes. Nothing is ever sent twice.
 */
export class BetBook implements DeskListener {
  private laid: Bet[] = [];
  /** The table and round that `laid` belongs to. */
  private round = '';
  /** The latest round with a bet: its chips as they stood at the last submit. They outlive the round and the table. */
  private memory: { round: string; bets: Bet[] } = { round: '', bets: [] };
  /** The chips of the last round with a bet before that one. */
  private earlier: Bet[] = [];
  private repeatedAt = 0;
  /** The area with which each prompt of the running countdown was answered. */
  private readonly answers = new Map<number, number>();

  constructor(private readonly rules: BetRules) {
    betDesk.Listen(this);
  }

  get group(): GroupRecord | undefined {
    return this.rules.Group();
  }

  get bPending(): boolean {
    return this.pending.length > 0;
  }

  /** False while a bet at this table waits for its record. */
  get affirmative(): boolean {
    return !betDesk.IsShut(this.group, this.rules.bQuick);
  }

  /** Repeat would lay something, or say why it cannot. Quick bets shut their table too briefly for it to show. */
  get bRepeatable(): boolean {
    const shut = this.Admit(this.rules.RepeatGate);
    return this.repeated.length > 0 && (this.rules.bQuick || this.affirmative) && (!shut || HasMessage(shut));
  }

  /** The sum that the server has recorded for this round. */
  get recordedTotal(): number {
    return this.member?.totalBetMoney ?? 0;
  }

  Recorded(areaID: number): number {
    return this.member?.dtAreaBetMoney[areaID] ?? 0;
  }

  /** The server has taken it, though the record may still be on its way. */
  Taken(areaID: number): number {
    const accepted = betDesk.At(this.group, ['accepted']).flatMap((bet) => bet.betArr);
    return Exact(this.Recorded(areaID) + Total(On(accepted, areaID)));
  }

  Stake(areaID: number): Stake {
    const sent = betDesk.At(this.group).flatMap((bet) => bet.betArr);
    const laid = On([...sent, ...this.pending], areaID);
    const unconfirmed = Total(laid);
    return {
      amount: Exact(this.Recorded(areaID) + unconfirmed),
      unconfirmed,
      chips: [...(this.member?.dtAreaBetMoneyArr[areaID] ?? []), ...laid.map((bet) => bet.addBetMoney)],
    };
  }

  /** Why the table takes no chip at all just now, if it does not. */
  Admit(Test?: Gate): Refusal | undefined {
    const { group } = this;
    return this.Seat() ?? (group?.gameStage === Stage.Betting ? Test?.(group) : 'stage');
  }

  /** One tap with the selected chip. */
  Tap(areaID: number, chip: number): Refusal | undefined {
    const { balance } = gData.myData;
    const rest = Exact(this.free - (balance - Math.floor(balance)));
    const bShort = this.rules.bLaysRest && chip > this.free && rest > 0;
    return this.Admit(this.rules.TapGate) ?? this.Lay([{ betArea: areaID, addBetMoney: bShort ? rest : chip }]);
  }

  /** Lays a chip on each of several areas, or on none when the balance does not cover all that would be laid. */
  Spread(areaIDs: readonly number[], chip: number): Refusal | undefined {
    const areas = areaIDs.flatMap((id) => this.rules.game.areaByID.get(id) ?? []);
    const raised = areas.map((area) => ({ betArea: area.id, addBetMoney: this.Raised(area, chip) }));
    const bets = areas.map(({ id }) => ({ betArea: id, addBetMoney: chip }));
    return this.Admit(this.rules.TapGate) ?? (this.Affords(raised) ? this.Lay(bets) : 'balance');
  }

  /** Lays the remembered chips again, or none of them when the balance does not cover them all. */
  Repeat(): Refusal | undefined {
    const { repeated } = this;
    const shut = this.Admit(this.rules.RepeatGate) ?? (this.Affords(repeated) ? undefined : 'balance');
    // Auto-bet sends them at once, and would send the second tap of a double one too.
    if (shut || (autoBet.bAutoBet && Date.now() < this.repeatedAt + DOUBLE_TAP)) return shut;
    this.repeatedAt = Date.now();
    return this.Lay(repeated);
  }

  /** Sends the pending chips. New limits may have come between, and would have the whole bet refused. */
  Submit(): Refusal | undefined {
    const { game, bSummed } = this.rules;
    const { group, pending } = this;
    if (!group || pending.length === 0) return undefined;
    const areas = game.areas.filter(({ id }) => On(pending, id).length > 0);
    const shut = this.Admit();
    if (shut) return shut;
    if (areas.some((area) => this.Exceeds(area, 0))) return 'maximum';
    // The chip that they were to add to may have been given back.
    if (areas.some((area) => this.Stake(area.id).amount < this.Limits(area).min)) return 'minimum';

    if (this.memory.round !== this.round) this.earlier = this.memory.bets;
    const bets = game.areas.flatMap(({ id }) =>
      this.Stake(id).chips.map((chip) => ({ betArea: id, addBetMoney: chip })),
    );
    this.memory = { round: this.round, bets };
    this.laid = [];
    const requests = bSummed
      ? areas.map(({ id }) => [{ betArea: id, addBetMoney: Total(On(pending, id)) }])
      : [areas.flatMap(({ id }) => On(pending, id))];
    for (const betArr of requests) this.Send({ betArr }, group);
    return undefined;
  }

  /** Sends a bet at once and as it is, in any stage. Each prompt takes one; a refused or lost one can be given again. */
  Answer({ betArea, addBetMoney, prompt, action, bUnlimited }: ExactBet): Refusal | undefined {
    const { group } = this;
    const area = this.rules.game.areaByID.get(betArea);
    const shut = this.Seat();
    if (shut || !group || !area) return shut ?? 'closed';
    if (this.IsAnswered(prompt) || this.Stake(betArea).amount > 0) return 'locked';
    if (!IsPositiveAmount(addBetMoney)) return 'amount';
    if (!bUnlimited && this.Exceeds(area, addBetMoney)) return 'maximum';
    this.answers.set(prompt ?? 0, betArea);
    this.Send({ betArr: [{ betArea, addBetMoney }], ...(action !== undefined && { action }) }, group);
    return undefined;
  }

  /** A prompt of the running countdown has an answer that is recorded or on its way. */
  IsAnswered(prompt = 0): boolean {
    const areaID = this.answers.get(prompt);
    return areaID !== undefined && this.Stake(areaID).amount > 0;
  }

  /** Cancel, whatever the name says: drops the pending chips. Those that have been sent stay. */
  SetComfirmChips(): void {
    this.laid = [];
    this.rules.OnChange();
  }

  /** Its view goes, and with it the chips that nobody could see. The next chip has the book listen again. */
  Close(): void {
    this.SetComfirmChips();
    betDesk.StopListening(this);
  }

  Hear(event: TableEvent, { gameID, groupID }: Table): void {
    const { group, rules } = this;
    if (group?.gameID !== gameID || group.groupID !== groupID) return;
    if (event === 'leaving' && !rules.bQuick) this.laid = [];
    if (event === 'countdown') this.answers.clear();
    this.DropLapsed();
  }

  /** Drops the chips whose time is over. */
  DropLapsed(): void {
    this.laid = this.pending;
    this.rules.OnChange();
  }

  private get member(): MemberRecord | undefined {
    return gData.GetMyMember(this.group, this.rules.bQuick);
  }

  /** Chips that were not sent lapse with their betting stage. */
  private get pending(): Bet[] {
    const { group, rules } = this;
    const bDealt = group && rules.bDealsEarly && rules.TapGate?.(group);
    return this.round === this.Round() && !bDealt ? this.laid : [];
  }

  /** The balance less what this table's chips tie up: those that are not sent, and the bets that may have to follow. */
  private get free(): number {
    const { game, Cover } = this.rules;
    const following = Cover ? game.areas.map(({ id }) => this.Stake(id).amount * (Cover(id, this) - 1)) : [];
    return Exact(gData.myData.balance - Total(this.pending) - Sum(following));
  }

  /** What Repeat would lay. */
  private get repeated(): Bet[] {
    const { bRepeatsMissing, Refuse, Repeats } = this.rules;
    const { group, memory } = this;
    const last = bRepeatsMissing && memory.round === this.Round() ? this.earlier : memory.bets;
    const open = last.filter(({ betArea }) => (Repeats?.(betArea) ?? true) && !this.IsClosed(betArea));
    if (!bRepeatsMissing || !group) return open;
    return open.filter(({ betArea }) => this.Stake(betArea).amount === 0 && !Refuse?.(betArea, group, this));
  }

  private Seat(): Refusal | undefined {
    const { group } = this;
    if (!group) return undefined;
    if (!MayBetAt(group)) return 'barred';
    return !this.rules.bQuick && betDesk.IsJoining(group.gameID) ? 'joining' : undefined;
  }

  /** Each chip is tested by itself. A refusal that the player is told of goes before a silent one. */
  private Lay(bets: readonly Bet[]): Refusal | undefined {
    const refusals = bets.map((bet) => this.BetMoneyToArea(bet.betArea, bet.addBetMoney));
    if (refusals.includes(undefined)) {
      if (autoBet.bAutoBet) refusals.push(this.Submit());
      this.rules.OnChange();
    }
    return refusals.find(HasMessage) ?? refusals.find(Boolean);
  }

  private BetMoneyToArea(areaID: number, chip: number): Refusal | undefined {
    const { game, Refuse } = this.rules;
    const { group } = this;
    const area = game.areaByID.get(areaID);
    if (!group || !area || this.IsClosed(areaID)) return 'closed';
    if (gData.dtGame[group.gameID]?.liBanBetArea.includes(area.name)) return 'banned';
    if (!this.affirmative) return 'locked';
    if (!IsPositiveAmount(chip)) return 'amount';
    const refusal = Refuse?.(areaID, group, this);
    if (refusal) return refusal;

    const bet = { betArea: areaID, addBetMoney: this.Raised(area, chip) };
    if (bet.addBetMoney !== chip) console.log(`${area.name} 未达最低限额`);
    if (!this.Affords([bet])) return 'balance';
    if (this.Exceeds(area, bet.addBetMoney)) {
      console.log(`${area.name} 超过最大限额`);
      return 'maximum';
    }
    this.laid = [...this.pending, bet];
    this.round = this.Round();
    betDesk.Listen(this);
    return undefined;
  }

  private IsClosed(areaID: number): boolean {
    return this.rules.game.IsAreaClosed?.(areaID, this.group?.gameNoRound ?? 0) ?? false;
  }

  private Send(slip: BetSlip, group: GroupRecord): void {
    const { gameID, groupID } = group;
    const betSerialNumber = this.rules.NextSerial?.();
    betDesk.Announce({ gameID, groupID, betSerialNumber, betArr: slip.betArr, bQuick: this.rules.bQuick });
    this.rules.Send({ betSerialNumber, ...slip }, group);
  }

  private Limits(area: BetArea) {
    return AreaLimits(this.group?.gameID ?? this.rules.game.id, area);
  }

  /** The minimum replaces a short chip; it does not top the area up. */
  private Raised(area: BetArea, chip: number): number {
    const { min } = this.Limits(area);
    return Exact(this.Stake(area.id).amount + chip) < min ? min : chip;
  }

  private Exceeds(area: BetArea, amount: number): boolean {
    return Exact(this.Stake(area.id).amount + amount) > this.Limits(area).max;
  }

  private Affords(bets: readonly Bet[]): boolean {
    return Sum(bets.map((bet) => bet.addBetMoney * (this.rules.Cover?.(bet.betArea, this) ?? 1))) <= this.free;
  }

  /** Names the table's present round; empty unless the table is taking bets. */
  private Round(): string {
    const { group } = this;
    return group?.gameStage === Stage.Betting ? `${group.groupID}/${group.roundSerial}` : '';
  }
}
