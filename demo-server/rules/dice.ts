/*
 * Rolls three dice and settles bets on them for three games that share one set of rules. DiceRules
 * builds the rules from a game and an odds function: Play shows the dice one by one and has the
 * game score them, and Pays and Roads work from that score. Each game then spreads these rules and
 * replaces what differs, so its own entries must come after the spread.
 */
import { type Dice, type DiceRound, dicePositions, diceRoads } from '../../src/games/dice';
import type { DiceArea, DiceGame } from '../../src/games/diceGame';
import { facePictures, fishShrimpCrab } from '../../src/games/fishShrimpCrab';
import { sicBo } from '../../src/games/sicBo';
import { sicBoReverseScoring } from '../../src/games/sicBoReverseScoring';
import { type Outcome, PlainOdds, type Rules, WinsAt } from '../engine/rules';
import { TraitCode, TraitCounters, TraitRoad } from './traitRoads';

interface Throw extends Outcome, DiceRound {}

const SHAKE_TIME = 2000;
const DIE_PAUSE = 600;

const Count = <T>(items: readonly T[], wanted: T): number => items.filter((item) => item === wanted).length;
const Colors = (faces: Dice) => faces.map((face) => facePictures[face - 1]?.color);

/** A sum's odds, from those of the sums that end at 10: the sums from 11 mirror them. */
const SumOdds = (upToTen: readonly number[], sum: number): number => upToTen.at(Math.min(sum, 21 - sum) - 11) ?? 0;

/** By the dice that an area shows, with a letter for each face: two fives and a four are "aab". */
const faceOdds: Readonly<Record<string, number>> = { a: 1, ab: 5, aa: 8, abc: 30, aab: 60, aaa: 150 };

/**
 * Letters go by first appearance, so the order of the faces matters: 5, 5, 4 gives "aab", but 4,
 * 5, 5 gives "abb", which has no odds. An area must list its repeated face first.
 */
function Pattern(faces: readonly number[]): string {
  const different = [...new Set(faces)];
  return faces.map((face) => 'abc'.charAt(different.indexOf(face))).join('');
}

function Odds(area: DiceArea): number {
  switch (area.kind) {
    case 'trait':
      return 1;
    case 'sum':
      // The list runs from sum 4 to sum 10 and is read from its end. Sum 17 mirrors to 4, index
      // -7, and pays 50; sums 3 and 18 fall outside and give 0.
      return SumOdds([50, 18, 14, 12, 8, 6, 6], area.sum);
    case 'faces':
      return faceOdds[Pattern(area.faces)] ?? 0;
    case 'anyTriple':
      return 24;
    case 'color':
      return [1, 3, 20][area.count - 1] ?? 0;
    case 'anyColor':
      return 7;
  }
}

function IsWon(area: DiceArea, { faces, sum, size, parity }: Throw): boolean {
  switch (area.kind) {
    case 'trait':
      // A triple has the size 'triple', so neither big nor small wins on it.
      return area.trait === size || area.trait === parity;
    case 'sum':
      return area.sum === sum;
    case 'faces':
      // Faces must be thrown at least as often as the area shows them, so three fives also win a
      // bet on a pair of fives.
      return area.faces.every((face) => Count(faces, face) >= Count(area.faces, face));
    case 'anyTriple':
      return size === 'triple';
    case 'color':
      // The count must match exactly: three dice of a colour do not win the bet on two.
      return Count(Colors(faces), area.color) === area.count;
    case 'anyColor':
      return new Set(Colors(faces)).size === 1;
  }
}

function Pays(area: DiceArea, dice: Throw): number {
  // A single face pays once for each die that shows it.
  const single = area.kind === 'faces' && area.faces.length === 1 ? area.faces[0] : undefined;
  // With 5, 5, 2 a bet on five has odds of 1 * 2.
  return WinsAt(Odds(area) * (single ? Count(dice.faces, single) : 1), IsWon(area, dice));
}

function Roads(throws: readonly Throw[]) {
  // The key comes from diceRoads, so each streak road lands under the name that the game's own
  // definition gives it.
  const StreakRoad = (road: keyof typeof diceRoads) => ({
    [diceRoads[road].key]: TraitRoad(
      diceRoads[road].traits,
      throws.map((dice) => dice[road]),
    ),
  });
  return {
    dataArr1: throws.map(({ faces }) => faces.join()),
    dataArr2: throws.map(({ sum }) => sum),
    ...StreakRoad('size'),
    ...StreakRoad('parity'),
    dataArr5: throws.map(({ faces, sum, size, parity }) =>
      [...faces, sum, TraitCode(diceRoads.size.traits, size), TraitCode(diceRoads.parity.traits, parity)].join(),
    ),
    ...TraitCounters(
      ['big', 'small', 'odd', 'even', 'triple'],
      throws.map(({ size, parity }) => [size, parity]),
    ),
  };
}

/**
 * OddsOf only fills the odds table. The shared Pays reads Odds directly, so a game with other odds
 * must bring its own Pays.
 */
function DiceRules(game: DiceGame, OddsOf: (area: DiceArea) => number): Rules<Throw, DiceArea> {
  return {
    game,
    odds: PlainOdds(Object.fromEntries(game.areas.map((area) => [area.oddsKey, OddsOf(area)]))),
    tables: [{ groupID: 1, betMillisecond: 25_000 }],
    roundsPerShoe: 100,

    *Play(round) {
      yield* round.Betting();
      yield* round.Pause(SHAKE_TIME);
      const Die = (position: number) => round.Show(position, round.Roll(1, 6), DIE_PAUSE);
      const [first, second, third] = dicePositions;
      // The array is filled from left to right, so each die is shown before the next is rolled.
      const faces: Dice = [yield* Die(first), yield* Die(second), yield* Die(third)];
      // A throw of 3, 1, 6 has the result 316.
      return { ...game.Score(faces), result: Number(faces.join('')), resultContent: faces.join() };
    },

    Pays,
    Roads,
  };
}

export const sicBoRules: Rules<Throw, DiceArea> = {
  ...DiceRules(sicBo, Odds),
  tables: [
    { groupID: 1, betMillisecond: 25_000 },
    { groupID: 2, betMillisecond: 30_000 },
    { groupID: 3, betMillisecond: 20_000 },
  ],
};

export const fishShrimpCrabRules: Rules<Throw, DiceArea> = {
  ...DiceRules(fishShrimpCrab, Odds),
  // The board has no place for the colour bets.
  crowdAreas: [1, 1, 1, 2, 2, 2, 3, 3, 4, 4, 11, 22, 23, 24, 25, 26, 27, 33, 34, 35, 36],
};

/**
 * Eight entries reach down to sum 3, so 3 and 18 pay 0.004. Sum 10 comes up in 27 of 216 throws; a
 * bet against it wins the other 189, which is why 0.118 is enough.
 */
const ReverseOdds = (area: DiceArea): number =>
  area.kind === 'sum' ? SumOdds([0.004, 0.013, 0.026, 0.043, 0.066, 0.092, 0.109, 0.118], area.sum) : 0.95;

export const sicBoReverseScoringRules: Rules<Throw, DiceArea> = {
  ...DiceRules(sicBoReverseScoring, ReverseOdds),
  // A throw's size and parity are already named the other way round; a sum wins unless it is thrown.
  Pays: (area, dice) => WinsAt(ReverseOdds(area), area.kind === 'sum' ? area.sum !== dice.sum : IsWon(area, dice)),
};
