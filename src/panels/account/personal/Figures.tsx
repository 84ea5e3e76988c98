/*
 * Builds four labelled values and keeps them up to date: rank, time online, and the valid bets of
 * today and in total. Figure owns the markup of one value and its optional stars, and Figures
 * decides what each of the four shows. The owner places the element, calls Start each time it
 * comes into view and SetBets when the statistics arrive. Rank and login time are read from shared
 * stores at every redraw.
 */
import { Icon } from '../../../art/Icon';
import { format, PadLeft } from '../../../common/format';
import { Fill } from '../../../common/jsx';
import { Range } from '../../../common/numbers';
import { Text } from '../../../common/Text';
import { GetPersonalRank, personalRank } from '../../../core/personalRank';
import { gData } from '../../../store/gData';
import type { TextID } from '../../../texts/texts';

const HOUR = 3_600_000;

/** Above each bound one more star is lit. */
const starBounds = {
  todayBet: [10_000, 100_000, 500_000, 1_000_000],
  totalBet: [1_000_000, 10_000_000, 50_000_000, 100_000_000],
  hoursOnline: [1, 4, 8, 12],
};

export interface FigureIDs {
  rank: string;
  online: string;
  todayBet: string;
  totalBet: string;
}

/** A named value, graded by stars if it has bounds. */
class Figure {
  readonly element: HTMLElement;
  private readonly value: HTMLElement;
  private readonly stars = Range(1, 5).map(() => <Icon name="star" />);

  constructor(
    id: string,
    text: TextID,
    private readonly bounds?: readonly number[],
  ) {
    this.value = <b id={id}>–</b>;
    this.element = (
      <div>
        <Text id={text} class="dim" />
        {this.value}
        {bounds && (
          <span id={`${id}_star`} class="stars">
            {this.stars}
          </span>
        )}
      </div>
    );
  }

  /**
   * Writes the text and, if there are both a grade and bounds, lights one star plus one for each
   * bound that the grade exceeds. A bet today of 600,000 passes three of its four bounds, so four
   * stars light; exactly 500,000 passes two and lights three. Without a grade the stars stay as
   * they are.
   */
  Set(shown: string, graded?: number): void {
    Fill(this.value, shown);
    if (graded === undefined || !this.bounds) return;
    const count = 1 + this.bounds.filter((bound) => graded > bound).length;
    for (const [index, star] of this.stars.entries()) star.classList.toggle('on', index < count);
  }
}

/** Rank, time online and the two valid bets: in the panel, or in the docked menu. */
export class Figures {
  readonly element: HTMLElement;
  private readonly rank: Figure;
  private readonly online: Figure;
  private readonly todayBet: Figure;
  private readonly totalBet: Figure;
  private onlineTimeId = 0;

  constructor(ids: FigureIDs, bOnlineStars: boolean) {
    this.rank = new Figure(ids.rank, 6367);
    this.online = new Figure(ids.online, 180, bOnlineStars ? starBounds.hoursOnline : undefined);
    this.todayBet = new Figure(ids.todayBet, 181, starBounds.todayBet);
    this.totalBet = new Figure(ids.totalBet, 182, starBounds.totalBet);
    const figures = [this.rank, this.online, this.todayBet, this.totalBet];
    this.element = <div class="personal-figures">{figures.map(({ element }) => element)}</div>;
  }

  /** Shows the rank, and keeps the time running for as long as it is in view. */
  Start(): void {
    this.SetRank();
    // Bets placed since the login have moved it.
    void GetPersonalRank().then(() => this.SetRank());
    this.SetOnlineTime();
    // Start runs again on each opening, so the former interval has to go first, or two would tick.
    clearInterval(this.onlineTimeId);
    this.onlineTimeId = window.setInterval(() => {
      // offsetParent is null once the element or an ancestor is not displayed, so the timer ends
      // itself at its next tick and needs another Start.
      if (this.element.offsetParent) this.SetOnlineTime();
      else clearInterval(this.onlineTimeId);
    }, 1000);
  }

  /** NaN for a figure that the gateway did not give. */
  SetBets(today: number, total: number): void {
    for (const [figure, amount] of [
      [this.todayBet, today],
      [this.totalBet, total],
    ] as const) {
      if (Number.isFinite(amount)) figure.Set(format(amount, 2), amount);
      else figure.Set('0');
    }
  }

  private SetRank(): void {
    const { myRank } = personalRank;
    if (myRank === undefined) this.rank.Set('–');
    else this.rank.Set(myRank > 0 ? String(myRank) : '1000+');
  }

  private SetOnlineTime(): void {
    const { loginTime } = gData.myData;
    // A missing login time counts as nothing elapsed, and the lower limit keeps a login time ahead
    // of this clock from giving negative figures.
    const elapsed = loginTime ? Math.max(Date.now() - loginTime, 0) : 0;
    const hours = Math.floor(elapsed / HOUR);
    // Hours are not wrapped at 24. 3,725,000 ms gives 1, 62 % 60 = 2 and 3725 % 60 = 5, shown as
    // 01:02:05.
    const clock = [hours, Math.floor(elapsed / 60_000) % 60, Math.floor(elapsed / 1000) % 60];
    this.online.Set(clock.map((count) => PadLeft(count, 2)).join(':'), hours);
  }
}
