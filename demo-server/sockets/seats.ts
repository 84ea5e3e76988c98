/*
 * Passes seat requests to the table where the connection is. Having no table, or a table without
 * seats, counts as a refusal.
 */
import { Protocol } from '../../src/protocol/protocol';
import type { Handlers } from './handler';

/** The table hears of what is done. A refusal goes to the asker alone. */
export const seatHandlers: Handlers = {
  [Protocol.TakeSeat]({ casino, connection, member, data }) {
    const bSeated = casino.FindTable(connection.place)?.seats?.Take(member, data.seatID);
    if (!bSeated) connection.Send(Protocol.TakeSeat, { bOk: 0, gameID: connection.gameID });
  },

  [Protocol.SeatAction]({ casino, connection, member, data }) {
    const seats = casino.FindTable(connection.place)?.seats;
    // A truthy result of `Act` means refusal, the opposite of `Take`. `Proceed` runs only after an
    // accepted action.
    if (seats && !seats.Act(member, data.seatID, data.action)) seats.Proceed();
    else connection.Send(Protocol.SeatAction, { bOk: 0, gameID: connection.gameID, seatID: data.seatID });
  },
};
