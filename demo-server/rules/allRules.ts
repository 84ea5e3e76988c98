import type { Rules } from '../engine/rules';
import { andarBaharRules } from './andarBahar';
import { baccaratPhoneRules, baccaratRules } from './baccarat';
import { dragonTiger2Rules, dragonTigerRules } from './dragonTiger';

export const allRules: readonly Rules[] = [
  // One game a line.
  baccaratRules,
  baccaratPhoneRules,
  dragonTigerRules,
  dragonTiger2Rules,
  andarBaharRules,
];
