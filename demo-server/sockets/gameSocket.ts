/*
 * Turns a WebSocket into a registered connection and routes its frames to handlers by protocol
 * number. A frame is parsed, reported to `Heard`, checked for a snub, and then offered to the open
 * handlers and, after a login, to the member handlers. Closing the socket unregisters the
 * connection and gives up its table.
 */
import type { WebSocket } from 'ws';
import { CHAT, LOBBY } from '../../src/protocol/gameID';
import { Protocol } from '../../src/protocol/protocol';
import { FullShape, number, Shape } from '../../src/protocol/shape';
import type { Casino } from '../casino';
import { WithPicturesUnder } from '../dealers';
import { Connection, type Data, type Wire } from '../hub';
import { memberHandlers, openHandlers } from './handlers';
import { LeaveTable } from './tables';

export interface ClientMessage {
  /** Of the socket that it came on. */
  gameID: number;
  protocol: number;
  data: Data;
}

const envelope = FullShape({ protocol: number, data: Shape({}) });

/** The game id in a socket's address, `<base>/15<gameID>`, when there is such a server. */
export function SocketGameID(casino: Casino, path: string): number | undefined {
  // A path that does not match becomes NaN, which equals neither constant. `/15101` gives 101.
  const gameID = Number(/\/15(\d{3})$/.exec(path)?.[1]);
  return gameID === LOBBY || gameID === CHAT || casino.TablesOf(gameID).length > 0 ? gameID : undefined;
}

export function ServeGameSocket(
  casino: Casino,
  gameID: number,
  socket: WebSocket,
  subPath: string,
  Heard: (message: ClientMessage) => void,
): void {
  const { mishaps } = casino.hub;
  const wire: Wire = {
    send: (frame) => socket.send(WithPicturesUnder(subPath, frame)),
    terminate: () => socket.terminate(),
  };
  const connection = new Connection(gameID, wire, mishaps);
  casino.hub.connections.add(connection);

  socket.on('message', (frame) => {
    try {
      const { protocol, data: asked } = envelope(JSON.parse(String(frame)));
      // Called ahead of the snub, so it hears a message that is then refused, with the data as the
      // client sent it.
      Heard({ gameID, protocol, data: asked });
      const snub = mishaps.TakeSnub(gameID, protocol);
      // Both kinds of login are answered under one protocol.
      if (snub?.reply)
        connection.Send(protocol === Protocol.LoginBySid ? Protocol.LoginByAccount : protocol, snub.reply);
      // A snub with changes goes on to the handlers with its values laid over the client's. One
      // without ends here.
      if (snub && !snub.changes) return;
      const data = { ...asked, ...snub?.changes };
      // Read before the open handlers run, so the frame that logs somebody in is not also offered
      // to the member handlers in the new member's name.
      const { member } = connection;
      openHandlers[protocol]?.({ casino, connection, data });
      if (member) memberHandlers[protocol]?.({ casino, connection, data, member });
    } catch (error) {
      // A parser's message quotes the frame, which may hold a password.
      console.warn(`Socket ${gameID} dropped a message: ${error instanceof SyntaxError ? 'not JSON' : error}`);
    }
  });
  // `ws` emits `close` after this, and the clean-up is done there.
  socket.on('error', () => socket.terminate());
  socket.on('close', () => {
    casino.hub.connections.delete(connection);
    LeaveTable(casino, connection);
  });
}
