/*
 * Holds the parts of the lobby's header: the player, the balance and the figures of the visit. The
 * nodes for changing values are made once, and User and Figures set them into fresh markup with
 * the ids of the current layout. The other methods write straight into those nodes, so a value
 * survives a new layout and may be set before its node is on show. Calling User or Figures again
 * moves the nodes out of the earlier markup.
 */
import { Icon, type IconName } from '../../art/Icon';
import { Logo } from '../../art/Logo';
import { Portrait } from '../../art/Portrait';
import { GetBrand } from '../../common/brands';
import { AbbreviateText, format, PadLeft } from '../../common/format';
import { PostToTop } from '../../common/frames';
import { Fill } from '../../common/jsx';
import { session } from '../../common/session';
import { Effect, WithSound } from '../../common/sounds';
import { SetText, Text } from '../../common/Text';
import { LOBBY } from '../../protocol/gameID';
import { gData } from '../../store/gData';
import type { TextID } from '../../texts/texts';
import { IconButton } from '../../ui/IconButton';
import { GetLayout } from './layouts';

/**
 * The user name that marks a guest; it is compared exactly.
 */
const GUEST_NAME = 'Anonymous';
const NAME_WIDTH = 8;
const UNRANKED = '1000+';

/**
 * The value node is passed in, not copied, so later updates to it show in the row.
 */
const Figure = (icon: IconName, name: TextID, value: HTMLElement) => (
  <li>
    <Icon name={icon} />
    <Text id={name} class="lobby-figure-name" />
    {value}
  </li>
);

/** The player's name and balance, and the figures of the visit. */
class Header {
  private readonly userPictureDom = <span class="lobby-portrait" />;
  private readonly userNameBox = <span class="username ellipsis" />;
  private readonly userBalanceBox = <b class="lobby-balance" />;
  private readonly onlinePeople = <b />;
  private readonly timeCounter = <b id="time_counter" />;
  private readonly rank = <b id="lobby_myRank">{UNRANKED}</b>;

  /** The player, or the brand where the top window shows the player. */
  User(): HTMLElement {
    // A layout without a `user` entry gets the logo. One without a picture id gets only the mark
    // beside name and balance.
    const { user } = GetLayout();
    if (!user) return <Logo class="lobby-logo" />;
    this.userPictureDom.id = user.picture ?? '';
    this.userNameBox.id = user.name;
    this.userBalanceBox.id = user.balance;
    return (
      <div class="lobby-user">
        {user.picture ? this.userPictureDom : <Logo markOnly class="lobby-logo" />}
        <p>
          {this.userNameBox}
          {this.userBalanceBox}
        </p>
      </div>
    );
  }

  /** One brand's way to its payment channels. */
  BankButton(): HTMLElement | false {
    // For the other brands the result is `false`, which draws nothing.
    const OpenBank = WithSound(Effect.Button, () => PostToTop('ThirdAction', { action: 'Show' }));
    return (
      GetBrand().bBank === true && <IconButton id="banker_btn" icon="wallet" name="lobby_bank" onClick={OpenBank} />
    );
  }

  Figures(): HTMLElement {
    const { onlineID, bRank } = GetLayout();
    // Without an online id the row is left out, but the node stays, so CheckPeople can still write
    // to it.
    this.onlinePeople.id = onlineID ?? '';
    return (
      <ul class="lobby-figures">
        {onlineID && Figure('users', 'lobby_online', this.onlinePeople)}
        {bRank && Figure('trophy', 'lobby_rank', this.rank)}
        {Figure('clock', 'lobby_time', this.timeCounter)}
        {Figure('signal', 'lobby_line', <b class="i-signal">{session.urlindex}</b>)}
      </ul>
    );
  }

  SetUserInfo(): void {
    const { userName } = gData.myData;
    const bGuest = userName === GUEST_NAME;
    // A guest gets text 60 and no name; a player gets a shortened name and no text id. Both are
    // set each time, so nothing remains when one follows the other.
    SetText(this.userNameBox, bGuest ? 60 : undefined);
    this.userNameBox.textContent = bGuest ? '' : AbbreviateText(userName, NAME_WIDTH);
  }

  RefreshBalance(): void {
    const { currencyCode, balance } = gData.myData;
    this.userBalanceBox.textContent = `${currencyCode} ${format(balance, 2)}`;
  }

  UpdatePortrait(headID: number): void {
    Fill(this.userPictureDom, <Portrait headID={headID} />);
  }

  CountTime(): void {
    const { loginTime } = gData.myData;
    // No login time counts as 0 seconds, and so does one ahead of this device's clock. The time is
    // in milliseconds.
    const seconds = loginTime > 0 ? Math.max(0, Math.floor((Date.now() - loginTime) / 1000)) : 0;
    // 3725 seconds give 1, 2 and 5, shown as 01:02:05. Hours are not wrapped at 24.
    const parts = [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60];
    this.timeCounter.textContent = parts.map((part) => PadLeft(part, 2)).join(':');
  }

  CheckPeople(): void {
    // Shows 0 while there is no entry for the lobby.
    this.onlinePeople.textContent = String(gData.dtGame[LOBBY]?.onlinePeople ?? 0);
  }

  SetRank(myRank: number): void {
    // A rank of 0 or less means no place in the ranking, and shows as 1000+.
    this.rank.textContent = myRank > 0 ? String(myRank) : UNRANKED;
  }
}

export const header = new Header();
