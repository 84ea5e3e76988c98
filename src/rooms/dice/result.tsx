/*
 * Turns the cards of a dice round into what the result box shows: the dice, their sum, a readable
 * name and the words of the variant. Nothing is painted until all the dice can be read, except in
 * a variant that stays open.
 */
import type { Child } from '../../common/jsx';
import { Text } from '../../common/Text';
import { DiceOfCards, type DiceRound } from '../../games/dice';
import { traitTexts } from '../../games/traits';
import type { ResultPainter } from '../../room/ResultBox';
import type { TextID } from '../../texts/texts';
import type { Variant } from './variant';

const TRIPLE = 512;

/** A triple is neither big nor small, and neither odd nor even. */
export const ThrowWords = ({ size, parity }: DiceRound): TextID[] =>
  size === 'triple' ? [TRIPLE] : [traitTexts[size].word, traitTexts[parity].word];

function FaceName(face: number, texts: readonly TextID[] = []): Child {
  // Faces count from 1 and the texts from 0, so face 1 takes `texts[0]`. A face without a text is
  // shown as its number.
  const text = texts[face - 1];
  return text === undefined ? face : <Text id={text} />;
}

/** The three dice, their total and what the game calls it. */
export const DicePainter = ({ game, Face, faceTexts, Words, Speech, bStaysOpen }: Variant): ResultPainter => ({
  Paint(dtCard, bOpen) {
    const faces = DiceOfCards(dtCard);
    // This has to come before the plain return below, which would close the box. The dice are read
    // straight from places 1 to 3, and no total or words are given, since an incomplete throw
    // cannot be scored.
    if (!faces && bOpen && bStaysOpen)
      return { figure: [1, 2, 3].map((die) => <Face face={dtCard[die]} />), words: [] };
    if (!faces) return undefined;
    const round = game.Score(faces);
    return {
      figure: [faces.map((face) => <Face face={face} />), <b id="thisopeninfo-box-total">{round.sum}</b>],
      name: [faces.map((face) => [FaceName(face, faceTexts), ' ']), round.sum],
      words: Words(round),
    };
  },
  Speech,
});
