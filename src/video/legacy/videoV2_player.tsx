/*
 * Builds a canvas and a loading picture, plays the WebSocket stream that the parent window names,
 * and posts what becomes of it to a target window. Init puts both elements on the page and starts
 * listening; start, resume and stop then go through Start, which first ends the earlier attempt
 * through Pause. Each attempt has its own AbortController, whose signal goes to both the engine
 * and the watchdog.
 */
import { Post } from '../../common/frames';
import type { PlayerReports, PostArguments } from '../../protocol/frameMessages';
import { CanvasEngine } from '../player/engines/canvas/CanvasEngine';
import { TestSocket, TimeLine } from '../player/lineTest';
import { GetOrientation } from '../player/Screen';
import { After } from '../player/timers';
import { ListenToParent, SetPercents } from './legacyPlayer';

const WATCHDOG_MS = 5000;
const LATE_MS = 24;
const DEFAULT_PORT = '443';
const fullSize = { position: 'absolute', width: '100%', height: '100%' };

type Reports = PlayerReports & { VideoDelayCount: { name: string; delayCount: number } };

function SocketAddress(wsUrl: string): string {
  const [, host = wsUrl, port = DEFAULT_PORT] = /^(.*):(\d[^:]*)$/.exec(wsUrl) ?? [];
  return `${host.includes('://') ? '' : 'wss://'}${host}:${port}`;
}

/** Plays a WebSocket stream inside a page's "container". It reports a failure, and leaves the restart to its owner. */
class VideoV2Player {
  /**
   * Field initialisers run from top to bottom: name and engine read query, and engine takes
   * canvas, so both must stay above them.
   */
  private readonly query = new URLSearchParams(location.search);
  private readonly name = this.query.get('name') || 'none';
  private readonly canvas = (
    <canvas id="videoCanvas" width="1280" height="720" style={fullSize} />
  ) as HTMLCanvasElement;
  private readonly loading = <img alt="" src="../images/bg/mybgp.jpg" style={{ ...fullSize, background: '#000' }} />;
  private readonly engine = new CanvasEngine(this.canvas, {
    bMuted: this.query.get('muted') === 'true',
    OnPicture: (late) => this.CountDelay(late),
  });
  private target = window.parent;
  private address = '';
  private delayCount = 0;
  private attempt?: AbortController;

  Init(target = window.parent): void {
    const { loading, name } = this;
    const box = document.getElementById('container');
    // The target only receives the reports; messages are still heard from the parent window alone.
    this.target = target;
    box?.append(this.canvas);
    document.body.append(loading);
    ListenToParent({
      VideoPlayerStart: ({ wsUrl }) => this.Start(wsUrl && SocketAddress(wsUrl)),
      VideoPlayerResume: () => this.Start(),
      VideoPlayerPause: () => this.Pause(),
      VideoPlayerStop: () => this.Start(''),
      VideoPlayerPosition({ xPercent: left, yPercent: top }) {
        SetPercents(loading, { left });
        SetPercents(box, { left, top });
      },
      VideoPlayerScaling({ width, height }) {
        for (const element of [loading, box]) SetPercents(element, { width, height });
      },
      CheckConnectionStatus: async ({ wsUrl = '' }) => {
        const result = await TimeLine(TestSocket, wsUrl);
        if (result) this.Report('CheckConnectionStatusDone', { name, ...result });
      },
    });
  }

  private Start(address = this.address): void {
    const { name } = this;
    this.address = address;
    this.Pause();
    if (address === '') return;
    const attempt = new AbortController();
    this.attempt = attempt;
    let bPlaying = false;
    const OnPlaying = () => {
      bPlaying = true;
      this.loading.hidden = true;
      this.Report('VideoStartPlaying', { name });
    };
    // Aborts its own attempt, not whichever is current, so a late failure cannot stop a stream
    // started since.
    const Fail = () => {
      attempt.abort();
      this.Report('VideoUnableToConnect', { name });
    };
    After(WATCHDOG_MS, () => bPlaying || Fail(), attempt.signal);
    this.engine.Start(address, { OnPlaying, OnError: Fail }, attempt.signal);
  }

  private Pause(): void {
    this.loading.hidden = GetOrientation() !== 90;
    this.attempt?.abort();
  }

  /** The owner hears of it when late pictures outnumber punctual ones by two. */
  private CountDelay(late: number): void {
    // The floor of 0 keeps a long punctual run from offsetting later delays. Pictures late by 30,
    // 10, 30 and 30 bring the count to 1, 0, 1 and 2, and the last one sends the report.
    this.delayCount = Math.max(0, this.delayCount + (late > LATE_MS ? 1 : -1));
    if (this.delayCount < 2) return;
    this.delayCount = 0;
    this.Report('VideoDelayCount', { name: this.name, delayCount: 0 });
  }

  private Report(...message: PostArguments<Reports>): void {
    Post<Reports>(this.target, ...message);
  }
}

export const videoV2_player = new VideoV2Player();
