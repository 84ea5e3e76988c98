import { Icon, type IconName } from '../../art/Icon';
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

/** A seat's three boxes: insurance, surrender and play. */
export class DecisionBoxes {
  readonly element: HTMLElement;
  private readonly playBox: HTMLElement;
  private readonly playButtons = new Map<Play, HTMLElement>();
  private readonly questionBoxes = new Map<Question, HTMLElement>();

  constructor(seat: number, { Take, Decline }: Answers) {
    const Button = (name: string, icon: IconName, text: TextID, Press: () => void) => (
      <button type="button" class={['btn', name]} data-index={seat} onClick={Press}>
        <Icon name={icon} />
        <Text id={text} />
      </button>
    );
    const Yes = (word: Play | Question) => {
      const { button, icon, text } = looks[word];
      return Button(button, icon, text, () => Take(word));
    };
    const Box = (name: string, title: TextID, buttons: HTMLElement[]) => (
      <div class={['actionBtnBox', name]} role="group">
        <p>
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
    this.element = (
      <div class="decisions">
        {[...this.questionBoxes.values()]}
        {this.playBox}
      </div>
    );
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
}
