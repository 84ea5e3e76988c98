import { Icon, type IconName } from '../../art/Icon';
import { Fill } from '../../common/jsx';
import { Text } from '../../common/Text';
import { SetOn } from '../../room/marks';
import type { TextID } from '../../texts/texts';
import { type Offers, type Play, plays, type Question, questions } from './offers';

/** How each decision is drawn: `button` and `state` are the classes of its button and of the seat's icon. */
export const looks = {
  Double: { button: 'actionDoubleBtn', state: 'double', icon: 'double', text: 'blackJack_double' },
  Stand: { button: 'actionSandBtn', state: 'stopCard', icon: 'minus', text: 'blackJack_stand' },
  Hit: { button: 'actionHitBtn', state: 'addCard', icon: 'plus', text: 'blackJack_hit' },
  Split: { button: 'actionSplit', state: 'split', icon: 'split', text: 'blackJack_split' },
  Surrender: { button: 'actionSurrenderBtn', state: 'surrender', icon: 'flag', text: 725 },
  Insurance: { button: 'actionInsuranceBtn', icon: 'shield', text: 729 },
} as const;

const asking = {
  Surrender: { box: 'surrenderBtn', title: 6626, no: 'actionNoSurrenderBtn', noText: 726 },
  Insurance: { box: 'skipInsuranceBtn', title: 6625, no: 'actionSkipBtn', noText: 728 },
} as const;

export interface Answers {
  Take(word: Play | Question): void;
  Decline(question: Question): void;
}

export const SeatName = ({ seat }: { seat: number }) => (
  <span class="seat-name">
    <Text id="blackJack_seat" /> {seat}
  </span>
);

/** The box in which the latest press began. */
let pressed: Element | null | undefined;
document.addEventListener('pointerdown', ({ target }) => {
  pressed = target instanceof Element ? target.closest('.actionBtnBox') : undefined;
});

/** Another question may have come up under a finger before it lifts. A key's click has no detail. */
const IsMeant = ({ detail, target }: MouseEvent) =>
  detail === 0 || (target instanceof Element && target.closest('.actionBtnBox') === pressed);

/** A seat's three boxes: insurance, surrender and play. */
export class DecisionBoxes {
  readonly element = <div class="decisions" />;
  private readonly playBox: HTMLElement;
  private readonly playButtons = new Map<Play, HTMLElement>();
  private readonly questionBoxes = new Map<Question, HTMLElement>();

  constructor(seat: number, { Take, Decline }: Answers) {
    const Button = (name: string, icon: IconName, text: TextID, Press: () => void) => (
      <button type="button" class={['btn', name]} data-index={seat} onClick={(event) => IsMeant(event) && Press()}>
        <Icon name={icon} />
        <Text id={text} />
      </button>
    );
    const Yes = (word: Play | Question) => {
      const { button, icon, text } = looks[word];
      return Button(button, icon, text, () => Take(word));
    };
    const Box = (name: string, title: TextID, buttons: HTMLElement[]) => (
      <div class={['actionBtnBox', name]} role="group" aria-labelledby={`${name}${seat}`} tabindex={-1}>
        <p id={`${name}${seat}`}>
          <SeatName seat={seat} />
          <Text id={title} />
        </p>
        {buttons}
      </div>
    );

    for (const question of questions) {
      const { box, title, no, noText } = asking[question];
      const decline = Button(no, 'close', noText, () => Decline(question));
      this.questionBoxes.set(question, Box(box, title, [Yes(question), decline]));
    }
    for (const play of ['Double', 'Stand', 'Hit', 'Split'] as const) this.playButtons.set(play, Yes(play));
    this.playBox = Box('betBtn', 'blackJack_turn', [...this.playButtons.values()]);
    this.Renew();
  }

  /** For a new prompt: a press that has begun is no answer to it, and boxes that stay open are guarded afresh. */
  Renew(): void {
    pressed = undefined;
    Fill(this.element, [...this.questionBoxes.values()], this.playBox);
  }

  /** Opens the boxes that `offers` call for, and closes the others. */
  OpenActionButtons(offers: Offers, bAnswered: boolean): void {
    for (const [question, box] of this.questionBoxes) SetOn(box, question in offers);
    SetOn(
      this.playBox,
      plays.some((play) => play in offers),
    );
    for (const [play, button] of this.playButtons) {
      button.toggleAttribute('disabled', bAnswered || !(play in offers));
      if (play !== 'Split' && offers[play]) button.dataset.action = offers[play];
    }
  }

  /**
   * The open box gets the focus, so that a keyboard finds the question in time: from the board and its controls, which
   * are of no use now, but not from another question or a panel. No button gets it: a key that is still down would press
   * it.
   */
  TakeFocus(): void {
    const { activeElement } = document;
    const bFree =
      activeElement === document.body ||
      (activeElement?.closest('.slot-board, .slot-controls') && !activeElement.closest('.actionBtnBox.on'));
    if (bFree && document.hasFocus()) this.element.querySelector<HTMLElement>('.on')?.focus({ preventScroll: true });
  }
}
