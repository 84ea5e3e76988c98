import { Post } from '../../common/frames';
import { Clamp } from '../../common/numbers';
import { OfferReload } from '../../common/release';
import type { VideoKind } from '../../common/videoInfo';
import type { PlayerReports, PostArguments, VideoPosition, VideoScaling } from '../../protocol/frameMessages';
import type { Engine } from './engines/Engine';
import { kinds } from './kinds';
import { TimeLine } from './lineTest';
import { Screen } from './Screen';
import { noAddresses, type StreamAddresses, type StreamPlayer } from './StreamPlayer';
import { MoveToHost, NeedsParameters, WithoutQuery } from './streamAddress';
import { After, Every } from './timers';

const SAME_ADDRESS_MS = 1000;
const RESTART_MS = 2000;
/** A picture that has stood still for so many seconds counts as a failure. */
const STALL_SECONDS = 5;

/** "waiting" is for the signed address; "failed" has a restart pending. */
type State = 'paused' | 'waiting' | 'starting' | 'playing' | 'failed';

interface Options {
  name: string;
  /** Where the player puts its elements, and what their ids begin with: the name, unless given. */
  parent: Element;
  idPrefix?: string;
  /** The window that hears the player's reports. */
  target?: Window;
  muted?: boolean;
}

/** The one state machine of every kind of player; the kind supplies the engine. */
export class Player implements StreamPlayer {
  readonly screen: Screen;
  private state: State = 'paused';
  private url = '';
  private startTime = 0;
  private volume = 0.5;
  /** Another address came while a start was under way. */
  private bShouldReStart = false;
  /** Since the picture last moved. */
  private failures = 0;
  /** Aborting it closes the stream and ends every timer of the present state. */
  private attempt = new AbortController();
  private engine?: Engine;
  private bOfferedReload = false;
  private preparing?: Promise<Engine>;

  constructor(
    private readonly kind: VideoKind,
    private readonly options: Options,
  ) {
    this.screen = new Screen(options.parent, options.idPrefix ?? options.name, kind);
  }

  get video(): HTMLElement {
    return this.screen.video;
  }

  /** Fetches the engine. A start does so itself; an owner that sees one coming can save it the wait. */
  Prepare(): Promise<Engine> {
    this.preparing ??= kinds[this.kind].Load().then(
      (MakeEngine) => {
        this.engine = MakeEngine(this.video, this.options.muted ?? false);
        this.SetVolume(this.volume);
        return this.engine;
      },
      (error) => {
        this.preparing = undefined;
        // Offered once only: the player tries the other lines next, and they fail alike.
        if (!this.bOfferedReload) OfferReload(error);
        this.bOfferedReload = true;
        throw error;
      },
    );
    return this.preparing;
  }

  Start(addresses?: StreamAddresses): void {
    const { field, bFinishesStart } = kinds[this.kind];
    const url = addresses?.[field] ?? this.url;
    const bJustStarted = Date.now() - this.startTime < SAME_ADDRESS_MS;
    if (url !== '' && bJustStarted && (url === this.url || url === WithoutQuery(this.url))) return;

    const bChanged = url !== this.url;
    this.url = url;
    if (url === '') this.Pause();
    else if (NeedsParameters(url)) {
      this.Enter('waiting');
      const content = addresses ?? { ...noAddresses, [field]: url };
      this.Report('VideoPlayerNeedParameter', { url, type: '_player_Start', content });
    } else if (bFinishesStart && this.state === 'starting' && this.engine) this.bShouldReStart ||= bChanged;
    else this.Open();
  }

  /** The owner's answer to a request for parameters. One that comes after the player has moved on is dropped. */
  TakeAnswer(addresses: StreamAddresses): void {
    if (this.state === 'waiting' && addresses[kinds[this.kind].field].startsWith(this.url)) this.Start(addresses);
  }

  Stop(): void {
    this.url = '';
    this.Pause();
  }

  Pause(): void {
    this.failures = 0;
    this.Enter('paused');
  }

  Resume(): void {
    this.Start();
  }

