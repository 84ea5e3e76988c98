/*
 * Describes fish shrimp crab as a variant of the dice rooms: which bets lie in which list, how a
 * round is worded and which clip is spoken. `DiceModules` turns the variant into modules, and the
 * room adds a wide video and a tip panel to them. The room's definition starts from `diceBasics`,
 * and the fields after that spread take precedence.
 */
import { PictureDie } from '../../art/Die';
import { SpeechID } from '../../common/sounds';
import { CountDice, SumRoad } from '../../games/dice';
import { facePictures, fishShrimpCrab as game } from '../../games/fishShrimpCrab';
import { IsWholeBetween, ParityOf, traitTexts } from '../../games/traits';
import { AreasNamed } from '../../games/types';
import { Ui } from '../../protocol/layouts';
import { VideoView } from '../../room/largeBoard/VideoView';
import { IsCompactLayout, Layout } from '../../room/layouts';
import type { RoomDefinition } from '../../room/RoomDefinition';
import { TipPanel } from '../../room/tip/TipPanel';
import { Numbered, Sums, Traits } from '../dice/families';
import { DiceModules, diceBasics, diceDifferences } from '../dice/modules';
import { ThrowWords } from '../dice/result';
import type { List, Variant } from '../dice/variant';

/**
 * Used twice: as a row of six on the board and again as the attached bets.
 */
const singles = Numbered(game, 'Dice');

/** The bets on colours have no place. */
const lists: List[] = [
  [Traits(game, ['Small', 'Odd', 'Even', 'Big']), { areas: singles, across: 6 }, Sums(Numbered(game, 'Sum').reverse())],
  [
    { areas: AreasNamed(game, ['Anytriples']), across: 1 },
    { areas: Numbered(game, 'Triples').reverse(), across: 2, acrossLow: 3 },
  ],
];

const variant: Variant = {
  game,
  Face: PictureDie,
  faceTexts: facePictures.map(({ text }) => text),
  // The nesting is zones, then lists. Where zones take turns, each list is a zone of its own,
  // `[[first], [second]]`; otherwise one zone holds both, `[[first, second]]`.
  Zones: () => (Layout().bZonesTurn ? lists.map((list) => [list]) : [lists]),
  switchID: 'newChangePlayType',
  attached: { title: 21, areas: singles },
  bSummary: true,
  // Here a triple is called odd or even too.
  Words(round) {
    // Only the first of the throw's words is kept, and none in a compact layout. The parity is
    // then taken from the sum alone, so a triple of twos, with a sum of 6, is still called even.
    const size = IsCompactLayout() ? [] : ThrowWords(round).slice(0, 1);
    return [...size, traitTexts[ParityOf(round.sum)].word];
  },
  Speech({ historyData, gameNoRound }) {
    // Rounds count from 1 and the road from 0. A round the road does not hold yet gives undefined,
    // which has no clip.
    const sum = SumRoad(historyData)[gameNoRound - 1];
    // Clip 1 is the welcome, so the sums follow it: 4 is clip 2, 10 is clip 8 and 17 is clip 15.
    return IsWholeBetween(sum, 4, 17) ? SpeechID('fishShrimpCrab', sum - 2) : undefined;
  },
  bStaysOpen: true,
  Triples: (history) => CountDice(history).tripleCount,
  compactDetails: ['sum'],
};

export const fishShrimpCrabRoom: RoomDefinition = {
  ...diceBasics,
  mode: 'onlyfishshrimpcrab',
  welcome: SpeechID('fishShrimpCrab', 1),
  differences: {
    ...diceDifferences,
    [Ui.CardsDesktop]: { ...diceDifferences[Ui.CardsDesktop], joinPanel: 'changeTable' },
  },
  // A function, so that every call makes new modules and no video view or tip panel is carried
  // over from an earlier one.
  Modules: () => [...DiceModules(variant, new VideoView({ bWide: true })), new TipPanel({ bHeedsSetting: false })],
};
