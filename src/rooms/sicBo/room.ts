/*
 * Sets up the sic bo room on the modules that the dice games share. The game's bet areas are
 * sorted into zones, the zones go into a variant along with the dice's look, words and speech, and
 * the room hands that variant to DiceModules. Areas, zones and variant are made once, when the
 * module loads, and serve every later call.
 */
import { Die } from '../../art/Die';
import { SpeechID } from '../../common/sounds';
import { sicBo as game } from '../../games/sicBo';
import { AreasNamed } from '../../games/types';
import { Ui } from '../../protocol/layouts';
import { Count } from '../../roads/Figures';
import { VideoView } from '../../room/largeBoard/VideoView';
import type { RoomDefinition } from '../../room/RoomDefinition';
import { TipPanel } from '../../room/tip/TipPanel';
import { Numbered, Sums, Traits } from '../dice/families';
import { DiceModules, diceBasics } from '../dice/modules';
import { ThrowWords } from '../dice/result';
import type { List, Variant } from '../dice/variant';
import { ThrowSpeech } from './speech';

const anyTriple = AreasNamed(game, ['AllLeopard']);
const twoDice = Numbered(game, 'TwoDice');
/**
 * Finds a digit that is followed at once by itself: a name with 112 or 122 matches and one with
 * 123 does not. Equal faces must stand side by side in the name, as 121 would not match.
 */
const HasPair = ({ name }: { name: string }) => /(\d)\1/.test(name);
const threeDice = Numbered(game, 'Dice');

/**
 * The nesting is zones, then groups, then lists. The second zone splits the three-dice areas by
 * HasPair and by its opposite, so each of them lies in exactly one of its two lists.
 */
const zones: List[][] = [
  [
    [
      Traits(game),
      Sums(Numbered(game, 'Sum')),
      { areas: Numbered(game, 'OneDice'), across: 6, notes: [6457, 6458, 6459] },
    ],
    [
      { areas: [...anyTriple, ...Numbered(game, 'Leopard')], across: 4, acrossLow: 7 },
      { areas: Numbered(game, 'DoubleDice'), across: 6 },
      { areas: twoDice, across: 5, acrossLow: 8 },
    ],
  ],
  [
    [{ areas: threeDice.filter(HasPair), across: 5, acrossLow: 10 }],
    [{ areas: threeDice.filter((area) => !HasPair(area)), across: 4, acrossLow: 7 }],
  ],
];

/**
 * The two-dice areas serve twice, in the first zone and as the attached areas, whose sheet also
 * takes in the any-triple bet.
 */
const variant: Variant = {
  game,
  Face: Die,
  Zones: () => zones,
  attached: { title: 22, areas: twoDice, sheet: [...twoDice, ...anyTriple] },
  bSummary: true,
  Words: ThrowWords,
  Speech: ({ result }) => ThrowSpeech(result),
  Triples: Count('tripleCount'),
  compactDetails: ['size', 'parity'],
};

export const sicBoRoom: RoomDefinition = {
  ...diceBasics,
  mode: 'onlysicbo',
  welcome: SpeechID('sicBo', 1),
  // The view and the tip panel are new at each call, while the variant is the shared one above.
  Modules: () => [
    ...DiceModules(
      variant,
      new VideoView({
        bWide: true,
        views: { [Ui.FullVideoDesktop]: 'switch' },
        floatsIn: [Ui.FullVideoPhone, Ui.FullVideoDesktop],
      }),
    ),
    new TipPanel({ bHeedsSetting: false }),
  ],
};
