/*
 * Lays out a player's portrait, name and balance and fills them from gData. The constructor leaves
 * them empty, and nothing here listens for changes, so the owner has to call SetPortrait and
 * RefreshBalance once the data is there and after it changes.
 */
import { Portrait } from '../../art/Portrait';
import { AbbreviateText, format } from '../../common/format';
import { Fill } from '../../common/jsx';
import { Text } from '../../common/Text';
import { gData } from '../../store/gData';

const NAME_WIDTH = 8;

/** The player's portrait, name and balance. */
export class UserBar {
  readonly element: HTMLElement;
  private readonly picture = <span class="user-picture" />;
  private readonly name: HTMLElement;
  private readonly balance: HTMLElement;

  /**
   * The caller supplies the holder. The picture gets a span of its own inside it, so that
   * refilling the picture leaves the holder's other content alone.
   */
  constructor(id: string, holder: HTMLElement, nameID: string, balanceID: string) {
    holder.append(this.picture);
    this.name = <span id={nameID} class="user-name ellipsis" />;
    this.balance = <span id={balanceID} class="user-balance" />;
    this.element = (
      <div id={id} class="user-bar">
        {holder}
        {this.name}
        {this.balance}
      </div>
    );
  }

  SetPortrait(): void {
    const { headID, userName } = gData.myData;
    Fill(this.picture, <Portrait headID={headID} />);
    Fill(this.name, userName === 'Anonymous' ? <Text id={60} /> : AbbreviateText(userName, NAME_WIDTH));
  }

  /**
   * With "USD" and a figure of 8 characters, --digits becomes 11; the space between them is not
   * counted.
   */
  RefreshBalance(): void {
    const { currencyCode, balance } = gData.myData;
    const figure = format(balance, 2);
    // A long figure is set smaller: it must never be cut off.
    this.balance.style.setProperty('--digits', String(figure.length + currencyCode.length));
    Fill(this.balance, <small>{currencyCode}</small>, ' ', figure);
  }
}
