import { PostToTop } from '../../common/frames';
import { gData } from '../../store/gData';
import { sound } from '../sound/sound';

/** Effects include the dealers' speech. */
export type SoundKind = 'music' | 'effects';

export const IsSoundOn = (kind: SoundKind): boolean =>
  kind === 'music' ? gData.myData.soundBOpenBgm : gData.myData.soundBOpenEffect;

/** Called with each kind that has been switched, or whose level has moved. */
export const switchListeners: ((kind: SoundKind) => void)[] = [];
export function TellListeners(kind: SoundKind): void {
  for (const Listener of switchListeners) Listener(kind);
}

/** Turns a kind of sound on or off, here and in every frame. */
export function SetSoundOn(kind: SoundKind, bOn: boolean): void {
  if (IsSoundOn(kind) === bOn) return;
  const bOpenBgm = kind === 'music' ? bOn : IsSoundOn('music');
  const bOpenEffect = kind === 'effects' ? bOn : IsSoundOn('effects');
  const state = { bOpenBgm, bgmVolume: Number(bOpenBgm), bOpenEffect, effectVolume: Number(bOpenEffect) };
  gData.SetSounds(state);
  if (kind === 'music') {
    if (bOn) sound.StartBGM();
    else sound.PauseBGM();
  }
  PostToTop('SyncSoundsData', state);
  TellListeners(kind);
}

export const SwitchSounds = (kind: SoundKind): void => SetSoundOn(kind, !IsSoundOn(kind));
