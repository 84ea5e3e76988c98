/*
 * Builds the rules page: a menu and an article for every game and notice, inside one scrolling
 * box. The constructor makes the elements from the texts and the query; Init attaches them to the
 * document and opens the entry of the asked game, so it has to run once after construction. From
 * then on clicks lead to Open, which marks the chosen entry with classes and aria-expanded, and to
 * ToggleMenu, which shows or hides the list.
 */
import { Suit } from '../art/cardParts';
import { Icon } from '../art/Icon';
import type { Child } from '../common/jsx';
import { Text } from '../common/Text';
import { Ui } from '../protocol/layouts';
import { gameEntries, type RuleContent, type Section, sharedEntries } from './content';
import type { RuleQuery } from './query';
import { ScrollToTop } from './ScrollToTop';
import { Sections } from './Sections';
import { ZoomText } from './ZoomText';

/** `bAccordion`: the entries are headers that unfold, not a menu beside the text. */
const dtLayout: Record<number, { skin: string; bAccordion?: boolean }> = {
  [Ui.CompactAbove]: { skin: 'Q_box' },
  [Ui.CompactBehind]: { skin: 'Q2_box' },
  [Ui.ClassicDesktop]: { skin: 'C2_box' },
  [Ui.CardsPhone]: { skin: 'C4_box', bAccordion: true },
  [Ui.CardsDesktop]: { skin: 'C6_box', bAccordion: true },
  [Ui.FullVideoDesktop]: { skin: 'C8_box', bAccordion: true },
  [Ui.BaccaratSwitcher]: { skin: 'C98_box' },
  [Ui.BaccaratNickname]: { skin: 'C99_box' },
};

/** The games of the page that belongs to no language. */
const tabGameIDs = [101, 102, 103, 104, 105, 106, 107, 108, 110, 111];
const SPADES = 3;
const TOP_BUTTON_OFFSET = 500;

/**
 * One article with two buttons that open it. Both are built and attached in either form of the
 * page, but Open keeps the state up to date on just one of them: headerDom in an accordion,
 * menuDom otherwise.
 */
interface Entry {
  id: number;
  menuDom: HTMLElement;
  headerDom: HTMLElement;
  contentDom: HTMLElement;
}

export class RulePage {
  private readonly entries: Entry[];
  private readonly skin: string;
  private readonly bAccordion: boolean;
  private readonly menuBoxDom = <nav id="menu_box" class="menu_box" />;
  private readonly scrollBoxDom = <main class="scoll_box" />;
  private readonly menuBtnDom = (
    <button type="button" class="menu_btn" aria-controls="menu_box" onClick={() => this.ToggleMenu()}>
      <Icon name="menu" />
      <Text id="rule_games" />
    </button>
  );
  /**
   * The pending scroll of the last Open, kept so that the next one can cancel it.
   */
  private scrollTimer?: number;

  constructor(
    private readonly content: RuleContent,
    private readonly query: RuleQuery,
    private readonly bTabs: boolean,
  ) {
    const layout = dtLayout[query.ui];
    this.skin = layout?.skin ?? 'C_box';
    // Tabs win over the layout: CardsPhone unfolds as an accordion, but with bTabs set it gets the
    // menu.
    this.bAccordion = !bTabs && layout?.bAccordion === true;
    const entries = [
      ...gameEntries.map(([id, text]) => this.MakeEntry(id, () => <Text id={text} />, content.games[id])),
      ...content.notices.map(({ id, name, sections }) => this.MakeEntry(id, () => name, sections)),
    ];
    // The notices 98 and 99 are not in tabGameIDs, so the tabbed page drops them along with games
    // such as 126.
    this.entries = bTabs ? entries.filter(({ id }) => tabGameIDs.includes(id)) : entries;
  }

