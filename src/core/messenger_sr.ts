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
    if (protocol === Protocol.LoginByAccount) {
      const gameID = main.nowGameID;
      const groupID = gData.dtGame[gameID]?.groupID ?? -1;
      if (gameID !== LOBBY && groupID > 0)
        connections.Send(CHAT, Protocol.JoinChatRoom, { gameID, groupID, areaID: -1 });
    } else if (protocol === Protocol.ChatMessage || protocol === Protocol.ChatMessageBatch) {
      const lines = protocol === Protocol.ChatMessage ? [data] : (data.messageBoxArr ?? []);
      for (const line of lines) {
        // A batch is all that the room has to show, and comes again with each connection.
        const bFirst = protocol === Protocol.ChatMessageBatch && line === lines[0];
        frames.Post(line.gameID ?? -1, 'AddMessage', { protocol, data: line, bFirst });
      }
    }
  },
};
