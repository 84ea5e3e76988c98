import { PostToTop } from './frames';

/** The effects that controls everywhere share. */
export const Effect = {
  Chip: 's_effect0001',
  BetButton: 's_effect0003',
  Button: 's_effect0004',
  Dismiss: 's_effect0016',
  Open: 's_effect0018',
  Close: 's_effect0019',
  Confirm: 's_effect0020',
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
