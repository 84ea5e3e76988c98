import { Stage } from '../../src/protocol/gameID';
import { Protocol } from '../../src/protocol/protocol';
import type { Cancel, Clock } from '../clock';
import type { Dealer } from '../dealers';
import type { Data, Hub } from '../hub';
import { Append, Net, type SettledRound } from '../ledger';
import type { Member } from '../member';
import type { Members } from '../members';
import { MessageID } from '../messageID';
import type { Random } from '../random';
import { BetSheet, type Chip, type Ticket } from './betSheet';
import { Crowd } from './crowd';
import { PlayOut } from './playOut';
import { Round, type RoundHost, type Script } from './round';
import type { Outcome, Rules, TableSetup } from './rules';
import { Scoreboard } from './scoreboard';
import { Seats } from './seats';
import { Shoe } from './shoe';

const SHUFFLE_TIME = 15_000;
/** Lets the last card reach the delayed video before the table's state gives the round away. */
const SCORE_PAUSE = 2000;
/** Longer than the slowest video's delay and the settlement panel together. */
const RESULT_TIME = 14_000;
/** From the result to the payouts, which must not give away what the video has yet to show. */
const PAYOUT_PAUSE = 3000;
/** A win of this much is announced in the table's chat. */
const NOTABLE_WIN = 1000;

/** What the tables share. */
export interface Floor {
  clock: Clock;
  hub: Hub;
  members: Members;
  /** The one whom reserved tables admit. */
  demoMember: Member;
}

/** A live table: it runs its game's rounds one after another and tells the clients of them. */
export class Table implements RoundHost {
  readonly gameID: number;
  readonly groupID: number;
  readonly groupType: number;
  readonly areaID: number;
  readonly betMillisecond: number;
  readonly reservedTable: number;
  readonly shoe: Shoe;
  readonly crowd: Crowd;
  readonly seats: Seats | undefined;
  round: Round;
  sheet: BetSheet;
  private readonly board: Scoreboard;
  private readonly script: Script<never>;
  private pauseStart = 0;
  private cancelPause: Cancel | undefined;
  /** What is settled and not paid yet. */
  private readonly unpaid: [Member, SettledRound][] = [];
  private payoutTimer?: NodeJS.Timeout;

  constructor(
    readonly rules: Rules,
    setup: TableSetup,
    readonly dealer: Dealer,
    private readonly floor: Floor,
    random: Random,
  ) {
    this.gameID = rules.game.id;
    this.groupID = setup.groupID;
    this.groupType = setup.groupType ?? 1;
    this.areaID = setup.groupID * 1000 + 1;
    this.betMillisecond = setup.betMillisecond ?? 20_000;
    this.reservedTable = setup.reservedTable ?? 0;
    this.shoe = new Shoe(rules.deck ?? [], random.Fork(1));
    this.crowd = new Crowd(rules, floor.members, random.Fork(2));
    this.seats = rules.crowdSeats && new Seats(this, rules.crowdSeats);
    this.round = new Round(this, random.Between(1001, 1999), 0);
    this.sheet = new BetSheet(rules, this.round);
    this.board = new Scoreboard(rules);
    this.script = this.Run();
    this.StartInMidShoe(random);
  }

  /** The next cards, tiles, dice or numbers, in the order in which the game draws them. */
  FixNext(values: readonly number[]): void {
    this.shoe.Fix(values);
  }

  /** Hurries on to the next stage, or to the next countdown within this one. */
  NextStage(): void {
    const { round } = this;
    const { stage, betTimeCount } = round;
    while (this.round === round && round.stage === stage && round.betTimeCount === betTimeCount) this.Step();
  }

  /** Hurries on to the next time that the table enters `stage`. */
  ToStage(stage: (typeof Stage)['Shuffling' | 'Betting' | 'Dealing' | 'Result']): void {
    do this.NextStage();
    while (this.round.stage !== stage || (stage === Stage.Betting && this.round.betTimeCount > 1));
  }

  /** Hurries on to the start of the next round's betting. */
  ToBetting(): void {
    this.ToStage(Stage.Betting);
  }

  /** Ends the present pause now and plays on to the next one. */
  Step(): void {
    this.cancelPause?.();
    const before = this.round;
    const pause = this.script.next().value;
    this.pauseStart = this.floor.clock.Now();
    this.cancelPause = this.floor.clock.After(pause, () => this.Step());
    if (this.round.stage === Stage.Betting) this.LetCrowdBet(this.round !== before);
  }

