import { HEADER_SIZE } from './header';

const RETRY_PAUSE_MS = 1000;
const OPEN_TIMEOUT_MS = 10_000;

interface ConnectionListener {
  onOpen(): void;
  onMessage(data: Uint8Array): void;
}

/** Stays connected to one host of a list, moving on to the next whenever a connection ends or fails. */
export class Connection {
  private hostIndex: number;
  private client?: WebSocket;
  /** The open timeout while connecting, the pause after a failure. */
  private timer?: ReturnType<typeof setTimeout>;

  constructor(
    private readonly hostArr: readonly string[],
    private readonly port: number | string,
    private readonly listener: ConnectionListener,
  ) {
    // A random start spreads the viewers over the hosts.
    this.hostIndex = Math.floor(Math.random() * hostArr.length);
    this.connect();
  }

  get bOpen(): boolean {
    return this.client?.readyState === WebSocket.OPEN;
  }

  close(): void {
    clearTimeout(this.timer);
    const { client } = this;
    if (!client) return;
    this.client = undefined;
    client.onopen = client.onmessage = client.onclose = null;
    client.close();
  }

  private connect(): void {
    try {
      this.client = new WebSocket(`ws://${this.hostArr[this.hostIndex]}:${this.port}`);
    } catch (error) {
      console.error(error);
      this.onFailure();
      return;
    }
    const { client } = this;
    client.binaryType = 'arraybuffer';
    client.onopen = () => this.initSocketClient(client);
    client.onclose = () => this.onFailure();
    this.timer = setTimeout(() => this.onFailure(), OPEN_TIMEOUT_MS);
  }

  private initSocketClient(client: WebSocket): void {
    clearTimeout(this.timer);
    let received = 0;
    client.onmessage = ({ data }: MessageEvent<unknown>) => {
      if (!(data instanceof ArrayBuffer)) return;
      received += data.byteLength;
      this.listener.onMessage(new Uint8Array(data));
    };
    client.onclose = () => this.onSocketClientClose(received > HEADER_SIZE);
    this.listener.onOpen();
  }

  /** Without the pause, hosts that accept and close at once would be called as fast as they answer. */
  private onSocketClientClose(bStreamed: boolean): void {
    console.log('onSocketClientClose');
    if (bStreamed) this.connectNext();
    else this.onFailure();
  }

  private onFailure(): void {
    this.close();
    this.timer = setTimeout(() => this.connectNext(), RETRY_PAUSE_MS);
  }

  private connectNext(): void {
    this.hostIndex = (this.hostIndex + 1) % this.hostArr.length;
    this.connect();
  }
}
