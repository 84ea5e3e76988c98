/*
 * Shows the current game's bet limit as an abbreviated range inside a button, and answers a tap on
 * it. `Init` places the button and settles from the layout whether a news panel exists. That one
 * choice then decides both what a tap does and whether the server's table news has anywhere to go.
 * The range itself is read from `gData` at each redraw, on `Reset` and when the server reports a
 * limit selection.
 */
import { Icon } from '../../art/Icon';
import { GetGeometry } from '../../common/appearance';
import { AbbreviateNumber } from '../../common/format';
import { PostToTop } from '../../common/frames';
import { Effect, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { main } from '../../frame/main';
import { Protocol } from '../../protocol/protocol';
import { gData } from '../../store/gData';
import { Layout } from '../layouts';
import type { RoomModule } from '../RoomModule';
import { slots } from '../slots';
import { TableNews } from './TableNews';

/** The player's limit range, and the button behind it. */
class Limit implements RoomModule {
  private readonly limitRange = <b id="limitValue" />;
  private readonly label = <Text id="room_limits" />;
  private readonly openFrame = (
    <button type="button" id="limit_btn" class="room-limit" onClick={WithSound(Effect.Open, () => this.MessageOpen())}>
      <Icon name="limit" class="gold" />
      {this.label}
      {this.limitRange}
    </button>
  );
  private news?: TableNews;

  readonly serverMessages: RoomModule['serverMessages'] = {
    [Protocol.SelectBetLimit]: () => this.SetLimit(),
    // Dropped when the message carries no list, or when this layout made no news panel.
    [Protocol.GetTableNews]: ({ memberInfoArr }) => memberInfoArr && this.news?.SetTableNews(memberInfoArr),
  };

  Init(): void {
    const { bLimitRange, bLimitOpensNews } = Layout();
    this.limitRange.hidden = !bLimitRange;
    this.label.classList.toggle('sr', bLimitRange);
    const bOverVideo = GetGeometry() === 'desktop';
    this.openFrame.classList.toggle('pill', bOverVideo);
    (bOverVideo ? slots.labels : slots.header).append(this.openFrame);
    this.news = bLimitOpensNews ? new TableNews() : undefined;
    if (this.news) slots.overlay.append(this.news.element);
  }

  Reset(): void {
    this.SetLimit();
    this.news?.Close();
  }

  private SetLimit(): void {
    // The limit comes as text with a hyphen between its ends: "20-50000" gives 20 and 50000, which
    // are abbreviated one by one and joined again.
    const ends = gData.GetBetLimit(gData.myGameID).data.split('-');
    this.limitRange.textContent = ends.map((end) => AbbreviateNumber(Number.parseInt(end, 10))).join('-');
  }

  private MessageOpen(): void {
    if (this.news) {
      // The answer comes back later through `serverMessages`, so the panel opens without waiting
      // for it.
      main.SendToServer(Protocol.GetTableNews);
      this.news.Open();
      return;
    }
    // A guest has no limit sets to choose from.
    const targetPage = gData.myData.memberID < 0 ? 0 : 1;
    PostToTop('LimitAction', { action: 'Open', gameID: gData.myGameID }, { targetPage });
  }
}

export const ui_limit = new Limit();
