/*
 * Turns the older messages from the parent window into calls on one CanvasEngine that plays FLV.
 * Init must run first: it finds the page's elements, builds the engine and starts listening.
 * Start, resume and stop all pass through Start, which ends the running attempt by way of Pause
 * before it begins another. The AbortController in attempt is what lets a later pause or error end
 * a running stream.
 */
import { Post } from '../../common/frames';
import { CanvasEngine } from '../player/engines/canvas/CanvasEngine';
import { type LineResult, TestStream, TimeLine } from '../player/lineTest';
import { IsHeldUpright, UPRIGHT_TOP } from '../player/Screen';
import { ListenToParent, SetPercents } from './legacyPlayer';

/** Plays FLV on a page's canvas "video", inside "container". It has no watchdog and reports only line tests. */
class VideoNodePlayer {
  private url = '';
  private attempt?: AbortController;
  private engine?: CanvasEngine;
  private loading: HTMLElement | null = null;

  Init(): void {
    const [box, canvas] = [document.getElementById('container'), document.getElementById('video')];
    this.loading = document.getElementById('videoLoading');
    if (canvas instanceof HTMLCanvasElement) this.engine = new CanvasEngine(canvas, { bMuted: false });
    ListenToParent({
      VideoPlayerStart: ({ flvUrl }) => this.Start(flvUrl),
      VideoPlayerResume: () => this.Start(),
      VideoPlayerPause: () => this.Pause(),
      VideoPlayerStop: () => this.Start(''),
      VideoPlayerPosition: ({ xPercent: left, yPercent: top }) => {
        // Held upright, the loading element ignores the asked position and takes a fixed top; only
        // the box follows the message.
        SetPercents(this.loading, IsHeldUpright() ? { left: 0, top: UPRIGHT_TOP } : { left, top });
        SetPercents(box, { left, top });
      },
      VideoPlayerScaling: ({ width, height }) => {
        SetPercents(this.loading, IsHeldUpright() ? { width: 100, height: 100 } : { width, height });
        SetPercents(box, { width, height });
      },
      async CheckConnectionStatus({ flvUrl = '' }) {
        const result = await TimeLine(TestStream, flvUrl);
        if (result) Post<{ CheckConnectionStatus: LineResult }>(window.parent, 'CheckConnectionStatus', result);
      },
    });
  }

  /**
   * A resume passes no url, so the default replays the last one; a stop passes an empty one, which
   * is stored, so a later resume plays nothing.
   */
  private Start(url = this.url): void {
    this.url = url;
    this.Pause();
    if (url === '') return;
    this.loading?.toggleAttribute('hidden', true);
    this.attempt = new AbortController();
    const OnError = (error: unknown) => {
      console.log('error', error);
      this.attempt?.abort();
    };
    this.engine?.Start(url, { OnPlaying: () => console.log('start'), OnError }, this.attempt.signal);
  }

  private Pause(): void {
    this.loading?.toggleAttribute('hidden', false);
    this.attempt?.abort();
  }
}

export const videoNode_player = new VideoNodePlayer();
