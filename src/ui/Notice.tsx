import { Fill } from '../common/jsx';
import { Text } from '../common/Text';
import type { TextID } from '../texts/texts';

/** A short message in the middle of a card or a view. It goes by itself. */
export class Notice {
  readonly element: HTMLElement;
  private timer = 0;

  constructor(
    id: string,
    private readonly duration = 1500,
  ) {
    this.element = <p id={id} class="notice" role="status" />;
  }

  Show(...texts: TextID[]): void {
    clearTimeout(this.timer);
    Fill(
      this.element,
      texts.map((id, index) => [index > 0 && ': ', <Text id={id} />]),
    );
    this.element.classList.add('on');
    this.timer = window.setTimeout(() => this.element.classList.remove('on'), this.duration);
  }
}
