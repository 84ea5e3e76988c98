/*
 * Gathers the menu's features into one array, so that they can be handed over together.
 */
import { casinoVideoFeature } from './casinoVideo';
import { menuFeature } from './menuFeature';
import { nicknameFeature } from './nickname';
import { sideMenuFeature } from './sideMenu';
import { signalFeature } from './signalBox';

export const menuFeatures = [sideMenuFeature, menuFeature, casinoVideoFeature, nicknameFeature, signalFeature];
