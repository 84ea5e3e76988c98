import type { Handlers, ToFrame } from '../protocol/frameMessages';
import type { ServerHandlers, ServerMessage } from '../protocol/serverMessage';

/** A part of a room. Server messages reach it only while the room is on show, bar the login and the join. */
export interface RoomModule {
  /** Puts its elements into the emptied slots, for `session.ui`: at the start and after every change of layout. */
  Init?(): void;
  /** After every accepted join, from the tick: forget the last table and draw this one from the store. */
  Reset?(): void;
  /** After `Init`, and whenever the stage has another size or orientation. */
  ResponsiveView?(): void;
  /** On every animation frame that has no other work. */
  TimerFunc?(now: number): void;
  /** Every server message, at once. */
  SetDataFromServer?(message: ServerMessage, socketGameID: number): void;
  /** By protocol, whichever game or table it concerns; run from the tick. */
  serverMessages?: ServerHandlers;
  /** By protocol, for the joined table only; run from the tick. */
  tableMessages?: ServerHandlers;
  /** As `tableMessages`, once the video has caught up. Dropped if the table or its round is then no longer on show. */
  delayedMessages?: ServerHandlers;
  /** At once. */
  frameMessages?: Handlers<ToFrame>;
}
