/*
 * Shows one video box above a bar of buttons, one for each table, and lets the page's single
 * multiVideo play in that box. SetTables renews the buttons and makes sure that a listed table is
 * playing; a click on a button goes through the same Play.
 */
import { Fill } from '../../../common/jsx';
import { session } from '../../../common/session';
import { TableName } from '../../../ui/tableNames';
import { Choice, MarkChosen } from '../../screen/Choice';
import type { LiveTable } from '../LiveTable';
import { multiVideo } from './multiVideo';

/** The classic form's video, which stays in its box, with a button for each table. */
export class Channels {
  private readonly box = <div id="mult-video-box" class="multi-video" />;
  private readonly bar = <div id="videotitle_box" class="scroll" />;
  private buttons = new Map<LiveTable, HTMLElement>();

  readonly element = (
    <aside id="mult-video-dialog" hidden={session.mode === 'onlymultiple' && session.video === 'off'}>
      {this.box}
      {this.bar}
    </aside>
  );

  /** The first table plays, unless one of them does already. */
  SetTables(tables: readonly LiveTable[]): void {
    // A table that stays keeps its button and so its mark; the buttons of tables that have gone
    // are dropped.
    this.buttons = new Map(tables.map((table) => [table, this.buttons.get(table) ?? this.Button(table)]));
    Fill(this.bar, [...this.buttons.values()]);
    // A hidden box starts no video, and a listed table that is already playing goes on without
    // interruption.
    if (this.element.hidden || (multiVideo.table && this.buttons.has(multiVideo.table))) return;
    if (tables[0]) this.Play(tables[0]);
    else multiVideo.CloseMultiVideo();
  }

  private Button(table: LiveTable): HTMLElement {
    return (
      <Choice id={table.ID('channel')} class="btn btn-channel" onClick={() => this.Play(table)}>
        <TableName text={table.game.text} number={table.number} />
      </Choice>
    );
  }

  private Play(table: LiveTable): void {
    multiVideo.Open({
      table,
      element: this.box,
      // The map is read at the time of the call, so the mark is right even after SetTables has
      // replaced it. On closing, undefined is passed and no button stays marked.
      SetOpen: (bOpen) => MarkChosen(this.buttons.values(), bOpen ? this.buttons.get(table) : undefined),
    });
  }
}
