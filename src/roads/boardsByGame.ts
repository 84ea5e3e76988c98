import { dtGameID } from '../protocol/gameID';
import { fanTanBoards, seDieBoards } from './countBoards';
import { fishShrimpCrabBoards, sicBoBoards } from './diceBoards';
import { goldenFlowerBoards, redBlackBoards } from './duelBoards';
import { andarBaharBoards, baccaratBoards, dragonTigerBoards, phoneBaccaratBoards, pokerBoards } from './familyBoards';
import { niuNiuBoards, paiGowBoards, samGongBoards, thisBarBoards } from './fourHandBoards';
import type { GameBoards } from './gameBoards';
import { spinBoards } from './spinBoards';

/** Blackjack has no roads. A room imports its own game's boards instead, so that it loads no other. */
export const boardsByGame: Partial<Record<number, GameBoards>> = {
  [dtGameID.bacNet]: baccaratBoards,
  [dtGameID.bacPhone]: phoneBaccaratBoards,
  [dtGameID.dgTgNet]: dragonTigerBoards,
  [dtGameID.dgTg2Net]: dragonTigerBoards,
  [dtGameID.andarBaharNet]: andarBaharBoards,
  [dtGameID.caribbeanPokerNet]: pokerBoards,
  [dtGameID.tripleEdgePokerNet]: pokerBoards,
  [dtGameID.rouNet]: spinBoards,
  [dtGameID.rouReverseScoringNet]: spinBoards,
  [dtGameID.sicBoNet]: sicBoBoards,
  [dtGameID.sicBoReverseScoringNet]: sicBoBoards,
  [dtGameID.fishShrimpCrabNet]: fishShrimpCrabBoards,
  [dtGameID.fanTanNet]: fanTanBoards,
  [dtGameID.seDieNet]: seDieBoards,
  [dtGameID.niuNiuNet]: niuNiuBoards,
  [dtGameID.samGongNet]: samGongBoards,
  [dtGameID.thisBarNet]: thisBarBoards,
  [dtGameID.paiGowNet]: paiGowBoards,
  [dtGameID.goldenFlowerNet]: goldenFlowerBoards,
  [dtGameID.redBlackNet]: redBlackBoards,
};
