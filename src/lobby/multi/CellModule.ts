/*
 * Keeps one LiveTable for each pair of game and table number under one definition, made when the
 * table is first listed. Listing takes the store's visible groups, drops those that the baht rule
 * or the chosen hall excludes, sorts the rest and maps each to its kept table, so the chips on a
 * table outlast a change of hall. GetTable only looks up, and gives undefined for a table never
 * listed.
 */
import type { Game } from '../../games/types';
import type { GroupRecord } from '../../protocol/records';
import { gData } from '../../store/gData';
import { IsHiddenInBaht } from '../../ui/bahtRule';
import { SortGroupRule } from '../../ui/sortRules';
import { IsInChosenHall } from '../choices';
import type { CellDefinition } from './CellDefinition';
import { GetForm } from './forms';
import { LiveTable } from './LiveTable';

/** The tables of one definition's games. */
export class CellModule {
  /**
   * Raised before use, so the first serial is 1000001, and shared so that no two tables here hand
   * out the same one.
   */
  private betSerialNumber = 1_000_000;
  private readonly dtTable = new Map<string, LiveTable>();

  constructor(readonly definition: CellDefinition) {}

  /** Those that have been on the page. */
  get tables(): Iterable<LiveTable> {
    return this.dtTable.values();
  }

  GetTable(gameID: number, groupID: number): LiveTable | undefined {
    return this.dtTable.get(`${gameID}_${groupID}`);
  }

  /** The tables of a game that get a cell, by number. */
  GetListedTables(gameID: number): LiveTable[] {
    const game = this.definition.games.find(({ id }) => id === gameID);
    if (!game || !this.definition.zones[GetForm()]) return [];
    return gData
      .GetVisibleGroups(gameID)
      .filter((group) => this.IsListed(group))
      .sort(SortGroupRule)
      .map(({ groupID }) => this.GetTable(gameID, groupID) ?? this.AddTable(game, groupID));
  }

  private IsListed(group: GroupRecord): boolean {
    return !IsHiddenInBaht(group) && IsInChosenHall(group, this.definition.hallPlace);
  }

  private AddTable(game: Game, groupID: number): LiveTable {
    const table = new LiveTable(this.definition, game, groupID, () => ++this.betSerialNumber);
    this.dtTable.set(`${game.id}_${groupID}`, table);
    return table;
  }
}
