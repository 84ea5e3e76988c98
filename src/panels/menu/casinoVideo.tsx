/*
 * Puts a floor view behind the menu's casino entry, created once in Init and shown at each press.
 */
import { Effect } from '../../common/sounds';
import type { Feature } from '../../core/features';
import { FloorView } from '../FloorView';
import { RegisterEntry } from './entries';

export const casinoVideoFeature: Feature = {
  Init() {
    const floorView = new FloorView('lobbyview');
    RegisterEntry('casino', { Open: () => floorView.Show(), soundID: Effect.Button });
  },
};
