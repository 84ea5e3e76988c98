/*
 * Adapts the shared card table to baccarat: it supplies the two hands and their outcomes, then
 * overrides the steps where baccarat differs. Messages that report a card get their extra delay
 * from `ExtraTime`, while `TurnedBy` decides which cards come out with it. `SetShowCard` works out
 * which cards must stay hidden and leaves the drawing to the parent class. The squeeze box opens
 * on its own delayed message and closes again on a draw or a close. The time of the last early
 * card is kept between messages, because it spaces out the third cards.
 */
import { GetMainVideoDelay } from '../../common/videoInfo';
import { BaccaratPoints, baccaratCardAreas, CardsBeforeThird } from '../../games/baccarat';
import { DecodeResultBits } from '../../games/resultBits';
import { squeezeGroupTypes, TableTypeOf } from '../../games/tableTypes';
import { Stage } from '../../protocol/gameID';
import { Protocol } from '../../protocol/protocol';
import type { GroupRecord } from '../../protocol/records';
import type { ServerData } from '../../protocol/serverMessage';
import type { BetTime } from '../../room/BetTime';
import type { Hand } from '../../room/cardTable/Hands';
import { type CardRules, OpenCard } from '../../room/cardTable/OpenCard';
import { PointsSpeech } from '../../room/cardTable/pointsSpeech';
import { IsKeyedIn } from '../../room/Dispatcher';
import { slots } from '../../room/slots';
import { gData } from '../../store/gData';
import { SqueezeBox } from './squeeze/SqueezeBox';

const SQUEEZE_LABEL = 51;
const FIRST_CARDS = 4;
/** A third card shows at least this long after the fourth. */
const THIRD_CARD_GAP = 500;
const SLOW_VIDEO_LAG = 2000;
/** The area types, and the `gameMode`, at which cards are turned together instead of one by one. */
const hideTableArr = [2, 4, 8, 13, 19];
const HIDDEN_CARDS_MODE = 2;

const player: Hand = { name: 'xian', text: 25, tone: 'blue', cardAreas: baccaratCardAreas.player };
const banker: Hand = { name: 'zhuang', text: 24, tone: 'red', cardAreas: baccaratCardAreas.banker };
const outcomes = {
  SideA: { winners: [banker], words: 788 },
  SideB: { winners: [player], words: 789 },
  Tie: { winners: [], words: 26 },
} as const;

const rules: CardRules = {
  hands: [player, banker],
  bDevice: true,
  Total: BaccaratPoints,
  // Gives undefined when the result bits decode to no winner, so callers must allow for a round
  // without an outcome.
  Outcome({ result }) {
    const winner = DecodeResultBits(result)?.winner;
    return winner && outcomes[winner];
  },
  ...PointsSpeech('bac'),
  promptedTypes: squeezeGroupTypes,
};

/** What baccarat adds to a card table's hands: third cards, cards that are turned together, and the squeeze. */
export class BaccaratCards extends OpenCard {
  private readonly squeeze = new SqueezeBox();
  /**
   * Starts at 0, so a third card that arrives before any early card was seen gets no gap: 0 + 500
   * - now is far below zero.
   */
  private lastEarlyCardTime = 0;

  /**
   * `super(rules)` has to come first, as the field initialisers and the handler below need `this`.
   * The squeeze handler runs only when its message arrives, by which time `squeeze` exists.
   */
  constructor(private readonly betTime: BetTime) {
    super(rules);
    this.delayedMessages[Protocol.SqueezeCard] = () => this.SetMiCard();
  }

  override Init(): void {
    super.Init();
    slots.overlay.append(this.squeeze.element);
  }

  override Reset(): void {
    super.Reset();
    if (TableTypeOf(gData.GetJoinedGroup()?.groupType).bSqueezes) this.squeeze.Prepare();
  }

  /**
   * Early cards only record their time; later ones wait for what is left of the gap. With the
   * fourth card at 10,000 and the fifth at 10,200, the gap is 10,500 - 10,200 = 300; at 10,600 it
   * is 0. A message without a `cardArea` counts as area 0, and so as an early card.
   */
  protected override ExtraTime(group: GroupRecord, data: ServerData): number {
    const { cardArea = 0 } = data;
    const now = Date.now();
    if (cardArea <= FIRST_CARDS) this.lastEarlyCardTime = now;
    const gap = cardArea > FIRST_CARDS ? Math.max(0, this.lastEarlyCardTime + THIRD_CARD_GAP - now) : 0;
    const lag = TableTypeOf(group.groupType).bSlowVideo && !IsKeyedIn(data) ? SLOW_VIDEO_LAG : 0;
    return super.ExtraTime(group, data) + gap + lag;
  }

  /**
   * An unknown game falls back to area type -1, which is not in the list, so its cards are turned
   * one by one unless the game mode says otherwise.
   */
  protected override TurnedBy(group: GroupRecord, cardArea: number): readonly number[] {
    const areaType = gData.dtGame[group.gameID]?.areaType ?? -1;
    if (!hideTableArr.includes(areaType) && group.gameMode !== HIDDEN_CARDS_MODE) return [cardArea];
    // At these tables the first cards are turned together, once the dealer draws a third one.
    return CardsBeforeThird(cardArea);
  }

  /**
   * The cards being called for are the ones held back; the rest are drawn.
   */
  protected override Prompt(cardAreas: readonly number[]): void {
    this.SetShowCard(cardAreas);
  }

  protected override SetShowCard(skipped: readonly number[] = []): void {
    const group = gData.GetJoinedGroup();
    if (!group) return;
    // The squeeze stops counting one second before its end, so a redraw in that last second may
    // already show the squeezed cards.
    const bSqueezing = group.miCardTimeMillisecondEnd + GetMainVideoDelay() - 1000 > Date.now();
    const held = [...skipped, ...(bSqueezing ? Object.keys(group.dtMiCard).map(Number) : [])];
    // With no card named as held, a squeezing table still hides the newest ones until the result.
    // Up to four cards, all areas are held; with five, areas 5 and up, which also covers a lone
    // third card in area 6; with six, only area 6.
    if (TableTypeOf(group.groupType).bSqueezes && group.gameStage !== Stage.Result && held.length === 0) {
      const count = Object.keys(group.dtCard).length;
      held.push(...this.cardAreas.filter((cardArea) => count <= FIRST_CARDS || cardArea >= count));
    }
    super.SetShowCard(held);
  }

  /** Cards on the table end any squeeze, however much time it had left. */
  protected override Draw(group: GroupRecord, cardAreas: readonly number[]): void {
    this.squeeze.Close();
    super.Draw(group, cardAreas);
  }

  protected override Close(): void {
    super.Close();
    this.squeeze.Close();
  }

  /**
   * Shifts the server's end time by the video delay, so that the squeeze ends with the picture.
   * Only a player with a stake on the table squeezes by hand; a missing member counts as a stake
   * of 0. The countdown is set whether or not `Start` accepts the cards.
   */
  private SetMiCard(): void {
    const group = gData.GetJoinedGroup();
    if (!group) return;
    const end = group.miCardTimeMillisecondEnd + GetMainVideoDelay();
    const bByHand = (gData.GetMyMember(group)?.totalBetMoney ?? 0) > 0;
    if (this.squeeze.Start(group.dtMiCard, end - Date.now(), bByHand)) this.hands.Show(this.HasCards(group));
    this.betTime.SetTime(group.miCardMillisecond, end, SQUEEZE_LABEL);
  }
}
