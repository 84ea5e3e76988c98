/*
 * Puts the player's name and balance, and in layout 0 the portrait, into the room's header. The
 * elements are made once with the module; Init gives them their ids and attaches them in the
 * listed layouts, and Reset fills them from gData.myData. Later messages rewrite only the balance
 * or the portrait.
 */
import { Portrait } from '../../art/Portrait';
import { AbbreviateText, format } from '../../common/format';
import { Fill } from '../../common/jsx';
import { session } from '../../common/session';
import { Text } from '../../common/Text';
import type { LayoutID } from '../../protocol/layouts';
import { Protocol } from '../../protocol/protocol';
import { gData } from '../../store/gData';
import type { RoomModule } from '../RoomModule';
import { slots } from '../slots';

const NAME_WIDTH = 8;
/** In the other layouts the top window shows the player. */
const layouts: LayoutID[] = [0, 4, 7, 98, 99];

/** The player's name, balance and portrait in the room's header. */
class CommonInfo implements RoomModule {
  private readonly picture = <span id="userPicture" />;
  private readonly name = <span class="username" />;
  private readonly balance = <b class="gold" />;

  readonly serverMessages: RoomModule['serverMessages'] = {
    // Only the member is taken from the message. The amount comes from gData, which must already
    // hold the new balance, or the old one is shown again.
    [Protocol.MemberBet]: ({ memberID }) => memberID === gData.myData.memberID && this.RefreshBalance(),
    [Protocol.BalanceUpdate]: () => this.RefreshBalance(),
  };
  readonly frameMessages: RoomModule['frameMessages'] = {
    UpdatePortrait: ({ headID }) => this.UpdatePortrait(headID),
  };

  Init(): void {
    // In other layouts nothing is attached, yet the refreshes still run and fill the detached
    // elements.
    if (!layouts.includes(session.ui)) return;
    const bClassic = session.ui === 0;
    this.name.id = bClassic ? 'userName' : 'userNameBox';
    this.balance.id = bClassic ? 'userBalance' : 'userBalanceBox';
    slots.header.append(
      <div class="room-user">
        {bClassic && this.picture}
        {this.name}
        {this.balance}
      </div>,
    );
  }

  Reset(): void {
    this.SetUserInfo();
    this.RefreshBalance();
    this.UpdatePortrait(gData.myData.headID);
  }

  RefreshBalance(): void {
    const { currencyCode, balance } = gData.myData;
    Fill(this.balance, <small>{currencyCode}</small>, ` ${format(balance, 2)}`);
  }

  private SetUserInfo(): void {
    const { userName } = gData.myData;
    // The name is compared exactly, and a text by its ID stands in for it.
    Fill(this.name, userName === 'Anonymous' ? <Text id={60} /> : AbbreviateText(userName, NAME_WIDTH));
  }

  private UpdatePortrait(headID: number): void {
    Fill(this.picture, <Portrait headID={headID} />);
  }
}

export const ui_commonInfo = new CommonInfo();
