import type { RoomModule } from '../RoomModule';

/** The modules that every room shows, in the order in which they start and reset. */
export const sharedModules: readonly RoomModule[] = [];
