/*
 * Shows one camera at a time in a dialog, with a row of buttons to switch between them. The
 * constructor builds the screen, the Preview that plays into it and the Panel around both. Show
 * then marks the button, opens the panel and starts the stream, and closing the panel in whatever
 * way stops it.
 */
import { Icon } from '../art/Icon';
import { GetBrand } from '../common/brands';
import { Range } from '../common/numbers';
import { Effect, WithSound } from '../common/sounds';
import { Text } from '../common/Text';
import { SetChosen } from '../ui/SetChosen';
import { Preview } from '../video/Preview';
import { Panel } from './Panel';

const CHANNELS = 5;

/** The same dialog opens from the login page and from the lobby's menu, under different names. */
const forms = {
  view: {
    id: 'video-dialog',
    title: 129,
    closeID: 'video-btn-close',
    screenID: 'video-box',
    channelID: 'btn-channel-',
  },
  lobbyview: {
    id: 'lobbyVideoDialog',
    title: 6480,
    closeID: 'lobbyVideoCloseBtn',
    screenID: 'lobbyVideoBox',
    channelID: 'btn_channel_',
  },
} as const;

/** A live view of the casino floor, from one of the brand's cameras. */
export class FloorView {
  private videoIndex = 1;
  private readonly preview: Preview;
  private readonly channels: HTMLElement[];
  private readonly panel: Panel;

  constructor(name: keyof typeof forms) {
    const { screenID, channelID, ...dialog } = forms[name];
    const screen = <div id={screenID} class="floor-screen" />;
    this.preview = new Preview(screen, name);
    this.channels = Range(1, GetBrand().channels ?? CHANNELS).map((channel) => (
      <button
        type="button"
        id={channelID + channel}
        class="btn"
        onClick={WithSound(Effect.Button, () => this.Show(channel))}
      >
        <Icon name="video" />
        <Text id="menu_channel" class="sr" /> {channel}
      </button>
    ));
    // A single channel leaves nothing to choose, so `foot` is then false instead of a row with one
    // button.
    const foot = this.channels.length > 1 && this.channels;
    this.panel = new Panel({ ...dialog, class: 'floor-view', body: screen, foot, OnClosed: () => this.preview.Stop() });
  }

  /**
   * Without an argument it returns to the channel shown last. It also serves the buttons while the
   * dialog is open, since Panel.Open then does nothing.
   */
  Show(channel = this.videoIndex): void {
    this.videoIndex = channel;
    // Indexes count from 0 and channels from 1: channel 3 marks the button at index 2.
    for (const [index, button] of this.channels.entries()) SetChosen(button, index + 1 === channel);
    this.panel.Open();
    this.preview.Start(channel);
  }
}
