/*
 * Lists the sic bo bets and hands them to `DefineDiceGame`, building the face combinations from
 * loops so that none is typed out by hand.
 */
import { Range } from '../common/numbers';
import { dtGameID } from '../protocol/gameID';
import type { LimitCode } from '../protocol/serverMessage';
import type { TextID } from '../texts/texts';
import { dieFaces } from './dice';
import { DefineDiceGame, type DiceSpot, SumSpots, TraitSpots } from './diceGame';

/** `named` are the faces as the name and the label give them: a pair of ones is just 1. */
function Faces(family: string, limit: LimitCode, text: TextID, faces: number[], named = faces): DiceSpot {
  // Faces 1 and 2 give the name `TwoDice12` and the label `1, 2`. For a double of ones `named` is
  // shorter, so the name is `DoubleDice1` while `faces` still holds both dice.
  return { kind: 'faces', faces, name: family + named.join(''), limit, text, detail: named.join(', ') };
}

/**
 * Starting b above a yields 1, 2 but not 2, 1, so no pair is offered twice.
 */
const twoSingles = dieFaces.flatMap((a) => Range(a + 1, 6).map((b): [number, number] => [a, b]));
const threeSingles = twoSingles.flatMap(([a, b]) => Range(b + 1, 6).map((c) => [a, b, c]));
/**
 * Order matters here: 1, 1, 2 and 2, 2, 1 are different bets.
 */
const pairsWithSingle = dieFaces.flatMap((a) => dieFaces.filter((b) => b !== a).map((b) => [a, a, b]));

export const sicBo = DefineDiceGame(dtGameID.sicBoNet, 43, [
  ...TraitSpots('02'),
  ...dieFaces.map((face) => Faces('OneDice', '03', 21, [face])),
  ...twoSingles.map((faces) => Faces('TwoDice', '04', 22, faces)),
  ...SumSpots(['12', '09', '08', '07', '06', '05', '05']),
  ...dieFaces.map((face) => Faces('DoubleDice', '06', 198, [face, face], [face])),
  ...dieFaces.map((face) => Faces('Leopard', '14', 542, [face, face, face], [face])),
  { kind: 'anyTriple', name: 'AllLeopard', limit: '10', text: 597 },
  ...pairsWithSingle.map((faces) => Faces('Dice', '13', 511, faces)),
  ...threeSingles.map((faces) => Faces('Dice', '11', 509, faces)),
]);
