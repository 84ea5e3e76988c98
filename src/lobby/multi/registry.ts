import { dtGameID } from '../../protocol/gameID';
import type { CellModule } from './CellModule';
import { lobby_ui_group_andarBahar_Multiple } from './games/andarBahar';
import { lobby_ui_group_Bac_Multiple } from './games/baccarat';
import { lobby_ui_group_dgTg_Multiple } from './games/dragonTiger';

const cellModules: readonly CellModule[] = [
  lobby_ui_group_Bac_Multiple,
  lobby_ui_group_dgTg_Multiple,
  lobby_ui_group_andarBahar_Multiple,
];

/** The brands whose page has only some of the games. */
const gamesOfBrand = new Map<string, readonly number[]>([
  ['fy', [dtGameID.bacNet]],
  ['lumio', [dtGameID.bacNet, dtGameID.dgTgNet, dtGameID.niuNiuNet]],
]);

/** Game id to its module, in ascending order of id. */
export function BuildRegistry(co: string): Map<number, CellModule> {
  const entries = cellModules.flatMap((module) => module.definition.games.map(({ id }) => [id, module] as const));
  return new Map(entries.filter(([id]) => gamesOfBrand.get(co)?.includes(id) ?? true).sort(([a], [b]) => a - b));
}
