import type { Planes } from '../decoder/geometry';
import type { StreamHeader } from '../live/header';
import { onAnimationFrame } from '../schedule';
import type { PageMessage, WorkerMessage } from './messages';

/** The page's directory. Query and fragment go first, as they may hold slashes too. */
const base_url = location.href
  .replace(/[?#].*/, '')
  .replace(/\\/g, '/')
  .replace(/\/[^/]*$/, '');

interface WorkerListener {
  onHeader(header: StreamHeader): void;
  draw(planes: Planes): void;
}

/** The page's end of a stream that a worker receives and decodes. */
export class WorkerStream {
  readonly worker: Worker;
  /** Calls off the picture that waits to be drawn, if one does. */
  private cancelFrame?: () => void;

  constructor(
    hostArr: readonly string[],
    port: number | string,
    private readonly listener: WorkerListener,
  ) {
    const script = `importScripts(${JSON.stringify(`${base_url}/../lib/tolvex/tolvex_wk.js`)});`;
    const address = URL.createObjectURL(new Blob([script], { type: 'text/javascript' }));
    this.worker = new Worker(address);
    this.worker.onmessage = ({ data }: MessageEvent<WorkerMessage>) => this.receive(data);
    this.worker.onerror = (error) => console.error('tolvex.worker error', error);
    this.worker.postMessage({ message: 'Init', hostArr, port } satisfies PageMessage);
  }

  stop(): void {
    this.worker.onmessage = null;
    this.worker.terminate();
    this.cancelFrame?.();
  }

  private receive({ message, data }: WorkerMessage): void {
    if (message === 'header') this.listener.onHeader(data);
    // While a picture waits, newer ones are dropped and not queued.
    else
      this.cancelFrame ??= onAnimationFrame(() => this.FrameGL({ Y: data.uint8Y, Cb: data.uint8Cb, Cr: data.uint8Cr }));
  }

  private FrameGL(planes: Planes): void {
    this.cancelFrame = undefined;
    this.listener.draw(planes);
  }
}
