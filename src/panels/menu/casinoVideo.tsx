import { Range } from '../../common/numbers';
import { Effect, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { GetBrandTweaks } from '../../core/brand';
import type { Feature } from '../../core/features';
import { Preview } from '../../video/Preview';
import { Panel } from '../Panel';
import { SetChosen } from '../settings/controls';
import { RegisterEntry } from './entries';

const CHANNELS = 5;

/** A live view of the casino floor, from one of the brand's cameras. */
class CasinoVideo {
  private videoIndex = 1;
  private readonly screen = <div id="lobbyVideoBox" />;
  private readonly preview = new Preview(this.screen, 'lobbyview');
  private readonly channels = Range(1, GetBrandTweaks().channels ?? CHANNELS).map((channel) => (
    <button
      type="button"
      id={`btn_channel_${channel}`}
      class="btn"
      onClick={WithSound(Effect.Button, () => this.Show(channel))}
    >
      <Text id="menu_channel" /> {channel}
    </button>
  ));
  private readonly panel = new Panel({
    id: 'lobbyVideoDialog',
    title: 6480,
    closeID: 'lobbyVideoCloseBtn',
    body: this.screen,
    foot: this.channels.length > 1 && this.channels,
    OnClosed: () => this.preview.Stop(),
  });

  Show(channel = this.videoIndex): void {
    this.videoIndex = channel;
    for (const [index, button] of this.channels.entries()) SetChosen(button, index + 1 === channel);
    this.panel.Open();
    this.preview.Start(channel);
  }
}

export const casinoVideoFeature: Feature = {
  Init() {
    const casinoVideo = new CasinoVideo();
    RegisterEntry('casino', { Open: () => casinoVideo.Show(), soundID: Effect.Button });
  },
};
