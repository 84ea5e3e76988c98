import type { GroupRecord } from '../protocol/records';
import type { HistoryData } from '../protocol/serverMessage';
import { type Board, StepsOf } from './Board';
import { boardsByGame } from './boardsByGame';
import type { BoardView } from './gameBoards';

/** Keeps a table's boards in `box`, a step at a time, so that a list can spread its cards' roads over frames. */
export class SteppedBoard {
  private drawn?: { view: BoardView; board: Board; history: HistoryData; stepsLeft: (() => void)[] };

  constructor(
    private readonly box: HTMLElement,
    private readonly View: () => BoardView,
  ) {}

  IsCurrent(group: GroupRecord): boolean {
    return !boardsByGame[group.gameID] || (this.HasBegun(group) && this.drawn?.stepsLeft.length === 0);
  }

  /** One step towards current roads: first their paper, then each road. */
  DrawStep(group: GroupRecord): void {
    if (this.HasBegun(group)) this.drawn?.stepsLeft.shift()?.();
    else this.Begin(group);
  }

  /** The store replaces a road record whole, so the same record is the same roads. */
  private HasBegun({ historyData }: GroupRecord): boolean {
    return this.drawn?.history === historyData && this.drawn.view === this.View();
  }

  private Begin({ gameID, historyData: history }: GroupRecord): void {
    const view = this.View();
    const board = this.drawn?.view === view ? this.drawn.board : boardsByGame[gameID]?.Board(view);
    if (!board) return;
    if (board !== this.drawn?.board) this.box.replaceChildren(board.element);
    this.drawn = { view, board, history, stepsLeft: StepsOf(board, history) };
  }
}
