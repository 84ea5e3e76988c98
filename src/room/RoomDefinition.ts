import type { LayoutID } from '../protocol/layouts';
import type { RoomExtras } from './extras';
import type { LayoutDifferences } from './layouts';
import type { RoomModule } from './RoomModule';

/** All that the kit needs to run a game's room. */
export interface RoomDefinition {
  /** The class on the room's container, under which its style sheet is scoped. */
  name: string;
  /** A second class, for styles that it shares with other rooms. */
  family?: string;
  /** The only-mode that opens the room alone; "only" and `name` unless given. */
  mode?: string;
  layouts: readonly LayoutID[];
  /** Where the room behaves otherwise than most in a layout. */
  differences?: LayoutDifferences;
  extras?: Partial<RoomExtras>;
  /** The announcement that greets the player at a table. */
  welcome?: string;
  /** The rail offers the chip of 0.5 to a player who has it. */
  bHalfChip?: boolean;
  /** The room's own panels, in the order in which they start and reset. The side tools follow them. */
  modules: readonly RoomModule[];
}
