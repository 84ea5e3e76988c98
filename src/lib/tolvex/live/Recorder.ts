import type { BitReader } from '../decoder/BitReader';
import { PICTURE_TYPE_I } from '../decoder/constants';

/** Collects the chunks of a live stream, from an intra picture on, into an MPEG-1 file. */
export class Recorder {
  isRecording = false;
  recordedSize = 0;
  private recorderWaitForIntraFrame = false;
  private didStartRecordingCallback?: () => void;
  private recordBuffers: Uint8Array<ArrayBuffer>[] = [];

  get recordedFrames(): number {
    return this.recordBuffers.length;
  }

  start(callback: () => void): void {
    this.discardRecordBuffers();
    this.isRecording = this.recorderWaitForIntraFrame = true;
    this.didStartRecordingCallback = callback;
    this.recordedSize = 0;
  }

  recordFrameFromCurrentBuffer(buffer: BitReader, pictureCodingType: number): void {
    const bFirst = this.recorderWaitForIntraFrame;
    if (!this.isRecording || (bFirst && pictureCodingType !== PICTURE_TYPE_I)) return;
    this.recorderWaitForIntraFrame = false;
    this.recordBuffers.push(buffer.bytes.slice(0, buffer.writePos));
    this.recordedSize += buffer.writePos;
    if (bFirst) this.didStartRecordingCallback?.();
  }

  /** The size is asked for only now: a recording can start before the stream has announced it. */
  stop(width: number, height: number): Blob {
    const pieces = this.isRecording ? [fileHeader(width, height), ...this.recordBuffers] : [];
    this.discardRecordBuffers();
    this.isRecording = false;
    return new Blob(pieces, { type: 'video/mpeg' });
  }

  discardRecordBuffers(): void {
    this.recordBuffers = [];
  }
}

function fileHeader(width: number, height: number): Uint8Array<ArrayBuffer> {
  const size = [width >> 4, ((width & 15) << 4) | (height >> 8), height & 255];
  // Square pixels, 25 pictures a second, variable bit rate, default matrices.
  const sequence = [0, 0, 1, 0xb3, ...size, 0x13, 0xff, 0xff, 0xe1, 0x58];
  const group = [0, 0, 1, 0xb8, 0, 0x08, 0, 0];
  // Each chunk ends with the start code of the next; the first needs its own.
  const picture = [0, 0, 1, 0];
  return new Uint8Array([...sequence, ...group, ...picture]);
}
