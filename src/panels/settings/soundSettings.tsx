/*
 * Builds the sound panel, the separate music panel and the mute button, and puts the music list
 * into whichever panel the layout calls for. Switching goes through SetSoundOn, which tells
 * switchListeners; CheckState is one of them and redraws the button, so the button keeps no state
 * of its own.
 */
import { Icon } from '../../art/Icon';
import { Fill } from '../../common/jsx';
import { session } from '../../common/session';
import { Effect, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import type { Feature } from '../../core/features';
import { parameters } from '../../core/parameters';
import { LOBBY } from '../../protocol/gameID';
import { type LayoutID, Ui } from '../../protocol/layouts';
import { RegisterEntry } from '../menu/entries';
import { main_ui_menu } from '../menu/main_ui_menu';
import { Panel } from '../Panel';
import { sound } from '../sound/sound';
import { main_ui_music } from './music';
import { SoundRow } from './SoundRow';
import { SetSoundOn, switchListeners } from './soundSwitches';

/** Here the music has a box of its own; elsewhere it is part of the sound panel. */
const ownMusicBox: LayoutID[] = [Ui.CompactAbove, Ui.CompactBehind, Ui.Square];

const rows = [
  SoundRow({
    kind: 'music',
    text: 238,
    sliderID: 'bgmVolumeController',
    switchID: 'Music_bgmSwitcher',
    SetVolume: (level) => sound.SetBgmVolume(level),
  }),
  SoundRow({
    kind: 'effects',
    text: 243,
    sliderID: 'effectVolumeController',
    switchID: 'Music_effectsSwitcher',
    SetVolume: (level) => sound.SetEffectVolume(level),
  }),
];

/**
 * One row that can be heard is enough to count as not muted.
 */
const IsMuted = () => rows.every(({ IsHeard }) => !IsHeard());

function MuteFlag(): void {
  // Read once before switching, because the switches change the answer. With music on and effects
  // off this is false, so both go off; the next press turns both on, and the earlier mix is not
  // restored.
  const bOn = IsMuted();
  SetSoundOn('music', bOn);
  SetSoundOn('effects', bOn);
  // Both are on, and still nothing is heard where both sliders stand at silence.
  if (bOn && IsMuted()) for (const { LeaveSilence } of rows) LeaveSilence();
}

const audioBtn = (
  <button type="button" id="audioBtn" class="entry" hidden onClick={WithSound(Effect.Button, MuteFlag)} />
);

/**
 * Runs for either kind of sound and works out the whole button anew.
 */
function CheckState(): void {
  audioBtn.classList.toggle('off', IsMuted());
  audioBtn.setAttribute('aria-pressed', String(IsMuted()));
  Fill(audioBtn, <Icon name={IsMuted() ? 'mute' : 'sound'} />, <Text id="menu_mute" class="entry-name" />);
}

/**
 * The music element can hang in only one place, so each panel has a holder ready for it.
 */
const musicInSoundPanel = <div />;
const musicInOwnBox = <div />;

const soundPanel = new Panel({
  id: 'music_box',
  title: 6149,
  size: 'small',
  class: 'settings',
  closeID: 'soundCloseBtn',
  body: [...rows.map(({ element }) => element), musicInSoundPanel],
});
const musicPanel = new Panel({
  id: 'music-box-container',
  title: 34,
  size: 'small',
  class: 'settings',
  body: musicInOwnBox,
});

/**
 * Asks for the layout at each call: Ui.Square gives the music panel, a layout outside ownMusicBox
 * the sound panel.
 */
const GetMusicPanel = () => (ownMusicBox.includes(session.ui) ? musicPanel : soundPanel);

export const soundSettingsFeature: Feature = {
  Init() {
    main_ui_music.Init();
    RegisterEntry('sound', { Open: () => soundPanel.Open() });
    main_ui_menu.audioSlot.append(audioBtn);
    switchListeners.push(CheckState);
    // Nothing has been switched yet, so the first drawing needs a direct call.
    CheckState();
    // Comes after CheckState has joined the listeners, so the button follows this switch too.
    if (parameters.mute) MuteFlag();
  },
  InitLayout() {
    main_ui_music.ListTracks();
    // Appending moves the element, so a new layout takes it out of the old holder.
    (GetMusicPanel() === musicPanel ? musicInOwnBox : musicInSoundPanel).append(main_ui_music.element);
  },
  PlaceChanged(gameID, previous) {
    if (gameID !== previous) GetMusicPanel().Close();
    // The button starts hidden and appears on reaching the lobby; moving on to a game does not
    // hide it again.
    if (gameID === LOBBY) audioBtn.hidden = false;
  },
  frameMessages: {
    SoundsAction: ({ action }) => (action === 'ShowMusicBox' ? GetMusicPanel() : soundPanel).Open(),
    AudioBtnAction({ action }) {
      audioBtn.hidden = action === 'Hide';
    },
  },
};
