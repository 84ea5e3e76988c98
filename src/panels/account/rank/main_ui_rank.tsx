/*
 * Shows the leaderboards as tabs over boards that are all built at once, with one unhidden at a
 * time. Opening asks every board to refresh itself; a Leaderboard fetches its list if its last
 * request is old enough and hands the reply to the View it was given, which returns the element to
 * show. Follow marks sit in the drawn rows and are looked up by query whenever they change, so the
 * panel keeps no list of them.
 */
import { CallGateway, NO_ANSWER } from '../../../common/http';
import { Fill } from '../../../common/jsx';
import { session } from '../../../common/session';
import { Effect, PlaySound } from '../../../common/sounds';
import { urlController } from '../../../core/urlController';
import { baccaratLayouts } from '../../../protocol/layouts';
import type { FollowMemberInfo } from '../../../protocol/records';
import { gData } from '../../../store/gData';
import { IconButton } from '../../../ui/IconButton';
import { SetChosen } from '../../../ui/SetChosen';
import { Panel } from '../../Panel';
import { FormOfLayout } from '../forms';
import { Empty, Tab, Waiting } from '../parts';
import { Fields } from '../replies';
import { type BoardDefinition, boards } from './boards';
import { CardView, GamesView, PodiumView, type View } from './views';

const REFRESH_MS = 600_000;

const formIDs = {
  card: { id: 'rank_box', closeID: 'rank_box_close' },
  classic: { id: 'toptable-dialog', closeID: 'toptable-dialog-btn-close' },
};

/** One ranking, which asks the gateway at most once in ten minutes. */
class Leaderboard {
  readonly element: HTMLElement;
  /**
   * Minus infinity lets the first call pass the age test, since the difference is then infinite.
   */
  private postRequestTime = Number.NEGATIVE_INFINITY;
  private drawing?: HTMLElement;

  constructor(
    id: string,
    private readonly definition: BoardDefinition,
    private readonly Draw: View,
  ) {
    this.element = (
      <div id={id} class="rank-board">
        <Waiting />
      </div>
    );
  }

  async SetPanel(): Promise<void> {
    if (Date.now() - this.postRequestTime <= REFRESH_MS) return;
    // Stamped before the wait, so that opening the panel again meanwhile does not send a second
    // request. A request that fails counts as well.
    this.postRequestTime = Date.now();
    const { cmd, bPerGame } = this.definition;
    const { sid } = gData.myData;
    // The sid goes along only for the per-game board, whose reply carries the player's own rates,
    // and not when it starts with ANONYMOUS.
    const form = { cmd, sid: bPerGame && !sid.startsWith('ANONYMOUS') ? sid : undefined, lang: session.lang };
    const reply = await CallGateway(urlController.apiUrl, form, Fields);
    // Without an answer the View is not called and the last drawing stays. A refusal reaches the
    // View as undefined, and it may return undefined to keep the old drawing too.
    if (reply.bOk || reply.errorCode !== NO_ANSWER)
      this.drawing = this.Draw(reply.bOk ? reply.result : undefined) ?? this.drawing;
    Fill(this.element, this.drawing ?? <Empty icon="trophy" />);
  }
}

/** The five leaderboards. */
export class RankPanel {
  private readonly form = FormOfLayout(...baccaratLayouts);
  private readonly pages = boards.map((definition) => this.Page(definition));
  private readonly panel = new Panel({
    ...formIDs[this.form],
    title: 206,
    class: ['account-panel flush rank', this.form],
    head: (
      <div id="rank_box_lable" class="tabs">
        {this.pages.map(({ tab }) => tab)}
      </div>
    ),
    body: this.pages.map(({ board }) => board.element),
  });

  constructor(private readonly OnMark: (player: FollowMemberInfo) => void) {
    this.ChangeContent('regal');
  }

  Open(): void {
    this.panel.Open();
    for (const { board } of this.pages) void board.SetPanel();
  }

  Close(): void {
    this.panel.Close();
  }

  /** A player may stand on several boards. */
  SetMark(memberID: number, bFollowed: boolean): void {
    for (const mark of this.marks) if (Number(mark.dataset.member) === memberID) SetChosen(mark, bFollowed);
  }

  /**
   * Sets every drawn heart, on hidden boards too, from the store, whereas SetMark takes the state
   * from its argument.
   */
  RefreshMarks(): void {
    for (const mark of this.marks) SetChosen(mark, Number(mark.dataset.member) in gData.myData.dtFollow1Info);
  }

  private get marks() {
    return this.panel.element.querySelectorAll<HTMLElement>('.follow-mark');
  }

  private ChangeContent(chosen: string): void {
    for (const { label, tab, board } of this.pages) {
      SetChosen(tab, label === chosen);
      board.element.hidden = label !== chosen;
    }
  }

  private Page(definition: BoardDefinition) {
    const { label, stem, contentID, tabText, bPerGame } = definition;
    // The handler names tab before its declaration below, which works because it runs only on a
    // click.
    const OnClick = () => {
      PlaySound(Effect.Button);
      this.ChangeContent(label);
      tab.scrollIntoView({ block: 'nearest', inline: 'nearest' });
    };
    const tab: HTMLElement = <Tab id={`btn-${stem}`} text={tabText} onClick={OnClick} />;
    const board =
      this.form === 'card'
        ? new Leaderboard(
            contentID,
            definition,
            CardView(definition, (player) => this.Mark(player)),
          )
        : new Leaderboard(`${stem}-panel`, definition, (bPerGame ? GamesView : PodiumView)(definition));
    return { label, tab, board };
  }

  private Mark(player: FollowMemberInfo): HTMLElement | undefined {
    const { memberID, dtFollow1Info } = gData.myData;
    // The player's own row gets no heart, nor does an entry whose mid was no number: Decimal made
    // it NaN, which is not an integer.
    if (player.memberID === memberID || !Number.isInteger(player.memberID)) return undefined;
    const mark = <IconButton class="follow-mark" icon="heart" name={219} onClick={() => this.OnMark(player)} />;
    mark.dataset.member = String(player.memberID);
    SetChosen(mark, player.memberID in dtFollow1Info);
    return mark;
  }
}
