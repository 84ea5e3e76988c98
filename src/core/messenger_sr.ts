import { CHAT, LOBBY } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { ServerMessage } from '../protocol/serverMessage';
import { gData } from '../store/gData';
import { connections } from './connections';
import { frames } from './frames';
import { main } from './main';

/** The chat connection's router. Chat lines are neither stored nor kept for frames that are still loading. */
export const messenger_sr = {
  SetDataFromServer({ protocol, data }: ServerMessage): void {
    const { sentProtocols, connectedCount = 0 } = connections.wsObj.get(CHAT) ?? {};
    if (protocol === Protocol.LoginByAccount) {
      const gameID = main.nowGameID;
      const groupID = gData.dtGame[gameID]?.groupID ?? -1;
      // The multi-table page has entered the lobby's room on the connection before this one.
      const bEnters = groupID > 0 || (gameID === LOBBY && connectedCount > 1);
      if (bEnters && !sentProtocols?.has(Protocol.JoinChatRoom))
        connections.Send(CHAT, Protocol.JoinChatRoom, { gameID, groupID, areaID: -1 });
    } else if (protocol === Protocol.ChatMessage || protocol === Protocol.ChatMessageBatch) {
      const lines = protocol === Protocol.ChatMessage ? [data] : (data.messageBoxArr ?? []);
      // The answer to having entered: the room's last lines, which come again with each connection.
      const bHistory = protocol === Protocol.ChatMessageBatch && sentProtocols?.delete(Protocol.JoinChatRoom);
      for (const line of lines) {
        const bFirst = bHistory && line === lines[0];
        frames.Post(line.gameID ?? -1, 'AddMessage', { protocol, data: line, bFirst });
      }
    }
  },
};
