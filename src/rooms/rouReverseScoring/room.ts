/*
 * Defines the reverse-scoring roulette room by laying its own settings over the shared basics. The
 * order of the spreads matters: a layout named after largeBoardDifferences replaces that layout's
 * whole entry. Three of the entries therefore spread the shared one again to keep its other
 * settings, while the one for CardsPhone holds joinPanel alone.
 */
import { rouletteReverseScoring } from '../../games/rouletteReverseScoring';
import { Ui } from '../../protocol/layouts';
import { largeBoardDifferences } from '../../room/largeBoard/differences';
import { VideoView } from '../../room/largeBoard/VideoView';
import type { RoomDefinition } from '../../room/RoomDefinition';
import { RouletteModules, rouletteBasics } from '../rou/modules';

/** Roulette's room and styles over a table of 49 areas, without tips or music. */
export const rouletteReverseScoringRoom: RoomDefinition = {
  ...rouletteBasics,
  differences: {
    ...largeBoardDifferences,
    [Ui.CardsPhone]: { joinPanel: 'messenger' },
    [Ui.CardsDesktop]: { ...largeBoardDifferences[Ui.CardsDesktop], joinPanel: 'changeTable' },
    [Ui.FullVideoPhone]: { ...largeBoardDifferences[Ui.FullVideoPhone], bBoardTools: false },
    [Ui.FullVideoDesktop]: { ...largeBoardDifferences[Ui.FullVideoDesktop], bBoardTools: false },
  },
  bMusic: false,
  // The view setting names one layout, so the others keep what VideoView does by itself.
  Modules: () =>
    RouletteModules(
      { game: rouletteReverseScoring, bReverse: true },
      new VideoView({ views: { [Ui.FullVideoDesktop]: 'switch' } }),
    ),
};
