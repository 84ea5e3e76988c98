/*
 * Turns a finished roulette round into what the result box shows and says. Paint reads the ball's
 * number and gives the wheel, the number and its trait words, while Speech picks the clip. Both
 * give undefined for a number that is no pocket.
 */
import { RouletteNumber, RouletteWheel } from '../../art/Roulette';
import { SpeechID } from '../../common/sounds';
import type { RouletteGame } from '../../games/roulette';
import { BALL_POSITION, IsPocket } from '../../games/rouletteWheel';
import { traitTexts } from '../../games/traits';
import type { ResultPainter } from '../../room/ResultBox';

/** The winning number, with what the game calls it. */
export const SpinPainter = (game: RouletteGame): ResultPainter => ({
  bWaitsForScore: true,
  Paint(dtCard) {
    const number = dtCard[BALL_POSITION];
    const traits = game.Traits(number);
    if (!IsPocket(number) || !traits) return undefined;
    return {
      figure: [
        <RouletteWheel number={number} />,
        <span id="thisopeninfo-box-openno">
          <RouletteNumber number={number} />
        </span>,
      ],
      name: number,
      // All three traits of a zero are "zero".
      words: [...new Set([traits.color, traits.parity, traits.size])].map((trait) => traitTexts[trait].word),
    };
  },
  // Clips lie two above the numbers they announce: 0 asks for clip 2 and 17 for clip 19.
  Speech: ({ result }) => (IsPocket(result) ? SpeechID('rou', result + 2) : undefined),
});
