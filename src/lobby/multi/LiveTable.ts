import type { BetBook } from '../../betting/BetBook';
import { QuickBook } from '../../betting/QuickBook';
import type { Game } from '../../games/types';
import type { Table } from '../../protocol/frameMessages';
import { Stage } from '../../protocol/gameID';
import type { GroupRecord } from '../../protocol/records';
import { gData } from '../../store/gData';
import type { TextID } from '../../texts/texts';
import type { CellDefinition, ShownRound } from './CellDefinition';
import { GetForm } from './forms';

const NO_RESULT = -1;
const nothingShown: ShownRound = { cards: {} };

/** A cell, slot or pick item, as its table knows it. */
export interface TableView {
  Refresh(): void;
  SetAlertMsg?(...words: TextID[]): void;
}

/** One table on the page: the player's chips, and how much of the round is on show. It outlives its views. */
export class LiveTable implements Table {
  readonly gameID: number;
  readonly book: BetBook;
  readonly views = new Set<TableView>();
  private shownRound = nothingShown;
  private shownSerial?: number;
  /** The round whose deal has begun. */
  private dealSerial?: number;

  constructor(
    readonly definition: CellDefinition,
    readonly game: Game,
    readonly groupID: number,
    NextSerial: () => number,
  ) {
    this.gameID = game.id;
    this.book = QuickBook(game, groupID, {
      OnChange: () => this.Refresh(),
      NextSerial,
      bCommission: definition.bCommission ?? false,
      // A bet made in the room may lie on an area that the cell cannot show.
      Repeats: (areaID) => definition.zones[GetForm()]?.flat().includes(game.betAreaIntToStr[areaID] ?? '') ?? false,
    });
    this.CatchUp();
  }

  get group(): GroupRecord | undefined {
    return gData.GetGroup(this.gameID, this.groupID);
  }

  get text(): TextID {
    return this.definition.GetGameName?.(this.group?.groupType ?? 0) ?? this.game.text;
  }

  get number(): number | undefined {
    return this.group && gData.GetGroupTableSort(this.group);
  }

  /** Nothing of an earlier round is ever shown in a later one. */
  get shown(): ShownRound {
    return this.shownSerial === this.group?.roundSerial ? this.shownRound : nothingShown;
  }

  /** The round is past its betting, so a settlement can be this round's. */
  get bDealt(): boolean {
    const stage = this.group?.gameStage;
    return stage === Stage.Dealing || stage === Stage.Result;
  }

  ID(prefix: string): string {
    return `${prefix}_${this.gameID}_${this.groupID}`;
  }

  Refresh(): void {
    for (const view of this.views) view.Refresh();
  }

  SetAlertMsg(...words: TextID[]): void {
    for (const view of this.views) view.SetAlertMsg?.(...words);
  }

  /** Takes the round from the store, after a time in which its messages were not heard. */
  CatchUp(): void {
    const { group } = this;
    this.Show({ ...nothingShown, moneyWin: this.shown.moneyWin });
    if (!group) return;
    if (group.result !== NO_RESULT || group.gameStage === Stage.Result) this.SetScore();
    else for (const cardArea of Object.keys(group.dtCard)) this.SetShowCard(Number(cardArea));
  }

  SetGameInfo(): void {
    if (this.definition.bCardsWithInfo) this.Show({ ...this.shown, cards: { ...this.group?.dtCard } });
    else this.Refresh();
  }

  SetShowCard(cardArea: number): void {
    const { group } = this;
    if (!group) return;
    const cards = { ...this.shown.cards };
    for (const position of this.definition.Reveal?.(cardArea, group) ?? [cardArea]) {
      const code = group.dtCard[position];
      if (code === undefined) delete cards[position];
      else cards[position] = code;
    }
    this.Show({ ...this.shown, cards });
  }

  SetScore(): void {
    if (!this.group) return;
    const { dtCard, result, playerScore, bankerScore, scoredAreas: winBetAreaArr } = this.group;
    this.Show({ ...this.shown, cards: { ...dtCard }, score: { result, playerScore, bankerScore, winBetAreaArr } });
  }

  SetResult(): void {
    const member = gData.GetMyMember(this.group);
    if (member && member.totalBetMoney > 0) this.Show({ ...this.shown, moneyWin: member.moneyWin });
  }

  /** Takes away the cards, and with them the points, the banner and the lights of the winning areas. */
  CloseOpenCardBox(): void {
    const dealSerial = this.group?.gameStage === Stage.Dealing ? this.group.roundSerial : undefined;
    // Two sockets announce the deal, and the slower may come after the first cards.
    const bEcho = dealSerial === this.dealSerial && !this.shown.score;
    const bKeeps = dealSerial !== undefined && (bEcho || this.definition.bKeepsEarlyCards);
    this.dealSerial = dealSerial;
    this.Show(bKeeps ? this.shown : nothingShown);
  }

  private Show(round: ShownRound): void {
    this.shownRound = round;
    this.shownSerial = this.group?.roundSerial;
    this.Refresh();
  }
}
