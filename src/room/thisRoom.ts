import { session } from '../common/session';
import type { RoomOptions } from './RoomDefinition';

/**
 * The options of the one room that this frame runs. `StartRoom` fills them in before it makes the room's modules. The
 * status bar and the side tools are made on import, and so can read them only from `Init` on.
 */
export const thisRoom: RoomOptions = { name: '', layouts: [], bTableStrip: true, bMusic: true };

/** The session's `mode` is the one that opens this room alone. */
export const IsRoomAlone = (): boolean => session.mode === (thisRoom.mode ?? `only${thisRoom.name}`);
