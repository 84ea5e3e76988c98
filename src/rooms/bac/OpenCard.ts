/*
 * Follows a round on the joined table and draws its two hands, with totals, winner, speech and the
 * squeeze. A dealt card is delayed by `ShowAfterVideo` and then reaches `SetCard`; scores, prompts
 * and squeezes come in as delayed messages, and stage changes and table info as table messages.
 * All drawing ends in `Draw`, which reads the cards from the group in the store, not from the
 * message. `Close` wipes what belongs to one round, while `stage` outlives it so that a repeated
 * stage can be told from a new one.
 */
import { Range } from '../../common/numbers';
import { PlaySound } from '../../common/sounds';
import { GetMainVideoDelay } from '../../common/videoInfo';
import { BaccaratPoints, baccaratCardAreas, squeezeGroupTypes } from '../../games/baccarat';
import { DecodeResultBits } from '../../games/resultBits';
import type { Handlers, ToFrame } from '../../protocol/frameMessages';
import { Stage } from '../../protocol/gameID';
import { Protocol } from '../../protocol/protocol';
import type { GroupRecord } from '../../protocol/records';
import type { ServerData, ServerHandlers, ServerMessage } from '../../protocol/serverMessage';
import { Announcer } from '../../room/Announcer';
import type { BetTime } from '../../room/BetTime';
import { type Hand, Hands } from '../../room/cardTable/Hands';
import { IsJoinedTable, ShowAfterVideo } from '../../room/Dispatcher';
import type { RoomModule } from '../../room/RoomModule';
import { slots } from '../../room/slots';
import { gData } from '../../store/gData';
import { cardDevice } from './cardDevice';
import { BankerScoreSpeech, PlayerScoreSpeech, ResultSpeech, ThirdCardSpeech } from './speech';
import { SqueezeBox } from './squeeze/SqueezeBox';
import { DEVICE_TABLE, disableOpenCardArr, PLAIN_TABLE, SLOW_VIDEO_TABLE } from './tableTypes';

const CARD_SOUND = 's_effect0010';
const SQUEEZE_LABEL = 51;
const FIRST_CARDS = 4;
const allCardAreas = Range(1, 6);
/** A third card shows at least this long after the fourth. */
const THIRD_CARD_GAP = 500;
/** A card of this `inputType` was keyed in by hand, and so reaches us this much late. */
const keyedIn = { inputType: 3, lateness: 3000 };
const SLOW_VIDEO_LAG = 2000;
/** The area types, and the `gameMode`, at which cards are turned together instead of one by one. */
const hideTableArr = [2, 4, 8, 13, 19];
const HIDDEN_CARDS_MODE = 2;

const player: Hand = { name: 'xian', text: 25, tone: 'blue', cardAreas: baccaratCardAreas.player };
const banker: Hand = { name: 'zhuang', text: 24, tone: 'red', cardAreas: baccaratCardAreas.banker };
/**
 * The keys must match the winner names that `DecodeResultBits` gives. A tie lists no winners, so
 * neither hand is marked.
 */
const outcomes = {
  SideA: { winners: [banker], words: 788 },
  SideB: { winners: [player], words: 789 },
  Tie: { winners: [], words: 26 },
} as const;

/**
 * Outside these two stages neither `SetCard` nor `SetShowCard` draws, even if the group still
 * holds cards.
 */
const IsDealt = ({ gameStage }: GroupRecord) => gameStage === Stage.Dealing || gameStage === Stage.Result;

/** The two hands as the video shows them: cards, totals, the winner and the announcements. */
export class OpenCard implements RoomModule {
  private readonly hands = new Hands([player, banker]);
  private readonly squeeze = new SqueezeBox();
  private readonly announcer = new Announcer();
  /** The stage last drawn; a join repeats the table's stage, which must not clear its cards. */
  private stage = -1;
  /** A card of this round has been reported. */
  private bOpenCardAvailable = false;
  /** The card area last called for. */
  private drawCardCount = 0;
  private lastEarlyCardTime = 0;

  readonly tableMessages: ServerHandlers = {
    // A message without a stage is treated as a repeat of the current one.
    [Protocol.TableStage]: ({ gameStage = this.stage }) => this.SetStage(gameStage),
    [Protocol.TableInfo]: () => this.SetShowCard(),
  };
  readonly delayedMessages: ServerHandlers = {
    [Protocol.RoundScore]: () => this.SetScore(),
    [Protocol.CardPrompt]: ({ promptCardAreaArr = [] }) => this.Prompt(promptCardAreaArr),
    [Protocol.SqueezeCard]: () => this.SetMiCard(),
  };
  readonly frameMessages: Handlers<ToFrame> = { HideNow: () => this.Close() };

