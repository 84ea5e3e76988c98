/*
 * Finds the clip that announces a throw of three dice by the throw's place in a list made once at
 * load.
 */
import { Range } from '../../common/numbers';
import { SpeechID } from '../../common/sounds';
import { type Dice, DiceOfResult, dieFaces, ScoreDice } from '../../games/dice';

const FIRST_CLIP = 2;

/**
 * Each die starts at the face before it, so every combination appears once: 112 is listed, 211 is
 * not.
 */
const throws = dieFaces.flatMap((a) => Range(a, 6).flatMap((b) => Range(b, 6).map((c): Dice => [a, b, c])));

/** The 56 throws in the order of their clips, each with its faces rising. */
const clipKeys = ['big', 'small', 'triple'].flatMap((size) =>
  throws.filter((faces) => ScoreDice(faces).size === size).map((faces) => faces.join('')),
);

export function ThrowSpeech(result: number): string | undefined {
  const faces = DiceOfResult(result);
  // Sorting a copy leaves the decoded faces alone. For 211 the key 112 is at index 25, after the
  // 25 big throws, which gives clip 27.
  return faces && SpeechID('sicBo', FIRST_CLIP + clipKeys.indexOf([...faces].sort().join('')));
}
