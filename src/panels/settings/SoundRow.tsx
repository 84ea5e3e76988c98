import { session } from '../../common/session';
import { Effect, PlaySound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { type LayoutID, Ui } from '../../protocol/layouts';
import type { TextID } from '../../texts/texts';
import { SetChosen } from '../../ui/SetChosen';
import { IsSoundOn, SetSoundOn, type SoundKind, switchListeners, TellListeners } from './soundSwitches';

const SILENT = -100;
const LOUDEST = 100;

/** Where switching off moves the slider to silence, and leaves the sound itself on. */
const switchMovesLevel: LayoutID[] = [Ui.ClassicDesktop, Ui.CardsPhone, Ui.FullVideoPhone, Ui.FullVideoDesktop];

interface Options {
  kind: SoundKind;
  text: TextID;
  sliderID: string;
  switchID: string;
  SetVolume(level: number): void;
}

/** The level slider and the switch of music, or of effects. The switch is on while there is something to hear. */
export function SoundRow({ kind, text, sliderID, switchID, SetVolume }: Options) {
  let rememberedLevel = 0;

  const Level = () => Number(slider.value);
  const IsHeard = () => IsSoundOn(kind) && Level() !== SILENT;

  function SetLevel(level: number): void {
    slider.value = String(level);
    slider.style.setProperty('--filled', `${(level - SILENT) / 2}%`);
    SetVolume(level);
    TellListeners(kind);
  }

  function LeaveSilence(): void {
    if (Level() === SILENT) SetLevel(rememberedLevel);
  }

  function OnSwitch(): void {
    const bMovesLevel = switchMovesLevel.includes(session.ui);
    if (!bMovesLevel) PlaySound(Effect.Button);
    if (!IsHeard()) {
      // Whatever silenced it: the mute button, this switch or the slider.
      LeaveSilence();
      SetSoundOn(kind, true);
    } else if (bMovesLevel) {
      rememberedLevel = Level();
      SetLevel(SILENT);
    } else SetSoundOn(kind, false);
  }

  const slider = (
    <input type="range" id={sliderID} min={SILENT} max={LOUDEST} value="0" onInput={() => SetLevel(Level())} />
  ) as HTMLInputElement;
  const switcher = (
    <button type="button" id={switchID} class="on" aria-pressed="true" onClick={OnSwitch}>
      <Text id={text} class="sr" />
      <i class="switch" />
    </button>
  );
  switchListeners.push((switched) => {
    if (switched === kind) SetChosen(switcher, IsHeard());
  });

  const element = (
    <div class="sound-row">
      <label for={sliderID}>
        <Text id={text} />
      </label>
      {slider}
      {switcher}
    </div>
  );
  return { element, IsHeard, LeaveSilence };
}
