import { rouletteReverseScoring } from '../../games/rouletteReverseScoring';
import { VideoView } from '../../room/largeBoard/VideoView';
import type { RoomDefinition } from '../../room/RoomDefinition';
import { RouletteModules, rouletteBasics } from '../rou/modules';

/** Roulette's room and styles over a table of 49 areas, without tips or music. */
export const rouletteReverseScoringRoom: RoomDefinition = {
  ...rouletteBasics,
  differences: {
    ...rouletteBasics.differences,
    4: { joinPanel: 'messenger' },
    6: { ...rouletteBasics.differences?.[6], joinPanel: 'changeTable' },
  },
  bMusic: false,
  Modules: () =>
    RouletteModules(
      { game: rouletteReverseScoring, bReverse: true, cardLayouts: [4, 6] },
      new VideoView({ views: { 8: 'switch' } }),
    ),
};
