import { roulette } from '../../games/roulette';
import { VideoView } from '../../room/largeBoard/VideoView';
import type { RoomDefinition } from '../../room/RoomDefinition';
import { TipPanel } from '../../room/tip/TipPanel';
import { RouletteModules, rouletteLayouts } from './modules';

export const rouletteRoom: RoomDefinition = {
  name: 'rou',
  layouts: rouletteLayouts,
  welcome: 's_speech_rou0001',
  bHalfChip: true,
  modules: [
    ...RouletteModules({ game: roulette, bReverse: false, cardLayouts: [4, 6, 7, 8] }, new VideoView()),
    new TipPanel({ bHeedsSetting: false }),
  ],
};
