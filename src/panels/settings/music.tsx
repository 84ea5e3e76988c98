/*
 * Lists the music tracks that the current layout has and plays them by press, by step or when one
 * ends. The sound module holds the current track; this code finds its place in the list from
 * sound.bgmID and marks it after each start. ListTracks has to run again when sound.arrIndex
 * changes, since the list is built for one column.
 */
import { Icon, type IconName } from '../../art/Icon';
import { Fill } from '../../common/jsx';
import { Effect, WithSound } from '../../common/sounds';
import type { TextID } from '../../texts/texts';
import { IconButton } from '../../ui/IconButton';
import { SetChosen } from '../../ui/SetChosen';
import { audioBgmDataObj } from '../sound/catalogue';
import { sound } from '../sound/sound';
import { IsSoundOn, SetSoundOn, SwitchSounds, switchListeners } from './soundSwitches';

const Button = (id: string, icon: IconName, name: TextID, OnClick: () => void) => (
  <IconButton id={id} icon={icon} name={name} onClick={WithSound(Effect.Button, OnClick)} />
);

/** The layout's music tracks and the buttons that play them. A track that ends is followed by the next. */
class MusicBox {
  private readonly list = <div id="music_list_box" />;
  private readonly play = Button('music_btn_play', 'pause', 'music_play', () => SwitchSounds('music'));
  readonly element = (
    <div class="music-player">
      {this.list}
      <div class="music-buttons">
        {Button('music_btn_previous', 'back', 'music_previous', () => this.Step(-1))}
        {this.play}
        {Button('music_btn_next', 'forward', 'music_next', () => this.Step(1))}
      </div>
    </div>
  );
  private tracks: { musicID: string; item: HTMLElement }[] = [];

  Init(): void {
    // Init adds listeners and never removes them, so a second call would make an ended track skip
    // two places.
    sound.bgmEndedEventFuncArray.push(() => this.Step(1));
    switchListeners.push(() =>
      this.play.querySelector('.icon')?.replaceWith(<Icon name={IsSoundOn('music') ? 'pause' : 'play'} />),
    );
  }

  ListTracks(): void {
    // The same index picks both the source and the name of a track; a track with no source in that
    // column is left out.
    const column = sound.arrIndex;
    this.tracks = Object.entries(audioBgmDataObj)
      .filter(([, { src }]) => src[column])
      .map(([musicID, { name }]) => ({
        musicID,
        item: (
          <button type="button" class="music_list choice" onClick={WithSound(Effect.Button, () => this.Press(musicID))}>
            <Icon name="music" />
            <span class="choice-name">{name[column]}</span>
          </button>
        ),
      }));
    Fill(
      this.list,
      this.tracks.map(({ item }) => item),
    );
    this.UpdateStatus();
  }

  /** The current track's place in the list; the first when this layout does not have it. */
  private get order(): number {
    // findIndex gives -1 for a track not in the list, which max turns into 0.
    return Math.max(
      0,
      this.tracks.findIndex(({ musicID }) => musicID === sound.bgmID),
    );
  }

  private UpdateStatus(): void {
    for (const [index, { item }] of this.tracks.entries()) SetChosen(item, index === this.order);
  }

  private Press(musicID: string): void {
    sound.StartBGM(musicID);
    // Has to follow StartBGM, because the mark is read back from sound.bgmID.
    this.UpdateStatus();
    // Pressing a track also switches music on if it was off; stepping leaves the switch alone.
    SetSoundOn('music', true);
  }

  private Step(by: 1 | -1): void {
    // Wraps at both ends. With 4 tracks, stepping back from 0 gives -1, which at() reads as the
    // last; stepping on from 3 gives 4 % 4 = 0, the first. An empty list gives NaN, and at() then
    // yields undefined.
    sound.StartBGM(this.tracks.at((this.order + by) % this.tracks.length)?.musicID);
    this.UpdateStatus();
  }
}

export const main_ui_music = new MusicBox();
