import { Fill } from '../../common/jsx';
import { Text } from '../../common/Text';
import { dtGameID } from '../../protocol/gameID';
import { gData } from '../../store/gData';
import { GetSortItem, type Rule, type SortKind, SortRule, sortKinds } from '../../ui/sortRules';
import { Rearrange } from '../../ui/tapShield';
import { boxes } from '../boxes';
import { choices } from '../choices';
import { Choice, MarkChosen } from './Choice';
import { GetLayout } from './layouts';

const sortBars: Record<'classic' | 'cards', { id: string; buttons: [SortKind, string][] }> = {
  classic: {
    id: 'table_lobby_up',
    buttons: [
      ['popularity', 'hotSwitch_lobby'],
      ['goodroad', 'sortSwitch_lobby'],
      ['betTime', 'betSwitch_lobby'],
    ],
  },
  cards: {
    id: 'sortSwitchBtns',
    buttons: [
      ['betTime', 'sortByBetTime'],
      ['popularity', 'sortByPopularity'],
      ['goodroad', 'sortByGoodRoad'],
    ],
  },
};

/** The order of the cards and the style of their roads. */
export class Switches {
  readonly switch_box = <div id="switch_box" class="lobby-switches" />;
  private sort?: SortKind;
  private sortButtons = new Map<SortKind | undefined, HTMLElement>();
  /** The page on show takes a chosen order. */
  private bSortable = false;

  constructor(private readonly ScrollToTop: () => void) {}

  Init(): void {
    const { switches } = GetLayout();
    const bar = switches && sortBars[switches];
    this.sortButtons = new Map(
      bar?.buttons.map(([kind, id]) => [
        kind,
        <Choice id={id} onClick={() => this.SortBtnFunc(kind === this.sort ? undefined : kind)}>
          <Text id={sortKinds[kind].text} />
        </Choice>,
      ]),
    );
    MarkChosen(this.sortButtons.values(), this.sortButtons.get(this.sort));
    boxes.tablesContainer.classList.remove('bigroad_style');
    Fill(
      this.switch_box,
      bar && (
        <div id={bar.id} class="segments">
          {[...this.sortButtons.values()]}
        </div>
      ),
      switches === 'cards' && this.RoadSwitch(),
    );
  }

  /** After the cards of a page have been built. `bSwitches` on the pages of all games and of baccarat. */
  SetPage(bSwitches: boolean): void {
    const { sorts } = GetLayout();
    this.bSortable = sorts === 'baccarat' || (sorts === 'page' && bSwitches);
    this.switch_box.classList.toggle('on', bSwitches);
    this.UpdateTableSort();
  }

  /** Without a kind the cards go back to their plain order and stay there. */
  SortBtnFunc(sort: SortKind | undefined): void {
    this.sort = sort;
    MarkChosen(this.sortButtons.values(), this.sortButtons.get(sort));
    this.ScrollToTop();
    this.SortTableFunc(sort ? sortKinds[sort].Rule : SortRule);
  }

  UpdateTableSort(): void {
    if (this.sort) this.SortTableFunc(sortKinds[this.sort].Rule);
  }

  /** Only the display order changes, so that no card is moved or drawn again. */
  private SortTableFunc(rule: Rule): void {
    if (!this.bSortable) return;
    const bAllGames = GetLayout().sorts === 'page';
    const items = [...boxes.tablesContainer.querySelectorAll<HTMLElement>(':scope > .roomItem')].flatMap((dom) => {
      const [, gameID, groupID] = dom.id.split('_').map(Number);
      const group = gData.GetGroup(gameID, groupID);
      return group && (bAllGames || gameID === dtGameID.bacNet)
        ? { dom, ...GetSortItem(group, choices.setGoodroadType) }
        : [];
    });
    // Counted up to zero, so that the sorted cards stay ahead of the others.
    Rearrange(boxes.tablesContainer, () => {
      for (const [place, { dom }] of items.sort(rule).entries()) dom.style.order = String(place - items.length);
    });
  }

  private RoadSwitch(): HTMLElement {
    const ClickSwitchTypeFunc = (bBigRoad: boolean) => {
      MarkChosen([allRoad, bigRoad], bBigRoad ? bigRoad : allRoad);
      boxes.tablesContainer.classList.toggle('bigroad_style', bBigRoad);
    };
    const allRoad = (
      <Choice id="allRoad" onClick={() => ClickSwitchTypeFunc(false)}>
        <Text id={6364} />
      </Choice>
    );
    const bigRoad = (
      <Choice id="bigRoad" onClick={() => ClickSwitchTypeFunc(true)}>
        <Text id={4} />
      </Choice>
    );
    MarkChosen([allRoad, bigRoad], allRoad);
    return (
      <div id="roadSwitchBtns" class="segments">
        {allRoad}
        {bigRoad}
      </div>
    );
  }
}
