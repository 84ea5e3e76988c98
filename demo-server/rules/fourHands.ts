import type { CardCode } from '../../src/games/cards';
import { type FourHandGame, type Outcome as HandOutcome, hands, PerHand } from '../../src/games/fourHands';
import type { HistoryData } from '../../src/protocol/serverMessage';
import type { Round, Script } from '../engine/round';
import type { Outcome } from '../engine/rules';
import { CardsAt, DealTo } from './dealing';

export interface FourHands extends Outcome {
  cards: PerHand<CardCode[]>;
  /** Of players 1 to 3. */
  outcomes: readonly HandOutcome[];
}

/** Time to announce one hand before the next is turned. */
const HAND_PAUSE = 1200;

/** The betting, during which `Opening` fills the game's opening areas, and then the hands, the banker's first. */
export function* DealFourHands(
  round: Round,
  game: FourHandGame,
  Opening = () => round.Draw(),
): Script<PerHand<CardCode[]>> {
  round.OpenBetting();
  for (const area of game.openingAreas) round.Place(area, Opening());
  yield* round.UntilCountdownEnds();
  yield* round.CloseBetting();
  for (const hand of hands) {
    yield* DealTo(round, game.handAreas[hand]);
    yield* round.Pause(HAND_PAUSE);
  }
  return PerHand((hand) => CardsAt(round, game.handAreas[hand]));
}

export const ByHandKey = ([b, p1, p2, p3]: PerHand<CardCode[]>) => ({ b, p1, p2, p3 });

/** The number whose digits in `base` are these, lowest first. */
export const FromDigits = (digits: readonly number[], base: number): number =>
  digits.reduceRight((code, digit) => code * base + digit, 0);

export const FourHandRoads = (game: FourHandGame, rounds: readonly FourHands[]): HistoryData => ({
  dataArr1: rounds.map(({ result }) => result),
  ...Object.fromEntries(
    game.winCounters.map((key, index) => [key, rounds.filter(({ outcomes }) => outcomes[index] === 'win').length]),
  ),
});
