import { dtGameID, Stage, WHOLE_TABLE } from '../protocol/gameID';
import type { GroupRecord } from '../protocol/records';
import { gData } from '../store/gData';
import { ShownBettors } from './bettors';

export interface TableSortItem {
  gameID: number;
  groupID: number;
  /** The table's number. */
  sort: number;
  /** Whole seconds of betting left. */
  betTime: number;
  /** 1 for a baccarat table on a road that the player wants marked. */
  goodroad: number;
  betPeople: number;
}

/** Read from the store and not from a card, because a card out of view is not kept current. */
export function GetSortItem(group: GroupRecord, setGoodroadType: readonly number[] = []): TableSortItem {
  const { gameID, groupID } = group;
  const left = group.gameStage === Stage.Betting ? group.betTimeMillisecondEnd - Date.now() : 0;
  const status = group.historyData.historyStatus ?? -1;
  return {
    gameID,
    groupID,
    sort: gData.GetGroupTableSort(group),
    betTime: Math.max(0, Math.floor(left / 1000)),
    goodroad: Number(gameID === dtGameID.bacNet && setGoodroadType.includes(status)),
    betPeople: ShownBettors(group, WHOLE_TABLE),
  };
}

/** One game's tables, by number. */
export const SortGroupRule = (a: GroupRecord, b: GroupRecord): number =>
  gData.GetGroupTableSort(a) - gData.GetGroupTableSort(b) || a.groupID - b.groupID;

export type Rule = (a: TableSortItem, b: TableSortItem) => number;

export const SortRule: Rule = (a, b) => a.gameID - b.gameID || a.sort - b.sort || a.groupID - b.groupID;
const SortBetTimeRule: Rule = (a, b) => b.betTime - a.betTime || SortRule(a, b);
const SortPopularityRule: Rule = (a, b) => b.betPeople - a.betPeople || SortRule(a, b);
const SortGoodRoadRule: Rule = (a, b) => b.goodroad - a.goodroad || SortRule(a, b);

/** The orders that a player can choose, each with the words of its button. */
export const sortKinds = {
  betTime: { Rule: SortBetTimeRule, text: 6287 },
  popularity: { Rule: SortPopularityRule, text: 6288 },
  goodroad: { Rule: SortGoodRoadRule, text: 86 },
} as const;

export type SortKind = keyof typeof sortKinds;

export const IsSortKind = (value: unknown): value is SortKind =>
  typeof value === 'string' && Object.hasOwn(sortKinds, value);
