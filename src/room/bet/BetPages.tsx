import { Icon, type IconName } from '../../art/Icon';
import type { Child } from '../../common/jsx';
import { Effect, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import type { TextID } from '../../texts/texts';
import { IconButton } from '../../ui/IconButton';
import { SetOn, SetPressed } from '../marks';

/** A board's pages, of which one shows at a time. */
export class BetPages {
  readonly pages: HTMLElement[];
  private index = 0;
  private button?: HTMLElement;

  constructor(
    contents: readonly Child[],
    private readonly options: { ids?: readonly string[]; OnTurn?(index: number): void } = {},
  ) {
    this.pages = contents.map((content, index) => (
      <div id={options.ids?.[index] ?? `bet_box_${index + 1}`} class={['bet_box', index === 0 && 'on']}>
        {content}
      </div>
    ));
  }

  Show(shown: number): void {
    this.index = shown;
    for (const [index, page] of this.pages.entries()) SetOn(page, index === shown);
    if (this.button) SetPressed(this.button, shown > 0);
    this.options.OnTurn?.(shown);
  }

  /** A button that turns to the next page, and is lit while the first is not on show. With `face` it has words. */
  Switch(id: string, face?: { icon: IconName; text: TextID }): HTMLElement {
    const Turn = WithSound(Effect.Button, () => this.Show((this.index + 1) % this.pages.length));
    this.button = face ? (
      <button type="button" id={id} class="btn bet-extra view-button" onClick={Turn}>
        <Icon name={face.icon} />
        <Text id={face.text} />
      </button>
    ) : (
      <IconButton id={id} class="glass bet-extra" icon="cards" name="room_more_bets" onClick={Turn} />
    );
    return this.button;
  }
}
