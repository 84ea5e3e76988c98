/*
 * Defines the roulette room from the shared basics, with the modules set for bets that win on
 * their own numbers.
 */
import { roulette } from '../../games/roulette';
import { VideoView } from '../../room/largeBoard/VideoView';
import type { RoomDefinition } from '../../room/RoomDefinition';
import { TipPanel } from '../../room/tip/TipPanel';
import { RouletteModules, rouletteBasics } from './modules';

export const rouletteRoom: RoomDefinition = {
  ...rouletteBasics,
  // Each call makes new modules, so no view or panel is shared between two calls.
  Modules: () => [
    ...RouletteModules({ game: roulette, bReverse: false }, new VideoView()),
    new TipPanel({ bHeedsSetting: false }),
  ],
};