  /** Pays the round's players and tells them, unless that is done. */
  PayOut(): void {
    clearTimeout(this.payoutTimer);
    const { hub } = this.floor;
    for (const [member, settled] of this.unpaid.splice(0)) {
      this.sheet.Pay(member, settled.bets);
      Append(member.ledger.rounds, settled);
      hub.SendBalance(member);
      const moneyWin = Net(settled.bets);
      if (moneyWin >= NOTABLE_WIN) hub.Notice(this, 'WinMoney', [member.userName, moneyWin, member.currencyCode]);
    }
  }

  Stop(): void {
    this.cancelPause?.();
    clearTimeout(this.payoutTimer);
  }

  Admits(member: Member): boolean {
    return this.reservedTable === 0 || member === this.floor.demoMember;
  }

  /** Takes a member's chips, or gives the id of the message that says why not. */
  Bet(member: Member, chips: readonly Chip[], commission: number): number | undefined {
    const { seats } = this;
    if (seats && this.round.stage === Stage.Dealing) return seats.Stake(member, chips);
    const bOpen = this.round.stage === Stage.Betting && this.bInTime;
    const bForeign = seats && chips.some(({ area }) => !seats.Admits(member, area));
    if (!bOpen || bForeign || !this.Admits(member)) return MessageID.BetFailed;
    return this.sheet.Place(member, chips, commission, this.floor.clock.Now());
  }

  /**
   * Reports a member's chips: to the member, and to the others for their seats or their member list. `changes` replace
   * keys of what the member hears.
   */
  PublishBets(member: Member, changes: Data = {}): void {
    const { hub } = this.floor;
    hub.ToMember(member, this.gameID, Protocol.MemberBet, { ...this.BetsData(member), ...changes });
    for (const other of hub.Seated(this).filter((connection) => connection.member !== member)) {
      if (this.seats) other.Send(Protocol.MemberBet, this.BetsData(member));
      else if (this.Players().includes(member)) other.Send(Protocol.TakeSeat, this.SeatData(member));
    }
  }

  PublishTotals(): void {
    this.Publish(Protocol.TableBetTotals, { dtNowBet: this.sheet.Totals() });
  }

  Publish(protocol: number, data: Data): void {
    this.floor.hub.Broadcast(this.gameID, protocol, { ...this.ids, ...data });
  }

  /** Everybody at the table, the simulated players first. */
  Players(): Member[] {
    const joined = this.floor.hub.Seated(this).flatMap((connection) => connection.member ?? []);
    return [...new Set([...this.crowd.players, ...joined])];
  }

  get videoDelay(): number {
    return Math.max(...this.Players().map((player) => player.videoDelay));
  }

  get ids() {
    return { gameID: this.gameID, groupID: this.groupID };
  }

  /** The ids of the table's one area. A room takes the area's type for the way the cards are turned. */
  get areaIDs() {
    return { ...this.ids, areaID: this.areaID, areaType: this.groupType };
  }

  /** Time since the present pause began. */
  get elapsed(): number {
    return this.floor.clock.Now() - this.pauseStart;
  }

  /** The countdown has not run out. */
  get bInTime(): boolean {
    return this.round.countdownLeft > this.elapsed;
  }

  InfoData() {
    // A hall's name is a text id.
    const hall = this.groupID % 3 === 0 ? 'hall_jade' : 'hall_grand';
    return {
      ...this.ids,
      ...this.round.StageData(this.elapsed),
      groupType: this.groupType,
      ...this.dealer,
      singleLimit: 500_000,
      userCount: this.Players().length,
      keyStatus: 1,
      tableStatus: 1,
      gameMode: 1,
      startAreaID: this.areaID,
      tableSort: this.groupID,
      tableSort2: this.groupID,
      reservedTable: this.reservedTable,
      reservedTableMemberIDArr: this.reservedTable > 0 ? [this.floor.demoMember.memberID] : [],
      reservedTableParentIDArr: [],
      tableDtExtend: { netType: 2, phoneType: 2, netGroupName: hall, phoneGroupName: hall },
      dtCard: this.round.dtCard,
      liResult: this.board.liResult,
    };
  }

  /** All that somebody who has not followed the table needs. */
  FullData() {
    const { liResult, ...info } = this.InfoData();
    // `result` shifts the client's `liResult`, so the list comes after it.
    const score = this.round.stage === Stage.Result ? this.board.ScoreData() : {};
    return { ...info, ...score, liResult, dtNowBet: this.sheet.Totals(), historyData: this.board.History() };
  }

  BetsData(member: Member) {
    const seatIDArr = this.seats?.HeldBy(member);
    return { ...this.areaIDs, ...member.Profile(), seatIDArr, ...this.sheet.TicketOf(member).Data() };
  }

