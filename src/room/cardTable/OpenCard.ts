import type { Child } from '../../common/jsx';
import { Effect, PlaySound } from '../../common/sounds';
import type { CardCode } from '../../games/cards';
import { disableOpenCardArr } from '../../games/tableTypes';
import type { Handlers, ToFrame } from '../../protocol/frameMessages';
import { Stage } from '../../protocol/gameID';
import { Protocol } from '../../protocol/protocol';
import type { GroupRecord } from '../../protocol/records';
import type { ServerData, ServerHandlers, ServerMessage } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';
import { Announcer } from '../Announcer';
import { CardLateness, IsJoinedTable, ShowAfterVideo } from '../Dispatcher';
import { Layout } from '../layouts';
import { IsOn } from '../marks';
import type { RoomModule } from '../RoomModule';
import { cardDevice } from './cardDevice';
import { type Hand, Hands, type HandsLook, type HandsOutcome } from './Hands';

export type Cards = (CardCode | undefined)[];

/** What a hand's label or announcement may depend on, beside its cards. */
export interface HandContext {
  hand: Hand;
  /** It may be ahead of the video: its `result` and scores are for the player's eyes only with `bScored`. */
  group: GroupRecord;
  bScored: boolean;
}

export interface CardRules extends HandsLook {
  /** What stands beside a hand's name, for its cards on show: a total, or `HandWords` of a label. */
  Total?(cards: Cards, context: HandContext): Child;
  /** For a game that marks the hand in front while the cards are still coming. */
  Leaders?(CardsOf: (hand: Hand) => Cards, group: GroupRecord): readonly Hand[];
  /** Nothing while the table's `result` names no winner. */
  Outcome(group: GroupRecord): HandsOutcome | undefined;
  /** Spoken as the card at `index` of its hand is turned. */
  CardSpeech?(cards: Cards, index: number, context: HandContext): string | undefined;
  /** Spoken once as the dealer is asked for a card. */
  PromptSpeech?(cardArea: number, group: GroupRecord): string | undefined;
  /** The table types at which such a request redraws the hands; all unless given. */
  promptedTypes?: readonly number[];
  /** Spoken in turn, before the result. */
  ScoreSpeech?(group: GroupRecord): (string | undefined)[];
  ResultSpeech?(group: GroupRecord): string | undefined;
  /** Cards that come during betting are shown too, with or without their sound, and stay for the deal. */
  duringBetting?: 'heard' | 'silent';
  /** Cards are turned without their sound. */
  bSilent?: boolean;
  /** The hands stay out of sight until `dtCard` has this many entries. */
  leastCards?: number;
  /** At the tables of `disableOpenCardArr` the hands never show, not even once a card has been reported. */
  bAlwaysDisabled?: boolean;
  /** While this holds, hands that are out of sight stay so. */
  IsHeldBack?(): boolean;
  /** Each deal wakes the card device. */
  bDevice?: boolean;
}

/**
 * The hands as the video shows them: cards, totals, the winner and the announcements.
 * A game whose cards are not simply turned as they are dealt overrides the protected steps.
 */
export class OpenCard implements RoomModule {
  protected readonly hands: Hands;
  protected readonly cardAreas: readonly number[];
  private readonly announcer = new Announcer();
  /** The stage last drawn; a join repeats the table's stage, which must not clear its cards. */
  private stage = -1;
  private roundSerial?: number;
  /** The video has reached the round's result. */
  private bScored = false;
  /** A card that is reported again at once is not announced again. */
  private lastShowCardArea = -1;
  /** The card area last called for. */
  private drawCardCount = 0;
  /** A card of this round has been reported. */
  private bOpenCardAvailable = false;

