import { bMobile } from '../../common/device';
import { Post, PostToTop } from '../../common/frames';
import { VersionQuery } from '../../common/release';
import { session } from '../../common/session';
import { GetSettings } from '../../common/settings';
import { Effect, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { GetDefaultVideoType } from '../../common/videoInfo';
import { main } from '../../frame/main';
import type { AddressRecord, Handlers, ToFrame, ToPlayer } from '../../protocol/frameMessages';
import { gData } from '../../store/gData';
import type { TextID } from '../../texts/texts';
import { SetPressed } from '../marks';
import type { RoomModule } from '../RoomModule';
import { slots } from '../slots';
import { Timer } from '../Timer';
import { Panorama } from './panorama';

const THIS_TABLE = 'thistable_video_btn';
const views: Record<string, TextID> = {
  [THIS_TABLE]: 'room_view_table',
  hall_video_btn: 'room_view_hall',
  shuffle_video_btn: 'room_view_shuffle',
  big_video_btn: 'room_view_panorama',
};
/** Lets the main video start first. */
const JOIN_DELAY = 500;
const VIDEO_OFF = 3;

interface SecondVideoOptions {
  /** The game's word in a stream's path. In that of a panorama an "f" follows it. */
  marker: string;
  /** Whether the room offers the brand's extra cameras; it does unless given. */
  OffersCameras?(): boolean;
  /** The table types that open with two videos on a desktop. */
  defaultTwoVideos: readonly number[];
  /** The table types at which the main video makes way for the second, in the layout that has room for both. */
  sideBySideTypes: readonly number[];
  /** The table types that stand in a hall with cameras of its own. */
  panoramaTypes: readonly number[];
  /** The table types that open with see-through bet areas, while there is one video. */
  betAreaStyleSettingArr?: readonly number[];
}

const Choice = (id: string, text: TextID, OnClick: () => void) => (
  <button type="button" id={id} class="btn" onClick={WithSound(Effect.Button, OnClick)}>
    <Text id={text} />
  </button>
);

/** Other views of the table: in a second player on a desktop that shows two videos, otherwise in the main one. */
export class SecondVideo implements RoomModule {
  private bTwoVideos = false;
  /** The id of the view's button; empty for the usual picture. */
  private chosen = '';
  private videoUrl?: AddressRecord;
  /** The table's panorama was asked for before its addresses were known. */
  private bWaiting = false;
  private readonly timer = new Timer();
  private player?: { frame: HTMLIFrameElement; loaded: Promise<void> };

  private readonly box = <div id="second_video_box" />;
  private readonly two = Choice('change_video_btn_1', 6450, () => this.SwitchSecondVideoFunc(true));
  private readonly one = Choice('change_video_btn_2', 6449, () => this.SwitchSecondVideoFunc(false));
  private readonly viewButtons = Object.entries(views).map(([id, text]) =>
    Choice(id, text, () => this.ClickSecondVideoFunc(id)),
  );

  readonly frameMessages: Handlers<ToFrame> = {
    GetVideoUrl: ({ videoUrl }) => {
      // They come again when the main video has left a line that died.
      const bShown = this.videoUrl && this.bTwoVideos && ['', THIS_TABLE].includes(this.chosen);
      this.videoUrl = videoUrl;
      if (this.bWaiting || bShown) this.DefaultSecondVideoFunc();
    },
    SetVideoState: ({ videoQuality }) => {
      if (videoQuality !== VIDEO_OFF) return;
      // The addresses come again when the video is switched back on.
      this.Stop();
      this.videoUrl = undefined;
      this.bWaiting = this.bTwoVideos;
    },
    HideNow: () => this.Stop(),
  };

  constructor(private readonly options: SecondVideoOptions) {}

  Init(): void {
    // A frame that leaves the page loses its document, so the next layout makes another.
    this.player = undefined;
    this.box.replaceChildren();
    slots.scene.prepend(this.box);
    slots.moreTools.append(
      <div id="change_video_box" class="video-choices" hidden={bMobile}>
        {this.one}
        {this.two}
      </div>,
      <div class="video-choices">{this.viewButtons}</div>,
    );
  }

  Reset(): void {
    this.videoUrl = undefined;
    for (const button of this.viewButtons) button.hidden = button.id !== THIS_TABLE && !this.BrandView(button.id);
    this.box.classList.toggle('beside', this.IsTableOf(this.options.sideBySideTypes));
    this.SwitchSecondVideoFunc(!bMobile && this.IsTableOf(this.options.defaultTwoVideos), JOIN_DELAY);
    if (!this.IsTableOf(this.options.betAreaStyleSettingArr ?? [])) main.container.classList.remove('godVideo');
  }

  private SwitchSecondVideoFunc(bTwoVideos: boolean, delay = 0): void {
    this.Stop();
    this.bTwoVideos = bTwoVideos;
    this.Choose('');
    SetPressed(this.two, bTwoVideos);
    SetPressed(this.one, !bTwoVideos);
    main.container.classList.toggle('two_videos', bTwoVideos);
    main.container.classList.toggle('godVideo', !bTwoVideos);
    if (bTwoVideos) this.timer.Start(() => this.DefaultSecondVideoFunc(), delay);
    PostToTop('UpdateSecondVideo', { bSecondVideo: bTwoVideos });
  }

  private ClickSecondVideoFunc(id: string): void {
    const bOff = this.chosen === id;
    this.Choose(bOff ? '' : id);
    if (bOff && !this.bTwoVideos) PostToTop('UpdateMainVideo');
    else if (bOff || id === THIS_TABLE) this.DefaultSecondVideoFunc();
    else if (this.IsTableOf(this.options.panoramaTypes)) this.Play(this.BrandView(id));
  }

  private DefaultSecondVideoFunc(): void {
    this.bWaiting = !this.videoUrl;
    this.Play(this.videoUrl && Panorama(this.videoUrl, this.options.marker));
  }

  private Choose(id: string): void {
    this.chosen = id;
    this.bWaiting = false;
    for (const button of this.viewButtons) SetPressed(button, button.id === id);
  }

  private BrandView(id: string): AddressRecord | undefined {
    if (this.options.OffersCameras?.() === false) return undefined;
    const addresses = GetSettings().secondVideoUrl[session.co]?.[id];
    return addresses && { flvUrl: '', hlsUrl: '', wsUrl: '', ...addresses };
  }

  private IsTableOf(groupTypes: readonly number[]): boolean {
    return groupTypes.includes(gData.GetJoinedGroup()?.groupType ?? -1);
  }

  private Play(addresses: AddressRecord | undefined): void {
    if (!addresses) return;
    if (!this.bTwoVideos) {
      PostToTop('UpdateMainVideo', { content: addresses });
      return;
    }
    this.player ??= this.LoadPlayer();
    const { frame, loaded } = this.player;
    void loaded.then(
      () => this.bTwoVideos && main.showNow && Post<ToPlayer>(frame.contentWindow, '_player_Start', addresses),
    );
  }

  private Stop(): void {
    this.timer.Stop();
    this.bWaiting = false;
    Post<ToPlayer>(this.player?.frame.contentWindow, '_player_Stop');
  }

  private LoadPlayer() {
    const src = `../iframe_video${GetDefaultVideoType()}/index.html?name=secondvideo&muted=true&${VersionQuery()}`;
    const frame = (
      <iframe id="iframe_secondVideo" title="secondvideo" src={src} allow="autoplay" tabindex="-1" />
    ) as HTMLIFrameElement;
    const loaded = new Promise<void>((resolve) => frame.addEventListener('load', () => resolve()));
    this.box.append(frame);
    return { frame, loaded };
  }
}
