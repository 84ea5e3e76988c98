import { NOT_FOUND } from '../decoder/BitReader';
import { DEFAULT_PICTURE_RATE, START_CODE_BITS, START_PICTURE, START_SEQUENCE } from '../decoder/constants';
import { DECODE_SKIP_OUTPUT, type Decoder } from '../decoder/Decoder';
import { hasPictureType } from '../decoder/pictureType';
import { canDownloadInPieces, downloadInPieces, downloadWhole } from './download';
import { FrameClock } from './FrameClock';
import { VideoFile } from './VideoFile';

/** What a streamed load needs before playback starts. */
const PROGRESSIVE_MIN_SIZE = 128 * 1024;

export interface FileOptions {
  /** Start playing while the file still loads. On unless false. */
  progressive?: boolean;
  /** Decode back to back and print the mean time. */
  benchmark?: boolean;
  autoplay?: boolean;
  loop?: boolean;
  /** Index the file, which seeking, `frameCount` and `duration` need. */
  seekable?: boolean;
}

interface FileListener {
  onProgress(share: number): void;
  onLoad(): void;
  onFinished(): void;
}

/** Loads an MPEG-1 file and plays it. */
export class FilePlayback {
  playing = false;
  readonly clock: FrameClock;
  /** Stays set while a streamed load starves, so that the next piece resumes it. */
  private wantsToPlay: boolean;
  private file?: VideoFile;
  /** The bit position just behind the first sequence start code; none until the file can be played. */
  private firstSequenceHeader?: number;
  private download?: AbortController;

  constructor(
    private readonly decoder: Decoder,
    private readonly options: FileOptions,
    private readonly listener: FileListener,
  ) {
    this.wantsToPlay = Boolean(options.autoplay);
    this.clock = new FrameClock(Boolean(options.benchmark), () => this.nextFrame());
  }

  get frameCount(): number {
    return this.file?.frameCount ?? 0;
  }

  load(url: string): void {
    this.download?.abort();
    this.download = new AbortController();
    this.file = this.firstSequenceHeader = undefined;
    const { signal } = this.download;
    if (this.options.progressive !== false && canDownloadInPieces()) {
      downloadInPieces(url, signal, {
        begin: (length) => {
          this.file = VideoFile.expecting(length);
        },
        receive: (piece) => this.receivePiece(piece),
        end: () => this.finishLoading(),
      });
    } else {
      downloadWhole(url, signal, this.listener.onProgress, (bytes) => this.loadCallback(bytes));
    }
  }

  play(): void {
    if (this.playing) return;
    this.playing = this.wantsToPlay = true;
    this.clock.restart();
    this.scheduleNextFrame();
  }

  pause(): void {
    this.playing = this.wantsToPlay = false;
  }

  stop(): void {
    this.pause();
    this.decoder.currentFrame = -1;
    // Before the header, not behind it: a later header may have changed the matrices.
    if (this.file && this.firstSequenceHeader) this.file.buffer.index = this.firstSequenceHeader - START_CODE_BITS;
  }

  /** Decodes and shows the next picture; false when there is none, yet or any more. */
  nextFrame(): boolean {
    const { file, decoder } = this;
    if (!file || !this.firstSequenceHeader) return false;
    const { buffer } = file;
    const frameStart = performance.now();
    for (;;) {
      const code = buffer.findNextMPEGStartCode();
      if (code === NOT_FOUND && file.bComplete) {
        this.finishPlaying();
        return false;
      }
      if (code === NOT_FOUND || !file.bUnitArrived) {
        // Starved. The start code must be found again when more has come.
        if (code !== NOT_FOUND) buffer.rewind(START_CODE_BITS);
        this.playing = false;
        return false;
      }
      if (code === START_SEQUENCE) decoder.decodeSequenceHeader(buffer);
      else if (code === START_PICTURE && hasPictureType(buffer)) break;
    }
    if (this.playing) this.scheduleNextFrame();
    decoder.decodePicture(buffer);
    this.clock.benchDecodeTimes += performance.now() - frameStart;
    return true;
  }

  /** Shows the last intra picture at or before `seekFrame`, or with `seekExact` that very picture. */
  seekToFrame(seekFrame: number, seekExact: boolean): boolean {
    const { file, decoder } = this;
    if (!file || !this.firstSequenceHeader || seekFrame >= file.frameCount) return false;
    const target = file.intraFrames.filter(({ frame }) => frame <= seekFrame).pop();
    if (!target) return false;
    file.buffer.index = target.index;
    decoder.currentFrame = target.frame - 1;
    for (let frame = target.frame + 1; seekExact && frame <= seekFrame; frame++) {
      decoder.decodePicture(file.buffer, DECODE_SKIP_OUTPUT);
      file.buffer.findStartCode(START_PICTURE);
    }
    decoder.decodePicture(file.buffer);
    return true;
  }

  private loadCallback(bytes: Uint8Array): void {
    this.file = new VideoFile(bytes);
    this.finishLoading();
  }

  private receivePiece(piece: Uint8Array): void {
    const { file } = this;
    if (!file) return;
    file.append(piece);
    if (this.firstSequenceHeader || file.buffer.writePos >= PROGRESSIVE_MIN_SIZE) this.startOrResume(file);
    else this.listener.onProgress(file.buffer.writePos / PROGRESSIVE_MIN_SIZE);
  }

  private finishLoading(): void {
    const { file } = this;
    if (!file) return;
    file.bComplete = true;
    if (this.options.seekable) file.collectIntraFrames();
    this.startOrResume(file);
  }

  private startOrResume(file: VideoFile): void {
    if (this.firstSequenceHeader) {
      if (this.wantsToPlay) this.play();
    } else if (this.readFirstSequenceHeader(file)) {
      this.decoder.currentFrame = -1;
      this.nextFrame();
      if (this.options.autoplay) this.play();
      this.listener.onLoad();
    }
  }

  /** False until a usable header and the whole picture behind it have come. */
  private readFirstSequenceHeader(file: VideoFile): boolean {
    const { buffer } = file;
    buffer.index = 0;
    while (buffer.findStartCode(START_SEQUENCE) !== NOT_FOUND) {
      const header = buffer.index;
      if (buffer.findStartCode(START_PICTURE) === NOT_FOUND || !file.bUnitArrived) return false;
      buffer.index = header;
      this.decoder.decodeSequenceHeader(buffer);
      if (this.decoder.sequenceStarted) {
        this.firstSequenceHeader = header;
        return true;
      }
    }
    return false;
  }

  private finishPlaying(): void {
    this.stop();
    this.listener.onFinished();
    if (this.options.loop) this.play();
  }

  private scheduleNextFrame(): void {
    this.clock.scheduleNextFrame(this.decoder.pictureRate || DEFAULT_PICTURE_RATE);
  }
}
