/*
 * Shows a dialog with two tabs of betting limits above a table of members. SetTableNews fills both
 * tabs and the member rows, while Open and Close only switch the dialog, so the data has to be
 * handed in separately. ShowTab picks the visible box and does not refill it.
 */
import { AbbreviateNumber } from '../../common/format';
import { Fill } from '../../common/jsx';
import { Effect, PlaySound, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import type { LimitCode, ServerData } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';
import type { TextID } from '../../texts/texts';
import { Dialog, SetOpen } from '../../ui/Dialog';

/** `share` is the part of the table's single limit that the bet may take. */
const kinds: { name: string; text: TextID; limit: LimitCode; share: number }[] = [
  { name: 'BP', text: 'table_news_banker_player', limit: '02', share: 1 },
  { name: 'Pair', text: 198, limit: '04', share: 0.1 },
  { name: 'Tie', text: 26, limit: '03', share: 0.1 },
];

const Short = (amount: number) => AbbreviateNumber(amount, 2);

/** A baccarat table's limits, the player's own, and who is at the table. */
export class TableNews {
  private readonly name = <b id="table_news_name" />;
  private readonly members = <tbody id="table_news_content" />;
  /**
   * Must come before the dialog's element, whose initializer maps over it twice. Tab can be called
   * this early because it is a method, and its click handler reads the tabs only later.
   */
  private readonly tabs = [this.Tab('thistable', 'table_news_this_table'), this.Tab('personal', 'table_news_personal')];

  readonly element = (
    <Dialog
      id="table_news_box"
      class="table-news"
      size="small"
      title="table_news_title"
      closeID="table_news_btn"
      onClose={() => {
        // Played for a close that comes from the dialog; Close itself plays nothing, so callers of
        // it add no sound here.
        PlaySound(Effect.Open);
        this.Close();
      }}
      head={<div class="tabs">{this.tabs.map((tab) => tab.button)}</div>}
    >
      {this.tabs.map((tab) => tab.box)}
      <table>
        <thead>
          <tr>
            <th colspan="2">
              <Text id={40} /> {this.name}
            </th>
            <th>
              <Text id="table_news_balance" />
            </th>
          </tr>
        </thead>
        {this.members}
      </table>
    </Dialog>
  );

  constructor() {
    this.ShowTab('thistable');
  }

  Open(): void {
    SetOpen(this.element, true);
  }

  Close(): void {
    SetOpen(this.element, false);
  }

  SetTableNews(memberInfoArr: readonly ServerData[]): void {
    const game = gData.dtGame[gData.myGameID];
    const group = gData.GetJoinedGroup();
    // Without a game record or a joined group everything is left as it stood, old rows included.
    if (!game || !group) return;
    this.name.textContent = String(gData.GetGroupTableSort(group));
    // The personal tab shows the game's range, read from keys such as minBet02 and maxBet02; the
    // other shows a single cap. With a single limit of 50000 the cap is 50000 for BP and 5000 for
    // Pair and for Tie, before shortening.
    for (const { key, box } of this.tabs) {
      const rows = kinds.map(({ name, text, limit, share }) => (
        <div>
          <dt>
            <Text id={text} />
          </dt>
          <dd id={`table_news_${key}_${name}`}>
            {key === 'personal'
              ? `${Short(game[`minBet${limit}`])}-${Short(game[`maxBet${limit}`])}`
              : Short(group.singleLimit * share)}
          </dd>
        </div>
      ));
      Fill(box, rows);
    }
    // Members are numbered from 1 in the order given, and a missing balance counts as 0.
    const rows = memberInfoArr.map(({ userName, balance = 0 }, index) => (
      <tr class="table_content_list">
        <td>{index + 1}</td>
        <td>{userName}</td>
        <td>{Short(balance)}</td>
      </tr>
    ));
    Fill(this.members, rows);
  }

  private Tab(key: string, text: TextID) {
    const button = (
      <button type="button" id={`table_news_${key}_btn`} onClick={WithSound(Effect.Open, () => this.ShowTab(key))}>
        <Text id={text} />
      </button>
    );
    return { key, button, box: <dl id={`table_news_${key}_box`} /> };
  }

  private ShowTab(shown: string): void {
    // The key has to be that of a tab; one that matches none would hide both boxes.
    for (const { key, button, box } of this.tabs) {
      button.classList.toggle('on', key === shown);
      box.hidden = key !== shown;
    }
  }
}
