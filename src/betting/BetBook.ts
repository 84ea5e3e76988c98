import { Exact, IsPositiveAmount, Sum } from '../common/money';
import type { BetArea, Game } from '../games/types';
import { Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { GroupRecord } from '../protocol/records';
import type { Bet } from '../protocol/requests';
import type { ServerMessage } from '../protocol/serverMessage';
import { gData } from '../store/gData';
import { MayBetAt } from './admission';
import { AreaLimits } from './limits';
import type { Refusal } from './refusal';

export interface BetRules {
  game: Game;
  /** The table that the book is kept for. A room's follows the player from table to table. */
  Group(): GroupRecord | undefined;
  /** `betArr` is in the order of the game's areas, and within an area in the order laid. */
  Send(betArr: Bet[], group: GroupRecord): void;
  /** Some amount has changed: the view draws again. */
  OnChange(): void;
  /** A tap that the balance cannot cover lays the whole units that are left. */
  bLaysRest?: boolean;
  /** Refuses chips once the countdown has run out, without waiting for the next stage. */
  bWatchesClock?: boolean;
  /** A game's own say on each chip, before the limits. */
  Refuse?(areaID: number, group: GroupRecord): Refusal | undefined;
  /** How much of the balance a chip ties up per unit, where a later bet must stay affordable. 1 unless given. */
  cover?: number;
  /** What must stay in the balance for the bets already recorded. */
  Reserve?(): number;
}

/** What the player has on one area. */
export interface Stake {
  amount: number;
  /** The part of `amount` that the server has not recorded. */
  unconfirmed: number;
  /** As they were laid, oldest first. */
  chips: number[];
}

const Total = (bets: readonly Bet[]) => Sum(bets.map((bet) => bet.addBetMoney));
const On = (bets: readonly Bet[], areaID: number) => bets.filter((bet) => bet.betArea === areaID);

/** The books of this window that hold chips the balance does not show yet. */
const holding = new Set<BetBook>();

/**
 * The player's chips at one table. A chip is pending until it is submitted, then sent until the server answers;
 * recorded chips are read from the store, so they are never out of date.
 */
export class BetBook {
  /** Every accepted chip is submitted at once. One setting for all the books of a window. */
  static bAutoBet = false;

  private pending: Bet[] = [];
  private sent: Bet[] = [];
  /** The round's chips as they stood at the last submit. It outlives the round and the table. */
  private memory: Bet[] = [];
  /** The table and round that `pending` and `sent` were laid in. */
  private round = '';

  constructor(private readonly rules: BetRules) {}

  get bPending(): boolean {
    return this.Live(this.pending).length > 0;
  }

  /** False from a submit until the server's answer. */
  get affirmative(): boolean {
    return this.Live(this.sent).length === 0;
  }

  get bRepeatable(): boolean {
    return this.memory.length > 0;
  }

  /** The sum that the server has recorded for this round. */
  get recordedTotal(): number {
    return gData.GetMyMember(this.rules.Group())?.totalBetMoney ?? 0;
  }

  Stake(areaID: number): Stake {
    const member = gData.GetMyMember(this.rules.Group());
    const laid = On(this.Unconfirmed(), areaID);
    const unconfirmed = Total(laid);
    return {
      amount: Exact((member?.dtAreaBetMoney[areaID] ?? 0) + unconfirmed),
      unconfirmed,
      chips: [...(member?.dtAreaBetMoneyArr[areaID] ?? []), ...laid.map((bet) => bet.addBetMoney)],
    };
  }

  /** Why the table takes no chip at all just now, if it does not. */
  Admit(): Refusal | undefined {
    const group = this.rules.Group();
    if (group && !MayBetAt(group)) return 'barred';
    if (group?.gameStage !== Stage.Betting) return 'stage';
    return this.rules.bWatchesClock && group.betTimeMillisecondEnd < Date.now() ? 'late' : undefined;
  }

  /** One tap with the selected chip. */
  Tap(areaID: number, chip: number): Refusal | undefined {
    const rest = Exact(Math.floor(gData.myData.balance) - this.Committed());
    const bShort = this.rules.bLaysRest && !this.Affords(chip) && rest > 0;
    return this.Lay([{ betArea: areaID, addBetMoney: bShort ? Math.min(rest, chip) : chip }]);
  }

  /** Lays several chips in one move. Each is tested by itself; the first refusal is returned. */
  Lay(bets: readonly Bet[]): Refusal | undefined {
    const shut = this.Admit();
    if (shut) return shut;
    const refusals = bets.map((bet) => this.BetMoneyToArea(bet.betArea, bet.addBetMoney));
    if (refusals.includes(undefined)) {
      if (BetBook.bAutoBet) this.Submit();
      else this.rules.OnChange();
    }
    return refusals.find(Boolean);
  }

  /** Lays a chip on each of several areas, or on none when the balance does not cover all that would be laid. */
  Spread(areaIDs: readonly number[], chip: number): Refusal | undefined {
    const areas = areaIDs.flatMap((id) => this.rules.game.areaByID.get(id) ?? []);
    const total = Sum(areas.map((area) => this.Raised(area, chip)));
    const bets = areas.map(({ id }) => ({ betArea: id, addBetMoney: chip }));
    return this.Admit() ?? (this.Affords(total) ? this.Lay(bets) : 'balance');
  }

  /** Lays the remembered chips again, or none of them when the balance does not cover them all. */
  Repeat(): Refusal | undefined {
    return this.Admit() ?? (this.Affords(Total(this.memory)) ? this.Lay(this.memory) : 'balance');
  }

  /** Sends the pending chips. Without any it does nothing, and the book stays open. */
  Submit(): void {
    const group = this.rules.Group();
    if (!group || !this.bPending) return;
    const { areas } = this.rules.game;
    this.memory = areas.flatMap(({ id }) => this.Stake(id).chips.map((chip) => ({ betArea: id, addBetMoney: chip })));
    this.sent = areas.flatMap(({ id }) => On(this.pending, id));
    this.pending = [];
    this.rules.Send(this.sent, group);
    this.rules.OnChange();
  }

  /** Drops what the server has not recorded and takes chips again. This is also Cancel. */
  SetComfirmChips(): void {
    this.pending = [];
    this.sent = [];
    holding.delete(this);
    this.rules.OnChange();
  }

  /** Give it every server message as soon as the store has merged it; it picks its own. */
  SetDataFromServer({ protocol, data }: ServerMessage): void {
    const group = this.rules.Group();
    if (!group || (data.gameID ?? group.gameID) !== group.gameID) return;
    const bHere = data.groupID === group.groupID;
    // A refusal need not name its table.
    const bRefused = protocol === Protocol.PlaceBet && !data.bOk && (bHere || data.groupID === undefined);
    const bRecorded = protocol === Protocol.MemberBet && bHere && data.memberID === gData.myData.memberID;
    if ((bRefused && !this.affirmative) || bRecorded || (protocol === Protocol.TableStage && bHere)) {
      this.SetComfirmChips();
    }
  }

  private BetMoneyToArea(areaID: number, chip: number): Refusal | undefined {
    const { game, Refuse } = this.rules;
    const group = this.rules.Group();
    const area = game.areaByID.get(areaID);
    if (!group || !area || game.IsAreaClosed?.(areaID, group.gameNoRound)) return 'closed';
    if (gData.dtGame[group.gameID]?.liBanBetArea.includes(area.name)) return 'banned';
    if (!this.affirmative) return 'locked';
    if (!IsPositiveAmount(chip)) return 'amount';
    const refusal = Refuse?.(areaID, group);
    if (refusal) return refusal;

    const amount = this.Raised(area, chip);
    if (!this.Affords(amount)) return 'balance';
    if (Exact(this.Stake(areaID).amount + amount) > AreaLimits(group.gameID, area).max) return 'maximum';

    this.pending = [...this.Live(this.pending), { betArea: areaID, addBetMoney: amount }];
    this.sent = [];
    this.round = this.Round();
    holding.add(this);
    return undefined;
  }

  /** The minimum replaces a short chip; it does not top the area up. */
  private Raised(area: BetArea, chip: number): number {
    const { min } = AreaLimits(this.rules.Group()?.gameID ?? this.rules.game.id, area);
    return Exact(this.Stake(area.id).amount + chip) < min ? min : chip;
  }

  /** Empty unless the table is taking bets. */
  private Round(): string {
    const group = this.rules.Group();
    return group?.gameStage === Stage.Betting ? `${group.groupID}/${group.roundSerial}` : '';
  }

  /** Chips lapse with their betting stage, even in a book whose view has stopped listening. */
  private Live(bets: Bet[]): Bet[] {
    return bets.length > 0 && this.round === this.Round() ? bets : [];
  }

  private Unconfirmed(): Bet[] {
    return [...this.Live(this.sent), ...this.Live(this.pending)];
  }

  /** The part of the balance that is spoken for, at this table and at the window's others. */
  private Committed(): number {
    const held = [...holding].map((book) => Total(book.Unconfirmed()) * (book.rules.cover ?? 1));
    return Sum([...held, this.rules.Reserve?.() ?? 0]);
  }

  private Affords(amount: number): boolean {
    return Exact(amount * (this.rules.cover ?? 1)) <= Exact(gData.myData.balance - this.Committed());
  }
}
