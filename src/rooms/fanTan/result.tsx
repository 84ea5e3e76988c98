import { FanTanBeads } from '../../art/FanTanBeads';
import { SpeechID } from '../../common/sounds';
import { FAN_TAN_POSITION, IsFanTanResult } from '../../games/fanTan';
import { ParityOf, traitTexts } from '../../games/traits';
import type { ResultPainter } from '../../room/ResultBox';

/** The beads left over and their number. The word goes by that number, as `result` comes only with the score. */
export const beadsPainter: ResultPainter = {
  Paint({ [FAN_TAN_POSITION]: count }) {
    if (!IsFanTanResult(count)) return undefined;
    return {
      figure: [<FanTanBeads count={count} />, <b id="thisopeninfo-box-opendno">{count}</b>],
      name: count,
      words: [traitTexts[ParityOf(count)].word],
    };
  },
  Speech: ({ result }) => (IsFanTanResult(result) ? SpeechID('fanTan', result + 1) : undefined),
};
