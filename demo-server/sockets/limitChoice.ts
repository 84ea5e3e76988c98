/*
 * Keeps each member's chosen bet limits by game. `ChooseLimits` stores record ids on the member,
 * and `LimitChoiceOf` reports what `ChosenLimitSet` makes of them.
 */
import { IsRecord } from '../../src/protocol/shape';
import { ChosenLimitSet, limitRecords } from '../engine/limits';
import type { Member } from '../member';
import { allRules } from '../rules/allRules';

const gameIDs = allRules.map((rules) => rules.game.id);

/** Takes what is valid in a client's `dtBetLimitSelectID`. */
export function ChooseLimits(member: Member, choice: unknown): void {
  if (!IsRecord(choice)) return;
  for (const gameID of gameIDs) {
    // A missing or unknown id finds no record, so the game's earlier choice stands while the other
    // games are still updated.
    const record = limitRecords[Number(choice[gameID])];
    if (record) member.limitChoice.set(gameID, record.id);
  }
}

export const LimitChoiceOf = (member: Member): Record<number, number> =>
  Object.fromEntries(gameIDs.map((gameID) => [gameID, ChosenLimitSet(member, gameID).id]));

export const dtBetLimitInfoList = Object.fromEntries(gameIDs.map((gameID) => [gameID, limitRecords]));
