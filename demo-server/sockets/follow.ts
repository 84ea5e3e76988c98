/*
 * Stores a member's follow lists and reports where followed members and dealers are. The status
 * requests bring their own ids and do not read the stored lists. Each answer is worked out afresh
 * from the tables and open connections.
 */
import { CHAT, LOBBY } from '../../src/protocol/gameID';
import { Protocol } from '../../src/protocol/protocol';
import { ListOf, number, text } from '../../src/protocol/shape';
import type { Casino } from '../casino';
import type { Handlers } from './handler';

const ids = ListOf(number);
const offline = { gameID: -1, groupID: -1, bConnected: false };

function MemberStatus(casino: Casino, memberID: number) {
  const member = casino.members.ByID(memberID);
  // An unknown id still gets an entry, so the reply has one for each id asked about, in the same
  // order.
  if (!member) return { memberID, headID: 1, ...offline };
  const table = casino.tables.find((candidate) => candidate.Players().includes(member));
  // A chat connection alone does not count as being online, while playing at a table does even
  // without a connection.
  const bConnected = table !== undefined || casino.hub.Of(member).some(({ gameID }) => gameID !== CHAT);
  // Someone connected but playing at no table is shown in the lobby.
  const whereabouts = bConnected ? { ...(table?.ids ?? { gameID: LOBBY, groupID: -1 }), bConnected } : offline;
  return { memberID, headID: member.headID, ...whereabouts };
}

function DealerStatus(casino: Casino, dealerID: number) {
  // A dealer counts as connected only while a table has them as its dealer.
  const table = casino.tables.find(({ dealer }) => dealer.dealerID === dealerID);
  return { dealerID, ...(table ? { ...table.ids, bConnected: true } : offline) };
}

// The replies name no game, so that the client passes them to every frame.
export const followHandlers: Handlers = {
  [Protocol.SetFollowMembers]({ connection, member, data }) {
    member.follow1 = text(data.follow1);
    connection.Send(Protocol.SetFollowMembers, { follow1: member.follow1 });
  },

  [Protocol.SetFollowDealers]({ connection, member, data }) {
    member.follow2 = text(data.follow2);
    connection.Send(Protocol.SetFollowDealers, { follow2: member.follow2 });
  },

  [Protocol.FollowMemberStatus]({ casino, connection, data }) {
    const followMemberArr = ids(data.memberIDArr).map((id) => MemberStatus(casino, id));
    connection.Send(Protocol.FollowMemberStatus, { followMemberArr });
  },

  [Protocol.FollowDealerStatus]({ casino, connection, data }) {
    const followDealerArr = ids(data.dealerIDArr).map((id) => DealerStatus(casino, id));
    connection.Send(Protocol.FollowDealerStatus, { followDealerArr });
  },
};
