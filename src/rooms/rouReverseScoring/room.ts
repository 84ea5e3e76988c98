import { rouletteReverseScoring } from '../../games/rouletteReverseScoring';
import { Ui } from '../../protocol/layouts';
import { VideoView } from '../../room/largeBoard/VideoView';
import type { RoomDefinition } from '../../room/RoomDefinition';
import { RouletteModules, rouletteBasics } from '../rou/modules';

/** Roulette's room and styles over a table of 49 areas, without tips or music. */
export const rouletteReverseScoringRoom: RoomDefinition = {
  ...rouletteBasics,
  differences: {
    ...rouletteBasics.differences,
    [Ui.CardsPhone]: { joinPanel: 'messenger' },
    [Ui.CardsDesktop]: { ...rouletteBasics.differences?.[Ui.CardsDesktop], joinPanel: 'changeTable' },
  },
  bMusic: false,
  Modules: () =>
    RouletteModules(
      { game: rouletteReverseScoring, bReverse: true, cardLayouts: [Ui.CardsPhone, Ui.CardsDesktop] },
      new VideoView({ views: { [Ui.FullVideoDesktop]: 'switch' } }),
    ),
};
