/** A round of the baccarat family. Side A is the banker or the dragon, side B the player or the tiger. */
export const ResultBits = { SideA: 1, SideB: 2, Tie: 4, PairA: 8, PairB: 16 } as const;

export type Winner = 'SideA' | 'SideB' | 'Tie';
const winners: readonly Winner[] = ['SideA', 'SideB', 'Tie'];

export interface RoundResult {
  winner: Winner;
  /** The round was a tie or, on the big road, ties are attached to the cell. */
  bTie: boolean;
  bPairA: boolean;
  bPairB: boolean;
}

/** Reads a round's `result` or a big-road cell. A code that names no winner, such as -1, gives nothing. */
export function DecodeResultBits(code: number | undefined): RoundResult | undefined {
  if (code === undefined || !Number.isInteger(code) || code < 0) return undefined;
  const Has = (bit: number) => (code & bit) !== 0;
  const winner = winners.find((name) => Has(ResultBits[name]));
  if (!winner || (Has(ResultBits.SideA) && Has(ResultBits.SideB))) return undefined;
  return { winner, bTie: Has(ResultBits.Tie), bPairA: Has(ResultBits.PairA), bPairB: Has(ResultBits.PairB) };
}

export function WinnerBit(scoreA: number, scoreB: number): number {
  if (scoreA === scoreB) return ResultBits.Tie;
  return scoreA > scoreB ? ResultBits.SideA : ResultBits.SideB;
}

/** A cell of the bead road: the round, and the winner's points. */
export interface Bead extends RoundResult {
  points: number;
}

/** After this round of a shoe the bets that card counting could beat are closed. */
export const LAST_SIDE_BET_ROUND = 30;
