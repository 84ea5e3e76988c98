/*
 * Handles joining, leaving and listing tables and the choice of limits. `connection.place` is the
 * shared state: a join sets it, `LeaveTable` clears it, and the other handlers find the table
 * through it. A join first leaves the earlier table, then sends the reply and a picture of the
 * round in progress, and last tries for a seat.
 */
import { CHAT } from '../../src/protocol/gameID';
import { Protocol } from '../../src/protocol/protocol';
import type { Casino } from '../casino';
import { GameData } from '../engine/limits';
import type { Table } from '../engine/table';
import type { Connection } from '../hub';
import { MessageID } from '../messageID';
import { allRules } from '../rules/allRules';
import type { Handlers } from './handler';
import { ChooseLimits, LimitChoiceOf } from './limitChoice';
import { Snapshot } from './snapshot';

/** The level of `reservedTable` at which strangers may not even watch. */
const CLOSED_TO_STRANGERS = 2;

/** Bets stay on the table and are settled in the member's absence. Who joins `next` again keeps their seats. */
export function LeaveTable(casino: Casino, connection: Connection, next?: Table): void {
  // A chat connection only has its place cleared. The table is looked up first, because the place
  // is what finds it.
  const table = connection.gameID === CHAT ? undefined : casino.FindTable(connection.place);
  connection.place = undefined;
  if (!table || !connection.member) return;
  // A table without seats announces the departure. One with seats frees the abandoned ones, unless
  // the same table is being joined again.
  if (!table.seats) table.Publish(Protocol.LeaveSeat, table.SeatData(connection.member));
  else if (table !== next) table.seats.FreeAbandoned();
}

export const tableHandlers: Handlers = {
  [Protocol.GetTableList]({ casino, connection, member }) {
    connection.Send(Protocol.GetTableList, { gameArr: Snapshot(casino, member, allRules) });
  },

  [Protocol.JoinTable]({ casino, connection, member, data }) {
    const { gameID } = connection;
    const table = casino.FindTable({ gameID, groupID: Number(data.groupID) });
    // This happens before the checks, so a refused join leaves the connection at no table.
    LeaveTable(casino, connection, table);
    if (!table || (table.reservedTable === CLOSED_TO_STRANGERS && !table.Admits(member))) {
      connection.Send(Protocol.JoinTable, { bOk: 0, gameID });
      connection.Tell(MessageID.JoinFailed);
      return;
    }

    // Stored before `GameData` is built, so the reply goes by the new choice.
    ChooseLimits(member, data.dtBetLimitSelectID);
    connection.place = table.ids;
    // One reading of `elapsed` serves both the stage and the countdown, so the two agree.
    const { ids, round, elapsed } = table;
    connection.Send(Protocol.JoinTable, {
      bOk: 1,
      ...GameData(table.rules, member),
      ...table.FullData(),
      ...table.areaIDs,
    });
    connection.Send(Protocol.TableInfo, table.InfoData());
    connection.Send(Protocol.TableStage, { ...ids, ...round.StageData(elapsed) });
    connection.Send(Protocol.BetCountdown, { ...ids, ...round.CountdownData(elapsed) });
    connection.Send(Protocol.TableBetTotals, { ...ids, dtNowBet: table.sheet.Totals() });
    connection.Send(Protocol.MemberBet, table.BetsData(member));
    for (const seat of table.Roster()) {
      // The newcomer's own seat is published, so that the others learn of it. The seats of others
      // go to the newcomer alone.
      if (seat.memberID === member.memberID) table.Publish(Protocol.TakeSeat, seat);
      else connection.Send(Protocol.TakeSeat, seat);
    }
    if (!table.seats) return;
    for (const other of table.sheet.tickets.keys()) {
      // The member's own bets have been sent above.
      if (other !== member) connection.Send(Protocol.MemberBet, table.BetsData(other));
    }
    // The result is not checked: a member who gets no seat has still joined.
    table.seats.Take(member, data.seatID);
  },

  [Protocol.LeaveTable]({ casino, connection }) {
    LeaveTable(casino, connection);
    connection.Send(Protocol.LeaveTable, { bOk: 1, gameID: connection.gameID });
  },

  [Protocol.SelectBetLimit]({ connection, member, data }) {
    ChooseLimits(member, data.dtBetLimitSelectID);
    // Undefined where the connection's game has no rules, as in the lobby. Spreading it adds
    // nothing, so the reply holds only the choices.
    const rules = allRules.find(({ game }) => game.id === connection.gameID);
    connection.Send(Protocol.SelectBetLimit, {
      bOk: 1,
      memberID: member.memberID,
      dtBetLimitSelectID: LimitChoiceOf(member),
      ...(rules && GameData(rules, member)),
    });
  },

  [Protocol.GetTableNews]({ casino, connection }) {
    const players = casino.FindTable(connection.place)?.Players() ?? [];
    // Highest balance first. The sort works on the new array from `map`, not on the table's own
    // list.
    const memberInfoArr = players.map((player) => player.Profile()).sort((a, b) => b.balance - a.balance);
    connection.Send(Protocol.GetTableNews, { ...connection.place, memberInfoArr });
  },
};
