/*
 * Builds the three bet buttons and leaves what they do to the steps passed in. A click only queues
 * its step on the frame's tick; the owner decides through Enable and OfferRepeat what can be
 * pressed or seen.
 */
import { Icon, type IconName } from '../../art/Icon';
import { Effect, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { main } from '../../frame/main';
import type { TextID } from '../../texts/texts';

type Steps = Record<'cancel' | 'repeat' | 'submit', () => void>;

function BetButton(id: string, icon: IconName, text: TextID, Step: () => void) {
  const Queue = () => main.tick.priorityFunArr.push(Step);
  // Starts disabled, so nothing can be pressed before the first Enable.
  return (
    <button type="button" id={id} class="btn betRelatedBtn" disabled onClick={WithSound(Effect.BetButton, Queue)}>
      <Icon name={icon} />
      <Text id={text} />
    </button>
  );
}

/** Cancel, Repeat and Confirm. */
export class BetButtons {
  readonly element: HTMLElement;
  private readonly buttons: Record<keyof Steps, HTMLElement>;

  constructor(steps: Steps) {
    this.buttons = {
      cancel: BetButton('cancel_btn', 'close', 'bet_cancel', steps.cancel),
      repeat: BetButton('btn-repeat', 'repeat', 'bet_repeat', steps.repeat),
      submit: BetButton('bet_btn', 'check', 'bet_confirm', steps.submit),
    };
    this.buttons.submit.classList.add('go');
    // The order of the keys above is the order of the buttons in the row.
    this.element = <div class="bet-buttons">{Object.values(this.buttons)}</div>;
  }

  /**
   * Hiding is separate from disabling: Enable still sets the state of a hidden repeat button.
   */
  OfferRepeat(bOffered: boolean): void {
    this.buttons.repeat.hidden = !bOffered;
  }

  Enable(enabled: Record<keyof Steps, boolean>): void {
    for (const name of ['cancel', 'repeat', 'submit'] as const) {
      this.buttons[name].toggleAttribute('disabled', !enabled[name]);
    }
  }
}
