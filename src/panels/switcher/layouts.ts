import { session } from '../../common/session';
import type { LayoutID } from '../../protocol/layouts';
import type { BoardView } from '../../roads/gameBoards';

const usual = {
  /** Categories over one list of full cards, in place of a column of games beside small ones. */
  bCards: false,
  /** A mask covers the page while the drawer is open, and its tables show after its games. */
  bMask: true,
  /** The drawer is a page of the room's side column: only the room closes it. */
  bDocked: false,
  /** The side menu follows a join. */
  bSideMenu: false,
  /** The drawer opens by itself in every room, and its cards outlive a join. */
  bOpensItself: false,
  /** A full card's boards. */
  view: 4 as BoardView,
  /** Cards have no time bar, and few games have quick bets. */
  bCompact: false,
  /** The big-road style comes on when a wide stage is fitted anew, and is back after a join there. */
  bTurnsRoads: false,
  bJoinsOnBigRoad: false,
  /** A click on a free blackjack seat asks for it. */
  bSeats: false,
  /** The small cards of niu niu and sam gong name the hands of the last three rounds. */
  bNamedHands: false,
};

type SwitcherLayout = typeof usual;

const cards = { bCards: true, bMask: false };

const differences: Partial<Record<LayoutID, Partial<SwitcherLayout>>> = {
  3: { bSideMenu: true, bNamedHands: true },
  4: { ...cards, bTurnsRoads: true, bJoinsOnBigRoad: true },
  6: { ...cards, bTurnsRoads: true, bDocked: true, bSideMenu: true },
  7: { ...cards, bCompact: true, view: 7 },
  8: { ...cards, bSideMenu: true, bSeats: true, view: 8 },
  98: { bMask: false, bOpensItself: true },
  99: { ...cards, bTurnsRoads: true },
};

/** How the switcher behaves in the session's layout. Where it lies is the style sheet's business. */
export const Layout = (): SwitcherLayout => ({ ...usual, ...differences[session.ui] });