  constructor(private readonly betTime: BetTime) {}

  Init(): void {
    slots.scene.append(this.hands.element);
    slots.overlay.append(this.squeeze.element);
  }

  /**
   * `Close` goes first, as it clears `bOpenCardAvailable`, which is then set again from the cards
   * already on the table. Taking over the group's stage here makes the stage message that follows
   * a join count as a repeat. Someone who joins at the result also gets the winner marked, without
   * the speech.
   */
  Reset(): void {
    this.Close();
    const group = gData.GetJoinedGroup();
    if (!group) return;
    this.stage = group.gameStage;
    this.bOpenCardAvailable = Object.keys(group.dtCard).length > 0;
    if (squeezeGroupTypes.includes(group.groupType)) this.squeeze.Prepare();
    this.SetShowCard();
    if (group.gameStage === Stage.Result) this.MarkWinner(group);
  }

  /**
   * Only the area number is carried through the delay. `SetCard` looks up the group again, because
   * the player may have left or the card may have changed by then.
   */
  SetDataFromServer({ protocol, data }: ServerMessage): void {
    const group = gData.GetJoinedGroup();
    const { cardArea } = data;
    if (protocol !== Protocol.DealCard || !group || !IsJoinedTable(data) || cardArea === undefined) return;
    ShowAfterVideo(group, () => this.SetCard(cardArea), this.ExtraTime(group, data));
  }

  /**
   * A third card waits out the gap, a slow table adds its lag, and a card keyed in by hand takes
   * its lateness off instead. With the fourth card at 10,000 and the fifth at 10,200, the gap is
   * 300: a slow table gives 2,300, a keyed-in card -2,700.
   */
  private ExtraTime({ groupType }: GroupRecord, { cardArea = 0, inputType }: ServerData): number {
    const now = Date.now();
    if (cardArea <= FIRST_CARDS) this.lastEarlyCardTime = now;
    const gap = cardArea > FIRST_CARDS ? Math.max(0, this.lastEarlyCardTime + THIRD_CARD_GAP - now) : 0;
    if (inputType === keyedIn.inputType) return gap - keyedIn.lateness;
    return gap + (groupType === SLOW_VIDEO_TABLE ? SLOW_VIDEO_LAG : 0);
  }

  /**
   * Dealing clears the table only when it is new, so a repeat keeps the cards already drawn. The
   * result and stages numbered above it keep them too, while earlier stages always clear. The
   * device is connected once per change to dealing, after the old cards are gone.
   */
  private SetStage(stage: number): void {
    const bRepeated = stage === this.stage;
    this.stage = stage;
    if (stage >= Stage.Result || (stage === Stage.Dealing && bRepeated)) return;
    this.Close();
    if (stage === Stage.Dealing && gData.GetJoinedGroup()?.groupType === DEVICE_TABLE) cardDevice.ConnectDevice();
  }

  private Close(): void {
    this.hands.Close();
    this.squeeze.Close();
    this.announcer.Stop();
    // Back to 0, so that the first prompt of the next round is spoken even if it calls for the
    // same area as the last.
    this.drawCardCount = 0;
    this.bOpenCardAvailable = false;
  }

  private SetCard(cardArea: number): void {
    const group = gData.GetJoinedGroup();
    if (!group) return;
    // The group is read when the delay is over; an area without a card by then means that the card
    // was taken back.
    const bWithdrawn = group.dtCard[cardArea] === undefined;
    // Noted before the stage check, so a card that arrives too early to be drawn still counts as
    // reported.
    this.bOpenCardAvailable ||= !bWithdrawn;
    if (!IsDealt(group)) return;
    PlaySound(CARD_SOUND);
    const areaType = gData.dtGame[group.gameID]?.areaType ?? -1;
    const bHidden = hideTableArr.includes(areaType) || group.gameMode === HIDDEN_CARDS_MODE;
    // A withdrawn card is redrawn at once, even at tables that turn cards together, so that it
    // does not stay in view. Otherwise areas 1 to 4 draw nothing there, area 5 draws `Range(1, 4)`
    // and area 6 draws `Range(1, 5)`.
    if (!bHidden || bWithdrawn) this.Draw(group, [cardArea]);
    // There the cards come out when the next one is needed.
    else if (cardArea > FIRST_CARDS) this.Draw(group, Range(1, cardArea - 1));
  }