  /** A player's arrival (28) or departure (29). */
  SeatData(member: Member) {
    const players = this.Players();
    const seatID = players.includes(member) ? players.indexOf(member) + 1 : players.length + 1;
    const { totalBetMoney, dtAreaBetMoney } = this.sheet.TicketOf(member).Data();
    return { ...this.areaIDs, userCount: players.length, ...member.Profile(), seatID, totalBetMoney, dtAreaBetMoney };
  }

  /** The players as a room's member list wants them announced. */
  Roster(): Data[] {
    return this.seats?.Roster() ?? this.Players().map((member) => this.SeatData(member));
  }

  private get roundsPerShoe(): number {
    return this.rules.roundsPerShoe ?? 60;
  }

  /** Fills the roads, and stays short of round 30, after which some bets close. */
  private StartInMidShoe(random: Random): void {
    const PlayUnseen = (rounds: number) => {
      while (this.board.count < rounds) this.board.Record(this.round.gameNo, PlayOut(this.rules, this.shoe).outcome);
    };
    PlayUnseen(this.rules.recentResults ?? 0);
    this.board.NewShoe();
    PlayUnseen(Math.min(random.Between(16, 25), Math.floor(this.roundsPerShoe / 2)));
    // A whole round gives the simulated players a past; the further steps put the tables out of step.
    this.ToStage(Stage.Result);
    for (let steps = random.Between(1, 16); steps > 0; steps--) this.Step();
  }

  private BeginRound(gameNo: number, gameNoRound: number): void {
    this.round = new Round(this, gameNo, gameNoRound);
    this.sheet = new BetSheet(this.rules, this.round);
  }

  private *Run(): Script<never> {
    for (;;) {
      if (this.board.count >= this.roundsPerShoe) yield* this.Shuffle();
      if (this.rules.bFreshDeck) this.shoe.Shuffle();
      this.BeginRound(this.round.gameNo, this.board.count + 1);
      const outcome = yield* this.rules.Play(this.round);
      yield SCORE_PAUSE;
      this.Finish(outcome);
      yield RESULT_TIME;
      this.PayOut();
      this.seats?.EndRound();
    }
  }

  private *Shuffle(): Script {
    this.shoe.Shuffle();
    this.board.NewShoe();
    this.BeginRound(this.round.gameNo + 1, 0);
    this.round.SetStage(Stage.Shuffling);
    this.PublishRoads();
    yield SHUFFLE_TIME;
  }

  private SendRoster(): void {
    for (const connection of this.floor.hub.Seated(this)) {
      for (const seat of this.Roster()) connection.Send(Protocol.TakeSeat, seat);
    }
  }

  private LetCrowdBet(bOpening: boolean): void {
    // A new round has emptied the clients' member lists.
    if (bOpening) this.SendRoster();
    let bChanged = bOpening;
    for (const [player, chip] of this.crowd.Bets(bOpening)) {
      if (this.sheet.Place(player, [chip], 0, this.pauseStart)) continue;
      this.PublishBets(player);
      bChanged = true;
    }
    if (bChanged) this.PublishTotals();
  }

  private Finish(outcome: Outcome): void {
    this.board.Record(this.round.gameNo, outcome);
    this.round.SetStage(Stage.Result);
    this.Publish(Protocol.RoundScore, this.board.ScoreData());
    for (const [member, ticket] of this.sheet.tickets) this.Settle(member, ticket, outcome);
    this.PublishRoads();
    // The video keeps real time, whatever the clock of the tables does.
    this.payoutTimer = setTimeout(() => this.PayOut(), PAYOUT_PAUSE).unref();
  }

  private Settle(member: Member, { betTime }: Ticket, outcome: Outcome): void {
    const { clock, hub } = this.floor;
    const { gameNo, gameNoRound, dtCard } = this.round;
    const bets = this.sheet.Settle(member, outcome);
    const times = { betTime, settleTime: clock.Now() };
    this.unpaid.push([member, { ...this.ids, gameNo, gameNoRound, ...times, bets, dtCard, outcome }]);

    const moneyWin = Net(bets);
    const dtMoneyWin = Object.fromEntries(bets.map((bet) => [bet.area.id, bet.returned]));
    const data = { ...this.BetsData(member), moneyWin, moneyWinLoss: moneyWin, dtMoneyWin };
    hub.ToMember(member, this.gameID, Protocol.RoundSettlement, data);
  }

  private PublishRoads(): void {
    this.Publish(Protocol.RoadHistory, { groupType: this.groupType, historyData: this.board.History() });
    this.Publish(Protocol.TableInfo, this.InfoData());
  }
}
