import type { FrameLocator } from '@playwright/test';
import type { Game } from '../../src/games/types';
import type { LayoutID } from '../../src/protocol/layouts';
import { Protocol } from '../../src/protocol/protocol';
import type { Client } from './Client';
import { Settle } from './reach';

/** What the shared room tests need to know of a room. */
export interface RoomUnderTest {
  game: Game;
  /** The only-mode that opens the room. Without one the player comes by way of the lobby. */
  mode?: string;
  /** Selectors of the buttons that turn the board's pages, forth and back. The kit's `Scroller` needs none. */
  pages?: readonly string[];
  /** What a player must do before betting, such as sitting down. It runs again after every change of layout. */
  Prepare?(room: FrameLocator, client: Client): Promise<void>;
}

/** Goes from the lobby or another room to a game's first table. */
export async function JoinTable(client: Client, gameID: number): Promise<void> {
  await client.Post('ChangeIFrame', { gameID });
  await client.Post('SendToServer', { gameID, protocol: Protocol.JoinTable, data: { groupID: 1 } });
  await client.Frame(gameID).locator('#container[data-group="1"]').waitFor();
  await client.Loaded();
}

/** Goes to a game's first table while it takes bets, and declines the video that an only-mode asks about. */
export async function EnterRoom(
  client: Client,
  gameID: number,
  mode: string | undefined,
  ui: LayoutID,
): Promise<FrameLocator> {
  client.server.Table(gameID).ToBetting();
  if (mode) {
    await client.Enter({ ui, mode });
    await client.DeclineVideo();
  } else {
    await client.Enter({ ui });
    await JoinTable(client, gameID);
  }
  await client.DismissSwitcher(ui);
  return client.Frame(gameID);
}

/** Changes the layout without leaving the room, and waits until the room has joined its table again. */
export async function ChangeLayout(client: Client, gameID: number, ui: LayoutID): Promise<void> {
  const room = client.Frame(gameID);
  const joined = await room.locator('html').evaluateHandle((_, protocol) => {
    const Hear = (done: (value?: unknown) => void) =>
      addEventListener('message', ({ data }) => data.content?.protocol === protocol && done());
    return { answer: new Promise(Hear) };
  }, Protocol.JoinTable);
  await client.Post('SetUI', { ui });
  await joined.evaluate(({ answer }) => answer);
  await client.Loaded();
  await client.DismissSwitcher(ui);
  await Settle(room);
}
