import { Discs } from '../../art/Discs';
import { SpeechID } from '../../common/sounds';
import { DecodeDiscs, DISCS_POSITION } from '../../games/seDie';
import { traitTexts } from '../../games/traits';
import { IsCompactLayout } from '../../room/layouts';
import type { ResultPainter } from '../../room/ResultBox';

/** The four discs, how many are red, and what the game calls that. */
export const discsPainter: ResultPainter = {
  Paint({ [DISCS_POSITION]: red = -1 }) {
    const round = DecodeDiscs(red);
    if (!round) return undefined;
    return {
      figure: [<Discs red={red} />, !IsCompactLayout() && <b id="se-goal1">{red}</b>],
      words: [round.parity, round.size].flatMap((trait) => (trait ? traitTexts[trait].word : [])),
    };
  },
  Speech: ({ result }) => DecodeDiscs(result) && SpeechID('seDie', result + 2),
  bLikeCards: true,
};
