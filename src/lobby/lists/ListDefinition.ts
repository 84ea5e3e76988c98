import type { HallPlace } from '../../common/brands';
import type { KindTexts, Studio } from '../../games/tableTypes';
import type { Game } from '../../games/types';
import type { LayoutID } from '../../protocol/layouts';
import type { GroupRecord } from '../../protocol/records';

/** All that one game's list has of its own. Its roads and counters are in `boardsByGame`. */
export interface ListDefinition {
  /** The compact layouts list only the first. */
  games: readonly [Game, ...Game[]];
  /** What its cards' ids begin with. */
  prefix: string;
  gameClass?: string;
  tableClass?: string;
  /** The layouts in which its cards are link cards, whatever cards the layout has for the other games. */
  linkCardIn?: 'sectionLayouts' | 'everyLayout';
  /** Which of the brand's `halls` it heeds, where that is not "lists". */
  hallPlace?: HallPlace;
  /** The studios that its cards have a class for, where they are not the usual ones. */
  markedStudios?: readonly Studio[];
  /** A further class for some of its cards. */
  OwnClass?(group: GroupRecord): string | false;
  /** Names that stand for the game's on a section card. */
  kindNames?: KindTexts;
  /** What the other cards say beside the game's name. */
  kindBadges?: KindTexts;
  /** The layouts in which its cards say that a table is private: all with link cards, unless given. */
  privateBadgeIn?: readonly LayoutID[];
  bGoodRoads?: boolean;
  /** The round count is the round's number, not the length of the road. */
  bRoundNumber?: boolean;
  /** Its tables go by their ids, not their numbers. */
  bNumberedByID?: boolean;
  /** Its cards show seats in place of roads, and a click may ask for one. */
  bSeats?: boolean;
  /** Its room has no announcements to load. */
  bSilent?: boolean;
  /** On a desktop its room loads in the background while the list is on show. */
  bPreload?: boolean;
}
