import { session } from '../common/session';

/** The value of the setting `mode` that opens this frame's room alone. */
export const onlyMode = { name: '' };

export const IsRoomAlone = (): boolean => session.mode === onlyMode.name;