  readonly tableMessages: ServerHandlers = {
    [Protocol.TableStage]: () => this.SetStage(),
    [Protocol.TableInfo]: () => this.SetShowCard(),
  };
  readonly delayedMessages: ServerHandlers = { [Protocol.RoundScore]: () => this.SetScore() };
  readonly frameMessages: Handlers<ToFrame> = {
    HideNow: () => this.Close(),
    // Waking the page drops the delayed cards, and the player may have to bet or decide on them.
    WindowResume: () => this.rules.duringBetting && this.CatchUp(),
  };

  constructor(private readonly rules: CardRules) {
    this.hands = new Hands(rules);
    this.cardAreas = rules.hands.flatMap((hand) => hand.cardAreas);
  }

  Init(): void {
    this.hands.Init();
  }

  Reset(): void {
    this.Close();
    const group = this.FollowRound();
    if (!group) return;
    this.stage = group.gameStage;
    this.bOpenCardAvailable = Object.keys(group.dtCard).length > 0;
    this.bScored = group.gameStage === Stage.Result;
    this.SetShowCard();
  }

  /** A countdown does not wait for the video, so neither do the cards that the player must decide on. */
  CatchUp(): void {
    this.SetShowCard();
  }

  SetDataFromServer({ protocol, data }: ServerMessage): void {
    const group = gData.GetJoinedGroup();
    if (!group || !IsJoinedTable(data)) return;
    const { cardArea, promptCardAreaArr = [] } = data;
    if (protocol === Protocol.DealCard && cardArea !== undefined) {
      ShowAfterVideo(group, () => this.SetCard(cardArea), this.ExtraTime(group, data));
    }
    if (protocol === Protocol.CardPrompt) {
      const undealt = this.cardAreas.filter((each) => group.dtCard[each] === undefined);
      ShowAfterVideo(group, () => {
        this.SpeakPrompt(group, promptCardAreaArr);
        if (this.rules.promptedTypes?.includes(group.groupType) ?? true) this.Prompt(promptCardAreaArr, undealt);
      });
    }
  }

  /** How much later than the video's delay a card is shown. Asked as the card is reported. */
  protected ExtraTime(_group: GroupRecord, data: ServerData): number {
    return -CardLateness(data);
  }

  /** The places that are drawn when the video reaches the card of `cardArea`. */
  protected TurnedBy(_group: GroupRecord, cardArea: number): readonly number[] {
    return [cardArea];
  }

  /** The dealer is asked for the cards of `cardAreas`. Those of `undealt` were still to come, so the video lacks them. */
  protected Prompt(cardAreas: readonly number[], undealt: readonly number[]): void {
    this.SetShowCard([...cardAreas, ...undealt]);
  }

  /** Draws every card that the player may see by now, except those in `skipped`. */
  protected SetShowCard(skipped: readonly number[] = []): void {
    const group = this.FollowRound();
    const shown = this.cardAreas.filter((cardArea) => !skipped.includes(cardArea));
    if (group && this.ShowsCards(group)) this.Draw(group, shown);
  }

  protected Draw(group: GroupRecord, cardAreas: readonly number[]): void {
    const { hands, rules, bScored } = this;
    for (const cardArea of cardAreas) hands.SetCard(cardArea, group.dtCard[cardArea]);
    for (const hand of rules.hands) hands.SetTotal(hand, rules.Total?.(hands.CardsOf(hand), { hand, group, bScored }));
    if (rules.Leaders) hands.Mark(rules.Leaders((hand) => hands.CardsOf(hand), group));
    const outcome = bScored && rules.Outcome(group);
    if (outcome) hands.SetWinner(outcome);
    // Empty hands would only hide the video while bets are taken.
    const bWorthShowing =
      group.gameStage !== Stage.Betting || this.cardAreas.some((cardArea) => hands.CardAt(cardArea) !== undefined);
    if (!IsOn(hands.element) && rules.IsHeldBack?.()) return;
    hands.Show(bWorthShowing && this.HasCards(group));
  }

