import type { Child } from '../../common/jsx';
import { Effect, WithSound } from '../../common/sounds';
import { IconButton } from '../../ui/IconButton';
import { SetOn, SetPressed } from '../marks';

/** A board's pages, of which one shows at a time. */
export class BetPages {
  readonly pages: HTMLElement[];
  private index = 0;

  constructor(contents: readonly Child[]) {
    this.pages = contents.map((content, index) => (
      <div id={`bet_box_${index + 1}`} class={['bet_box', index === 0 && 'on']}>
        {content}
      </div>
    ));
  }

  /** A button that turns to the next page, and is lit while the first is not on show. */
  Switch(id: string): HTMLElement {
    const Turn = () => {
      this.index = (this.index + 1) % this.pages.length;
      for (const [index, page] of this.pages.entries()) SetOn(page, index === this.index);
      SetPressed(button, this.index > 0);
    };
    const button = (
      <IconButton
        id={id}
        class="glass bet-extra"
        icon="cards"
        name="room_more_bets"
        onClick={WithSound(Effect.Button, Turn)}
      />
    );
    return button;
  }
}
