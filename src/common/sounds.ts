import { PadLeft } from './format';
import { PostToTop } from './frames';

export const Effect = {
  Chip: 's_effect0001',
  BetButton: 's_effect0003',
  Button: 's_effect0004',
  Settled: 's_effect0006',
  Tick: 's_effect0007',
  TimeUp: 's_effect0008',
  AskRoad: 's_effect0009',
  Card: 's_effect0010',
  Dismiss: 's_effect0016',
  Greeting: 's_effect0017',
  Open: 's_effect0018',
  Close: 's_effect0019',
  Confirm: 's_effect0020',
} as const;

/** The id of the nth announcement of a family, which is a game or "common". */
export const SpeechID = (family: string, n: number): string => `s_speech_${family}${PadLeft(n, 4)}`;

/** The announcements that every game shares. */
export const Speech = {
  BetAccepted: SpeechID('common', 1),
  BetsOpen: SpeechID('common', 2),
  BetsClosed: SpeechID('common', 3),
} as const;

/** Asks the top window to play an effect or an announcement. */
export function PlaySound(soundID: string): void {
  PostToTop('SoundPlayEffect', { soundID });
}

/** A click handler that sounds first. */
export function WithSound<Values extends [event?: MouseEvent]>(
  soundID: string,
  OnClick: (...values: Values) => unknown,
): (...values: Values) => void {
  return (...values) => {
    PlaySound(soundID);
    OnClick(...values);
  };
}
