import { DiceOfCards, type DiceRound } from '../../games/dice';
import { traitTexts } from '../../games/traits';
import type { ResultPainter } from '../../room/ResultBox';
import type { TextID } from '../../texts/texts';
import type { Variant } from './variant';

const TRIPLE = 512;

/** A triple is neither big nor small, and neither odd nor even. */
export const ThrowWords = ({ size, parity }: DiceRound): TextID[] =>
  size === 'triple' ? [TRIPLE] : [traitTexts[size].word, traitTexts[parity].word];

/** The three dice, their total and what the game calls it. */
export const DicePainter = ({ game, Face, Words, Speech, bStaysOpen }: Variant): ResultPainter => ({
  Paint(dtCard, bOpen) {
    const faces = DiceOfCards(dtCard);
    if (!faces && bOpen && bStaysOpen)
      return { figure: [1, 2, 3].map((die) => <Face face={dtCard[die]} />), words: [] };
    if (!faces) return undefined;
    const round = game.Score(faces);
    return {
      figure: [faces.map((face) => <Face face={face} />), <b id="thisopeninfo-box-total">{round.sum}</b>],
      words: Words(round),
    };
  },
  Speech,
});
