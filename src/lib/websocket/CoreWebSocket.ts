const KEEP_ALIVE_MS = 30_000;
/** By how much less an attempt may have, at random. */
const SPREAD_MS = 5000;
/** How long the answer to a heartbeat may take when the page has just woken. */
const WAKE_MS = 10_000;
const HEARTBEAT = 999;
/** What may go out before the login message: the heartbeat and the stream-address request. */
const ungated = [HEARTBEAT, 19];

interface Outbound {
  protocol: number;
  data: object;
}

/**
 * One connection to a game server: the JSON envelope, the login gate, a queue for when it is down, and the
 * keep-alive. It never reconnects by itself; the owner's disconnected listener decides when and where.
 */
export class CoreWebSocket {
  name: string | number = '';
  url = '';
  bShowLogToConsole = false;
  isConnected = false;
  /** How often it has opened. */
  connectedCount = 0;
  /** When the present socket has. */
  openedAt = 0;
  /** When its server has last said something. */
  getMessageTime = 0;
  /** The login message; it goes out again on every open. */
  firstData?: Outbound;
  sendDataArray: Outbound[] = [];
  /** The protocols that have gone out on the present socket. */
  readonly sentProtocols = new Set<number>();
  connectedEventFuncArray: (() => void)[] = [];
  disconnectedEventFuncArray: (() => void)[] = [];
  messageEventFuncArray: ((message: unknown) => void)[] = [];

  private bInit = false;
  private messageType = 'json';
  private bCheckFirstData = false;
  private isFinishFirstData = false;
  private isResetting = false;
  private webSocket?: WebSocket;
  /** Something has come in since the last heartbeat went out. */
  private bHeard = false;
  private siIdKeepConnected?: ReturnType<typeof setTimeout>;

  static CreateNew(): CoreWebSocket {
    return new CoreWebSocket();
  }

  Init(name: string | number, messageType = 'json', bCheckFirstData = false): void {
    if (this.bInit) return;
    Object.assign(this, { bInit: true, name, messageType, bCheckFirstData });
  }

  /** Whether an ordinary message would go out at once. */
  get bReady(): boolean {
    return this.isConnected && (this.isFinishFirstData || !this.bCheckFirstData);
  }

  /** Opens a new socket in place of the present one, unless an attempt is still under way. */
  Reset(url = this.url): void {
    if (this.isResetting) return;
    // A browser opens its sockets one at a time. If all gave up at once, those behind one that hangs would never have a turn.
    this.ScheduleCheck(KEEP_ALIVE_MS - Math.random() * SPREAD_MS);
    this.url = url;
    this.isResetting = true;
    this.isConnected = false;
    try {
      this.Discard();
      const socket = new WebSocket(url);
      socket.binaryType = 'arraybuffer';
      socket.onopen = () => this.OnOpen();
      socket.onclose = () => this.OnDown(' OnClose');
      socket.onerror = (event) => this.OnDown(` OnError: ${event.type}`);
      socket.onmessage = (event) => this.onMessage(event.data);
      this.webSocket = socket;
    } catch (error) {
      console.error(error);
    }
  }

  /** `bFirst` marks the login message. */
  SendToServer(protocol: number, data?: object | null, bFirst = false): void {
    const message = { protocol, data: data ?? {} };
    if (this.bReady || (this.isConnected && ungated.includes(protocol))) {
      this.Write(message);
    } else if (bFirst) {
      this.firstData = message;
      this.SendNow();
    } else if (protocol !== HEARTBEAT) {
      this.sendDataArray.push(message);
    }
  }

  /** The line may have died while the page was asleep. A heartbeat that is on its way already keeps its own time. */
  WakeUp(): void {
    if (this.isConnected && this.bHeard) this.KeepConnected(WAKE_MS);
  }

  /** Closes the socket; the disconnected listeners hear of it at once. */
  Stop(): void {
    clearTimeout(this.siIdKeepConnected);
    this.OnDown(' Stopped');
  }

  private SendNow(): void {
    if (this.isConnected && !this.isFinishFirstData && this.firstData) {
      this.Write(this.firstData);
      this.isFinishFirstData = true;
    }
    if (this.bReady) for (const message of this.sendDataArray.splice(0)) this.Write(message);
  }

  private Write(message: Outbound): void {
    this.sentProtocols.add(message.protocol);
    this.webSocket?.send(new TextEncoder().encode(JSON.stringify(message)));
  }

  /** Closes the present socket without hearing any more of it. */
  private Discard(): void {
    const socket = this.webSocket;
    if (!socket) return;
    Object.assign(socket, { onopen: null, onclose: null, onerror: null, onmessage: null });
    this.webSocket = undefined;
    socket.close();
  }

  private OnOpen(): void {
    this.isFinishFirstData = false;
    this.isResetting = false;
    this.isConnected = true;
    this.connectedCount++;
    this.openedAt = Date.now();
    this.sentProtocols.clear();
    this.bHeard = true;
    this.WriteLog(' Connected');
    for (const listener of this.connectedEventFuncArray) listener();
    this.SendNow();
  }

  /** An error is followed by a close; the listeners hear of a socket's end once. */
  private OnDown(reason: string): void {
    this.isResetting = false;
    this.isConnected = false;
    this.Discard();
    this.WriteLog(reason);
    for (const listener of this.disconnectedEventFuncArray) listener();
  }

  private onMessage(frame: string | ArrayBuffer): void {
    this.bHeard = true;
    this.getMessageTime = Date.now();
    const text = typeof frame === 'string' ? frame : new TextDecoder().decode(frame);
    if (this.messageType !== 'json' || text === '') return;
    let message: { protocol?: unknown } | null;
    try {
      message = JSON.parse(text);
    } catch {
      // The parser's own error quotes the text, which may hold the session id.
      console.error(`${this.name} dropped a frame that is not JSON`);
      return;
    }
    if (message?.protocol === HEARTBEAT) return;
    try {
      for (const listener of this.messageEventFuncArray) listener(message);
    } catch (error) {
      console.error(error);
    }
  }

  /** Counted from the last check, not by the clock: a page that was asleep would else make two in a row. */
  private ScheduleCheck(wait = KEEP_ALIVE_MS): void {
    clearTimeout(this.siIdKeepConnected);
    this.siIdKeepConnected = setTimeout(() => this.KeepConnected(), wait);
  }

  /** Each heartbeat has until the next one for an answer. */
  private KeepConnected(wait?: number): void {
    this.ScheduleCheck(wait);
    if (this.isResetting || (this.isConnected && !this.bHeard)) this.OnDown(' Timeout');
    else {
      this.bHeard = false;
      this.SendToServer(HEARTBEAT);
    }
  }

  private WriteLog(state: string): void {
    if (this.bShowLogToConsole) console.log(`${this.name}${state}`);
  }
}
