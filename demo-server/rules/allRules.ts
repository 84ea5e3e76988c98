import type { Rules } from '../engine/rules';
import { andarBaharRules } from './andarBahar';
import { baccaratPhoneRules, baccaratRules } from './baccarat';
import { fishShrimpCrabRules, sicBoReverseScoringRules, sicBoRules } from './dice';
import { dragonTiger2Rules, dragonTigerRules } from './dragonTiger';
import { fanTanRules } from './fanTan';
import { rouletteReverseScoringRules, rouletteRules } from './roulette';
import { seDieRules } from './seDie';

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
];
