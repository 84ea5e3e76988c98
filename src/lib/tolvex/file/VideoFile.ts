import { BitReader, NOT_FOUND } from '../decoder/BitReader';
import { PICTURE_TYPE_I, START_PICTURE } from '../decoder/constants';
import { hasPictureType, peekPictureType } from '../decoder/pictureType';

/** No more than this is set aside on the server's word alone. */
const MAX_RESERVATION = 256 * 1024 * 1024;

interface IntraFrame {
  frame: number;
  /** The bit position just behind the picture's start code. */
  index: number;
}

/** The bytes of a file, whole or still arriving, and where its pictures lie. */
export class VideoFile {
  buffer: BitReader;
  bComplete = true;
  /** The bit position of the last picture start code received: everything before it is whole. */
  lastFrameIndex = 0;
  frameCount = 0;
  intraFrames: IntraFrame[] = [];

  constructor(bytes: Uint8Array) {
    this.buffer = new BitReader(bytes);
  }

  static expecting(length: number): VideoFile {
    const file = new VideoFile(new Uint8Array(Math.min(Math.max(length, 0), MAX_RESERVATION)));
    file.buffer.writePos = 0;
    file.bComplete = false;
    return file;
  }

  append(piece: Uint8Array): void {
    const from = this.buffer.writePos;
    const end = from + piece.length;
    if (end > this.buffer.bytes.length) {
      const grown = new BitReader(new Uint8Array(end * 2));
      grown.bytes.set(this.buffer.bytes);
      grown.index = this.buffer.index;
      this.buffer = grown;
    }
    this.buffer.bytes.set(piece, from);
    this.buffer.writePos = end;
    this.lastFrameIndex = this.findLastPictureStartCode(Math.max(from - 3, 0));
  }

  /** Whether the header or picture whose start code has just been read has arrived in full. */
  get bUnitArrived(): boolean {
    return this.bComplete || this.buffer.index <= this.lastFrameIndex;
  }

  collectIntraFrames(): void {
    const scan = new BitReader(this.buffer.bytes.subarray(0, this.buffer.writePos));
    this.intraFrames = [];
    // A recording ends in a start code with no picture behind it.
    for (this.frameCount = 0; scan.findStartCode(START_PICTURE) !== NOT_FOUND && hasPictureType(scan); ) {
      const frame = this.frameCount++;
      if (peekPictureType(scan) === PICTURE_TYPE_I) this.intraFrames.push({ frame, index: scan.index });
    }
  }

  private findLastPictureStartCode(from: number): number {
    const { bytes, writePos } = this.buffer;
    for (let at = writePos - 4; at >= from; at--) {
      if (bytes[at + 2] === 1 && bytes[at] === 0 && bytes[at + 1] === 0 && bytes[at + 3] === START_PICTURE)
        return at * 8;
    }
    return this.lastFrameIndex;
  }
}
