import { GetSettings } from '../../common/settings';
import type { VideoKind } from '../../common/videoInfo';
import type { MakeEngine } from './engines/Engine';
import { type LineTest, TestPlaylist, TestStream } from './lineTest';

interface Kind {
  field: 'flvUrl' | 'hlsUrl';
  surface: 'video' | 'canvas';
  /** How long a stream may take to answer. */
  watchdogMs: number;
  /** A start that is under way is let settle before another address is tried. */
  bFinishesStart?: boolean;
  /** Where the device cannot play it, the player says so and tries no more. */
  bGivesUp?: boolean;
  Test: LineTest;
  /** An engine is fetched only by a player of its kind. */
  Load(): Promise<MakeEngine>;
}

const onCanvas = { field: 'flvUrl', surface: 'canvas', watchdogMs: 5000, bGivesUp: true, Test: TestStream } as const;

export const kinds: Record<VideoKind, Kind> = {
  Hls: {
    field: 'hlsUrl',
    surface: 'video',
    watchdogMs: 3000,
    Test: TestPlaylist,
    Load: async () => (await import('./engines/hls')).MakeHlsEngine,
  },
  HttpFlv: {
    field: 'flvUrl',
    surface: 'video',
    watchdogMs: 5000,
    bFinishesStart: true,
    bGivesUp: true,
    Test: TestStream,
    Load: async () => (await import('./engines/httpFlv')).MakeHttpFlvEngine,
  },
  V3: {
    ...onCanvas,
    async Load() {
      const { CanvasEngine } = await import('./engines/canvas/CanvasEngine');
      return (canvas, bMuted) => new CanvasEngine(canvas as HTMLCanvasElement, { bMuted, bClears: true });
    },
  },
  WF: {
    ...onCanvas,
    async Load() {
      const { CanvasEngine } = await import('./engines/canvas/CanvasEngine');
      const { wfDecrypt, wfStreamKey } = GetSettings();
      const Decrypt = (bytes: Uint8Array, position: number) => wfDecrypt(bytes, wfStreamKey, position);
      return (canvas, bMuted) => new CanvasEngine(canvas as HTMLCanvasElement, { bMuted, Decrypt });
    },
  },
};
