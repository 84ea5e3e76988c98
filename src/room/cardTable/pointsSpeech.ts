import { SpeechID } from '../../common/sounds';
import { TableTypeOf } from '../../games/tableTypes';
import { IsWholeBetween } from '../../games/traits';
import type { CardRules } from './OpenCard';

/** By the result's five bits: winner, then banker pair and player pair. */
const results: Partial<Record<number, number>> = {
  1: 14,
  9: 29,
  17: 30,
  25: 31,
  2: 27,
  10: 32,
  18: 33,
  26: 34,
  4: 1,
  12: 35,
  20: 36,
  28: 37,
};
const thirdCards: Partial<Record<number, number>> = { 5: 25, 6: 12 };

/** The announcements of a game whose clips are numbered like baccarat's. */
export function PointsSpeech(family: string): Pick<CardRules, 'PromptSpeech' | 'ScoreSpeech' | 'ResultSpeech'> {
  const Speech = (clip: number | undefined) => (clip === undefined ? undefined : SpeechID(family, clip));
  // Any other score, such as -1 for none, would name a winner's clip.
  const Score = (score: number, zeroClip: number) => Speech(IsWholeBetween(score, 0, 9) ? zeroClip + score : undefined);
  return {
    PromptSpeech: (cardArea, { groupType }) =>
      Speech(TableTypeOf(groupType).bQuietDraws ? undefined : thirdCards[cardArea]),
    ScoreSpeech: ({ playerScore, bankerScore }) => [Score(playerScore, 15), Score(bankerScore, 2)],
    ResultSpeech: ({ result }) => Speech(results[result % 32]),
  };
}
