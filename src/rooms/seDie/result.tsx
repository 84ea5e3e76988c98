/*
 * Shows and announces a Se Die round from one number, the count of red discs. Paint and Speech
 * both put it through DecodeDiscs first, and a count that this cannot decode gets neither a
 * picture nor a clip.
 */
import { Discs } from '../../art/Discs';
import { SpeechID } from '../../common/sounds';
import { Text } from '../../common/Text';
import { DecodeDiscs, DISCS_POSITION, seDie } from '../../games/seDie';
import { traitTexts } from '../../games/traits';
import { IsCompactLayout } from '../../room/layouts';
import type { ResultPainter } from '../../room/ResultBox';
import type { TextID } from '../../texts/texts';

/** Two of each colour is no area. */
const PatternText = (red: number): TextID =>
  seDie.areas.find(({ wins }) => wins.length === 1 && wins[0] === red)?.text ?? 'sedie_two_each';

/** The four discs, how many are red, and what the game calls that. */
export const discsPainter: ResultPainter = {
  // A missing entry becomes -1, which no throw of discs can give, so DecodeDiscs still receives a
  // number.
  Paint({ [DISCS_POSITION]: red = -1 }) {
    const round = DecodeDiscs(red);
    if (!round) return undefined;
    return {
      figure: [<Discs red={red} />, !IsCompactLayout() && <b id="se-goal1">{red}</b>],
      name: <Text id={PatternText(red)} />,
      words: [round.parity, round.size].flatMap((trait) => (trait ? traitTexts[trait].word : [])),
    };
  },
  // No red disc gives clip 2 and four give clip 6. Clip 1 is the room's welcome.
  Speech: ({ result }) => DecodeDiscs(result) && SpeechID('seDie', result + 2),
  bLikeCards: true,
};
