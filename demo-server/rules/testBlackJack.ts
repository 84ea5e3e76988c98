import { Stage } from '../../src/protocol/gameID';
import type { Table } from '../engine/table';
import { Cards } from './testCards';

/** The draws of a round in which seat 3 is dealt `hand`. The simulated players get 20 and stand, so `later` is not theirs. */
export function SeatThreeDraws(hand: string, dealerShows: string, later: string): number[] {
  const [first = '', second = ''] = hand.split(' ');
  return Cards('Kc', first, 'Kd Kh', dealerShows, 'Qd', second, 'Qh Qs', later);
}

/** Hurries a table on until it asks this seat, or all seats, for a decision. */
export function ToPrompt(table: Table, seatID: number): void {
  const IsAsked = () =>
    table.round.betTimeContent?.actionArr?.some((entry) => [seatID, -1].includes(entry.seatID ?? 0));
  while (!IsAsked()) {
    if (table.round.stage === Stage.Result) throw new Error(`The round ended without asking seat ${seatID}`);
    table.Step();
  }
}
