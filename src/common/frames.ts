import type { Beside, FrameMessage, Handlers, PostArguments, ServerRequest, ToTop } from '../protocol/frameMessages';
import type { RequestArguments } from '../protocol/requests';
import { IsRecord } from '../protocol/shape';
import { Guard } from './guard';

// The host app's local files have no origin to name; there the test of the sending window stands alone.
const HasOrigin = () => location.protocol !== 'file:' && location.origin !== 'null';

let bMainPage = false;

/** Marks this window as the client's top window, which may itself be framed by a host site. */
export function BecomeMainPage(): void {
  bMainPage = true;
}

export const IsMainPage = (): boolean => bMainPage;

export function Envelope<Map>(...[message, content, beside]: PostArguments<Map>): FrameMessage<Map> {
  return { message, content, ...beside } as FrameMessage<Map>;
}

/** Messages carry the session id, so they go to our own origin only. */
export function PostEnvelope<Map>(target: Window | null | undefined, envelope: FrameMessage<Map>): void {
  target?.postMessage(envelope, HasOrigin() ? location.origin : '*');
}

export function Post<Map>(target: Window | null | undefined, ...message: PostArguments<Map>): void {
  PostEnvelope<Map>(target, Envelope<Map>(...message));
}

/** From the lobby, a room or the top window itself. */
export function PostToTop(...message: PostArguments<ToTop>): void {
  Post<ToTop>(bMainPage ? window : window.parent, ...message);
}

/** Sends on the top window's connection for a game. */
export function SendToGame(gameID: number, ...[protocol, data]: RequestArguments): void {
  PostToTop('SendToServer', { gameID, protocol, data } as ServerRequest);
}

/** Runs the handler that each table has for a message. One that fails does not stop the others. */
export function Handle<Map>(
  tables: Iterable<Handlers<Map> | undefined>,
  envelope: FrameMessage<Map>,
  source: Window,
): void {
  const { message, content, ...beside } = envelope as { message: keyof Map; content: never } & Beside;
  for (const table of tables) {
    if (table && Object.hasOwn(table, message)) Guard(() => table[message]?.(content, { ...beside, source }));
  }
}

/** Takes the frame messages of our own origin from the windows that `Accepts` knows. */
export function Listen<Map>(
  Accepts: (source: Window) => boolean,
  OnMessage: (envelope: FrameMessage<Map>, source: Window) => void,
): void {
  window.addEventListener('message', ({ data, origin, source }) => {
    if (!source || (HasOrigin() && origin !== location.origin) || !Accepts(source as Window)) return;
    if (IsRecord(data) && typeof data.message === 'string')
      OnMessage(data as unknown as FrameMessage<Map>, source as Window);
  });
}
