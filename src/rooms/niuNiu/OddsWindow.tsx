/*
 * Keeps a dialog with two odds tables, one for winning and one for losing, and the buttons that
 * open it. A button on the board or a tab in the dialog leads to `OpenOddsWindow`, which marks the
 * tab, refills the tables for that kind of bet and shows the dialog. The dialog is built once and
 * stays on the overlay; only its content changes.
 */
import { Icon } from '../../art/Icon';
import { Fill } from '../../common/jsx';
import { Effect, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { niuNiu, niuNiuLoss } from '../../games/printedOdds';
import { IsOn, SetPressed } from '../../room/marks';
import type { RoomModule } from '../../room/RoomModule';
import { slots } from '../../room/slots';
import type { TextID } from '../../texts/texts';
import { Dialog, SetOpen } from '../../ui/Dialog';

type HandKey = keyof typeof niuNiu;

/** Five faces, bull-bull, bull 7 to 9, and the rest. */
const hands: readonly (readonly [TextID, HandKey])[] = [
  [670, 'WuGong'],
  [44, 'NiuNiu'],
  [678, 'Niu7'],
  [578, 'NoNiu'],
];

interface Kind {
  name: string;
  text: TextID;
  tab: TextID;
  /** Whatever the hand. */
  oddsKey?: HandKey;
}

const kinds: readonly Kind[] = [
  { name: 'double', text: 114, tab: 572 },
  { name: 'equal', text: 113, tab: 571, oddsKey: 'Equal' },
];

/**
 * A kind with its own `oddsKey` overrides the row's key. For an equal bet all four rows therefore
 * read the `Equal` entry, while a double bet reads `WuGong`, `NiuNiu`, `Niu7` and `NoNiu` in turn.
 */
function OddsTable(title: TextID, whoseHand: TextID, kind: Kind, Odds: (key: HandKey) => string | number) {
  return (
    <table>
      <caption>
        <Text id={title} />
      </caption>
      <tr>
        {[whoseHand, kind.text].map((id) => (
          <th>
            <Text id={id} />
          </th>
        ))}
      </tr>
      {hands.map(([id, key]) => (
        <tr>
          <td>
            <Text id={id} />
          </td>
          <td>1:{Odds(kind.oddsKey ?? key)}</td>
        </tr>
      ))}
    </table>
  );
}

/** What an equal and a double bet win and lose, by the hand that decides them. */
export class OddsWindow implements RoomModule {
  /**
   * This and the tabs must be declared before `element`, which takes them in as soon as it is
   * initialised.
   */
  private readonly content = <div class="odds-tables" />;
  private readonly tabs: HTMLElement[] = kinds.map((kind) => {
    const Choose = WithSound(Effect.Button, () => this.OpenOddsWindow(kind));
    // The tab that is already pressed does nothing, not even sound. The handler may name `tab`
    // because it runs on a click, after the assignment.
    const tab: HTMLElement = (
      <button type="button" id={`${kind.name}Switch`} onClick={() => IsOn(tab) || Choose()}>
        <Text id={kind.tab} />
      </button>
    );
    return tab;
  });
  private readonly element: HTMLElement = (
    <Dialog
      id="odds_box"
      title={140}
      closeID="odds_close_btn"
      onClose={WithSound(Effect.Close, () => SetOpen(this.element, false))}
      head={<div class="tabs">{this.tabs}</div>}
    >
      {this.content}
    </Dialog>
  );

  Init(): void {
    slots.overlay.append(this.element);
  }

  Reset(): void {
    // A reset closes the window but leaves its last content, which the next opening replaces.
    SetOpen(this.element, false);
  }

  /** The buttons that open the window. They stand at the head of the board's two rows. */
  Buttons(): HTMLElement {
    // These are new elements at each call, unlike the tabs, and they carry ids, so one set belongs
    // on the page.
    return (
      <div class="odds-buttons">
        {kinds.map((kind) => (
          <button
            type="button"
            id={`${kind.name}OddsBtn`}
            class="btn"
            onClick={WithSound(Effect.Open, () => this.OpenOddsWindow(kind))}
          >
            <Icon name="info" />
            <Text id={kind.text} />
            <Text id={140} class="dim" />
          </button>
        ))}
      </div>
    );
  }

  private OpenOddsWindow(kind: Kind): void {
    // Tabs and kinds are matched by position, since the tabs were mapped from `kinds`.
    for (const [index, tab] of this.tabs.entries()) SetPressed(tab, kinds[index] === kind);
    Fill(
      this.content,
      OddsTable(573, 575, kind, (key) => niuNiu[key].toFixed(2)),
      OddsTable(574, 577, kind, (key) => niuNiuLoss[key]),
    );
    SetOpen(this.element, true);
  }
}
