import type { GroupRecord } from '../protocol/records';
import type { Refusal } from './refusal';

/** Why a table that is betting takes no tap, or no Repeat, just now. */
export type Gate = (group: GroupRecord) => Refusal | undefined;

export const IsLate = (group: GroupRecord): boolean => group.betTimeMillisecondEnd < Date.now();

/** Shuts while no countdown runs, without waiting for the next stage. Before the first, the dealer may be shuffling. */
export const WhileCounting: Gate = (group) => {
  if (!IsLate(group)) return undefined;
  return group.betTimeCount > 0 ? 'late' : 'shuffling';
};

/** Shuts once the countdown has run out, with a refusal of the game's own. */
export const WhenLate =
  (refusal: Refusal): Gate =>
  (group) =>
    IsLate(group) ? refusal : undefined;

/** Opens once the cards that are dealt during the betting, a game's `openingAreas`, are on the table. */
export const UntilDealt =
  (cardAreas: readonly number[]): Gate =>
  ({ dtCard }) =>
    cardAreas.every((area) => dtCard[area] !== undefined) ? undefined : 'closed';
