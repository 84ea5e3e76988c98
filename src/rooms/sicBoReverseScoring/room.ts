/*
 * Defines the reverse-scoring sic bo room by laying its own settings over the shared dice basics.
 * A layout named after diceDifferences replaces the whole shared entry, so most entries spread
 * that one again to keep its other settings; the one for CardsPhone stands alone. The variant has
 * no Speech, which is why the dice are not announced.
 */
import { Die } from '../../art/Die';
import { SpeechID } from '../../common/sounds';
import { sicBoReverseScoring as game } from '../../games/sicBoReverseScoring';
import { Ui } from '../../protocol/layouts';
import { Count } from '../../roads/Figures';
import { VideoView } from '../../room/largeBoard/VideoView';
import { IsCompactLayout } from '../../room/layouts';
import type { RoomDefinition } from '../../room/RoomDefinition';
import { Numbered, Traits } from '../dice/families';
import { DiceModules, diceBasics, diceDifferences } from '../dice/modules';
import { ThrowWords } from '../dice/result';

/** Sic bo's room over a table of 20 areas, without tips, music or announcements of the dice. */
export const sicBoReverseScoringRoom: RoomDefinition = {
  ...diceBasics,
  mode: 'onlysicboreversescoring',
  welcome: SpeechID('sicBo', 1),
  differences: {
    ...diceDifferences,
    [Ui.CardsPhone]: { joinPanel: 'messenger', bSplitsStake: true },
    [Ui.CardsDesktop]: { ...diceDifferences[Ui.CardsDesktop], joinPanel: 'changeTable', bSplitsStake: true },
    [Ui.FullVideoPhone]: { ...diceDifferences[Ui.FullVideoPhone], bBoardTools: false },
    [Ui.FullVideoDesktop]: { ...diceDifferences[Ui.FullVideoDesktop], bBoardTools: false },
  },
  bMusic: false,
  // Both the variant and the video view are made anew at each call.
  Modules: () =>
    DiceModules(
      {
        game,
        Face: Die,
        // One zone with one group, which holds two lists: the traits and, after them, the sums.
        // All three levels of brackets are needed even for so few areas.
        Zones: () => [[[Traits(game), { areas: Numbered(game, 'Sum'), across: 4, acrossLow: 8 }]]],
        bServedOdds: true,
        // The layout is looked up at each call, so the sign follows it: a dash when compact, else
        // a slash.
        Separator: () => (IsCompactLayout() ? '-' : '/'),
        Words: ThrowWords,
        Triples: Count('tripleCount'),
        compactDetails: ['size', 'parity'],
        bOpensAtRounds: true,
      },
      new VideoView({ bWide: true, views: { [Ui.FullVideoDesktop]: 'switch' } }),
    ),
};
