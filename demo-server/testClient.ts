import { once } from 'node:events';
import { WebSocket } from 'ws';
import { ReadServerMessage, type ServerMessage } from '../src/protocol/serverMessage';
import type { Data } from './hub';
import type { Credentials } from './members';
import type { DemoServer } from './server';

/** A bare socket client for the server's own tests. It reads messages with the real client's reader. */
export class TestClient {
  private messages: ServerMessage[] = [];

  private constructor(readonly socket: WebSocket) {
    socket.on('message', (frame) => this.messages.push(ReadServerMessage(JSON.parse(String(frame)))));
  }

  static async Open(server: Pick<DemoServer, 'url'>, gameID: number): Promise<TestClient> {
    const client = new TestClient(new WebSocket(`${server.url.replace('http', 'ws')}gs/15${gameID}`));
    await once(client.socket, 'open');
    return client;
  }

  static async LogIn(
    server: Pick<DemoServer, 'url'>,
    gameID: number,
    login: Credentials | { sid: string },
  ): Promise<TestClient> {
    const client = await TestClient.Open(server, gameID);
    await client.Ask('sid' in login ? 1 : 0, { ...login });
    return client;
  }

  /** Sends a message and gives all that has arrived by the time it has been handled. */
  Ask(protocol: number, data: Data = {}): Promise<ServerMessage[]> {
    this.socket.send(Buffer.from(JSON.stringify({ protocol, data })));
    return this.Take();
  }

  /** All that the server has sent since the last call. */
  async Take(): Promise<ServerMessage[]> {
    // The pong comes after everything that was sent before it.
    this.socket.ping();
    await once(this.socket, 'pong');
    const { messages } = this;
    this.messages = [];
    return messages;
  }
}

export const Protocols = (messages: ServerMessage[]): number[] => messages.map((message) => message.protocol);

/** The data of the last message of a protocol. */
export const Last = (messages: ServerMessage[], protocol: number) =>
  messages.findLast((message) => message.protocol === protocol)?.data;
