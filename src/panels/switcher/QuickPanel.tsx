/*
 * Joins a quick board, a notice line and, for baccarat, a commission switch into one box under a
 * card. The owner calls Draw after each change, and Draw reads the table afresh from the store.
 * Server messages come in separately and only raise a notice. Close ends the bets but leaves the
 * element for the owner to remove.
 */
import { lateText } from '../../betting/refusal';
import { Text } from '../../common/Text';
import { main } from '../../core/main';
import type { Game } from '../../games/types';
import { dtGameID } from '../../protocol/gameID';
import { Protocol } from '../../protocol/protocol';
import type { ServerMessage } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';
import { CommissionSwitch } from '../../ui/CommissionSwitch';
import { Notice } from '../../ui/Notice';
import { QuickBoard } from '../../ui/QuickBoard';
import { StopClick } from './controls';
import { ownRoad } from './ownRoad';
import type { QuickBets } from './quickZones';

interface Options {
  /** The card's id. Those of the panel's elements begin with it. */
  id: string;
  game: Game;
  groupID: number;
  bets: QuickBets;
  /**
   * Passed on as a function and not a number, since the chosen chip can change while the panel
   * stands.
   */
  Chip(): number;
}

/** The zones and buttons with which the player bets at a table without joining it. */
export class QuickPanel {
  readonly element: HTMLElement;
  private readonly board: QuickBoard;
  private readonly notice: Notice;
  private readonly commission?: CommissionSwitch;

  constructor(private readonly options: Options) {
    const { id, game, groupID, bets, Chip } = options;
    // Reads `this.notice` only when called, which is why the board can be made before the notice
    // it reports to.
    const OnLate = () => this.notice.Show(lateText);
    const board = new QuickBoard({ id, game, groupID, zones: bets.zones, zoneWord: 'quick', Chip, OnLate });
    this.board = board;
    this.notice = new Notice(`${id}_alert`);
    if (game.id === dtGameID.bacNet) {
      const table = { gameID: game.id, groupID };
      this.commission = new CommissionSwitch(`${id}_commission`, table, this.notice, () => main.nowGameID);
    }
    board.element.prepend(...(bets.titles ?? []).map((title) => <Text id={title} class="bet_title" />));
    board.element.dataset.columns = String(bets.columns);
    // A tap that misses a zone must not take the player to another table.
    this.element = (
      <div class="bet_features_box" onClick={StopClick}>
        {board.element}
        <footer>{[this.commission?.element, board.cancel, board.repeat, board.confirm]}</footer>
        {this.notice.element}
      </div>
    );
  }

  Draw(): void {
    const group = gData.GetGroup(this.options.game.id, this.options.groupID);
    // `Seen` holds back the lights of the player's own table until the video has shown the result.
    // A table that has left the store lights nothing.
    this.board.Light(group ? ownRoad.Seen(group).scoredAreas : []);
    this.board.Draw();
    this.board.SetOdds();
    this.commission?.Draw();
  }

  Close(): void {
    this.board.book.Close();
  }

  SetDataFromServer({ protocol, data }: ServerMessage): void {
    const { game, groupID } = this.options;
    // Every open panel is handed every message, so each must pick out its own table by game and
    // group.
    const bHere = data.gameID === game.id && data.groupID === groupID;
    if (bHere && protocol === Protocol.PlaceBet && data.bOk) this.notice.Show(6393);
  }
}
