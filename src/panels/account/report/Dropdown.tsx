/*
 * Makes a button that opens a list of choices and shows the chosen one as its label. A pick stores
 * the value, closes the list and then tells the owner, who can read the public value. Whether the
 * list is open is read back from the class 'on' of the box.
 */
import { Icon } from '../../../art/Icon';
import { Effect, PlaySound, WithSound } from '../../../common/sounds';
import { SetText, Text } from '../../../common/Text';
import type { TextID } from '../../../texts/texts';
import { SetChosen } from '../../../ui/SetChosen';

export type Choice = readonly [value: number, text: TextID];

/** A choice from a list. Drawn by us, since the system's own list would not turn with a rotated stage. */
export class Dropdown {
  readonly element: HTMLElement;
  value = 0;
  private readonly box: HTMLElement;
  private readonly list: HTMLElement;

  constructor(
    [boxID, labelID, listID]: readonly [box: string, label: string, list: string],
    choices: readonly Choice[],
    OnChoose: () => void,
  ) {
    const label = <span id={labelID} class="ellipsis" />;
    // Sets value, label and marking without telling the owner, so the constructor can use it for
    // the initial 0. Attributes are strings, hence the String() in the comparison.
    const Select = (chosen: number) => {
      this.value = chosen;
      SetText(label, choices.find(([value]) => value === chosen)?.[1]);
      for (const item of this.list.children) SetChosen(item, item.getAttribute('value') === String(chosen));
    };
    const Choose = (value: number) => {
      Select(value);
      this.Switch(false);
      // Focus goes from the clicked item back to the box, without scrolling the box into view.
      this.box.focus({ preventScroll: true });
      OnChoose();
    };
    this.box = (
      <button type="button" id={boxID} class="btn" aria-controls={listID} onClick={() => this.Toggle()}>
        {label}
        <Icon name="down" />
      </button>
    );
    this.list = (
      <div id={listID} class="report-choices scroll">
        {choices.map(([value, text]) => (
          <button type="button" value={value} onClick={WithSound(Effect.Confirm, () => Choose(value))}>
            <Text id={text} />
          </button>
        ))}
      </div>
    );
    this.element = (
      <div class="report-dropdown">
        {this.box}
        {this.list}
      </div>
    );
    // Must follow the assignment of this.list, whose children Select walks.
    Select(this.value);
    this.Switch(false);
  }

  /**
   * Makes no sound itself, so an owner can close the list quietly; the sounds are in Toggle.
   */
  Switch(bOpen: boolean): void {
    for (const part of [this.box, this.list]) part.classList.toggle('on', bOpen);
    this.box.setAttribute('aria-expanded', String(bOpen));
  }

  private Toggle(): void {
    const bOpen = !this.box.classList.contains('on');
    PlaySound(bOpen ? Effect.Open : Effect.Close);
    this.Switch(bOpen);
  }
}
