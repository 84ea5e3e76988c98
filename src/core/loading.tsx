import { Logo } from '../art/Logo';
import { WebAddress } from '../common/addresses';
import { PostToTop } from '../common/frames';
import { GetRandom, Range } from '../common/numbers';
import { GetSettings } from '../common/settings';
import { SetText, Text } from '../common/Text';
import type { TextID } from '../texts/texts';
import { SetShown } from '../ui/tapShield';
import { circleLoadDom, extendContainer } from './containers';
import { ReloadPage } from './hostApp';

/** The longest that the bar takes to run out: the frame behind it is ready and waits. */
const RUN_OUT_MS = 60;
/** How long the screen stays up without a word. */
const PATIENCE_MS = 60_000;

/** The loading screen and the small spinner. A frame's progress cannot be measured, so the bar is simulated. */
class Loading {
  OnClosed?: () => void;
  private readonly bar = <i id="loading_bar_image" />;
  private readonly figure = <span>0</span>;
  private readonly message = <p id="loadingMessage" class="sr" role="status" />;
  /** Why it takes so long, in place of the bar. */
  private readonly trouble = <p id="loading_trouble" role="alert" />;
  private readonly box = (
    <div id="loading-box">
      <Logo />
      <div class="loading-track">{this.bar}</div>
      <p id="loading_bar_text">
        <Text id="loading" /> {this.figure}%
      </p>
      {this.trouble}
      <button type="button" id="reload_btn" class="btn go" onClick={ReloadPage}>
        <Text id={1} />
      </button>
      {this.message}
    </div>
  );
  /** The simulation's steps still to come. */
  private steps: number[] = [];
  private showProcessCount = 0;
  private approach = 0;
  private circleTimeoutID = 0;
  private patience?: number;
  private bOffered = false;

  get bShow(): boolean {
    return this.box.classList.contains('on');
  }

  get bTroubled(): boolean {
    return this.box.classList.contains('troubled');
  }

  Init(): void {
    const { lineCheckUrl } = GetSettings();
    if (WebAddress(lineCheckUrl, location.href)) {
      const href = `${lineCheckUrl}?domain=${encodeURIComponent(location.origin + location.pathname)}`;
      this.box.append(
        <a class="check_line btn" href={href} target="_blank" rel="noopener">
          <Text id="check_line" />
        </a>,
      );
    }
    extendContainer.append(this.box);
  }

  SetMessage(message: string): void {
    this.message.textContent = message;
  }

  /** Says what is wrong until the next word, which may be that all is well. */
  SetTrouble(id?: TextID): void {
    SetText(this.trouble, id);
    this.box.classList.toggle('troubled', id !== undefined);
    this.box.classList.toggle('given_up', id === 'load_reload');
  }

  /** With `waitSeconds` the bar climbs to 99 in five uneven steps over that time, unless it is climbing already. */
  Show(waitSeconds = 0, message = ''): void {
    SetShown(this.box, true);
    this.HideCircleLoading();
    this.SetMessage(message);
    this.patience ??= window.setInterval(() => this.OnOverdue(), PATIENCE_MS);
    if (this.steps.length > 0) return;
    if (!waitSeconds) {
      this.SetProcessCount(99);
      return;
    }
    cancelAnimationFrame(this.approach);
    this.Draw(0);
    const weights = Range(1, 5).map(() => 1 + GetRandom(4));
    const weightAll = weights.reduce((sum, weight) => sum + weight);
    let done = 0;
    this.steps = weights.map((weight) => {
      const delay = (1000 * waitSeconds * done) / weightAll;
      done += weight;
      const target = Math.trunc((99 * done) / weightAll);
      return window.setTimeout(() => {
        this.steps.shift();
        this.SetProcessCount(target);
      }, delay);
    });
  }

  StopSimulation(): void {
    for (const timer of this.steps.splice(0)) clearTimeout(timer);
  }

  /** The wait is over, or another message has said why it never will be. */
  StopWaiting(): void {
    clearInterval(this.patience);
    if (this.bOffered) PostToTop('HideMessage', { yesString: 'ReloadPage' });
    this.patience = undefined;
    this.bOffered = false;
  }

  /** Runs the bar to 100 and closes the screen. */
  Hide(): void {
    this.HideCircleLoading();
    this.StopSimulation();
    this.StopWaiting();
    this.SetTrouble();
    this.SetProcessCount(100);
  }

  SetCircleLoading(durationMs = 0): void {
    clearTimeout(this.circleTimeoutID);
    SetShown(circleLoadDom, true);
    if (durationMs) this.circleTimeoutID = window.setTimeout(() => this.HideCircleLoading(), durationMs);
  }

  HideCircleLoading(): void {
    clearTimeout(this.circleTimeoutID);
    SetShown(circleLoadDom, false);
  }

  /**
   * A server may never answer the login, or have no table to join. The wait goes on behind the question. Where the
   * screen has said what is wrong, a reload would not mend it.
   */
  private OnOverdue(): void {
    if (this.bTroubled) return;
    this.bOffered = true;
    PostToTop('ShowConfirm', { data: { msgID: 'text_load_reload' }, yesString: 'ReloadPage' });
  }

  private SetProcessCount(target: number): void {
    const step = (target - this.showProcessCount) / (target < 100 ? 160 : 16);
    const deadline = target < 100 ? Number.POSITIVE_INFINITY : performance.now() + RUN_OUT_MS;
    const Advance = () => {
      const bReached = Math.round(this.showProcessCount + step) >= target || performance.now() >= deadline;
      this.Draw(bReached ? target : this.showProcessCount + step);
      if (!bReached) this.approach = requestAnimationFrame(Advance);
      else if (target >= 100 && this.bShow) {
        SetShown(this.box, false);
        this.OnClosed?.();
      }
    };
    cancelAnimationFrame(this.approach);
    this.approach = requestAnimationFrame(Advance);
  }

  private Draw(percent: number): void {
    this.showProcessCount = percent;
    this.bar.style.transform = `scaleX(${percent / 100})`;
    const figure = String(Math.round(percent));
    if (figure !== this.figure.textContent) this.figure.textContent = figure;
  }
}

export const loading = new Loading();
