import { Icon } from '../art/Icon';
import { Portrait } from '../art/Portrait';
import { Fill } from '../common/jsx';
import { Text } from '../common/Text';
import { seats } from '../games/blackJack';
import type { GroupRecord, SeatRecord } from '../protocol/records';

const SeatsOf = (group: GroupRecord) => group.dtArea[group.startAreaID]?.dtSeat;

function Seat(number: number, holder: SeatRecord | undefined): HTMLElement {
  return (
    <button type="button" class="cardroadList" data-index={number}>
      {holder ? (
        <Portrait headID={holder.headID} class="userImg" />
      ) : (
        <span class="userImg free">
          <Icon name="plus" />
        </span>
      )}
      <b class="seat">{number}</b>
      {holder ? (
        <span class="userName on ellipsis">{holder.userName}</span>
      ) : (
        <Text id="seat_take" class="enterBtn on" />
      )}
    </button>
  );
}

/** A blackjack table's seats as a player faces them. A click on one goes on to whatever holds the list. */
export class SeatList {
  readonly element: HTMLElement;
  private drawn = '';

  constructor(id: string) {
    this.element = <div id={id} class="seat-list" />;
  }

  Draw(group: GroupRecord): void {
    const dtSeat = SeatsOf(group) ?? {};
    // Buttons that are replaced for nothing would lose a press, and the focus.
    const holders = JSON.stringify(seats.map((seat) => [dtSeat[seat]?.headID, dtSeat[seat]?.userName]));
    if (holders === this.drawn) return;
    this.drawn = holders;
    Fill(this.element, seats.map((seat) => Seat(seat, dtSeat[seat])).reverse());
  }
}

/** The free seat that this very click fell on, if any. */
export function PickedSeat({ target }: Event, group: GroupRecord): number | null {
  const row = target instanceof Element ? target.closest<HTMLElement>('.seat-list > [data-index]') : null;
  const seat = Number(row?.dataset.index);
  return seat > 0 && !SeatsOf(group)?.[seat] ? seat : null;
}
