/*
 * Works out how little and how much a member may bet, from the limit set chosen for the game and
 * the odds of its areas. `LimitPair` yields the range that areas with the same limit code share;
 * `AreaLimit` scales it for one area when a bet is checked, while `GameData` sends the unscaled
 * pairs to the client. Limits are whole amounts, not cents.
 */
import type { BetArea } from '../../src/games/types';
import { type BetLimitRecord, type LimitCode, limitCodes } from '../../src/protocol/serverMessage';
import type { Member } from '../member';
import type { Rules } from './rules';

interface Limit {
  min: number;
  max: number;
}

const defaultSet = { id: 2, min: 10, max: 10_000 };
const limitSets = [{ id: 1, min: 1, max: 1000 }, defaultSet, { id: 3, min: 100, max: 50_000 }];

/** A game's entry of `dtBetLimitInfoList`; every game offers the same sets. */
export const limitRecords: Record<number, BetLimitRecord> = Object.fromEntries(
  limitSets.map(({ id, min, max }) => [id, { id, sort: id, data: `${min}-${max}` }]),
);

/**
 * A member who has chosen nothing, or an unknown id, gets the default set.
 */
export const ChosenLimitSet = (member: Member, gameID: number) =>
  limitSets.find(({ id }) => id === member.limitChoice.get(gameID)) ?? defaultSet;

/**
 * An odds key that is missing from the table counts as even money, 1.
 */
export const WinOdds = (rules: Rules, area: BetArea): number => rules.odds[area.oddsKey]?.[1] ?? 1;

/** The longer the odds of a pair's areas, the lower its maximum. */
function LimitPair(rules: Rules, member: Member, code: LimitCode): Limit {
  const { min, max } = ChosenLimitSet(member, rules.game.id);
  // The longest odds among the code's areas decide for all of them. A code without areas gets 0
  // and keeps the full maximum.
  const odds = Math.max(
    0,
    ...rules.game.areas.filter((area) => area.limit === code).map((area) => WinOdds(rules, area)),
  );
  // With the default set, odds of 8 divide 10,000 by 5 and give 2,000; the minimum stays 10.
  const divisor = odds <= 2 ? 1 : odds <= 12 ? 5 : odds <= 50 ? 10 : 20;
  return { min, max: max / divisor };
}

export function AreaLimit(rules: Rules, member: Member, area: BetArea): Limit {
  const { min, max } = LimitPair(rules, member, area.limit);
  const factor = area.limitFactor ?? 1;
  // The factor moves both ends, so 10 to 2,000 with a factor of 2 becomes 20 to 4,000.
  return { min: min * factor, max: max * factor };
}

/** The game-level keys of a message, as they hold for one member. */
export function GameData(rules: Rules, member: Member) {
  const pairs = limitCodes.flatMap((code): [string, number][] => {
    const { min, max } = LimitPair(rules, member, code);
    return [
      [`minBet${code}`, min],
      [`maxBet${code}`, max],
    ];
  });
  const gameID = rules.game.id;
  return {
    gameID,
    dtOdds: rules.odds,
    liBanBetArea: member.bannedAreas.get(gameID) ?? [],
    ...Object.fromEntries(pairs),
  };
}
