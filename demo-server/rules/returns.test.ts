/*
 * Plays 30,000 rounds of each game and estimates what each bet returns, to catch odds or
 * conditions that are clearly off. The outcomes are drawn once from a single shoe and reused for
 * all of the game's bets. A bet fails only when its mean lies outside the limits by more than
 * chance explains.
 */
import { expect, it } from 'vitest';
import { Sum } from '../../src/common/money';
import { Range } from '../../src/common/numbers';
import { chipKinds, KindOf } from '../../src/games/blackJack';
import { PlayOut } from '../engine/playOut';
import type { Outcome } from '../engine/rules';
import { Shoe } from '../engine/shoe';
import { Random } from '../random';
import { allRules } from './allRules';

/** Bets whose odds, which the client prints, return less than usual: game, area names, the least they return. */
const poorBets: [number, RegExp, number][] = [
  [104, /^Sum(5|16)$/, 0.5],
  [110, /^Sum(5|16)$/, 0.5],
  [106, /tie$/, 0.3],
  [106, /samgong$/, 0.15],
  [111, /^Straight/, 0.4],
  [111, /^AnyTriple$/, 0.5],
  [113, /Pair$/, 0.5],
];

it.each(allRules.map((rules) => [rules.game.id, rules] as const))(
  'game %i returns a plausible share of the stakes on every area',
  (gameID, rules) => {
    const { areas } = rules.game;
    const rounds = 30_000;
    const shoe = new Shoe(rules.deck ?? [], new Random(gameID));
    const outcomes = Range(1, rounds).map(() => PlayOut(rules, shoe).outcome);
    // A poker's ante is lost without its call, so the two count as one bet.
    const bets = areas
      .filter((area) => area.name !== 'Stage_2')
      // Blackjack's decisions are no bets by themselves.
      .filter(({ id }) => !rules.crowdSeats || chipKinds.includes(KindOf(id)))
      .map((area) => ({
        name: area.name,
        parts: area.name === 'Stage_1' ? areas.filter(({ name }) => name.startsWith('Stage_')) : [area],
      }));
    const implausible = bets.flatMap(({ name, parts }) => {
      const stakes = new Map(parts.map((area) => [area.id, area.limitFactor ?? 1]));
      const [wager, staked] = [{ stakes, commission: 0 }, Sum(stakes.values())];
      // Joined parts are weighted by their limit factor: an ante of 1 paying 2 and a call of 2
      // paying 1 return 4 on 3 staked.
      const Return = (outcome: Outcome) =>
        parts.reduce((sum, area) => sum + rules.Pays(area, outcome, wager) * (area.limitFactor ?? 1), 0) / staked;
      const returns = outcomes.map(Return);
      const mean = returns.reduce((sum, value) => sum + value) / rounds;
      // The standard error of the mean. With a spread of 1 it is about 0.006, so four of them
      // allow some 0.023 either way.
      const error = Math.sqrt(returns.reduce((sum, value) => sum + (value - mean) ** 2, 0)) / rounds;
      const floor = poorBets.find(([id, pattern]) => id === gameID && pattern.test(name))?.[2] ?? 0.65;
      // An area that never pays has mean 0 and error 0, so it falls below its floor and is
      // reported.
      return mean - 4 * error > 1 || mean + 4 * error < floor ? [`${name} ${mean.toFixed(3)}`] : [];
    });
    expect(implausible).toEqual([]);
  },
);