  /** Lines may each have a path of their own, so the stream of `previous` is replaced whole. */
  UpdateHost(addresses: StreamAddresses, previous = noAddresses): void {
    const { field } = kinds[this.kind];
    const present = WithoutQuery(this.url);
    const bWhole = present === WithoutQuery(previous[field]);
    const url = bWhole ? addresses[field] : MoveToHost(present, addresses[field]);
    if (url === '' || this.state === 'paused') return;
    // When line after line fails, or the only one does, the next try waits for the restart: no server is hammered.
    if (this.state === 'failed' && (this.failures > 1 || WithoutQuery(url) === present)) this.url = url;
    else this.Start({ ...addresses, [field]: url });
  }

  SetVolume(value: number): void {
    if (typeof value !== 'number' || Number.isNaN(value)) return;
    this.volume = Clamp(value, 0, 1);
    this.engine?.SetVolume(this.options.muted ? 0 : this.volume);
  }

  Position(position: VideoPosition): void {
    this.screen.Place(position);
  }

  Scaling(scaling: VideoScaling): void {
    this.screen.Place(undefined, scaling);
  }

  /** Besides the report, gives the delay in ms, or -1. */
  async CheckConnectionStatus(addresses: StreamAddresses): Promise<number> {
    const { Test, field } = kinds[this.kind];
    const result = await TimeLine(Test, addresses[field]);
    if (result) this.Report('CheckConnectionStatusDone', { name: this.options.name, ...result });
    return result?.delayTime ?? -1;
  }

  private Report(...message: PostArguments<PlayerReports>): void {
    Post<PlayerReports>(this.options.target ?? window, ...message);
  }

  /** Ends whatever the player was doing. */
  private Enter(state: Exclude<State, 'playing'>): AbortSignal {
    this.attempt.abort();
    this.attempt = new AbortController();
    this.state = state;
    this.startTime = state === 'starting' ? Date.now() : 0;
    this.bShouldReStart = false;
    this.screen.Show(state === 'paused' ? 'idle' : 'loading');
    return this.attempt.signal;
  }

  private Open(): void {
    const signal = this.Enter('starting');
    const Fail = (error: unknown) => signal.aborted || this.OnError(error);
    this.Prepare()
      .then((engine) => signal.aborted || this.Run(engine, signal))
      .catch(Fail);
  }

  private Run(engine: Engine, signal: AbortSignal): void {
    const { watchdogMs, bGivesUp } = kinds[this.kind];
    let bAnswered = false;
    const OnAnswer = () => {
      if (!bAnswered) this.WatchProgress(engine, signal);
      bAnswered = true;
    };
    const OnPlaying = () => {
      if (signal.aborted || this.state !== 'starting') return;
      if (this.bShouldReStart) return this.Open();
      OnAnswer();
      this.state = 'playing';
      this.screen.Show('playing');
      this.Report('VideoStartPlaying', { name: this.options.name });
    };
    const OnError = (details?: unknown) => signal.aborted || this.OnError(details);

    After(watchdogMs, () => bAnswered || OnError(), signal);
    if (engine.bSupported) engine.Start(this.url, { OnAnswer, OnPlaying, OnError }, signal);
    else {
      if (bGivesUp) this.Pause();
      this.screen.Show('unsupported');
    }
  }

  private WatchProgress(engine: Engine, signal: AbortSignal): void {
    let { progress } = engine;
    let stillSeconds = 0;
    const Check = () => {
      // A browser may stop a hidden page's picture.
      stillSeconds = engine.progress === progress && !document.hidden ? stillSeconds + 1 : 0;
      progress = engine.progress;
      if (stillSeconds === 0) this.failures = 0;
      else if (stillSeconds >= STALL_SECONDS) this.OnError('The stream has stalled');
    };
    Every(1000, Check, signal);
  }

  private OnError(details?: unknown): void {
    if (details) console.log(details);
    if (this.bShouldReStart) {
      this.Open();
      return;
    }
    this.failures++;
    After(RESTART_MS, () => this.Start(), this.Enter('failed'));
    this.Report('VideoUnableToConnect', { name: this.options.name });
  }
}
