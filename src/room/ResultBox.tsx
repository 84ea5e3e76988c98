import { type Child, Fill } from '../common/jsx';
import { Effect, PlaySound } from '../common/sounds';
import { Text } from '../common/Text';
import { disableOpenCardArr } from '../games/tableTypes';
import { Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { GroupRecord } from '../protocol/records';
import type { ServerHandlers, ServerMessage } from '../protocol/serverMessage';
import { gData } from '../store/gData';
import type { TextID } from '../texts/texts';
import { CardLateness, IsJoinedTable, ShowAfterVideo } from './Dispatcher';
import { IsOn } from './marks';
import type { RoomModule } from './RoomModule';
import { SceneBox } from './SceneBox';

export interface Painting {
  /** The number, the dice or the discs, 1em high. */
  figure: Child;
  /** The same in words, for a screen reader. */
  name?: Child;
  /** What the game calls that result. */
  words: readonly TextID[];
}

export interface ResultPainter {
  /** Gives nothing while `dtCard` is not a whole result, which shuts the box. `bOpen`: a result is on show. */
  Paint(dtCard: Readonly<Record<number, number>>, bOpen: boolean): Painting | undefined;
  Speech?(group: GroupRecord): string | undefined;
  /** What the table reports before its score is not shown. */
  bWaitsForScore?: boolean;
  /** The box behaves like cards: it makes way for the video where they do, and a prompt for a card redraws it. */
  bLikeCards?: boolean;
}

const Word = (id: TextID) => <Text id={id} />;

/** The result of a round without cards, in step with the video. */
export class ResultBox implements RoomModule {
  private readonly box = new SceneBox();
  /** What the video has shown; the store may be ahead. */
  private dtCard: Record<number, number> = {};
  private painting?: Painting;
  /** A join repeats the table's stage, which must not clear what it has just drawn. */
  private stage?: number;
  private roundSerial?: number;

  readonly tableMessages: ServerHandlers = {
    [Protocol.TableInfo]: () => this.SetShowCard(),
    [Protocol.TableStage]: () => this.SetStage(),
  };
  readonly delayedMessages: ServerHandlers = {
    [Protocol.RoundScore]: () => this.SetScore(),
    [Protocol.CardPrompt]: ({ promptCardAreaArr }) => this.painter.bLikeCards && this.SetShowCard(promptCardAreaArr),
  };

  constructor(private readonly painter: ResultPainter) {
    this.box.element.classList.add('result-box');
    this.box.element.classList.toggle('takes-touch', painter.bLikeCards === true);
  }

  Init(): void {
    this.box.Init();
  }

  Reset(): void {
    this.Close();
    const group = gData.GetJoinedGroup();
    this.stage = group?.gameStage;
    this.roundSerial = group?.roundSerial;
    this.SetShowCard();
  }

  SetDataFromServer({ protocol, data }: ServerMessage): void {
    const group = gData.GetJoinedGroup();
    const { cardArea } = data;
    if (protocol !== Protocol.DealCard || this.painter.bWaitsForScore || cardArea === undefined) return;
    if (group && IsJoinedTable(data)) ShowAfterVideo(group, () => this.SetCard(group, cardArea), -CardLateness(data));
  }

  /** A room that has loaded slowly hears of stages that were over when it drew the table, so the store's counts. */
  private SetStage(): void {
    const group = gData.GetJoinedGroup();
    if (!group) return;
    const { gameStage, roundSerial } = group;
    const bKept = gameStage === this.stage && !this.painter.bWaitsForScore;
    const bDealBegins = gameStage === Stage.Dealing && !bKept;
    if (roundSerial !== this.roundSerial || gameStage < Stage.Dealing || bDealBegins) this.Close();
    this.stage = gameStage;
    this.roundSerial = roundSerial;
  }

  private Close(): void {
    this.dtCard = {};
    this.box.Show(false);
    this.box.Report([]);
  }

  private SetCard(group: GroupRecord, cardArea: number): void {
    if (group.gameStage !== Stage.Dealing && group.gameStage !== Stage.Result) return;
    PlaySound(Effect.Card);
    this.Draw(group, [cardArea]);
  }

  /** Draws all that the table has reported, except the places in `skipped`. */
  private SetShowCard(skipped: readonly number[] = []): void {
    const group = gData.GetJoinedGroup();
    if (!group) return;
    const cardAreas = Object.keys({ ...this.dtCard, ...group.dtCard }).map(Number);
    this.Draw(
      group,
      cardAreas.filter((cardArea) => !skipped.includes(cardArea)),
    );
  }

  private Draw(group: GroupRecord, cardAreas: readonly number[]): void {
    for (const cardArea of cardAreas) {
      const code = group.dtCard[cardArea];
      if (code === undefined) delete this.dtCard[cardArea];
      else this.dtCard[cardArea] = code;
    }
    const painting = this.painter.Paint(this.dtCard, IsOn(this.box.element));
    this.painting = painting;
    this.box.Show(painting !== undefined && !disableOpenCardArr.includes(group.groupType));
    if (!painting) return;
    Fill(
      this.box.element,
      <span class="result-figure">{painting.figure}</span>,
      <span class="result-words">{painting.words.map(Word)}</span>,
    );
  }

  private SetScore(): void {
    const group = gData.GetJoinedGroup();
    if (!group) return;
    this.SetShowCard();
    const { name, words = [] } = this.painting ?? {};
    this.box.Report([name, ...words.map(Word)]);
    const soundID = this.painter.Speech?.(group);
    if (soundID) PlaySound(soundID);
    if (this.painter.bLikeCards) this.box.LeaveSoon();
  }
}
