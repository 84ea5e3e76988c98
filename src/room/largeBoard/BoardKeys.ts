import type { RoomModule } from '../RoomModule';
import { slots } from '../slots';

/** To the right and down. */
const arrows: Partial<Record<string, readonly [number, number]>> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
};

/** How far an arrow has to go to a button, if that lies in its direction. It would much rather go far than aside. */
function Distance(from: DOMRect, to: DOMRect, [right, down]: readonly [number, number]): number | undefined {
  const x = from.x + from.width / 2;
  const y = from.y + from.height / 2;
  const [offX, offY] = [to.x + to.width / 2 - x, to.y + to.height / 2 - y];
  const ahead = right * offX + down * offY;
  const aside = right ? Math.max(to.top - y, y - to.bottom, 0) : Math.max(to.left - x, x - to.right, 0);
  if (ahead <= 1 || aside > ahead) return undefined;
  // Of two that lie straight ahead, the better centred one.
  return ahead + 10 * aside + Math.abs(right ? offY : offX) / 10;
}

/** A large board has too many cells to tab through: Tab goes in and out of it, and the arrow keys go about in it. */
export class BoardKeys implements RoomModule {
  /** Where Tab comes in: the button that had the focus last. */
  private entry?: Element;

  constructor() {
    slots.board.role = 'toolbar';
    slots.board.addEventListener('focusin', ({ target }) => {
      if (target instanceof Element) this.entry = target;
    });
    slots.board.addEventListener('keydown', (event) => this.OnArrow(event));
    // Which buttons are on show changes in many ways, and only matters now.
    addEventListener('keydown', ({ key }) => key === 'Tab' && this.ResponsiveView(), { capture: true });
  }

  ResponsiveView(): void {
    const buttons = this.Buttons();
    const entry = buttons.find((button) => button === this.entry) ?? buttons[0];
    for (const button of slots.board.querySelectorAll('button')) button.tabIndex = button === entry ? 0 : -1;
  }

  private Buttons(): HTMLButtonElement[] {
    const buttons = [...slots.board.querySelectorAll('button')];
    return buttons.filter((button) => !button.disabled && button.checkVisibility({ visibilityProperty: true }));
  }

  private OnArrow(event: KeyboardEvent): void {
    const arrow = arrows[event.key];
    if (!arrow || !(event.target instanceof HTMLElement)) return;
    event.preventDefault();
    const from = event.target.getBoundingClientRect();
    const reachable = this.Buttons().flatMap((button) => {
      const distance = Distance(from, button.getBoundingClientRect(), arrow);
      return distance === undefined ? [] : { button, distance };
    });
    reachable.sort((a, b) => a.distance - b.distance)[0]?.button.focus();
  }
}