  Init(): void {
    const { co, ui, gameID, orientation } = this.query;
    // The page takes the tint of the box around it.
    document.documentElement.dataset.ui = String(ui);
    if (co) document.documentElement.setAttribute('co', co);
    document.body.classList.add('rule_page', this.skin, this.bAccordion ? 'accordion' : 'with_menu');
    if (orientation) document.body.classList.add(orientation);
    // Until the first resize the orientation of the query stands; after it the window decides.
    // Equal sides count as portrait.
    window.addEventListener('resize', () => {
      const bWide = window.innerWidth > window.innerHeight;
      document.body.classList.toggle('landscape', bWide);
      document.body.classList.toggle('portrait', !bWide);
    });

    this.menuBoxDom.append(...this.entries.map(({ menuDom }) => menuDom));
    const boxes = this.entries.map(({ contentDom }) => contentDom);
    this.scrollBoxDom.append(
      this.menuBtnDom,
      this.menuBoxDom,
      ...this.entries.flatMap(({ headerDom, contentDom }) => [headerDom, contentDom]),
    );
    // Either the articles or the box around them may be what scrolls, so there is a button for
    // both cases.
    document.body.append(this.scrollBoxDom, TopButton('top_btn', boxes), TopButton('ui4_top_btn', [this.scrollBoxDom]));
    ZoomText([this.scrollBoxDom, ...boxes]);

    // Game 125 opens entry 104, for example. An ID without an entry falls back to the first one,
    // and an empty list opens nothing.
    const asked = sharedEntries[gameID] ?? gameID;
    const first = this.entries.find(({ id }) => id === asked) ?? this.entries[0];
    if (first) this.Open(first);
  }

  /**
   * Name is a function because the name appears in three places, and a DOM node can sit in just
   * one of them.
   */
  private MakeEntry(id: number, Name: () => Child, sections: readonly Section[]): Entry {
    const contentID = `game_content_${id}`;
    // The handler names entry before it is declared, which works because it runs on a click, after
    // the assignment.
    const control = { type: 'button', 'aria-controls': contentID, onClick: () => this.Open(entry) };
    const entry: Entry = {
      id,
      menuDom: (
        <button {...control} id={`game_btn_${id}`} class="menu_list">
          {Name()}
        </button>
      ),
      headerDom: (
        <button {...control} id={`ui4_menu_btn_${id}`} class="ui4_menu_btn">
          <svg class="spade" viewBox="0 0 24 24" aria-hidden="true">
            <Suit suit={SPADES} x={12} y={12} size={22} />
          </svg>
          {Name()}
          <Icon name="down" class="arrow" />
        </button>
      ),
      contentDom: (
        <article id={contentID} class={['game_box', this.bTabs && this.skin === 'Q_box' && this.skin]}>
          <h1>{Name()}</h1>
          <Sections sections={sections} content={this.content} />
        </article>
      ),
    };
    return entry;
  }

  /** Opens an entry and closes the others. The open one closes, unless it is a tab. */
  private Open(chosen: Entry): void {
    // Without this, two quick choices would let the earlier one scroll the box as well.
    clearTimeout(this.scrollTimer);
    const bOpen = this.bTabs || !chosen.contentDom.classList.contains('on');
    const Control = (entry: Entry) => (this.bAccordion ? entry.headerDom : entry.menuDom);
    for (const entry of this.entries) {
      const bOn = bOpen && entry === chosen;
      entry.contentDom.classList.toggle('on', bOn);
      Control(entry).classList.toggle('on', bOn);
      Control(entry).setAttribute('aria-expanded', String(bOn));
    }
    this.ToggleMenu(false);
    if (!bOpen) return;
    const box = this.bAccordion ? this.scrollBoxDom : this.menuBoxDom;
    // The offset is read when the timer fires, after the classes have changed, since folding an
    // entry above moves the chosen header.
    this.scrollTimer = window.setTimeout(() => {
      box.scrollTop = Control(chosen).offsetTop;
    }, 50);
  }

  /**
   * Without an argument the menu flips; Open passes false to close it. The returned state keeps
   * aria-expanded in step.
   */
  private ToggleMenu(bOpen?: boolean): void {
    const bShown = this.menuBoxDom.classList.toggle(this.bTabs ? 'active' : 'on', bOpen);
    this.menuBtnDom.setAttribute('aria-expanded', String(bShown));
  }
}

/** Shows once one of its boxes is scrolled far down. */
function TopButton(id: string, boxes: HTMLElement[]): HTMLElement {
  const button = (
    <button type="button" id={id} class="top_btn" onClick={() => boxes.forEach(ScrollToTop)}>
      <Icon name="up" />
      <Text id="rule_top" class="sr" />
    </button>
  );
  function Update(): void {
    const offset = Math.max(...boxes.map((box) => box.scrollTop));
    // At 499 the button hides, at 501 it shows, and at exactly 500 it stays as it was.
    if (offset !== TOP_BUTTON_OFFSET) button.classList.toggle('on', offset > TOP_BUTTON_OFFSET);
  }
  for (const box of boxes) box.addEventListener('scroll', Update, { passive: true });
  // Opening another entry changes the offset without any scrolling.
  document.addEventListener('click', Update);
  return button;
}
