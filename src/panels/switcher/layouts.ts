import { session } from '../../common/session';
import { type LayoutID, Ui } from '../../protocol/layouts';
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
  view: Ui.CardsPhone as BoardView,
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
  [Ui.ClassicDesktop]: { bSideMenu: true, bNamedHands: true },
  [Ui.CardsPhone]: { ...cards, bTurnsRoads: true, bJoinsOnBigRoad: true },
  [Ui.CardsDesktop]: { ...cards, bTurnsRoads: true, bDocked: true, bSideMenu: true },
  [Ui.FullVideoPhone]: { ...cards, bCompact: true, view: Ui.FullVideoPhone },
  [Ui.FullVideoDesktop]: { ...cards, bSideMenu: true, bSeats: true, view: Ui.FullVideoDesktop },
  [Ui.BaccaratSwitcher]: { bMask: false, bOpensItself: true },
  [Ui.BaccaratNickname]: { ...cards, bTurnsRoads: true },
};

/** How the switcher behaves in the session's layout. Where it lies is the style sheet's business. */
export const Layout = (): SwitcherLayout => ({ ...usual, ...differences[session.ui] });
