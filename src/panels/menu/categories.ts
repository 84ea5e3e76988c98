import type { IconName } from '../../art/Icon';
import { GetBrand } from '../../common/brands';
import { Message } from '../../common/messages';
import { dtGameID } from '../../protocol/gameID';
import type { GroupRecord } from '../../protocol/records';
import { gData } from '../../store/gData';
import type { TextID } from '../../texts/texts';
import { IsHiddenInBaht } from '../../ui/bahtRule';

/** A button of the side menu. */
export interface Category {
  btnID: string;
  /** What the lobby knows it by. */
  type: string | null;
  gameIDArr: number[];
  /** Live tables, the multi-table page, or another provider's games. */
  kind: 'tables' | 'multi' | 'elec' | 'sport';
  icon: IconName;
  text: TextID;
}

const CategoryID = (item: number): string => `btn_game_item${item}`;

function Tables(item: number, type: string, icon: IconName, text: TextID, gameIDArr = [Number(type)]): Category {
  return { btnID: CategoryID(item), type, gameIDArr, kind: 'tables', icon, text };
}

const All = (gameIDArr: number[]) => Tables(11, 'all', 'grid', 6444, gameIDArr);
const Other = (gameIDArr: number[]) => Tables(5, 'other', 'more', 175, gameIDArr);
const baccarat = Tables(1, '101', 'cards', 40);
const dragonTiger = Tables(2, '102', 'crown', 41);
const roulette = Tables(3, '103', 'wheel', 42);
const sicBo = Tables(4, '104', 'dice', 43);
const niuNiu = Tables(10, '105', 'star', 44);

export const multi: Category = { ...Tables(6, 'multi', 'tables', 49, [0]), kind: 'multi' };
export const elec: Category = {
  ...Tables(7, 'elec', 'slots', 6254, [5003, 5004, 5008, 5009, 5010, 5011, 5026, 5031]),
  kind: 'elec',
};

const fewOthers = [106, 107, 108, 110, 111, 112, 113, 117, 121, 122];
const others = [105, 128, 110, 107, 111, 106, 112, 113, 117, 121, 122, 127];

const usual: Category[] = [
  All([101, 102, 126, 103, 129, 104, 125, 108, ...others]),
  baccarat,
  { ...dragonTiger, gameIDArr: [102, 126] },
  Tables(9, '108', 'discs', 48),
  { ...roulette, gameIDArr: [103, 129] },
  { ...sicBo, gameIDArr: [104, 125] },
  Other(others),
  multi,
  elec,
  { ...Tables(8, 'sport', 'sports', 6226, [5002]), kind: 'sport' },
];

const menus = {
  short: [All([101, 102, 105]), baccarat, dragonTiger, niuNiu, multi],
  multiFirst: [
    All([101, 102, 105, 103, 104, ...fewOthers]),
    { ...multi, type: null, text: 233 },
    baccarat,
    dragonTiger,
    niuNiu,
    roulette,
    sicBo,
    Other(fewOthers),
  ],
} satisfies Record<string, Category[]>;

/** The brand's categories, in their order. The first is always the one of all games. */
export function GetCategories(): Category[] {
  const { menu } = GetBrand();
  return menu ? menus[menu] : usual;
}

const itemOfGame: Record<number, number> = { 101: 1, 102: 2, 126: 2, 103: 3, 129: 3, 104: 4, 125: 4, 108: 9 };
/** The button to mark while the player sits at a table of this game. */
export const CategoryIDOfGame = (gameID: number): string => CategoryID(itemOfGame[gameID] ?? 5);

function HallOf({ tableDtExtend }: GroupRecord): string | undefined {
  return gData.myData.accountType === 2 ? tableDtExtend.phoneGroupName : tableDtExtend.netGroupName;
}

/** The message that says why a category of live tables has nothing to show, in one hall or in any. */
export function WhyEmpty({ gameIDArr }: Category, hall?: string): number | undefined {
  if (!gameIDArr.some((id) => gData.myData.liOpenGame.includes(id))) return Message.NotOpen;
  const groups = gameIDArr.flatMap((id) => gData.GetVisibleGroups(id));
  return groups.some((group) => !hall || HallOf(group) === hall) ? undefined : Message.Maintenance;
}

/** As many as the lobby shows cards for. It has no page for the game "this bar". */
export function CountTables({ gameIDArr }: Category): number {
  return gameIDArr
    .filter((id) => id !== dtGameID.thisBarNet && gData.myData.liOpenGame.includes(id))
    .flatMap((id) => gData.GetVisibleGroups(id))
    .filter((group) => !IsHiddenInBaht(group)).length;
}
