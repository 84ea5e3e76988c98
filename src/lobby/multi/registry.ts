/*
 * Gathers the cell modules of all games and builds the lookup from game id to module for one
 * brand. A module may serve several games, so it can stand in the map under several ids.
 */
import { GetBrand } from '../../common/brands';
import type { CellModule } from './CellModule';
import { lobby_ui_group_andarBahar_Multiple } from './games/andarBahar';
import { lobby_ui_group_Bac_Multiple } from './games/baccarat';
import {
  lobby_ui_group_fishShrimpCrab_Multiple,
  lobby_ui_group_sicBo_Multiple,
  lobby_ui_group_sicBoReverseScoring_Multiple,
} from './games/dice';
import { lobby_ui_group_dgTg_Multiple } from './games/dragonTiger';
import { lobby_ui_group_fanTan_Multiple } from './games/fanTan';
import {
  lobby_ui_group_niuNiu_Multiple,
  lobby_ui_group_paiGow_Multiple,
  lobby_ui_group_samGong_Multiple,
} from './games/fourHands';
import { lobby_ui_group_goldenFlower_Multiple } from './games/goldenFlower';
import { lobby_ui_group_rou_Multiple, lobby_ui_group_rouReverseScoring_Multiple } from './games/roulette';
import { lobby_ui_group_seDie_Multiple } from './games/seDie';

/**
 * A module has to be in this list for its games to get into the registry; the order here does not
 * decide the order of the map.
 */
const cellModules: readonly CellModule[] = [
  lobby_ui_group_Bac_Multiple,
  lobby_ui_group_dgTg_Multiple,
  lobby_ui_group_andarBahar_Multiple,
  lobby_ui_group_sicBo_Multiple,
  lobby_ui_group_sicBoReverseScoring_Multiple,
  lobby_ui_group_fishShrimpCrab_Multiple,
  lobby_ui_group_fanTan_Multiple,
  lobby_ui_group_niuNiu_Multiple,
  lobby_ui_group_samGong_Multiple,
  lobby_ui_group_paiGow_Multiple,
  lobby_ui_group_goldenFlower_Multiple,
  lobby_ui_group_rou_Multiple,
  lobby_ui_group_rouReverseScoring_Multiple,
  lobby_ui_group_seDie_Multiple,
];

/** Game id to its module, in ascending order of id. */
export function BuildRegistry(co: string): Map<number, CellModule> {
  const { multiGames } = GetBrand(co);
  // A module whose definition names two games yields two pairs that share the module.
  const entries = cellModules.flatMap((module) => module.definition.games.map(({ id }) => [id, module] as const));
  // A brand without a multiGames list gets every game, while an empty list leaves none. A Map
  // keeps the order of insertion, so sorting the pairs beforehand is what makes it iterate by
  // ascending id.
  return new Map(entries.filter(([id]) => multiGames?.includes(id) ?? true).sort(([a], [b]) => a - b));
}
