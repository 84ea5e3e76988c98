/*
 * Takes bets and dealer tips from a socket. A bet passes from the request to its table, through
 * the check of its chips, to the table's own Bet, which can still refuse it. The sender hears the
 * result first; the new totals and balance follow only when the bet was taken.
 */
import type { Game } from '../../src/games/types';
import { Protocol } from '../../src/protocol/protocol';
import { IsRecord } from '../../src/protocol/shape';
import { Amount, ReadCents } from '../cents';
import type { Chip } from '../engine/betSheet';
import type { Table } from '../engine/table';
import { Append } from '../ledger';
import { MessageID } from '../messageID';
import type { Handlers, MemberRequest } from './handler';

/** The chips of a `betArr`, or nothing when any entry is unsound. */
function ReadChips(game: Game, betArr: unknown): Chip[] | undefined {
  if (!Array.isArray(betArr) || betArr.length === 0) return undefined;
  // Unsound entries are dropped here and missed in the count below. Three entries with one unknown
  // area leave two chips, 2 is not 3, and the whole bet is refused instead of being placed in
  // part.
  const chips = betArr.filter(IsRecord).flatMap(({ betArea, addBetMoney }) => {
    const area = typeof betArea === 'number' ? game.areaByID.get(betArea) : undefined;
    const cents = ReadCents(addBetMoney);
    return area && cents ? [{ area, cents }] : [];
  });
  return chips.length === betArr.length ? chips : undefined;
}

/** A quick bet names its table. A room's bet names none, and must name the round that is running. */
const IsQuickBet = ({ data }: MemberRequest) => data.groupID !== undefined;

/**
 * Returns the number of the refusal message, or undefined when the bet was taken.
 */
function TakeBet(request: MemberRequest, table: Table): number | undefined {
  const { member, data } = request;
  const { gameNo, gameNoRound } = table.round;
  // Both numbers must match, so a room's bet that arrives after its round has ended is not placed
  // on the next one.
  const bThisRound = IsQuickBet(request) || (data.gameNo === gameNo && data.gameNoRound === gameNoRound);
  const chips = ReadChips(table.rules.game, data.betArr);
  return chips && bThisRound ? table.Bet(member, chips, data.commission === 1 ? 1 : 0) : MessageID.BetFailed;
}

export const betHandlers: Handlers = {
  [Protocol.PlaceBet](request) {
    const { casino, connection, member, data } = request;
    // A quick bet is looked up by the ids in its data, a room's bet by the place its connection
    // holds.
    const table = casino.FindTable(IsQuickBet(request) ? data : connection.place);
    const refusal = table ? TakeBet(request, table) : MessageID.BetFailed;
    const ids = table?.ids ?? { gameID: connection.gameID };
    // The serial number goes back unchanged, on a refusal too, so the client can tell which bet is
    // answered.
    connection.Send(Protocol.PlaceBet, { bOk: refusal ? 0 : 1, ...ids, betSerialNumber: data.betSerialNumber });
    // After a refusal too, so that the client hears what stands.
    table?.PublishBets(member);
    if (refusal) return connection.Tell(refusal);
    table?.PublishTotals();
    casino.hub.SendBalance(member);
    // Comes last, so the bet, totals and balance have been sent before the seats move the round
    // on. Tables without seats skip it.
    table?.seats?.Proceed();
  },

  [Protocol.DealerTip]({ casino, connection, member, data }) {
    const table = casino.FindTable(connection.place);
    const cents = ReadCents(data.tipMoney);
    // A missing, zero or unaffordable tip falls through to the refusal. Both sides of the
    // comparison are in cents; the ledger and the messages get the converted amount.
    if (table && cents && cents <= member.available) {
      const { memberID, userName } = member;
      const { dealerID, dealerName } = table.dealer;
      const amount = Amount(cents);
      member.Move('tip', -cents);
      Append(member.ledger.tips, { time: casino.clock.Now(), ...table.ids, dealerID, amount });
      table.Publish(Protocol.DealerTip, { bOk: 1, memberID, userName, tipMoney: amount });
      casino.hub.Notice(table, 'Tip', [memberID, userName, dealerID, dealerName, amount]);
    } else {
      // The table's ids, when there is one, override the connection's game; without a table the
      // spread adds nothing.
      connection.Send(Protocol.DealerTip, { bOk: 0, gameID: connection.gameID, ...table?.ids });
    }
    // After a refusal too: the room has lowered its balance in advance.
    casino.hub.SendBalance(member);
  },
};
