/*
 * Draws the summed stakes of one place on the board as chip stacks, and skips the work when
 * nothing has changed since the last call.
 */
import { ChipStack } from '../../art/Chip';
import type { Stake } from '../../betting/BetBook';
import { Fill } from '../../common/jsx';
import { Sum } from '../../common/money';
import { Layout } from '../layouts';

/** One place where the player's chips are drawn. An area may have several, and a place may stand for several areas. */
export class AreaView {
  private drawn = '';

  constructor(
    readonly areaIDs: readonly number[],
    readonly element: HTMLElement,
    private readonly stackBox: HTMLElement,
  ) {}

  Draw(stakes: readonly Stake[]): void {
    const amount = Sum(stakes.map((stake) => stake.amount));
    // The unconfirmed part is contained in `amount`. With 150 staked and 50 of it unconfirmed, a
    // split layout draws a pending 50 and a recorded 100; otherwise one pending stack of 150 shows
    // the last `chipsShow` chips.
    const added = Sum(stakes.map((stake) => stake.unconfirmed));
    const chips = stakes.flatMap((stake) => stake.chips);
    const state = `${amount} ${added} ${chips}`;
    if (state === this.drawn) return;
    this.drawn = state;
    this.element.classList.toggle('betstatus', amount > 0);
    const { bSplitsStake, chipsShow } = Layout();
    Fill(
      this.stackBox,
      bSplitsStake
        ? [
            added > 0 && <ChipStack amount={added} pending class="added" />,
            amount > added && <ChipStack amount={Sum([amount, -added])} class="recorded" />,
          ]
        : amount > 0 && <ChipStack amount={amount} pending={added > 0} chips={chips.slice(-chipsShow)} />,
    );
  }
}
