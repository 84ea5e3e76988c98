/*
 * Builds a dialog with one tab per explained bet and fills its body for whichever entry is chosen.
 * The entries are fixed in the constructor: the offered bets, four general ones, then the wheel's
 * sectors. Tabs and rule icons both go through Open, which finds the entry by its title, so a
 * title must be unique among the entries.
 */
import { RouletteNumber } from '../../art/Roulette';
import { type Child, Fill } from '../../common/jsx';
import { Text } from '../../common/Text';
import { SetPressed } from '../../room/marks';
import type { TextID } from '../../texts/texts';
import { Dialog, SetOpen } from '../../ui/Dialog';
import { IconButton } from '../../ui/IconButton';
import { type FixedBet, sectors } from './betSets';

interface Entry {
  title: TextID;
  lines: TextID[];
  /**
   * Present for sectors only; their entries share one line of text and differ in the numbers
   * listed under it.
   */
  numbers?: readonly number[];
}

/** Explains the special bets and the racetrack's sectors. */
export class RuleWindow {
  private readonly entries: Entry[];
  private readonly tabs: HTMLElement[];
  private readonly content = <div id="fastbet_rule_content" />;
  readonly element: HTMLElement;

  constructor(offered: readonly FixedBet[]) {
    this.entries = [
      ...offered.map(({ title, rule }): Entry => ({ title, lines: [rule] })),
      { title: 587, lines: [6344] },
      { title: 592, lines: [6345, 6417, 6418, 6419] },
      { title: 593, lines: [6346] },
      { title: 594, lines: [6347, 6417, 6420, 6421] },
      ...sectors.map(({ title, numbers }): Entry => ({ title, lines: [315], numbers })),
    ];
    // One tab per entry in the same order, because Open matches a tab to its entry by index.
    this.tabs = this.entries.map(({ title }) => (
      <button type="button" class="btn" onClick={() => this.Open(title)}>
        <Text id={title} />
      </button>
    ));
    this.element = (
      <Dialog id="fastbet_rule" title={6454} closeID="fastbet_rule_close_btn" onClose={() => this.Close()}>
        {this.content}
        <div class="rule-choices">{this.tabs}</div>
      </Dialog>
    );
  }

  /** A button that opens the window on the entry with this title. */
  RuleIcon(title: TextID): HTMLElement {
    return <IconButton class="ruleIcon" icon="info" name="rou_explain" onClick={() => this.Open(title)} />;
  }

  Close(): void {
    SetOpen(this.element, false);
  }

  private Open(title: TextID): void {
    const chosen = this.entries.findIndex((entry) => entry.title === title);
    for (const [index, tab] of this.tabs.entries()) SetPressed(tab, index === chosen);
    // For an unknown title chosen is -1 and the entry undefined, so the window opens with the
    // heading alone and no tab pressed.
    const { lines = [], numbers = [] } = this.entries[chosen] ?? {};
    const Line = (id: TextID): Child => (
      <p>
        <Text id={id} />
      </p>
    );
    Fill(
      this.content,
      <h3>
        <Text id={title} />
      </h3>,
      lines.map(Line),
      numbers.map((number) => <RouletteNumber number={number} />),
    );
    SetOpen(this.element, true);
  }
}
