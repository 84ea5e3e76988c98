import { PostToTop } from '../common/frames';
import { PlaySound, Speech } from '../common/sounds';
import { AfterVideoInRound } from '../frame/delays';
import { main } from '../frame/main';
import type { Table } from '../protocol/frameMessages';
import { LOBBY, Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import { BalanceNews, type ServerData, type ServerHandlers, type ServerMessage } from '../protocol/serverMessage';
import { gData } from '../store/gData';
import { viewport } from '../ui/viewport';
import { lobby_ui_lobby } from './lobby_ui_lobby';
import { type CellStep, ListOfGame, modules } from './modules';
import { GetRefusal, gameData } from './screen/gameTabs';
import { header } from './screen/header';
import { GetLayout } from './screen/layouts';
import { redPacket } from './screen/redPacket';

const MOST_DRAWING_MS = 3000;
const stagesThatClear: number[] = [Stage.Shuffling, Stage.Betting, Stage.Dealing];

const Queue = (step: () => void) => main.tick.funArr.push(step);

function QueueForCell({ gameID, groupID }: Table, step: CellStep): void {
  Queue(() => modules.multi?.[step](gameID, groupID));
}

/** A reaction to a message about one table; a message that names none has no reaction. */
const ForTable =
  (React: (table: Table, data: ServerData) => void) =>
  (data: ServerData): void => {
    const { gameID, groupID } = data;
    if (gameID !== undefined && groupID !== undefined) React({ gameID, groupID }, data);
  };

/** The loading screen stays until the cards behind it are drawn, if the first page has any. */
function Uncover(): void {
  const Hide = () => {
    clearTimeout(patience);
    viewport.bCovered = false;
    viewport.OnDrawn = undefined;
    PostToTop('LoadingHide', { gameID: LOBBY });
  };
  const bCards = GetLayout().chooser !== 'home' && gameData.slice(0, 1).some((tab) => !GetRefusal(tab));
  const patience = window.setTimeout(Hide, bCards ? MOST_DRAWING_MS : 0);
  viewport.bCovered = true;
  viewport.OnDrawn = Hide;
}

/** Turns the server's messages, once the store has merged them, into work for the screen, the lists and the cells. */
class LobbyDispatcher {
  /** The first snapshot of the tables has been announced to the top window. */
  bGetFirstProtocol35 = false;

  private readonly handlers: ServerHandlers = {
    [Protocol.LoginByAccount]: ({ gameID, bOk }) => gameID === LOBBY && bOk && this.OnLogin(),
    [Protocol.GetTableList]: () => this.OnSnapshot(),
    [Protocol.TableStage]: ForTable(({ gameID, groupID }, { gameStage = -1 }) => {
      // Not queued: in a background tab it would wait, and then take away the cards that have come since.
      if (stagesThatClear.includes(gameStage)) modules.multi?.CloseOpenCardBox(gameID, groupID);
    }),
    [Protocol.TableInfo]: ForTable((table) => {
      ListOfGame(table.gameID)?.SetGameInfo(table.gameID, table.groupID);
      QueueForCell(table, 'SetGameInfo');
    }),
    [Protocol.PlaceBet]: ForTable(({ gameID, groupID }, { bOk }) => {
      if (!bOk) return;
      PlaySound(Speech.BetAccepted);
      modules.multi?.SetAlertMsg(gameID, groupID, 6393);
    }),
    [Protocol.BulletinList]: () => lobby_ui_lobby.SetMarquee(),
    [Protocol.DealCard]: ForTable((table, { cardArea = -1 }) =>
      AfterVideoInRound(table, () => modules.multi?.SetShowCard(table.gameID, table.groupID, cardArea)),
    ),
    [Protocol.RoundScore]: ForTable((table) =>
      AfterVideoInRound(table, () => modules.multi?.SetScore(table.gameID, table.groupID)),
    ),
    [Protocol.RoadHistory]: ForTable((table) => {
      Queue(() => ListOfGame(table.gameID)?.SetHistory(table.gameID, table.groupID));
      QueueForCell(table, 'SetHistory');
    }),
    [Protocol.TakeSeat]: ForTable(({ gameID, groupID }) =>
      Queue(() => ListOfGame(gameID)?.SetPlayerInfo?.(gameID, groupID)),
    ),
    [Protocol.TableBetTotals]: ForTable(({ gameID, groupID }, { dtNowBet = {} }) => {
      ListOfGame(gameID)?.SetNowBetInfo?.(gameID, groupID, dtNowBet);
      modules.multi?.SetNowBetInfo(gameID, groupID);
    }),
    [Protocol.SelectBetLimit]: ({ gameID }) => gameID !== undefined && modules.multi?.UpdateMultiLimit(gameID),
  };

  Init(): void {
    gData.messageEventFromServerFuncArray = [(message, gameID) => this.SetDataFromServer(message, gameID)];
  }

  SetDataFromServer(message: ServerMessage, socketGameID: number): void {
    const { protocol, data } = message;
    modules.multi?.SetDataFromServer(message);
    // A hidden lobby draws nothing. A snapshot only queues its work, which waits for the lobby to be shown.
    if (!main.showNow && protocol > Protocol.JoinTable && protocol !== Protocol.GetTableList) return;
    if (BalanceNews(data, gData.myData.memberID)) header.RefreshBalance();
    this.handlers[protocol]?.(data, socketGameID);
  }

  private OnLogin(): void {
    main.tick.Reset();
    if (this.bGetFirstProtocol35) this.OnSnapshot();
    else {
      lobby_ui_lobby.ShowPage();
      PostToTop('LoadingShow', { gameID: LOBBY });
      if (lobby_ui_lobby.IsShutOut()) {
        PostToTop('CheckMessage', { data: { msgID: 'text_game_closed' }, doneFuncStr: 'ReturnToLogin' });
      }
    }
    redPacket.CheckRedPacket();
  }

  private OnSnapshot(): void {
    if (!this.bGetFirstProtocol35 && lobby_ui_lobby.IsShutOut()) return;
    Queue(() => {
      lobby_ui_lobby.Reset();
      if (this.bGetFirstProtocol35) return;
      this.bGetFirstProtocol35 = true;
      lobby_ui_lobby.CheckGameBtn();
      PostToTop('DataReady', { gameID: LOBBY });
      Uncover();
    });
  }
}

export const lobby_sr = new LobbyDispatcher();
