// Which tables the switcher lists, and what it knows of each.

import { main } from '../../core/main';
import { GetOnlyModeGame } from '../../core/modes';
import { ChosenGoodRoad } from '../../games/goodRoads';
import { SPECIAL_TABLE } from '../../games/tableTypes';
import { dtGameID, LOBBY } from '../../protocol/gameID';
import type { GroupRecord } from '../../protocol/records';
import { gData } from '../../store/gData';
import type { TextID } from '../../texts/texts';
import { SortGroupRule } from '../../ui/sortRules';
import { main_ui_setting_goodroad } from '../settings/goodroad';

/** The games that are listed together, each with the one it goes by first. */
const families: readonly (readonly [number, number])[] = [
  [dtGameID.dgTgNet, dtGameID.dgTg2Net],
  [dtGameID.rouNet, dtGameID.rouReverseScoringNet],
  [dtGameID.sicBoNet, dtGameID.sicBoReverseScoringNet],
];

export const FamilyOf = (gameID: number): readonly [number, ...number[]] =>
  families.find((family) => family.includes(gameID)) ?? [gameID];

/** The games that a session confined to one room may move between. */
export function OnlyModeGames(): readonly number[] | undefined {
  const gameID = GetOnlyModeGame();
  return gameID === undefined || gameID === LOBBY ? undefined : FamilyOf(gameID);
}

export const IsOpenGame = (gameID: number): boolean => gData.myData.liOpenGame.includes(gameID);

export const HasTables = (gameID: number): boolean => gData.GetVisibleGroups(gameID).length > 0;

/** The tables that get a card, game by game and by number. */
export const ListedTables = (gameIDs: readonly number[]): GroupRecord[] =>
  gameIDs.flatMap((gameID) =>
    gData
      .GetVisibleGroups(gameID)
      .filter(({ groupType }) => groupType !== SPECIAL_TABLE || gData.myData.currencyCode !== 'THB')
      .sort(SortGroupRule),
  );

export const IsHere = ({ gameID, groupID }: GroupRecord): boolean =>
  gameID === main.nowGameID && gData.dtGame[gameID]?.groupID === groupID;

export const GoodRoadOf = ({ gameID, historyData }: GroupRecord): TextID | undefined =>
  gameID === dtGameID.bacNet ? ChosenGoodRoad(historyData, main_ui_setting_goodroad.setGoodroadType)?.text : undefined;
