import { Chip } from '../art/Chip';
import { OfferedChips, SelectChip, SelectedChip } from '../betting/selectedChip';
import { type ClassValue, Fill } from '../common/jsx';
import { Effect, WithSound } from '../common/sounds';

interface Options {
  id?: string;
  class?: ClassValue;
  /** After every drawing, also for a choice made on another rail. */
  OnDraw?(selected: number): void;
}

const rails = new Set<ChipRail>();

/**
 * The player's chips in a row that scrolls; a chip is 1em across. All the rails of a frame share one
 * selection, `SelectedChip()`, so make a rail once and keep it.
 */
export class ChipRail {
  readonly element: HTMLElement;
  private buttons = new Map<number, HTMLElement>();

  constructor(private readonly options: Options = {}) {
    this.element = <div id={options.id} class={['chip-rail', options.class]} />;
    rails.add(this);
  }

  /** Draws the chips of `chipsSetting` and marks the selected one. */
  SetChipsBox(): void {
    const offered = [...new Set(OfferedChips())];
    // The buttons stay while the list does, and with them the focus and the scroll position.
    if (offered.join() !== [...this.buttons.keys()].join()) {
      this.buttons = new Map(offered.map((value) => [value, ChipButton(value)]));
      Fill(this.element, [...this.buttons.values()]);
    }
    const selected = SelectedChip();
    for (const [value, button] of this.buttons) {
      button.classList.toggle('on', value === selected);
      button.setAttribute('aria-pressed', String(value === selected));
    }
    this.options.OnDraw?.(selected);
  }
}

function ChipButton(value: number) {
  const Choose = () => {
    SelectChip(value);
    for (const rail of rails) rail.SetChipsBox();
  };
  return (
    <button
      type="button"
      class="chip_item"
      data-value={value}
      aria-label={value}
      onClick={WithSound(Effect.Chip, Choose)}
    >
      <Chip value={value} />
    </button>
  );
}
