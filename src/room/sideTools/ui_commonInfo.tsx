import { Portrait } from '../../art/Portrait';
import { AbbreviateText, format } from '../../common/format';
import { Fill } from '../../common/jsx';
import { Text } from '../../common/Text';
import { shownBalance } from '../../frame/shownBalance';
import { Protocol } from '../../protocol/protocol';
import { gData } from '../../store/gData';
import { Layout } from '../layouts';
import type { RoomModule } from '../RoomModule';
import { slots } from '../slots';

const NAME_WIDTH = 8;

/** The player's name, balance and portrait in the room's header. */
class CommonInfo implements RoomModule {
  private readonly picture = <span id="userPicture" />;
  private readonly name = <span id="userNameBox" class="username" />;
  private readonly balance = <b id="userBalanceBox" class="gold" />;

  readonly serverMessages: RoomModule['serverMessages'] = {
    [Protocol.MemberBet]: ({ memberID }) => memberID === gData.myData.memberID && this.RefreshBalance(),
    [Protocol.BalanceUpdate]: () => this.RefreshBalance(),
  };
  readonly frameMessages: RoomModule['frameMessages'] = {
    UpdatePortrait: ({ headID }) => this.UpdatePortrait(headID),
  };

  constructor() {
    shownBalance.views.push(() => this.RefreshBalance());
  }

  Init(): void {
    const { player } = Layout();
    if (player === 'none') return;
    slots.header.append(
      <div class="room-user">
        {player === 'portrait' && this.picture}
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
    Fill(this.balance, <small>{gData.myData.currencyCode}</small>, ` ${format(shownBalance.value, 2)}`);
  }

  private SetUserInfo(): void {
    const { userName } = gData.myData;
    Fill(this.name, userName === 'Anonymous' ? <Text id={60} /> : AbbreviateText(userName, NAME_WIDTH));
  }

  private UpdatePortrait(headID: number): void {
    Fill(this.picture, <Portrait headID={headID} />);
  }
}

export const ui_commonInfo = new CommonInfo();
