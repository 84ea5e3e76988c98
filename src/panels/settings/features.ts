/*
 * Gathers the features of the settings panels into one array, so that code registering them needs
 * a single import and not seven.
 */
import { chipsFeature } from './chips';
import { goodroadFeature } from './goodroad';
import { languageFeature } from './language';
import { rulesFeature } from './rules';
import { securityFeature } from './security';
import { serviceFeature } from './service';
import { soundSettingsFeature } from './soundSettings';

export const settingsFeatures = [
  soundSettingsFeature,
  languageFeature,
  chipsFeature,
  securityFeature,
  rulesFeature,
  goodroadFeature,
  serviceFeature,
];
