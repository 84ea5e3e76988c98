// The games that have the five roads of baccarat.

import { Ui } from '../protocol/layouts';
import type { TextID } from '../texts/texts';
import { Count, type Figure, ShareOf } from './Figures';
import { andarBaharRoads, baccaratRoads, dragonTigerRoads, type RoadFamily } from './families';
import { type BoardView, Everywhere, type GameBoards } from './gameBoards';
import type { Tone } from './marks';
import { type RoadLayout, RoadSet } from './RoadSet';

/**
 * Sets up the boards and counters of the games that share baccarat's set of roads. A table of
 * layouts says how many columns each road gets in each view, and `FamilyBoards` joins it with a
 * family, which reads the codes, and with the sides to count. Games differ only in those
 * arguments, and a change to a layout reaches all of them.
 */
const Below = (bead: number, big: number, derived: number): RoadLayout => ({
  bead,
  big,
  eye: derived,
  small: derived,
  cockroach: derived,
  derived: 'below',
});

/** Few enough columns for marks that can be read. */
const desktop = Below(6, 19, 10);

/**
 * The three small views have the big road alone; the others have all five, with the derived roads
 * about half as wide in columns as the big one.
 */
const layouts: Record<BoardView, RoadLayout> = {
  strip: { big: 10 },
  narrow: { big: 10 },
  plain: { big: 10 },
  wide: Below(8, 32, 16),
  [Ui.ClassicDesktop]: desktop,
  [Ui.CardsPhone]: Below(6, 17, 9),
  [Ui.CardsDesktop]: desktop,
  [Ui.FullVideoPhone]: Below(6, 19, 10),
  [Ui.FullVideoDesktop]: desktop,
};

type Side = readonly [tone: Tone, label: TextID, counter: string];

const Wins = ([tone, label, counter]: Side): Figure => ({
  name: `${tone}-box-total`,
  label,
  tone,
  Value: Count(counter),
});

/**
 * Each share is of `totalCount` and is rounded by itself, so the three can add up to 101.
 */
const WinsAndShare = (side: Side): Figure => ({
  ...Wins(side),
  share: { name: `${side[0]}-box`, Percent: ShareOf(Count(side[2]), Count('totalCount')) },
});

/**
 * `link` stands after the spread so that it replaces the common figures. Only games that pass a
 * `LinkFigure` show shares there.
 */
const FamilyBoards = (family: RoadFamily, sides: readonly Side[], LinkFigure = Wins): GameBoards => ({
  Board: (view) => new RoadSet(family, layouts[view], { bStill: true }),
  counters: { ...Everywhere(sides.map(Wins)), link: sides.map(LinkFigure) },
});

const tie: Side = ['green', 337, 'tieCount'];
const bankerAndPlayer: Side[] = [['red', 283, 'bankerCount'], ['blue', 286, 'playerCount'], tie];

export const baccaratBoards = FamilyBoards(baccaratRoads, bankerAndPlayer);
export const phoneBaccaratBoards = FamilyBoards(baccaratRoads, bankerAndPlayer, WinsAndShare);

/**
 * The tie has its own entry because its label differs from the shared `tie`.
 */
export const dragonTigerBoards = FamilyBoards(dragonTigerRoads, [
  ['red', 302, 'dragonCount'],
  ['blue', 301, 'tigerCount'],
  ['green', 'bead_equal', 'tieCount'],
]);

/**
 * Andar is blue though it is side 1, as in its family's tones, and there is no tie to count.
 */
export const andarBaharBoards = FamilyBoards(andarBaharRoads, [
  ['blue', 702, 'andarCount'],
  ['red', 704, 'baharCount'],
]);

/** A poker road does not show the pair bits. */
const WINNER_BITS = 7;

/**
 * The codes are masked before baccarat's looks see them: 18 & 7 = 2 keeps the blue win and loses
 * its pair. Spreading `beads` again keeps its key and unit.
 */
export const pokerRoads: RoadFamily = {
  ...baccaratRoads,
  beads: { ...baccaratRoads.beads, Look: (code) => baccaratRoads.beads.Look(code & WINNER_BITS) },
  // The mask keeps the tie bit, so 5 stays 5 and still shows a tie on its ring.
  BigLook: (code) => baccaratRoads.BigLook(code & WINNER_BITS),
};

export const pokerBoards = FamilyBoards(pokerRoads, bankerAndPlayer, WinsAndShare);
