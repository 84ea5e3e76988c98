import { BitReader } from '../decoder/BitReader';
import { DECODE_SKIP_OUTPUT, type Decoder } from '../decoder/Decoder';
import { Connection } from './Connection';
import { DEFAULT_FPS, decodeSocketHeader, frameDelay, type StreamHeader } from './header';
import { Pacer } from './Pacer';
import { PictureRing } from './PictureRing';

const SOCKET_BUFFER_SIZE = 2 * 1024 * 1024;
const QUEUE_LIMIT = 10_000;
const RETRY_MS = 10;

/** What differs between the page and the worker. */
export interface LiveHost {
  onHeader(header: StreamHeader): void;
  /** Runs `decode` at the moment that suits the thread. */
  requestDecoding(decode: () => void, bPaced: boolean): void;
}

/** Receives a live stream and feeds the decoder, one picture at a time, at the stream's frame rate. */
export class LiveStream {
  /** The chunk that the decoder works on. */
  readonly buffer = new BitReader(new Uint8Array(SOCKET_BUFFER_SIZE));
  readonly connection: Connection;
  private readonly nextPictureBuffer = new PictureRing(SOCKET_BUFFER_SIZE);
  private readonly pacer = new Pacer();
  private readonly messageDataArr: Uint8Array[] = [];
  private header?: StreamHeader;
  /** False while the ring may still hold a complete picture. */
  private sendNextMessage = true;
  private currentPictureDecoded = true;
  private bStopped = false;
  private stID?: ReturnType<typeof setTimeout>;

  constructor(
    hostArr: readonly string[],
    port: number | string,
    private readonly decoder: Decoder,
    private readonly host: LiveHost,
  ) {
    this.connection = new Connection(hostArr, port, {
      onOpen: () => this.nextPictureBuffer.clear(),
      onMessage: (data) => this.receiveSocketMessage(data),
    });
    this.scheduleTick(frameDelay(DEFAULT_FPS));
  }

  stop(): void {
    this.bStopped = true;
    clearTimeout(this.stID);
    this.connection.close();
    this.messageDataArr.length = 0;
  }

  private receiveSocketMessage(data: Uint8Array): void {
    if (this.header?.fps === 0) {
      this.receiveSocketMessageRunNow(data);
      return;
    }
    if (this.header && this.messageDataArr.length > QUEUE_LIMIT) this.messageDataArr.length = 0;
    this.messageDataArr.push(data);
  }

  private receiveSocketMessageRunNow(data: Uint8Array): void {
    this.nextPictureBuffer.append(data);
    if (this.cutPicture()) this.host.requestDecoding(this.scheduleDecoding, false);
  }

  /** The paced tick: takes messages until a picture is whole, and hands over at most one. */
  private receiveSocketMessageRunFPS(): void {
    let bCut = false;
    while (!bCut && !this.bStopped && this.header?.fps !== 0) {
      if (this.sendNextMessage && !this.takeMessage()) break;
      bCut = this.header !== undefined && this.cutPicture();
    }
    const { header } = this;
    if (bCut) this.host.requestDecoding(this.scheduleDecoding, true);

    if (!header) {
      this.scheduleTick(RETRY_MS);
    } else if (header.fps > 0) {
      this.scheduleTick(bCut ? this.pacer.nextWait(frameDelay(header.fps), Date.now()) : RETRY_MS);
    } else {
      // Ticking ends here. What queued up behind the header is part of the stream and must not be left out.
      for (const data of this.messageDataArr.splice(0)) this.receiveSocketMessageRunNow(data);
    }
  }

  /** False when none was waiting. */
  private takeMessage(): boolean {
    const data = this.messageDataArr.shift();
    if (!data) {
      this.pacer.idle();
      return false;
    }
    this.nextPictureBuffer.append(data);
    if (!this.header) this.readHeader(data);
    return true;
  }

  private readHeader(data: Uint8Array): void {
    this.header = decodeSocketHeader(data);
    if (!this.header) return;
    this.host.onHeader(this.header);
    this.decoder.initBuffers(this.header.width, this.header.height);
  }

  /** Deals with the next picture start code; true when that put a new chunk into `buffer`. */
  private cutPicture(): boolean {
    const ring = this.nextPictureBuffer;
    this.sendNextMessage = !ring.search();
    if (this.sendNextMessage) return false;
    if (ring.waitForIntraFrame) {
      ring.checkIntra();
      return false;
    }
    // A picture that found no moment to be shown is still the reference of the next.
    if (!this.currentPictureDecoded) this.decoder.decodePicture(this.buffer, DECODE_SKIP_OUTPUT);
    ring.cut(this.buffer);
    this.currentPictureDecoded = false;
    return true;
  }

  private readonly scheduleDecoding = (): void => {
    if (this.currentPictureDecoded) return;
    this.currentPictureDecoded = true;
    this.decoder.decodePicture(this.buffer);
  };

  private scheduleTick(wait: number): void {
    if (!this.bStopped) this.stID = setTimeout(() => this.receiveSocketMessageRunFPS(), wait);
  }
}
