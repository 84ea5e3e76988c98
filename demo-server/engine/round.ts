import { Stage } from '../../src/protocol/gameID';
import { Protocol } from '../../src/protocol/protocol';
import type { SeatPrompt } from '../../src/protocol/serverMessage';
import type { SeatPlayers } from './seats';
import type { Shoe } from './shoe';

/** Part of a round's course. Each `yield` is a pause of so many milliseconds. */
export type Script<T = void> = Generator<number, T, void>;

const CARD_PAUSE = 1500;
/** A countdown passes in steps of this length, between which the simulated players bet. */
const COUNTDOWN_STEP = 2000;
/** The dealer lets a countdown run out on every screen. One that the cards cut short is not announced as over. */
const COUNTDOWN_GRACE = 500;
/** The time that a card takes to turn over once the video has reached it. */
const TURN_TIME = 300;

/** The table as a round sees it. */
export interface RoundHost {
  shoe: Shoe;
  groupType: number;
  betMillisecond: number;
  seats?: SeatPlayers;
  /** How far the slowest video at the table lags. */
  videoDelay?: number;
  /** Tells everybody who watches the table; its ids are added. */
  Publish(protocol: number, data: Record<string, unknown>): void;
}

/** The state of one round, and the dealer's moves that a game's `Play` is written in. */
export class Round {
  stage: number = Stage.Shuffling;
  readonly dtCard: Record<number, number> = {};
  /** How many countdowns the round has had. */
  betTimeCount = 0;
  betTimeContent: SeatPrompt | undefined;
  /** Length of the latest countdown. */
  betMillisecond: number;
  /** What was left of the countdown when the present pause began. */
  countdownLeft = 0;
  private sinceLastCard = 0;

  constructor(
    private readonly host: RoundHost,
    readonly gameNo: number,
    readonly gameNoRound: number,
  ) {
    this.betMillisecond = host.betMillisecond;
  }

  get groupType(): number {
    return this.host.groupType;
  }

  get seats(): SeatPlayers | undefined {
    return this.host.seats;
  }

  /** The next card or tile of the shoe, not yet shown. */
  Draw(): number {
    return this.host.shoe.Draw();
  }

  /** A die or a wheel: a whole number from `min` to `max`. */
  Roll(min: number, max: number): number {
    return this.host.shoe.Roll(min, max);
  }

  /** Puts a value on the table at once, with no pause after it. */
  Place(cardArea: number, cardID: number): void {
    this.dtCard[cardArea] = cardID;
    this.sinceLastCard = 0;
    this.host.Publish(Protocol.DealCard, { cardArea, cardID, inputType: 0 });
  }

  /** Takes a card from its place to another. */
  Move(from: number, to: number): void {
    const cardID = this.dtCard[from];
    if (cardID === undefined) return;
    delete this.dtCard[from];
    this.host.Publish(Protocol.DealCard, { cardArea: from, cardID: -1, inputType: 0 });
    this.Place(to, cardID);
  }

  /** Puts a card, a die or a number on the table and gives it back after a pause. */
  *Show(cardArea: number, cardID: number, pause = CARD_PAUSE): Script<number> {
    this.Place(cardArea, cardID);
    yield* this.Pause(pause);
    return cardID;
  }

  /** Draws a card and shows it. */
  Deal(cardArea: number, pause = CARD_PAUSE): Script<number> {
    return this.Show(cardArea, this.Draw(), pause);
  }

  /** Says which cards the dealer is about to draw. */
  *Prompt(...promptCardAreaArr: number[]): Script {
    this.host.Publish(Protocol.CardPrompt, { promptCardAreaArr });
    yield* this.Pause(CARD_PAUSE);
  }

  /** Lets the players turn cards that have been dealt. */
  *Squeeze(cardAreas: readonly number[], miCardMillisecond: number): Script {
    const dtMiCard = Object.fromEntries(cardAreas.map((area) => [area, this.dtCard[area]]));
    this.host.Publish(Protocol.SqueezeCard, { groupType: this.groupType, miCardMillisecond, dtMiCard });
    yield* this.Pause(miCardMillisecond);
  }

  *Pause(milliseconds: number): Script {
    yield milliseconds;
    this.sinceLastCard += milliseconds;
    this.countdownLeft = Math.max(0, this.countdownLeft - milliseconds);
  }

  /** Waits until everybody's video has shown every card. */
  *UntilSeen(): Script {
    const left = (this.host.videoDelay ?? 0) + TURN_TIME - this.sinceLastCard;
    if (left > 0) yield* this.Pause(left);
  }

  /** The usual opening of a round: one countdown, then no more bets. */
  *Betting(): Script {
    this.OpenBetting();
    yield* this.UntilCountdownEnds();
    yield* this.CloseBetting();
  }

  OpenBetting(): void {
    this.Restart(this.host.betMillisecond);
    this.SetStage(Stage.Betting);
    this.host.Publish(Protocol.BetCountdown, this.CountdownData());
  }

  /** A further countdown in the stage that the round is in. */
  Countdown(milliseconds = this.host.betMillisecond, prompt?: SeatPrompt): void {
    this.Restart(milliseconds, prompt);
    this.host.Publish(Protocol.BetCountdown, this.CountdownData());
  }

  /** Waits out the countdown; `IsDone` is asked between its steps and ends it early. */
  *UntilCountdownEnds(IsDone?: () => boolean): Script {
    while (this.countdownLeft > 0 && !IsDone?.()) {
      yield* this.Pause(this.countdownLeft > COUNTDOWN_STEP ? COUNTDOWN_STEP : this.countdownLeft + COUNTDOWN_GRACE);
    }
    this.countdownLeft = 0;
    this.betTimeContent = undefined;
  }

  /** Tells the table that nothing more is asked, though the last countdown may have had time left. */
  ClosePrompt(): void {
    this.host.Publish(Protocol.BetCountdown, { ...this.CountdownData(), betTimeContent: { actionArr: [] } });
  }

  *CloseBetting(): Script {
    this.countdownLeft = 0;
    this.SetStage(Stage.Dealing);
    yield* this.Pause(CARD_PAUSE);
  }

  SetStage(stage: number): void {
    this.stage = stage;
    this.host.Publish(Protocol.TableStage, this.StageData());
  }

  /** The client applies keys in order, and a new round or stage clears what came before it. */
  StageData(elapsed = 0) {
    const { gameNo, gameNoRound, stage, betTimeCount, betMillisecond } = this;
    const timeMillisecond = Math.max(0, this.countdownLeft - elapsed);
    return { gameNo, gameNoRound, gameStage: stage, betTimeCount, betMillisecond, timeMillisecond };
  }

  CountdownData(elapsed = 0) {
    const { betTimeCount, betMillisecond, timeMillisecond } = this.StageData(elapsed);
    const { groupType, betTimeContent } = this;
    return { groupType, betTimeCount, betMillisecond, timeMillisecond, betTimeContent };
  }

  private Restart(milliseconds: number, prompt?: SeatPrompt): void {
    this.betTimeCount += 1;
    this.betTimeContent = prompt;
    this.betMillisecond = milliseconds;
    this.countdownLeft = milliseconds;
  }
}
