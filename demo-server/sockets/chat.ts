/*
 * Lets a chat connection join one room and post lines to it. Joining stores the room as the
 * connection's place, and posting reads it from there, so a line sent before joining is dropped
 * without a reply.
 */
import { CHAT, LOBBY } from '../../src/protocol/gameID';
import { Protocol } from '../../src/protocol/protocol';
import { text } from '../../src/protocol/shape';
import type { Handlers } from './handler';

const MAX_LENGTH = 150;
const playerTypes = ['Example', 'Emoji', 'TextMessage'];
/** The room of the multi-table page, which belongs to no table. */
const lobbyRoom = { gameID: LOBBY, groupID: -1 };

export const chatHandlers: Handlers = {
  [Protocol.JoinChatRoom]({ casino, connection, data }) {
    // Elsewhere `place` is the table that bets go to, so only chat connections may have it set
    // here.
    if (connection.gameID !== CHAT) return;
    const place = data.gameID === LOBBY ? lobbyRoom : casino.FindTable(data)?.ids;
    // An unknown table clears the place, which also takes the client out of its former room.
    connection.place = place;
    if (place) connection.Send(Protocol.ChatMessageBatch, { messageBoxArr: casino.hub.ChatHistory(place) });
  },

  [Protocol.ChatMessage]({ casino, connection, member, data }) {
    const messageType = text(data.messageType);
    const line = { messageType, arguments: text(data.arguments ?? ''), contents: text(data.contents ?? '') };
    // The limit holds for both texts together: 100 and 50 characters pass, 100 and 51 do not.
    const bTooLong = line.arguments.length + line.contents.length > MAX_LENGTH;
    if (!connection.place || bTooLong || !playerTypes.includes(messageType)) return;
    const sender = { sender: 'Player', senderID: member.memberID, senderName: member.userName };
    casino.hub.Chat(connection.place, { ...sender, ...line });
  },
};
