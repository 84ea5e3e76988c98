/*
 * Shows a panel with the state of the game's and the video's connections, opened from the menu
 * entry 'signal'. Opening it sends a ping at once and then every 10 seconds. The server's answer
 * reaches SetPingFunc, which turns the time since the last sending into a delay, an estimated
 * speed and a colour. The same answer starts a test of the video line, whose result comes
 * separately as a frame message.
 */
import { Icon } from '../../art/Icon';
import { SendToGame } from '../../common/frames';
import { Effect } from '../../common/sounds';
import { SetText, Text } from '../../common/Text';
import { connections } from '../../core/connections';
import type { Feature } from '../../core/features';
import { main } from '../../core/main';
import { Protocol } from '../../protocol/protocol';
import type { TextID } from '../../texts/texts';
import { main_ui_video } from '../../video/main_ui_video';
import { ConfirmButton } from '../ConfirmButton';
import { Panel } from '../Panel';
import { RegisterEntry } from './entries';
import { type Quality, QualityOf, SpeedText } from './signal';

const PING_INTERVAL_MS = 10_000;
const words: Record<Quality, TextID> = { green: 6405, yellow: 6406, red: 6407 };

class Status {
  readonly element: HTMLElement;
  private readonly word: HTMLElement;

  constructor(name: 'video' | 'game', label: TextID, quality: Quality) {
    this.word = <b id={`${name}ConnectText`} />;
    this.element = (
      <div id={`${name}ConnectStatus`}>
        <Text id={label} />
        <Icon name="signal" />
        {this.word}
      </div>
    );
    this.Set(quality);
  }

  Set(quality: Quality): void {
    // Overwrites the whole class attribute, so the former colour goes without having to be
    // removed.
    this.element.className = `big_img ${quality}`;
    SetText(this.word, words[quality]);
  }
}

/** Tells how well the game's and the video's connections work. It probes only while it is open. */
class SignalBox {
  readonly video = new Status('video', 6552, 'yellow');
  private readonly game = new Status('game', 6553, 'green');
  private readonly speed = <b id="speed_Box">–</b>;
  private readonly ping = <b id="ping_Box">–</b>;
  private readonly panel: Panel = new Panel({
    id: 'signal_box',
    title: 6551,
    size: 'small',
    body: [
      this.video.element,
      this.game.element,
      <p>
        {this.speed} <Text id={6555} />
      </p>,
      <p>{this.ping} ping</p>,
      <Text id={6554} class="signal-note" />,
      <Text id={6556} class="signal-note" />,
    ],
    foot: (
      <ConfirmButton id="signal_confirm_btn" text={781} soundID={Effect.Button} OnConfirm={() => this.panel.Close()} />
    ),
    // The interval runs only between Open and this call, however the panel comes to be closed.
    OnClosed: () => clearInterval(this.pingInterval),
  });
  private pingStart = 0;
  private pingInterval = 0;

  Open(): void {
    // A second opening would start another interval and overwrite the first one's id, which could
    // then no longer be cleared.
    if (this.panel.bOpen) return;
    this.panel.Open();
    this.GetPingFunc();
    this.pingInterval = window.setInterval(() => this.GetPingFunc(), PING_INTERVAL_MS);
  }

  SetPingFunc(): void {
    // The answer comes as "CheckConnectionStatusDone".
    void main_ui_video.TestLine();
    // Zero means that this box has not sent a ping yet, so there is no starting time to measure
    // from.
    if (this.pingStart === 0) return;
    // An answer after 250 ms shows 250ms, 3.50Mbps and yellow.
    const roundTrip = Date.now() - this.pingStart;
    this.ping.textContent = `${roundTrip}ms`;
    this.speed.textContent = SpeedText(roundTrip);
    this.game.Set(QualityOf(roundTrip));
  }

  private GetPingFunc(): void {
    SendToGame(connections.LobbyOr(main.nowGameID), Protocol.ServerPing);
    this.pingStart = Date.now();
  }
}

const signalBox = new SignalBox();

export const signalFeature: Feature = {
  Init: () => RegisterEntry('signal', { Open: () => signalBox.Open(), soundID: Effect.Button }),
  frameMessages: {
    // Results under names other than 'main' are ignored. A delayTime of -1, from a failed test,
    // turns the video status red.
    CheckConnectionStatusDone: ({ name, delayTime }) => name === 'main' && signalBox.video.Set(QualityOf(delayTime)),
  },
  serverMessages: { [Protocol.ServerPing]: () => signalBox.SetPingFunc() },
};
