/*
 * Builds the nested list of games, tables and areas as one member sees it, for the login reply and
 * for the table list. The limits and the bets are that member's own, and `memberArr` stays empty
 * at tables where the member has no ticket.
 */
import { LOBBY } from '../../src/protocol/gameID';
import type { Casino } from '../casino';
import { GameData } from '../engine/limits';
import type { Rules } from '../engine/rules';
import type { Data } from '../hub';
import type { Member } from '../member';

/** `gameArr`: the given games with all their tables, and the lobby's own entry. */
export function Snapshot(casino: Casino, member: Member, games: readonly Rules[]): Data[] {
  // A game's `onlinePeople` adds up the player lists of its tables without looking for repeats.
  const entries = games.map((rules) => ({
    ...GameData(rules, member),
    onlinePeople: casino.TablesOf(rules.game.id).flatMap((table) => table.Players()).length,
    groupArr: casino.TablesOf(rules.game.id).map((table) => ({
      ...table.FullData(),
      areaArr: [
        {
          ...table.areaIDs,
          memberArr: table.sheet.tickets.has(member) ? [table.BetsData(member)] : [],
          seatArr: table.seats?.Roster() ?? [],
        },
      ],
    })),
  }));
  return [{ gameID: LOBBY, onlinePeople: casino.OnlinePeople(), groupArr: [] }, ...entries];
}
