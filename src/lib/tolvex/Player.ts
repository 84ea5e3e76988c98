import { Decoder } from './decoder/Decoder';
import { type Geometry, geometryOf } from './decoder/geometry';
import { type FileOptions, FilePlayback } from './file/FilePlayback';
import { DEFAULT_FPS, frameDelay, type StreamHeader } from './live/header';
import { LiveStream } from './live/LiveStream';
import { Recorder } from './live/Recorder';
import type { Output } from './output/Output';
import { Output2D } from './output/Output2D';
import { initWebGL } from './output/OutputGL';
import { onAnimationFrame } from './schedule';
import { WorkerStream } from './worker/WorkerStream';

interface PlayerOptions extends FileOptions {
  /** Without one the player makes its own, and leaves it to the page to insert. */
  canvas?: HTMLCanvasElement;
  /** Never use the GPU, and so never a worker. */
  forceCanvas2D?: boolean;
  /** A file's first picture has been shown. */
  onload?(player: Player): void;
  /** A picture has been drawn. Not called in worker mode. */
  ondecodeframe?(player: Player, canvas: HTMLCanvasElement): void;
  onfinished?(player: Player): void;
}

/**
 * Plays an MPEG-1 stream from one of the hosts over WebSocket, in a worker where the GPU can draw it, and plays
 * MPEG-1 files. With no hosts it plays files only. Pages know it as `tolvex`.
 */
export class Player {
  readonly canvas: HTMLCanvasElement;
  /** Runs once, when the canvas has taken the picture's size. */
  onInit?: () => void;
  fps = DEFAULT_FPS;
  private geometry?: Geometry;
  private readonly output: Output;
  private readonly decoder: Decoder;
  private readonly playback: FilePlayback;
  private readonly recorder = new Recorder();
  private readonly live?: LiveStream;
  private readonly workerStream?: WorkerStream;

  constructor(hostArr: readonly string[], port: number | string, opts?: PlayerOptions | null) {
    const options = { ...opts };
    this.canvas = options.canvas ?? document.createElement('canvas');
    const gpu = options.forceCanvas2D ? undefined : initWebGL(this.canvas);
    this.output = gpu ?? new Output2D(this.canvas);

    this.decoder = new Decoder({
      setUp: (geometry) => this.setUp(geometry),
      onDecoded: (buffer, type) => {
        if (buffer === this.live?.buffer) this.recorder.recordFrameFromCurrentBuffer(buffer, type);
      },
      renderFrame: (planes, geometry) => {
        this.output.renderFrame(planes, geometry);
        options.ondecodeframe?.(this, this.canvas);
      },
    });
    this.playback = new FilePlayback(this.decoder, options, {
      onProgress: (share) => {
        if (!this.geometry) this.output.updateLoader(share);
      },
      onLoad: () => options.onload?.(this),
      onFinished: () => {
        this.stop();
        options.onfinished?.(this);
      },
    });

    if (hostArr.length === 0) return;
    if (gpu && typeof Worker === 'function') {
      this.workerStream = new WorkerStream(hostArr, port, {
        onHeader: (header) => this.WorkerInitBuffers(header),
        draw: (planes) => this.geometry && gpu.renderFrame(planes, this.geometry),
      });
    } else {
      this.live = new LiveStream(hostArr, port, this.decoder, {
        onHeader: ({ fps }) => {
          this.fps = fps;
        },
        requestDecoding: onAnimationFrame,
      });
    }
  }

  get width(): number {
    return this.geometry?.width ?? 0;
  }

  get height(): number {
    return this.geometry?.height ?? 0;
  }

  /** The live stream's frame interval in milliseconds. */
  get delay(): number {
    return frameDelay(this.fps);
  }

  get worker(): Worker | undefined {
    return this.workerStream?.worker;
  }

  get playing(): boolean {
    return this.playback.playing;
  }

  get pictureRate(): number {
    return this.decoder.pictureRate;
  }

  get currentFrame(): number {
    return this.decoder.currentFrame;
  }

  get currentTime(): number {
    return this.decoder.currentTime;
  }

  get frameCount(): number {
    return this.playback.frameCount;
  }

  /** In seconds; 0 without the `seekable` option. */
  get duration(): number {
    return this.frameCount / this.pictureRate;
  }

  get benchAvgFrameTime(): number {
    return this.playback.clock.benchAvgFrameTime;
  }

  get isRecording(): boolean {
    return this.recorder.isRecording;
  }

  get recordedFrames(): number {
    return this.recorder.recordedFrames;
  }

  get recordedSize(): number {
    return this.recorder.recordedSize;
  }

  load(url: string): void {
    this.playback.load(url);
  }

  play(): void {
    this.playback.play();
  }

  pause(): void {
    this.playback.pause();
  }

  /** Rewinds a file, and ends a live stream for good. */
  stop(): void {
    this.playback.stop();
    this.live?.stop();
    this.workerStream?.stop();
  }

  /** Shows the file's next picture and returns the canvas, or nothing when there is no picture to show. */
  nextFrame(): HTMLCanvasElement | undefined {
    return this.playback.nextFrame() ? this.canvas : undefined;
  }

  seekToFrame(seekFrame: number, seekExact = false): boolean {
    return this.playback.seekToFrame(seekFrame, seekExact);
  }

  seekToTime(time: number, seekExact = false): void {
    this.seekToFrame(Math.trunc(time * this.pictureRate), seekExact);
  }

  /** Recording needs an open connection on the page, so it is never possible in worker mode. */
  canRecord(): boolean {
    return this.live?.connection.bOpen ?? false;
  }

  /** `callback` runs when the first picture, an intra picture, is taken. */
  startRecording(callback?: (player: Player) => void): void {
    if (this.canRecord()) this.recorder.start(() => callback?.(this));
  }

  stopRecording(): Blob {
    return this.recorder.stop(this.width, this.height);
  }

  discardRecordBuffers(): void {
    this.recorder.discardRecordBuffers();
  }

  private WorkerInitBuffers({ width, height, fps }: StreamHeader): void {
    this.fps = fps;
    this.setUp(geometryOf(width, height));
  }

  private setUp(geometry: Geometry): void {
    if (this.geometry) return;
    this.geometry = geometry;
    this.canvas.width = geometry.width;
    this.canvas.height = geometry.height;
    this.output.setUp(geometry);
    this.onInit?.();
  }
}
