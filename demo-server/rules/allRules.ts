/*
 * Gathers the rules of the single games into one list, so that other code can go through them
 * without knowing each module. The element type is the general one, so the outcome type of a
 * particular game is no longer visible to whoever reads the list.
 */
import type { Rules } from '../engine/rules';
import { andarBaharRules } from './andarBahar';
import { baccaratPhoneRules, baccaratRules } from './baccarat';
import { blackJackRules } from './blackJack';
import { fishShrimpCrabRules, sicBoReverseScoringRules, sicBoRules } from './dice';
import { dragonTiger2Rules, dragonTigerRules } from './dragonTiger';
import { goldenFlowerRules, redBlackRules } from './duels';
import { fanTanRules } from './fanTan';
import { niuNiuRules } from './niuNiu';
import { paiGowRules } from './paiGow';
import { caribbeanPokerRules, tripleEdgePokerRules } from './pokers';
import { rouletteReverseScoringRules, rouletteRules } from './roulette';
import { samGongRules } from './samGong';
import { seDieRules } from './seDie';
import { thisBarRules } from './thisBar';

/**
 * The test beside this file runs its checks once per entry, and takes each entry's game id to find
 * a running table.
 */
export const allRules: readonly Rules[] = [
  // One game a line.
  baccaratRules,
  baccaratPhoneRules,
  dragonTigerRules,
  dragonTiger2Rules,
  andarBaharRules,
  rouletteRules,
  rouletteReverseScoringRules,
  sicBoRules,
  sicBoReverseScoringRules,
  fanTanRules,
  seDieRules,
  fishShrimpCrabRules,
  blackJackRules,
  goldenFlowerRules,
  redBlackRules,
  niuNiuRules,
  paiGowRules,
  caribbeanPokerRules,
  tripleEdgePokerRules,
  samGongRules,
  thisBarRules,
];
