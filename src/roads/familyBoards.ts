// The games that have the five roads of baccarat.

import type { TextID } from '../texts/texts';
import { Count, type Figure, ShareOf } from './Figures';
import { andarBaharRoads, baccaratRoads, dragonTigerRoads, type RoadFamily } from './families';
import { type BoardView, Everywhere, type GameBoards } from './gameBoards';
import type { Tone } from './marks';
import { type RoadLayout, RoadSet } from './RoadSet';

const under = { big: 20, eye: 40, small: 20, cockroach: 20, derived: 'under' } as const;

const layouts: Record<BoardView, RoadLayout> = {
  strip: { big: 10 },
  narrow: { big: 10 },
  plain: { big: 10 },
  wide: { bead: 19, big: 26, eye: 30, small: 30, cockroach: 30, derived: 'across' },
  3: { bead: 8, ...under },
  // A phone's card is too low for two rows of derived roads.
  4: { bead: 6, big: 16, eye: 10, small: 10, cockroach: 10, derived: 'below' },
  6: { bead: 10, ...under },
  7: { bead: 6, big: 18, eye: 12, small: 12, cockroach: 12, derived: 'below' },
  8: { bead: 6, big: 15, eye: 5, small: 5, cockroach: 5, derived: 'stacked' },
};

type Side = readonly [tone: Tone, label: TextID, counter: string];

const Wins = ([tone, label, counter]: Side): Figure => ({
  name: `${tone}-box-total`,
  label,
  tone,
  Value: Count(counter),
});

const WinsAndShare = (side: Side): Figure => ({
  ...Wins(side),
  share: { name: `${side[0]}-box`, Percent: ShareOf(Count(side[2]), Count('totalCount')) },
});

const FamilyBoards = (family: RoadFamily, sides: readonly Side[], LinkFigure = Wins, views = layouts): GameBoards => ({
  Board: (view) => new RoadSet(family, views[view], { bStill: true }),
  counters: { ...Everywhere(sides.map(Wins)), link: sides.map(LinkFigure) },
});

const tie: Side = ['green', 337, 'tieCount'];
const bankerAndPlayer: Side[] = [['red', 283, 'bankerCount'], ['blue', 286, 'playerCount'], tie];

export const baccaratBoards = FamilyBoards(baccaratRoads, bankerAndPlayer);
export const phoneBaccaratBoards = FamilyBoards(baccaratRoads, bankerAndPlayer, WinsAndShare);

export const dragonTigerBoards = FamilyBoards(dragonTigerRoads, [
  ['red', 302, 'dragonCount'],
  ['blue', 301, 'tigerCount'],
  ['green', 'bead_equal', 'tieCount'],
]);

export const andarBaharBoards = FamilyBoards(andarBaharRoads, [
  ['blue', 702, 'andarCount'],
  ['red', 704, 'baharCount'],
]);

/** A poker road does not show the pair bits. */
const WINNER_BITS = 7;

export const pokerRoads: RoadFamily = {
  ...baccaratRoads,
  beads: { ...baccaratRoads.beads, Look: (code) => baccaratRoads.beads.Look(code & WINNER_BITS) },
  BigLook: (code) => baccaratRoads.BigLook(code & WINNER_BITS),
};

export const pokerBoards = FamilyBoards(pokerRoads, bankerAndPlayer, WinsAndShare, {
  ...layouts,
  3: { bead: 10, big: 16, eye: 30, small: 30, cockroach: 30, derived: 'across' },
});
