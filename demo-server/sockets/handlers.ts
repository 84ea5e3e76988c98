import { Protocol } from '../../src/protocol/protocol';
import { signingHandlers } from '../video/signing';
import { accountHandlers } from './account';
import { betHandlers } from './bets';
import { chatHandlers } from './chat';
import { followHandlers } from './follow';
import type { Handlers, Request } from './handler';
import { loginHandlers } from './login';
import { seatHandlers } from './seats';
import { tableHandlers } from './tables';

/** Answered with or without a login. */
export const openHandlers: Handlers<Request> = {
  // One file a line.
  ...loginHandlers,
  ...signingHandlers,

  [Protocol.Heartbeat]: ({ connection }) => connection.Send(Protocol.Heartbeat),
};

/** Answered only after a login. */
export const memberHandlers: Handlers = {
  // One file a line.
  ...accountHandlers,
  ...betHandlers,
  ...chatHandlers,
  ...followHandlers,
  ...seatHandlers,
  ...tableHandlers,
};
