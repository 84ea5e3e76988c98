import { session } from '../common/session';
import { GetDefaultVideoType, GetMainVideoDelay } from '../common/videoInfo';
import { CoreWebSocket } from '../lib/websocket/CoreWebSocket';
import { CHAT, LOBBY } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { LoginDetails, RequestArguments } from '../protocol/requests';
import { gData } from '../store/gData';
import { ReadAccountSid } from './accountSid';
import { Notify } from './features';
import { timings } from './timings';
import { urlController } from './urlController';

const RECONNECT_MS = 3000;

interface Router {
  OnMessage(gameID: number, message: unknown): void;
  OnUp(gameID: number): void;
  OnDown(gameID: number): void;
  GivesWay(gameID: number): boolean;
}

/** One connection per game, opened when first needed and then kept up for the life of the page. */
class Connections {
  readonly wsObj = new Map<number, CoreWebSocket>();
  router?: Router;
  /** The base address that all connections use, and when it last moved on. */
  private gsUrlIndex = 0;
  private gsUrlIndexDateNow = 0;
  private readonly reconnects = new Map<number, number>();
  /** Opened for a request, which must outlast the first handshake. */
  private late?: number;

  /** Opens a connection that the visit has done without so far, for a request that is about to wait on it. */
  OpenLate(gameID: number): void {
    if (this.wsObj.has(gameID)) return;
    this.SetWsObj(gameID);
    this.late = gameID;
  }

  SetWsObj(gameID: number): void {
    if (this.wsObj.has(gameID)) return;
    if (timings.serverDelayTimeID === 0 && gameID !== CHAT) {
      timings.serverDelayTimeID = gameID;
      timings.serverDelayStartTime = Date.now();
    }
    const ws = CoreWebSocket.CreateNew();
    ws.Init(gameID, 'json', true);
    ws.connectedEventFuncArray.push(() => this.OnConnected(gameID, ws));
    ws.disconnectedEventFuncArray.push(() => this.OnDisconnected(gameID));
    ws.messageEventFuncArray.push((message) => this.router?.OnMessage(gameID, message));
    this.wsObj.set(gameID, ws);
    this.Reconnect(gameID);
  }

  /** Its server has answered the login, which is kept until then. */
  IsLoggedIn(gameID: number): boolean {
    const ws = this.wsObj.get(gameID);
    return Boolean(ws?.bReady && !ws.firstData);
  }

  /** Some game's own socket is up. */
  get bGameUp(): boolean {
    return [...this.wsObj].some(([gameID, ws]) => gameID !== LOBBY && gameID !== CHAT && ws.bReady);
  }

  Send(gameID: number, ...[protocol, data]: RequestArguments): void {
    this.wsObj.get(gameID)?.SendToServer(protocol, data);
  }

  /** The connection for what any server can answer: the lobby's, which a visit confined to one room may not have. */
  LobbyOr(gameID: number): number {
    return this.wsObj.has(LOBBY) ? LOBBY : gameID;
  }

  /** Logs a connection in, now or as soon as it opens. */
  Login(gameID: number, who: { sid: string } | { account: string; password: string }): void {
    const details: LoginDetails = {
      dtBetLimitSelectID: gData.myData.dtBetLimitSelectID,
      // The cards that lie on a game's tables are told nowhere else.
      bGroupList: gameID !== LOBBY && gameID !== CHAT,
      videoName: GetDefaultVideoType(),
      videoDelay: GetMainVideoDelay(),
      userAgent: navigator.userAgent,
      fakeIP: gData.myData.fakeIP,
    };
    const protocol = 'sid' in who ? Protocol.LoginBySid : Protocol.LoginByAccount;
    this.wsObj.get(gameID)?.SendToServer(protocol, { ...who, ...details }, true);
  }

  /** Nothing of an ended session may go out again, and nothing that is still on its way for it is heard. */
  ForgetSession(): void {
    for (const [gameID, ws] of this.wsObj) {
      ws.firstData = undefined;
      ws.sendDataArray = [];
      if (ws.bReady) this.Reconnect(gameID);
    }
  }

  /** The join must neither go out later nor be answered late, so a socket that has taken it is replaced. */
  AbandonJoin(gameID: number): void {
    const ws = this.wsObj.get(gameID);
    if (!ws) return;
    ws.sendDataArray = ws.sendDataArray.filter(({ protocol }) => protocol !== Protocol.JoinTable);
    if (ws.bReady) this.Reconnect(gameID);
  }

  private Reconnect(gameID: number): void {
    clearTimeout(this.reconnects.get(gameID));
    const base = session.gs === 'local' ? 'ws://127.0.0.1:15' : `${urlController.gsUrlArr[this.gsUrlIndex]}/15`;
    this.wsObj.get(gameID)?.Reset(base + gameID);
  }

  private OnConnected(gameID: number, ws: CoreWebSocket): void {
    this.router?.OnUp(gameID);
    if (gameID === timings.serverDelayTimeID && timings.serverDelayTime < 0) {
      timings.serverDelayTime = Date.now() - timings.serverDelayStartTime;
    }
    if (gameID === this.late) this.late = undefined;
    else if (gameID === LOBBY || gameID === CHAT) ws.sendDataArray = [];
    const { sid } = gData.myData;
    if (sid) this.Login(gameID, ReadAccountSid(sid) ?? { sid });
    Notify('Connected', gameID);
  }

  private OnDisconnected(gameID: number): void {
    this.router?.OnDown(gameID);
    clearTimeout(this.reconnects.get(gameID));
    const Wait = (Next: () => void) => this.reconnects.set(gameID, window.setTimeout(Next, RECONNECT_MS));
    const Open = () => (this.router?.GivesWay(gameID) ? Wait(Open) : this.Reconnect(gameID));
    const Retry = () => {
      // Connections that drop together move to the next base together. Those that give way take the one that was found.
      if (!this.router?.GivesWay(gameID) && Date.now() - this.gsUrlIndexDateNow > RECONNECT_MS) {
        this.gsUrlIndexDateNow = Date.now();
        this.gsUrlIndex = (this.gsUrlIndex + 1) % Math.max(1, urlController.gsUrlArr.length);
      }
      Open();
    };
    Wait(Retry);
  }
}

export const connections = new Connections();
