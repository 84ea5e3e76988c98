/*
 * Offers a game's rules through a menu entry and shows them in one of two panels. The entry does
 * not open a panel itself: it posts ShowRuleBox to the top, and the handler of that name calls
 * Show. Show picks the bet table or an iframe that is rebuilt only when its key changes.
 */
import { OpenWindow } from '../../common/addresses';
import { PostToTop } from '../../common/frames';
import { Fill } from '../../common/jsx';
import { VersionQuery } from '../../common/release';
import { session, view } from '../../common/session';
import { Text } from '../../common/Text';
import type { Feature } from '../../core/features';
import { main } from '../../core/main';
import { baccarat } from '../../games/baccaratOdds';
import { Ui } from '../../protocol/layouts';
import { RegisterEntry } from '../menu/entries';
import { Panel } from '../Panel';

/**
 * Each row holds the text id of the bet's name, the text id of its description and the odds,
 * printed as "1:" plus the number.
 */
const baccaratBets = [
  [24, 6566, baccarat.Banker],
  [25, 6567, baccarat.Player],
  [26, 6568, baccarat.Tie],
  [164, 6569, baccarat.BPair],
  [160, 6570, baccarat.BPair],
] as const;

const RulePage = () => `./rule/${session.lang}/index.html`;

/** The rule page of the game on show; in baccarat's layout with nicknames, a short table of baccarat's bets. */
class RulesBox {
  /**
   * Must stay above board, whose initializer reads it; Show later swaps the content of this same
   * element.
   */
  private readonly body = <div class="body_box" />;
  private readonly board = new Panel({
    id: 'rule_board',
    title: 6139,
    size: 'large',
    class: 'page-box',
    body: this.body,
    bStaysInPage: true,
  });
  private readonly betTable = new Panel({
    id: 'game_information_box',
    title: 6563,
    class: 'settings',
    closeID: 'game_information_close',
    body: (
      <table class="bet-table">
        <tr>
          {([6564, 6565, 140] as const).map((text) => (
            <th>
              <Text id={text} />
            </th>
          ))}
        </tr>
        {baccaratBets.map(([name, description, odds]) => (
          <tr>
            <td>
              <Text id={name} />
            </td>
            <td>
              <Text id={description} />
            </td>
            <td>1:{odds}</td>
          </tr>
        ))}
      </table>
    ),
  });
  /** The game, layout and language of the page in the frame. */
  private loaded = '';

  Show(): void {
    if (session.ui === Ui.BaccaratNickname) {
      this.betTable.Open();
      return;
    }
    const { ui, lang, co } = session;
    // The key joins game, layout and language, so with game 5, layout 0 and "en" it is "5,0,en".
    // An equal key keeps the iframe as it stands; a turned window alone does not reload it.
    const wanted = [main.nowGameID, ui, lang].join();
    if (wanted !== this.loaded) {
      this.loaded = wanted;
      // Equal width and height count as portrait.
      const orientation = view.width > view.height ? 'landscape' : 'portrait';
      const query = `orientation=${orientation}&${VersionQuery()}&gameid=${main.nowGameID}&ui=${ui}&co=${co}`;
      Fill(this.body, <iframe src={`${RulePage()}?${query}`} aria-labelledby="rule_board-title" />);
    }
    this.board.Open();
  }
}

const main_ui_rule = new RulesBox();

export const rulesFeature: Feature = {
  Init: () => RegisterEntry('rule', { Open: () => PostToTop('ShowRuleBox') }),
  frameMessages: {
    ShowRuleBox: () => main_ui_rule.Show(),
    // Opens the bare page in a window, without the query that the iframe gets.
    ShowRule: () => OpenWindow(RulePage()),
  },
};
