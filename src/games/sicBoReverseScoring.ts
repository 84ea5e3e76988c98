/*
 * Defines sic bo with reversed scoring, where the dice are scored as usual and then size and
 * parity are swapped.
 */
import { dtGameID } from '../protocol/gameID';
import { ScoreDice } from './dice';
import { DefineDiceGame, SumSpots, TraitSpots } from './diceGame';
import { opposite } from './traits';

export const sicBoReverseScoring = DefineDiceGame(
  dtGameID.sicBoReverseScoringNet,
  6503,
  [...TraitSpots('01'), ...SumSpots(['02', '03', '04', '05', '06', '07', '08', '09'])],
  (faces) => {
    const plain = ScoreDice(faces);
    // The spread comes first so that the swapped values replace the plain ones.
    return { ...plain, size: opposite[plain.size], parity: opposite[plain.parity] };
  },
);
