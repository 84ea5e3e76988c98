/*
 * Turns baccarat scores, results and third-card areas into speech IDs; whatever has no entry or a
 * negative score comes out as undefined.
 */
import { SpeechID } from '../../common/sounds';

const Speech = (number: number | undefined) => (number === undefined ? undefined : SpeechID('bac', number));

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

export const PlayerScoreSpeech = (score: number) => (score < 0 ? undefined : Speech(score + 15));
export const BankerScoreSpeech = (score: number) => (score < 0 ? undefined : Speech(score + 2));
/**
 * Bits above the lowest five are dropped: 41 % 32 is 9, which gives 29.
 */
export const ResultSpeech = (result: number) => Speech(results[result % 32]);
export const ThirdCardSpeech = (cardArea: number) => Speech(thirdCards[cardArea]);
