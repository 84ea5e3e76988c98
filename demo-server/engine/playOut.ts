import { Random } from '../random';
import { Round } from './round';
import type { Outcome, Rules } from './rules';
import { Shoe } from './shoe';

/** One round with no table, no pauses and nobody watching. */
export function PlayOut<O extends Outcome>(rules: Rules<O>, shoe: Shoe): { outcome: O; round: Round } {
  if (rules.bFreshDeck) shoe.Shuffle();
  const round = new Round({ shoe, groupType: 1, betMillisecond: 1, Publish: () => {} }, 1, 1);
  const script = rules.Play(round);
  let step = script.next();
  while (!step.done) step = script.next();
  return { outcome: step.value, round };
}

/** The round in which the cards or dice fall as given, in the order in which the rules draw and roll. */
export function PlayFixed<O extends Outcome>(rules: Rules<O>, values: readonly number[]): { outcome: O; round: Round } {
  const shoe = new Shoe(rules.deck ?? [], new Random(1));
  shoe.Fix(values);
  return PlayOut(rules, shoe);
}