  protected HasCards({ groupType, gameStage, dtCard }: GroupRecord): boolean {
    const { leastCards = 0, bAlwaysDisabled } = this.rules;
    const bEarly = Layout().bEarlyHands && gameStage !== Stage.Betting;
    if (!bEarly && Object.keys(dtCard).length < leastCards) return false;
    return !disableOpenCardArr.includes(groupType) || (this.bOpenCardAvailable && !bAlwaysDisabled);
  }

  protected Close(): void {
    this.hands.Close();
    this.announcer.Stop();
    this.bOpenCardAvailable = false;
    this.bScored = false;
    this.lastShowCardArea = -1;
    this.drawCardCount = 0;
  }

  /** The joined table. What is on show goes as soon as its round is over, whichever message ended that. */
  private FollowRound(): GroupRecord | undefined {
    const group = gData.GetJoinedGroup();
    if (group?.roundSerial !== this.roundSerial) {
      this.Close();
      this.stage = -1;
    }
    this.roundSerial = group?.roundSerial;
    return group;
  }

  private ShowsCards({ gameStage }: GroupRecord): boolean {
    if (gameStage === Stage.Betting) return this.rules.duringBetting !== undefined;
    return gameStage === Stage.Dealing || gameStage === Stage.Result;
  }

  /** A room that has loaded slowly hears of stages that were over when it drew the table, so the store's counts. */
  private SetStage(): void {
    const { duringBetting, bDevice } = this.rules;
    const group = this.FollowRound();
    if (!group) return;
    const { gameStage } = group;
    const bDealBegins = gameStage === Stage.Dealing && gameStage !== this.stage;
    this.stage = gameStage;
    if ((gameStage < Stage.Dealing || bDealBegins) && !duringBetting) this.Close();
    if (bDealBegins && Layout().bEarlyHands) this.hands.Show(this.HasCards(group));
    if (bDealBegins && bDevice) cardDevice.ConnectDevice();
  }

  private SetCard(cardArea: number): void {
    const group = this.FollowRound();
    if (!group) return;
    const bWithdrawn = group.dtCard[cardArea] === undefined;
    this.bOpenCardAvailable ||= !bWithdrawn;
    if (!this.ShowsCards(group)) return;
    const { bSilent, duringBetting } = this.rules;
    if (!bSilent && (group.gameStage !== Stage.Betting || duringBetting === 'heard')) PlaySound(Effect.Card);
    const turned = bWithdrawn ? [cardArea] : this.TurnedBy(group, cardArea);
    if (turned.length > 0) this.Draw(group, turned);
    if (!bWithdrawn) this.SpeakCard(group, cardArea);
  }

  private SpeakCard(group: GroupRecord, cardArea: number): void {
    const hand = this.rules.hands.find(({ cardAreas }) => cardAreas.includes(cardArea));
    if (!hand || cardArea === this.lastShowCardArea) return;
    this.lastShowCardArea = cardArea;
    const context = { hand, group, bScored: this.bScored };
    const speech = this.rules.CardSpeech?.(this.hands.CardsOf(hand), hand.cardAreas.indexOf(cardArea), context);
    if (speech) PlaySound(speech);
  }

  private SpeakPrompt(group: GroupRecord, [cardArea]: readonly number[]): void {
    if (cardArea === undefined || cardArea === this.drawCardCount) return;
    this.drawCardCount = cardArea;
    const speech = this.rules.PromptSpeech?.(cardArea, group);
    if (speech) PlaySound(speech);
  }

  private SetScore(): void {
    const group = this.FollowRound();
    if (!group) return;
    this.bScored = true;
    this.Draw(group, this.cardAreas);
    this.hands.ReportResult(this.rules.Outcome(group));
    // The result keeps its time where the scores are not spoken.
    const scores = this.rules.ScoreSpeech?.(group).map((soundID) => (this.HasCards(group) ? soundID : undefined)) ?? [];
    this.announcer.Say([...scores, this.rules.ResultSpeech?.(group)]);
    this.hands.LeaveSoon();
  }
}
