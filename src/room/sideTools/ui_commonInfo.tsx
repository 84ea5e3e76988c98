/*
 * Creates its three elements once, and Init places them in the header if the layout has room for
 * them. Reset fills all three from gData.myData. After that a server message can renew the balance
 * and a frame message the portrait, while the name waits for the next Reset.
 */
import { Portrait } from '../../art/Portrait';
import { AbbreviateText, format } from '../../common/format';
import { Fill } from '../../common/jsx';
import { Text } from '../../common/Text';
import { BalanceNews, type ServerMessage } from '../../protocol/serverMessage';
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

  readonly frameMessages: RoomModule['frameMessages'] = {
    UpdatePortrait: ({ headID }) => this.UpdatePortrait(headID),
  };

  Init(): void {
    const { player } = Layout();
    // With 'none' the elements stay out of the page, though later updates still write to them.
    if (player === 'none') return;
    slots.header.append(
      <div class="room-user">
        <div>
          {this.name}
          {this.balance}
        </div>
        {player === 'portrait' && this.picture}
      </div>,
    );
  }

  Reset(): void {
    this.SetUserInfo();
    this.RefreshBalance();
    this.UpdatePortrait(gData.myData.headID);
  }

  SetDataFromServer({ data }: ServerMessage): void {
    // The message only triggers the redraw; the amount is read from gData.myData, which must hold
    // the new balance by then.
    if (BalanceNews(data, gData.myData.memberID)) this.RefreshBalance();
  }

  private RefreshBalance(): void {
    const { currencyCode, balance } = gData.myData;
    Fill(this.balance, <small>{currencyCode}</small>, ` ${format(balance, 2)}`);
  }

  private SetUserInfo(): void {
    const { userName } = gData.myData;
    // The literal name 'Anonymous' is replaced by a text by ID; other names are shortened to
    // NAME_WIDTH.
    Fill(this.name, userName === 'Anonymous' ? <Text id={60} /> : AbbreviateText(userName, NAME_WIDTH));
  }

  private UpdatePortrait(headID: number): void {
    Fill(this.picture, <Portrait headID={headID} />);
  }
}

export const ui_commonInfo = new CommonInfo();
