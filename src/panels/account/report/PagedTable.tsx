/*
 * Shows one page of rows at a time between column heads and a page bar. The owner hands over all
 * the pages with SetBody, or a note with SetNote; both replace LinesOf, the function that makes
 * the lines for a page number, and every change ends in Draw. The buttons go through GoTo, so
 * paging needs nothing more from the owner.
 */
import type { IconName } from '../../../art/Icon';
import { type Child, Fill } from '../../../common/jsx';
import { Effect, WithSound } from '../../../common/sounds';
import type { TextID } from '../../../texts/texts';
import { IconButton } from '../../../ui/IconButton';
import { Empty, HeadLine } from '../parts';

/** A table may hold nothing but rows. */
const NoteLine = (note: HTMLElement) => (
  <div class="report-note" role="row">
    <div role="cell">{note}</div>
  </div>
);

/** One report: column heads, the lines of one page, and the page bar. */
export class PagedTable {
  readonly element: HTMLElement;
  private readonly content: HTMLElement;
  private readonly currentLabel: HTMLElement;
  private readonly totalLabel: HTMLElement;
  private readonly bar: HTMLElement;
  /** Counted from 1. */
  private currentIndex = 1;
  private totalIndex = 1;
  private LinesOf: (pageIndex: number) => Child = () => [];

  constructor(id: string, name: 'payout' | 'amount', heads: readonly TextID[]) {
    // Target is a function because the page to go to depends on the state at the click, not at
    // construction.
    const Button = (suffix: string, icon: IconName, text: TextID, Target: () => number) => (
      <IconButton
        id={`menu_ver2_${name}${suffix}`}
        icon={icon}
        name={text}
        onClick={WithSound(Effect.Button, () => this.GoTo(Target()))}
      />
    );
    this.content = <div id={`${id}_content`} class="scroll" role="rowgroup" />;
    this.currentLabel = <b id={`menu_ver2_${name}CurrentIndex`} />;
    this.totalLabel = <span id={`menu_ver2_${name}TotalIndex`} />;
    // The targets stay within 1 and totalIndex: on page 3 of 3, next gives min(4, 3) = 3.
    this.bar = (
      <nav class="report-pager">
        {Button('Start', 'first', 'page_first', () => 1)}
        {Button('Previous', 'back', 'page_previous', () => Math.max(this.currentIndex - 1, 1))}
        <span>
          {this.currentLabel}/{this.totalLabel}
        </span>
        {Button('Next', 'forward', 'page_next', () => Math.min(this.currentIndex + 1, this.totalIndex))}
        {Button('End', 'last', 'page_last', () => this.totalIndex)}
      </nav>
    );
    this.element = (
      <div id={id} class="ledger">
        <div class="ledger" role="table">
          <HeadLine texts={heads} />
          {this.content}
        </div>
        {this.bar}
      </div>
    );
  }

  /** Only the page on show is drawn. */
  SetBody<Row>(pages: readonly Row[][], Lines: (rows: Row[]) => Child): void {
    // No pages at all still count as one, so the total never reads 0. currentIndex is left alone:
    // new rows appear at the page number that was open, and GoTo(1) returns to the first.
    this.totalIndex = Math.max(pages.length, 1);
    this.LinesOf = (pageIndex) => {
      const rows = pages[pageIndex - 1];
      return rows?.length ? Lines(rows) : NoteLine(<Empty icon="report" />);
    };
    this.Draw();
  }

  /** Shows something in place of any lines. */
  SetNote(note: HTMLElement): void {
    this.totalIndex = 1;
    this.LinesOf = () => NoteLine(note);
    this.Draw();
  }

  /**
   * Takes the number as given, without holding it to the range; a page that has no rows shows the
   * empty note.
   */
  GoTo(pageIndex: number): void {
    this.currentIndex = pageIndex;
    this.Draw();
    this.content.scrollTop = 0;
  }

  private Draw(): void {
    Fill(this.content, this.LinesOf(this.currentIndex));
    Fill(this.currentLabel, this.currentIndex);
    Fill(this.totalLabel, this.totalIndex);
    this.bar.classList.toggle('at-start', this.currentIndex === 1);
    // At or past the end, since a shorter body can leave currentIndex beyond totalIndex.
    this.bar.classList.toggle('at-end', this.currentIndex >= this.totalIndex);
  }
}
