import { session } from '../../common/session';
import { Effect, PlaySound } from '../../common/sounds';
import { Text } from '../../common/Text';
import type { LayoutID } from '../../protocol/layouts';
import type { TextID } from '../../texts/texts';
import { SetChosen } from '../../ui/SetChosen';
import { IsSoundOn, type SoundKind, SwitchSounds, switchListeners } from './soundSwitches';

const SILENT = -100;
const LOUDEST = 100;

/** Where the switch only moves the slider to silence and back, and where it also takes no notice of muting. */
const switchMovesLevel: LayoutID[] = [3, 4, 7, 8];
const switchIgnoresMute: LayoutID[] = [3, 4];

interface Options {
  kind: SoundKind;
  text: TextID;
  sliderID: string;
  switchID: string;
  SetVolume(level: number): void;
}

/** The level slider and the switch of music, or of effects. */
export function SoundRow({ kind, text, sliderID, switchID, SetVolume }: Options) {
  let rememberedLevel = 0;

  function SetLevel(level: number): void {
    slider.value = String(level);
    slider.style.setProperty('--filled', `${(level - SILENT) / 2}%`);
    SetVolume(level);
    SetChosen(switcher, level !== SILENT);
  }

  function OnSwitch(): void {
    if (!switchMovesLevel.includes(session.ui)) {
      PlaySound(Effect.Button);
      SwitchSounds(kind);
    } else if (switcher.classList.contains('on')) {
      rememberedLevel = Number(slider.value);
      SetLevel(SILENT);
    } else SetLevel(rememberedLevel);
  }

  const slider = (
    <input
      type="range"
      id={sliderID}
      min={SILENT}
      max={LOUDEST}
      value="0"
      onInput={() => SetLevel(Number(slider.value))}
    />
  ) as HTMLInputElement;
  const switcher = (
    <button type="button" id={switchID} class="on" aria-pressed="true" onClick={OnSwitch}>
      <Text id={text} class="sr" />
      <i class="switch" />
    </button>
  );
  switchListeners.push((switched) => {
    if (switched === kind && !switchIgnoresMute.includes(session.ui)) SetChosen(switcher, IsSoundOn(kind));
  });

  return (
    <div class="sound-row">
      <label for={sliderID}>
        <Text id={text} />
      </label>
      {slider}
      {switcher}
    </div>
  );
}
