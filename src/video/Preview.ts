import { frames } from '../core/frames';
import { PlayerFrame } from './player/PlayerFrame';
import { GetVideoViewUrlContent } from './previewAddresses';

const frameIDs = { view: 'viewVideo', lobbyview: 'lobbyViewVideo' };

/** A muted view of the casino floor that fills `box`: "view" on the login page, "lobbyview" in the lobby's menu. */
export class Preview {
  private player?: PlayerFrame;

  constructor(
    private readonly box: Element,
    private readonly name: keyof typeof frameIDs,
  ) {}

  /** Starts on a channel from 1 to 5, or switches to it. */
  Start(channel: number): void {
    this.player ??= new PlayerFrame(this.box, { name: this.name, id: frameIDs[this.name], muted: true });
    frames.players.add(this.player.video);
    this.player.Start(GetVideoViewUrlContent(channel));
  }

  /** Removes the player's frame, and the stream with it. */
  Stop(): void {
    if (!this.player) return;
    frames.players.delete(this.player.video);
    this.player.video.remove();
    this.player = undefined;
  }
}
