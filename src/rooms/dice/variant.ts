import type { Die } from '../../art/Die';
import type { DiceRound } from '../../games/dice';
import type { DiceArea, DiceGame } from '../../games/diceGame';
import type { Reader } from '../../roads/Board';
import type { RoundDetail } from '../../roads/diceBoards';
import type { ResultPainter } from '../../room/ResultBox';
import type { TextID } from '../../texts/texts';

/** Areas of one kind, in rows of `across` cells; of `acrossLow` where the board is low. */
export interface Family {
  areas: readonly DiceArea[];
  across: number;
  acrossLow?: number;
  /** A line under them. */
  notes?: readonly TextID[];
}

/** One page of the board. */
export type List = readonly Family[];

/** What the dice rooms differ in. */
export interface Variant {
  game: DiceGame;
  Face: typeof Die;
  /** The names of the faces, where they have no numbers. */
  faceTexts?: readonly TextID[];
  /** For the present layout. Zones take turns at the switch; the lists of a zone lie side by side. */
  Zones(): readonly (readonly List[])[];
  /** "changeplaytype" unless given. */
  switchID?: string;
  /** The board prints the served odds, and not the usual ones. */
  bServedOdds?: boolean;
  /** Areas that the side column offers again, and those of the sheet over the full video. */
  attached?: { title: TextID; areas: readonly DiceArea[]; sheet?: readonly DiceArea[] };
  /** A full pool has a bar of Big against Small. */
  bSummary?: boolean;
  /** Between the shoe and the round, where it is not a hyphen. */
  Separator?(): string;
  /** What the result box calls a throw. */
  Words(round: DiceRound): TextID[];
  Speech?: ResultPainter['Speech'];
  /** A withdrawn die leaves the result box open, with the other dice and no total. */
  bStaysOpen?: boolean;
  Triples: Reader<number>;
  /** What the compact layouts say of a past round, under its dice. */
  compactDetails: readonly RoundDetail[];
  /** The road panel first shows the list of rounds. */
  bOpensAtRounds?: boolean;
}
