import type { LayoutID } from '../protocol/layouts';
import type { LayoutDifferences } from './layouts';
import type { RoomModule } from './RoomModule';

/** What is true of a room as a whole. The kit reads it from `thisRoom`. */
export interface RoomOptions {
  /** The class on the room's container, under which its style sheet is scoped. */
  name: string;
  /** A second class, for styles that it shares with other rooms. */
  family?: string;
  /** The only-mode that opens the room alone; "only" and `name` unless given. */
  mode?: string;
  layouts: readonly LayoutID[];
  /** Where the room behaves otherwise than most in one of its `layouts`. */
  differences?: LayoutDifferences;
  /** The announcement that greets the player at a table. */
  welcome?: string;
  /** The rail offers the chip of 0.5 to a player who has it. */
  bHalfChip?: boolean;
  /** The button of the list of players at the table. */
  bMemberList?: boolean;
  /** A notice lies over the roads while the shoe is shuffled. */
  bRoadCover?: boolean;
  /** The phone's full-video layout shows the video inside the room's page. */
  bEmbedsVideo?: boolean;
  /** The strip of the game's other tables. True unless given. */
  bTableStrip?: boolean;
  /** The music button. True unless given. */
  bMusic?: boolean;
}

/** All that the kit needs to run a game's room. */
export interface RoomDefinition extends RoomOptions {
  /**
   * Makes the room's own panels, in the order in which they start and reset. The side tools follow them. It runs when
   * `thisRoom` holds the options, so the panels' constructors may read them.
   */
  Modules(): readonly RoomModule[];
}