  /** Draws every card that the player may see by now, except those in `skipped`. */
  private SetShowCard(skipped: readonly number[] = []): void {
    const group = gData.GetJoinedGroup();
    if (!group || !IsDealt(group)) return;
    // The last second no longer counts as squeezing, so the held cards may be drawn slightly
    // before the end.
    const bSqueezing = group.miCardTimeMillisecondEnd + GetMainVideoDelay() - 1000 > Date.now();
    const held = [...skipped, ...(bSqueezing ? Object.keys(group.dtMiCard).map(Number) : [])];
    let shown = allCardAreas;
    // With nothing named as held, a squeezing table keeps its newest card back until the result:
    // five cards give `Range(1, 4)`, six give `Range(1, 5)`. Four or fewer give an empty list, yet
    // `Draw` still runs to update totals and show the hands.
    if (squeezeGroupTypes.includes(group.groupType) && group.gameStage !== Stage.Result && held.length === 0) {
      const count = Object.keys(group.dtCard).length;
      shown = count > FIRST_CARDS ? Range(1, count - 1) : [];
    }
    this.Draw(
      group,
      shown.filter((cardArea) => !held.includes(cardArea)),
    );
  }

  /**
   * Cards are placed before the totals are taken, because the points are counted from what the
   * hands now show. A card still held back therefore does not give itself away in the total.
   */
  private Draw(group: GroupRecord, cardAreas: readonly number[]): void {
    this.squeeze.Close();
    for (const cardArea of cardAreas) this.hands.SetCard(cardArea, group.dtCard[cardArea]);
    for (const hand of [player, banker]) {
      this.hands.SetTotal(hand, BaccaratPoints(hand.cardAreas.map((cardArea) => this.hands.CardAt(cardArea))));
    }
    this.hands.Show(this.HasCards(group));
  }

  /**
   * Most tables show their hands regardless; those in `disableOpenCardArr` do so only once a card
   * of the round has been reported.
   */
  private HasCards({ groupType }: GroupRecord): boolean {
    return this.bOpenCardAvailable || !disableOpenCardArr.includes(groupType);
  }

  private MarkWinner({ result }: GroupRecord): void {
    const winner = DecodeResultBits(result)?.winner;
    if (winner) this.hands.SetWinner(outcomes[winner].winners, outcomes[winner].words);
  }

  /**
   * Everything is drawn first, held cards included, so that the winner is marked on complete
   * hands. Where `HasCards` is false both scores are undefined, and only the result has speech to
   * give.
   */
  private SetScore(): void {
    const group = gData.GetJoinedGroup();
    if (!group) return;
    // The result ends any squeeze, however much time it had left.
    this.Draw(group, allCardAreas);
    this.MarkWinner(group);
    const scores = this.HasCards(group)
      ? [PlayerScoreSpeech(group.playerScore), BankerScoreSpeech(group.bankerScore)]
      : [];
    this.announcer.Say([scores[0], scores[1], ResultSpeech(group.result)]);
    this.hands.LeaveSoon();
  }

  /**
   * An empty list falls back to the area last called for, which then equals `drawCardCount` and so
   * stays silent; a repeated prompt is silent for the same reason. Plain tables, and having no
   * joined table, end here. On squeezing tables the prompted areas are passed on as the ones to
   * hide.
   */
  private Prompt(cardAreas: readonly number[]): void {
    const groupType = gData.GetJoinedGroup()?.groupType ?? PLAIN_TABLE;
    const [cardArea = this.drawCardCount] = cardAreas;
    if (groupType === PLAIN_TABLE) return;
    const speech = cardArea !== this.drawCardCount && ThirdCardSpeech(cardArea);
    if (speech) PlaySound(speech);
    this.drawCardCount = cardArea;
    if (squeezeGroupTypes.includes(groupType)) this.SetShowCard(cardAreas);
  }

  /**
   * The end is moved by the video delay, and what remains of it goes to the squeeze box. A stake
   * above 0 lets the player squeeze by hand. If the box starts, the hands are shown along with it,
   * and the countdown is set in either case.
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
