import { Icon, type IconName } from '../art/Icon';
import { PadLeft } from '../common/format';
import { Guard } from '../common/guard';
import { Effect, PlaySound, Speech } from '../common/sounds';
import { SetText, Text } from '../common/Text';
import { main } from '../frame/main';
import type { Handlers, ToFrame } from '../protocol/frameMessages';
import { Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { GroupRecord } from '../protocol/records';
import type { ServerHandlers } from '../protocol/serverMessage';
import { gData } from '../store/gData';
import type { TextID } from '../texts/texts';
import { Layout } from './layouts';
import { SetOn } from './marks';
import type { RoomModule } from './RoomModule';
import { slots } from './slots';
import { statusBar } from './statusBar';
import { thisRoom } from './thisRoom';

const LAST_SECONDS = 5;
const BETTING_LABEL = 50;

const Ring = (animation?: string) => (
  <circle id="countdown" cx="20" cy="20" r="18" pathLength="100" style={{ animation }} />
);

/** Why a countdown ended. 'left': the player left or joined a table. */
type CountdownEnd = 'timeUp' | 'dealt' | 'replaced' | 'left';

/** Every `Start` is followed by one `End`. The table's `betTimeCount` tells which of a round's countdowns it is. */
interface CountdownWatcher {
  Start?(group: GroupRecord): void;
  /** As each second is drawn, down to 0. */
  Second?(seconds: number): void;
  End?(why: CountdownEnd): void;
}

interface BetTimeOptions {
  /** Players decide during the deal too, so a countdown is announced, and resumed at a join, in any stage. */
  bEveryStage?: boolean;
  /** The words that open a countdown, where they are not always those of betting. */
  Notice?(): TextID | undefined;
}

/** The table's stage and its countdown. The stage also stands in the container's `data-stage`. */
export class BetTime implements RoomModule {
  /** A countdown is running. */
  bShowTime = false;
  private timeMillisecondEnd = 0;
  /** The second last drawn. */
  private saveNumber = -1;
  /** The start of betting is announced only after a countdown has been seen to end, so never on arrival. */
  private lastCountdown: 'none' | 'running' | 'ended' = 'none';

  private readonly watchers: CountdownWatcher[] = [];

  private ring = Ring();
  private readonly seconds = <b id="countdown-time" />;
  private readonly label = <span id="countdown-text" class="sr" />;
  private readonly countdown = (
    <div id="countdown-wrapper" class="stage-dial" role="timer">
      <svg viewBox="0 0 40 40" class="stage-ring" aria-hidden="true">
        <circle cx="20" cy="20" r="18" />
        {this.ring}
      </svg>
      {this.seconds}
      {this.label}
    </div>
  );
  private readonly dealing: HTMLElement;
  private readonly waiting = (
    <div id="waiting-wrapper" class="stage-dial">
      <Icon name="clock" />
      <Text id="room_waiting" class="sr" />
    </div>
  );
  private readonly cover = (
    <div id="cardRoadCover">
      <Text id={499} />
    </div>
  );

  readonly tableMessages: ServerHandlers = {
    [Protocol.TableStage]: () => this.SetStage(),
    [Protocol.BetCountdown]: () => this.SetBetTime(),
  };

  readonly frameMessages: Handlers<ToFrame> = { HideNow: () => this.End('left') };

  /** `icon` stands in the dial while the round is played out. */
  constructor(
    icon: IconName = 'cards',
    private readonly options: BetTimeOptions = {},
  ) {
    this.dealing = (
      <div id="opencard-wrapper" class="stage-dial">
        <Icon name={icon} />
        <Text id={54} class="sr" />
      </div>
    );
  }

  /** Unlike `bShowTime`, this goes by the clock, so it is right even while the page draws no frames. */
  get bRunning(): boolean {
    return this.bShowTime && this.timeMillisecondEnd > Date.now();
  }

  Watch(watcher: CountdownWatcher): void {
    this.watchers.push(watcher);
  }

  Init(): void {
    slots.timer.append(this.countdown, this.dealing, this.waiting);
    if (thisRoom.bRoadCover) slots.roads.append(this.cover);
  }

  Reset(): void {
    this.End('left');
    this.lastCountdown = 'none';
    this.SetStage();
    if (this.IsAsking()) this.SetBetTime();
  }

  SetStage(): void {
    const stage = gData.GetJoinedGroup()?.gameStage;
    if (stage === undefined) return;
    const bRepeated = main.container.dataset.stage === String(stage);
    main.container.dataset.stage = String(stage);
    SetOn(this.cover, stage === Stage.Shuffling);
    // A countdown keeps its dial until the cards come.
    const bDealt = stage === Stage.Dealing || stage === Stage.Result;
    if (this.bRunning && (!bDealt || (bRepeated && this.options.bEveryStage))) return;
    this.End(this.bRunning ? 'dealt' : 'timeUp');
    this.Show(bDealt ? this.dealing : this.waiting);
  }

  /** Starts a countdown of `length` ms that ends at the local time `end`. */
  SetTime(length: number, end: number, label: TextID): void {
    const group = gData.GetJoinedGroup();
    const left = end - Date.now();
    if (!group || group.gameStage === Stage.Shuffling) return;
    if (left <= 0) {
      // This countdown is over already. Its end also ends the one that still runs, at the next tick.
      this.timeMillisecondEnd = end;
      return;
    }
    this.End(this.bRunning ? 'replaced' : 'timeUp');
    this.bShowTime = true;
    this.timeMillisecondEnd = end;
    this.saveNumber = -1;
    SetText(this.label, label);
    this.DrawSeconds(Math.floor(left / 1000));
    for (const watcher of this.watchers) Guard(() => watcher.Start?.(group));
    if (left <= 1000) return;

    this.Show(this.countdown);
    const seconds = Math.round(length / 1000);
    const elapsed = Math.max(0, seconds - left / 1000);
    // A new element starts its animation afresh.
    const ring = Ring(`countdown ${seconds}s steps(360) -${elapsed.toFixed(2)}s 1 normal`);
    this.ring.replaceWith(ring);
    this.ring = ring;
  }

  TimerFunc(now: number): void {
    const seconds = Math.floor((this.timeMillisecondEnd - now) / 1000);
    if (!this.bShowTime || (seconds === this.saveNumber && seconds >= 0)) return;
    const bAsking = this.IsAsking();
    if (seconds < 0) {
      this.StopTime();
      if (bAsking && this.lastCountdown === 'running') Announce(Speech.BetsClosed, 652);
      this.lastCountdown = 'ended';
      return;
    }
    this.saveNumber = seconds;
    this.DrawSeconds(seconds);
    if (seconds <= LAST_SECONDS) PlaySound(seconds > 0 ? Effect.Tick : Effect.TimeUp);
    if (bAsking && this.lastCountdown === 'ended') Announce(Speech.BetsOpen, this.options.Notice?.() ?? 278);
    this.lastCountdown = 'running';
    for (const watcher of this.watchers) Guard(() => watcher.Second?.(seconds));
  }

  StopTime(): void {
    this.End('timeUp');
    this.SetStage();
  }

  private End(why: CountdownEnd): void {
    if (!this.bShowTime) return;
    this.bShowTime = false;
    for (const watcher of this.watchers) Guard(() => watcher.End?.(why));
  }

  /** The countdown asks for bets or decisions, and is not that of a squeeze. */
  private IsAsking(): boolean {
    return this.options.bEveryStage || gData.GetJoinedGroup()?.gameStage === Stage.Betting;
  }

  private SetBetTime(): void {
    const group = gData.GetJoinedGroup();
    if (group) this.SetTime(group.betMillisecond, group.betTimeMillisecondEnd, BETTING_LABEL);
  }

  private DrawSeconds(seconds: number): void {
    this.seconds.textContent = PadLeft(seconds, Layout().bPadSeconds ? 2 : 1);
    this.countdown.classList.toggle('red', seconds <= LAST_SECONDS);
  }

  private Show(dial: Element): void {
    for (const each of [this.countdown, this.dealing, this.waiting]) SetOn(each, each === dial);
  }
}

function Announce(soundID: string, notice: TextID): void {
  PlaySound(soundID);
  statusBar.ShowStatusBar(notice);
}
