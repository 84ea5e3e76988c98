import type { GroupRecord } from '../protocol/records';
import type { Refusal } from './refusal';

/** Why a table that is betting takes no tap, or no Repeat, just now. */
export type Gate = (group: GroupRecord) => Refusal | undefined;

export const IsLate = (group: GroupRecord): boolean => group.betTimeMillisecondEnd < Date.now();

/** Shuts once the countdown has run out, without waiting for the next stage. The refusal picks the message. */
export const WhenLate =
  (refusal: Refusal): Gate =>
  (group) =>
    IsLate(group) ? refusal : undefined;

/** Opens once the cards that are dealt during the betting, a game's `openingAreas`, are on the table. */
export const UntilDealt =
  (cardAreas: readonly number[]): Gate =>
  ({ dtCard }) =>
    cardAreas.every((area) => dtCard[area] !== undefined) ? undefined : 'closed';
