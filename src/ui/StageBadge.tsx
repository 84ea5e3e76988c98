/*
 * Turns a group's stage and the end of its betting time into a badge and a progress bar. All the
 * words are built once, and Draw picks between them by the class "on". Nothing here runs a timer:
 * the seconds are worked out from the clock at each Draw, so the countdown moves only as often as
 * the caller draws. The bar is kept up to date even if it is never placed.
 */
import { PadLeft } from '../common/format';
import { Clamp } from '../common/numbers';
import { TextClass } from '../common/Text';
import { Stage } from '../protocol/gameID';
import type { GroupRecord } from '../protocol/records';
import { Write } from '../roads/Figures';
import type { TextID } from '../texts/texts';

/**
 * Inclusive: the countdown turns red at 5, not at 6.
 */
const LAST_SECONDS = 5;

/** Whole seconds of betting left; 0 in every other stage. */
export const SecondsLeft = (group: GroupRecord, now = Date.now()): number =>
  group.gameStage === Stage.Betting ? Math.max(0, Math.trunc((group.betTimeMillisecondEnd - now) / 1000)) : 0;

export interface StageTexts {
  shuffling: TextID;
  dealing: TextID;
  /** Stands before the seconds. */
  betting?: TextID;
}

/** A table's stage: the countdown while bets are open, else a word. `timeBar` is for the caller to place, or not. */
export class StageBadge {
  readonly element: HTMLElement;
  readonly timeBar: HTMLElement;
  private readonly countdown: HTMLElement;
  private readonly change: HTMLElement;
  private readonly open: HTMLElement;
  private readonly bar: HTMLElement;

  /** The elements' ids begin with `id`. */
  constructor(
    id: string,
    { shuffling, dealing, betting }: StageTexts = { shuffling: 499, dealing: 54 },
    private readonly digits = 1,
  ) {
    this.countdown = <b id={`${id}_countdown`} class={['stage-countdown', betting && TextClass(betting)]} />;
    this.change = <span id={`${id}_change`} class={TextClass(shuffling)} />;
    this.open = <span id={`${id}_open`} class={TextClass(dealing)} />;
    this.element = (
      <span id={`${id}_status`} class="stage-badge">
        {[this.countdown, this.change, this.open]}
      </span>
    );
    this.bar = <i id={`${id}_timeBar`} />;
    this.timeBar = <div class="stage-bar">{this.bar}</div>;
  }

  Draw(group: GroupRecord): void {
    const { gameStage, betMillisecond } = group;
    const seconds = SecondsLeft(group);
    Write(this.countdown, PadLeft(seconds, this.digits));
    this.countdown.classList.toggle('on', gameStage === Stage.Betting);
    this.change.classList.toggle('on', gameStage === Stage.Shuffling);
    // The dealing word stays on through the result; a stage that none of these three lines names
    // shows no word at all.
    this.open.classList.toggle('on', gameStage === Stage.Dealing || gameStage === Stage.Result);
    // Outside betting the seconds are 0, so both elements carry "red" then too.
    for (const element of [this.countdown, this.bar]) element.classList.toggle('red', seconds <= LAST_SECONDS);
    // Seconds times 1000 over the betting time, times 100: with 10 seconds left of 20000 ms this
    // is 50. The check avoids dividing by zero, and the clamp holds the bar at full if more time
    // is left than the stated length.
    const percent = betMillisecond > 0 ? Clamp((seconds * 100_000) / betMillisecond, 0, 100) : 0;
    // The bar is shifted left by the share that is used up: 100 gives 0%, 50 gives -50%, and 0
    // moves it out by its whole width.
    this.bar.style.transform = `translateX(${percent - 100}%)`;
  }
}
