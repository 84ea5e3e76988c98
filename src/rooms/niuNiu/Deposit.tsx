/*
 * Shows a pill with the deposit for the player's double bets. It watches the bet panel, and each
 * notice makes it add up the recorded doubles anew, so it keeps no running sum that could drift.
 */
import { format } from '../../common/format';
import { Exact, Sum } from '../../common/money';
import { Text } from '../../common/Text';
import { DEPOSIT_FACTOR, niuNiu } from '../../games/niuNiu';
import type { BetPanel } from '../../room/bet/BetPanel';
import type { RoomModule } from '../../room/RoomModule';
import { slots } from '../../room/slots';

/** What the recorded double bets may lose beyond their stakes. It is only shown: the server does the holding. */
export class Deposit implements RoomModule {
  private readonly figure = <b id="depositNum" />;
  private readonly element = (
    <div class="pill deposit" hidden>
      <Text id={6224} class="dim" />
      {this.figure}
    </div>
  );

  constructor(private readonly bet: BetPanel) {
    bet.Watch(() => this.Draw());
  }

  Init(): void {
    slots.labels.append(this.element);
  }

  private Draw(): void {
    // Only recorded bets count, and equal bets are left out.
    const doubles = niuNiu.areas.filter(({ bDouble }) => bDouble).map(({ id }) => this.bet.book.Recorded(id));
    const deposit = Exact(DEPOSIT_FACTOR * Sum(doubles));
    this.figure.textContent = format(deposit);
    // Without a recorded double the sum is 0 and the pill goes away.
    this.element.hidden = deposit === 0;
  }
}
