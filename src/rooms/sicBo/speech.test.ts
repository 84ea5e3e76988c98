/*
 * Checks the first and last clip of the big, small and triple throws, and that impossible results
 * have none.
 */
import { expect, test } from 'vitest';
import { ThrowSpeech } from './speech';

// The faces come unsorted on purpose: 614 must be found as 146, the first of the big throws.
test.each([
  [614, 's_speech_sicBo0002'],
  [656, 's_speech_sicBo0026'],
  [211, 's_speech_sicBo0027'],
  [343, 's_speech_sicBo0051'],
  [111, 's_speech_sicBo0052'],
  [666, 's_speech_sicBo0057'],
  [-1, undefined],
  [107, undefined],
])('the result %i is announced by %s', (result, soundID) => {
  expect(ThrowSpeech(result)).toBe(soundID);
});
