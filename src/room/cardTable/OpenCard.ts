import { Effect, PlaySound } from '../../common/sounds';
import type { CardCode } from '../../games/cards';
import { disableOpenCardArr } from '../../games/tableTypes';
import type { Handlers, ToFrame } from '../../protocol/frameMessages';
import { Stage } from '../../protocol/gameID';
import { Protocol } from '../../protocol/protocol';
import type { GroupRecord } from '../../protocol/records';
import type { ServerData, ServerHandlers, ServerMessage } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';
import type { TextID } from '../../texts/texts';
import { Announcer } from '../Announcer';
import { IsJoinedTable, ShowAfterVideo } from '../Dispatcher';
import type { RoomModule } from '../RoomModule';
import { slots } from '../slots';
import { type Hand, Hands } from './Hands';

/** A card of this `inputType` was keyed in by hand, and so reaches us this much late. */
const keyedIn = { inputType: 3, lateness: 3000 };

type Cards = (CardCode | undefined)[];

export interface CardRules {
  /** From left to right. */
  hands: readonly Hand[];
  /** What stands beside a hand's name, for its cards on show. */
  Total(cards: Cards): string | number;
  /** For a game that marks the hand in front while the cards are still coming. */
  Leaders?(CardsOf: (hand: Hand) => Cards): readonly Hand[];
  /** Nothing while the table's `result` names no winner. */
  Outcome(group: GroupRecord): { winners: readonly Hand[]; words?: TextID } | undefined;
  /** Spoken in turn, before the result. */
  ScoreSpeech(group: GroupRecord): (string | undefined)[];
  ResultSpeech(group: GroupRecord): string | undefined;
}

const IsDealt = ({ gameStage }: GroupRecord): boolean => gameStage === Stage.Dealing || gameStage === Stage.Result;

export const IsKeyedIn = ({ inputType }: ServerData): boolean => inputType === keyedIn.inputType;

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
  /** A card of this round has been reported. */
  private bOpenCardAvailable = false;

  readonly tableMessages: ServerHandlers = {
    [Protocol.TableStage]: ({ gameStage = this.stage }) => this.SetStage(gameStage),
    [Protocol.TableInfo]: () => this.SetShowCard(),
  };
  readonly delayedMessages: ServerHandlers = { [Protocol.RoundScore]: () => this.SetScore() };
  readonly frameMessages: Handlers<ToFrame> = { HideNow: () => this.Close() };

  constructor(private readonly rules: CardRules) {
    this.hands = new Hands(rules.hands);
    this.cardAreas = rules.hands.flatMap((hand) => hand.cardAreas);
  }

  Init(): void {
    slots.scene.append(this.hands.element);
  }

  Reset(): void {
    this.Close();
    const group = gData.GetJoinedGroup();
    if (!group) return;
    this.stage = group.gameStage;
    this.bOpenCardAvailable = Object.keys(group.dtCard).length > 0;
    this.SetShowCard();
    if (group.gameStage === Stage.Result) this.MarkWinner(group);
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
      ShowAfterVideo(group, () => this.Prompt(promptCardAreaArr, undealt));
    }
  }

  /** How much later than the video's delay a card is shown. Asked as the card is reported. */
  protected ExtraTime(_group: GroupRecord, data: ServerData): number {
    return IsKeyedIn(data) ? -keyedIn.lateness : 0;
  }

  /** The dealing stage has begun. */
  protected BeginDeal(): void {
    this.Close();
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
    const group = gData.GetJoinedGroup();
    const shown = this.cardAreas.filter((cardArea) => !skipped.includes(cardArea));
    if (group && IsDealt(group)) this.Draw(group, shown);
  }

  protected Draw(group: GroupRecord, cardAreas: readonly number[]): void {
    const { hands, Total, Leaders } = this.rules;
    const CardsOf = (hand: Hand) => hand.cardAreas.map((cardArea) => this.hands.CardAt(cardArea));
    for (const cardArea of cardAreas) this.hands.SetCard(cardArea, group.dtCard[cardArea]);
    for (const hand of hands) this.hands.SetTotal(hand, Total(CardsOf(hand)));
    if (Leaders) this.hands.Mark(Leaders(CardsOf));
    this.hands.Show(this.HasCards(group));
  }

  protected HasCards({ groupType }: GroupRecord): boolean {
    return this.bOpenCardAvailable || !disableOpenCardArr.includes(groupType);
  }

  protected Close(): void {
    this.hands.Close();
    this.announcer.Stop();
    this.bOpenCardAvailable = false;
  }

  private SetStage(stage: number): void {
    const bRepeated = stage === this.stage;
    this.stage = stage;
    if (stage < Stage.Dealing) this.Close();
    else if (stage === Stage.Dealing && !bRepeated) this.BeginDeal();
  }

  private SetCard(cardArea: number): void {
    const group = gData.GetJoinedGroup();
    if (!group) return;
    const bWithdrawn = group.dtCard[cardArea] === undefined;
    this.bOpenCardAvailable ||= !bWithdrawn;
    if (!IsDealt(group)) return;
    PlaySound(Effect.Card);
    const turned = bWithdrawn ? [cardArea] : this.TurnedBy(group, cardArea);
    if (turned.length > 0) this.Draw(group, turned);
  }

  private MarkWinner(group: GroupRecord): void {
    const outcome = this.rules.Outcome(group);
    if (outcome) this.hands.SetWinner(outcome.winners, outcome.words);
  }

  private SetScore(): void {
    const group = gData.GetJoinedGroup();
    if (!group) return;
    this.Draw(group, this.cardAreas);
    this.MarkWinner(group);
    // The result keeps its time where the scores are not spoken.
    const scores = this.rules.ScoreSpeech(group).map((soundID) => (this.HasCards(group) ? soundID : undefined));
    this.announcer.Say([...scores, this.rules.ResultSpeech(group)]);
    this.hands.LeaveSoon();
  }
}
