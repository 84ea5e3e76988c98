/*
 * Runs the multi-table page. Init builds the modules by game id, ShowPage builds the screen once
 * and starts a one-second tick, and HidePage stops the tick and the video. Server events arrive
 * with a game id and mostly a group id, are resolved to a LiveTable and passed on to it. Events
 * for a table that isn't found are dropped. The screen only gets the listed tables, while catching
 * up and refreshing go over the tables of all modules.
 */
import { ui_messenger } from '../../chat/ui_messenger';
import { PostToTop } from '../../common/frames';
import { Fill } from '../../common/jsx';
import { session } from '../../common/session';
import { AfterVideoInRound } from '../../frame/delays';
import { main } from '../../frame/main';
import type { Handlers, ToFrame } from '../../protocol/frameMessages';
import { Protocol } from '../../protocol/protocol';
import { type ServerMessage, TellsRounds } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';
import type { TextID } from '../../texts/texts';
import { viewport } from '../../ui/viewport';
import { boxes } from '../boxes';
import type { MultiTablePage } from '../modules';
import type { CellModule } from './CellModule';
import { GetForm, HasMultiPage } from './forms';
import type { LiveTable } from './LiveTable';
import { chipRail } from './page/chipBar';
import type { Screen, ScreenHost } from './page/Screen';
import { screens } from './page/screens';
import { BuildRegistry } from './registry';
import { multiVideo } from './video/multiVideo';

const STAGE_TICK_MS = 1000;
/**
 * Stands in for a missing id in a server message, and is also the goingGroupID value that makes
 * SetGroupList ask for a connection.
 */
const NO_TABLE = -1;

/** The multi-table page: it lists the tables, keeps their clocks going and hands each its events. */
class MultiplePage implements MultiTablePage, ScreenHost {
  /**
   * Modules by game id. One module may stand under several ids, as a cell can serve more than one
   * game.
   */
  private multObj = new Map<number, CellModule>();
  /** Built when the page is first shown in a layout. */
  private screen?: Screen;
  /** The games that the player has chosen to see; all of them unless set. */
  private filter?: readonly number[];
  /**
   * Holds 0 until the first tick is started, and clearing that does nothing.
   */
  private stageTimer = 0;

  /**
   * Messages from the other frames. Chat lines are queued on the main tick instead of being added
   * at once.
   */
  readonly frameMessages: Handlers<ToFrame> = {
    HideNow: () => this.Stop(),
    UpdateChipsSetting: () => chipRail.SetChipsBox(),
    UpdateOdds: (table) => table && this.Table(table.gameID, table.groupID)?.Refresh(),
    AddMessage: (line) => main.tick.funArr.push(() => ui_messenger.AddMessage(line)),
    MultVideoPlayerStart: (addresses) => multiVideo.Start(addresses),
    MultVideoPlayerStop: () => multiVideo.Stop(),
  };

  /**
   * Resets the page. The old screen has to give up its list and be removed before the reference is
   * dropped, since nothing could reach it afterwards. Without a multi-table page the map is empty,
   * so later events find no table.
   */
  Init(): void {
    this.Stop();
    this.screen?.list.SetGroupList([]);
    this.screen?.Remove?.();
    this.screen = undefined;
    this.filter = undefined;
    Fill(boxes.multipleBox);
    this.multObj = HasMultiPage() ? BuildRegistry(session.co) : new Map();
  }

  ShowPage(): void {
    // A hidden lobby gets no video. It calls this again when it comes into view.
    if (!HasMultiPage() || !main.showNow) return;
    // Kept over hiding and showing again, and built anew only after Init has cleared it.
    this.screen ??= this.BuildScreen();
    chipRail.SetChipsBox();
    for (const table of this.Tables()) {
      table.book.SetComfirmChips();
      table.CatchUp();
    }
    this.SetGroupList();
    this.screen.Show?.();
    // ShowPage can run again without HidePage in between, so the old timer is cleared first.
    // Otherwise two ticks would run and only the newer could be stopped.
    clearInterval(this.stageTimer);
    this.stageTimer = window.setInterval(() => this.SetStage(), STAGE_TICK_MS);
  }

  HidePage(): void {
    this.Stop();
    this.screen?.Hide?.();
  }

  /** A phone's cell has another shape once it is turned, and so has the picture's crop. */
  ResponsiveView(): void {
    if (GetForm() === 'phone') multiVideo.CloseMultiVideo();
  }

  SortGameBtnFunc(gameIDs: readonly number[]): void {
    this.filter = gameIDs;
    this.SetGroupList();
  }

