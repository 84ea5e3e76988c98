/*
 * Sorts the games into the drawer's tabs, where games of one family share a tab and a game without
 * a tab of its own falls under `other`.
 */
import type { TextID } from '../../texts/texts';
import { FamilyOf } from './tables';

/** A tab of the card drawer. */
export interface Category {
  btnID: string;
  text: TextID;
  gameIDs: readonly number[];
  bSortable?: boolean;
}

const OfGame = (gameID: number, text: TextID): Category => ({
  btnID: `game_btn_${gameID}`,
  text,
  gameIDs: FamilyOf(gameID),
});

const other: Category = { btnID: 'game_btn_other', text: 175, gameIDs: [105, 128, 110, 107, 111, 106, 127] };

const byGame: Category[] = [
  { ...OfGame(101, 6381), bSortable: true },
  OfGame(102, 6382),
  OfGame(103, 6383),
  OfGame(104, 6384),
  OfGame(108, 6388),
  other,
];

/**
 * The "all" tab stays out of `byGame`, so `CategoryOf` cannot answer with it although it holds
 * every listed game.
 */
export const categories: readonly Category[] = [
  { btnID: 'game_btn_all', text: 6366, gameIDs: byGame.flatMap(({ gameIDs }) => gameIDs), bSortable: true },
  ...byGame,
];

export const CategoryOf = (gameID: number): Category => byGame.find(({ gameIDs }) => gameIDs.includes(gameID)) ?? other;