  SetDataFromServer({ protocol, data }: ServerMessage): void {
    // These games are handled before the table lookup, because such a message may name no single
    // table and would return below.
    for (const game of data.gameArr ?? []) if (TellsRounds(game)) this.CatchUp(game.gameID);
    const table = this.Table(data.gameID ?? NO_TABLE, data.groupID ?? NO_TABLE);
    if (!table) return;
    // A settlement counts only for a table that has been dealt. For any other table it neither
    // updates the bet list nor shows a result.
    const bSettlement = protocol === Protocol.RoundSettlement && table.bDealt;
    // The bets are written before SetResult below. This step needs a lobby in view, while the
    // result is passed on even without one.
    if ((bSettlement || protocol === Protocol.MemberBet) && main.showNow) this.screen?.betList?.SetBetInfo(table);
    if (!bSettlement) return;
    this.screen?.betList?.SetResult(table);
    // Only games that set bPayout, such as pai gow, show the result on the table from here, and
    // they wait for the video.
    if (table.definition.bPayout) AfterVideoInRound(table, () => table.SetResult());
  }

  CloseOpenCardBox(gameID: number, groupID: number): void {
    this.Table(gameID, groupID)?.CloseOpenCardBox();
  }

  SetGameInfo(gameID: number, groupID: number): void {
    this.Table(gameID, groupID)?.SetGameInfo();
  }

  SetNowBetInfo(gameID: number, groupID: number): void {
    this.SetGameInfo(gameID, groupID);
  }

  SetHistory(gameID: number, groupID: number): void {
    this.Table(gameID, groupID)?.Refresh();
  }

  SetShowCard(gameID: number, groupID: number, cardArea: number): void {
    this.Table(gameID, groupID)?.SetShowCard(cardArea);
  }

  SetScore(gameID: number, groupID: number): void {
    this.Table(gameID, groupID)?.SetScore();
  }

  SetAlertMsg(gameID: number, groupID: number, text: TextID): void {
    this.Table(gameID, groupID)?.SetAlertMsg(text);
  }

  UpdateMultiLimit(gameID: number): void {
    for (const table of this.Tables()) if (table.gameID === gameID) table.Refresh();
  }

  /** A socket that has logged in again lists its tables, with the cards and bets that were missed meanwhile. */
  private CatchUp(gameID: number | undefined): void {
    // While the lobby is hidden nothing is done, as ShowPage catches up with all tables itself.
    if (!main.showNow) return;
    for (const table of this.Tables().filter((each) => each.gameID === gameID)) {
      table.CatchUp();
      this.screen?.betList?.CatchUp(table);
    }
  }

  private BuildScreen(): Screen {
    const form = GetForm();
    const screen = screens[form](this);
    screen.element.classList.add('multi', `multi-${form}-form`);
    Fill(boxes.multipleBox, screen.element);
    return screen;
  }

  private Table(gameID: number, groupID: number): LiveTable | undefined {
    return this.multObj.get(gameID)?.GetTable(gameID, groupID);
  }

  private Tables(): LiveTable[] {
    // The Set keeps a module that stands under two game ids from giving its tables twice.
    return [...new Set(this.multObj.values())].flatMap((module) => [...module.tables]);
  }

  SetGroupList(): void {
    // The player's filter sets the order as well as the choice. Games that aren't open are left
    // out, and an id without a module adds no tables.
    const gameIDs = (this.filter ?? [...this.multObj.keys()]).filter((id) => gData.myData.liOpenGame.includes(id));
    this.SetTables(
      gameIDs.flatMap((gameID) => {
        const tables = this.multObj.get(gameID)?.GetListedTables(gameID) ?? [];
        // Cards, bets and settlements come only over the game's own connection.
        if (tables.length > 0 && gData.dtGame[gameID]?.goingGroupID === NO_TABLE)
          PostToTop('GameWsObj', undefined, { gameID });
        return tables;
      }),
    );
  }

  private SetTables(tables: readonly LiveTable[]): void {
    this.screen?.list.SetGroupList(tables);
    this.screen?.SetTables?.(tables);
  }

  private SetStage(): void {
    if (!viewport.bRunAnime) return;
    const listed = this.screen?.list.tables ?? [];
    // A table that has lost its group is taken off the list on the next tick. The list is set
    // again only then, not every second.
    if (listed.some((table) => !table.group)) this.SetTables(listed.filter((table) => table.group));
    // Refreshes the tables that the filter hides too, so their state is current when they are
    // listed again.
    for (const table of this.Tables()) table.Refresh();
  }

  private Stop(): void {
    clearInterval(this.stageTimer);
    multiVideo.CloseMultiVideo();
  }
}

export const lobby_ui_group_main_Multiple = new MultiplePage();
