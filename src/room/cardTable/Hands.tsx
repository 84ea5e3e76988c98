import { Card } from '../../art/Card';
import { bMobile } from '../../common/device';
import { Fill } from '../../common/jsx';
import { view } from '../../common/session';
import { SetText, Text } from '../../common/Text';
import type { CardCode } from '../../games/cards';
import type { TextID } from '../../texts/texts';
import { Layout } from '../layouts';
import { SetOn } from '../marks';
import { Timer } from '../Timer';

const HOLD_TIME = 1000;
const LEAVE_TIME = 6000;

export interface Hand {
  /** Its total's element has the id "<name>-goal". */
  name: string;
  text: TextID;
  /** "red", "blue" or "green". */
  tone: string;
  /** Its keys of `dtCard`, in dealing order. */
  cardAreas: readonly number[];
}

/** The hands of a card table, side by side over the video: cards, totals and the winner. Goes into `slots.scene`. */
export class Hands {
  readonly element: HTMLElement;
  private readonly places = new Map<number, { slot: HTMLElement; code?: CardCode }>();
  private readonly sides = new Map<Hand, { box: HTMLElement; total: HTMLElement }>();
  private readonly winText = <div id="win_text" />;
  private readonly holdTimer = new Timer();
  private readonly leaveTimer = new Timer();

  constructor(hands: readonly Hand[]) {
    this.element = (
      <div
        id="opencard-box"
        onPointerdown={() => this.Hold()}
        onPointerup={() => this.Release()}
        onPointercancel={() => this.Release()}
        onPointerleave={() => this.Release()}
      >
        {hands.map((hand) => this.Side(hand))}
        {this.winText}
      </div>
    );
  }

  /** The card on show at a place; it may be behind the store's. */
  CardAt(cardArea: number): CardCode | undefined {
    return this.places.get(cardArea)?.code;
  }

  /** Without a code the place is cleared. */
  SetCard(cardArea: number, code: CardCode | undefined): void {
    const place = this.places.get(cardArea);
    if (!place || place.code === code) return;
    place.code = code;
    Fill(place.slot, code !== undefined && <Card code={code} />);
  }

  SetTotal(hand: Hand, total: string | number): void {
    this.sides.get(hand)?.total.replaceChildren(String(total));
  }

  /** Lights these hands, and no others. */
  Mark(hands: readonly Hand[]): void {
    for (const [hand, { box }] of this.sides) SetOn(box, hands.includes(hand));
  }

  /** The words show in the layouts that have them. */
  SetWinner(winners: readonly Hand[], words?: TextID): void {
    this.Mark(winners);
    SetText(this.winText, words);
    SetOn(this.winText, words !== undefined && Layout().bWinText);
  }

  Show(bShow: boolean): void {
    this.leaveTimer.Stop();
    SetOn(this.element, bShow);
  }

  /** After the result, gives an upright phone its video back. */
  LeaveSoon(): void {
    if (bMobile && view.bPortrait && Layout().bCardsLeave) this.leaveTimer.Start(() => this.Show(false), LEAVE_TIME);
  }

  Close(): void {
    for (const cardArea of this.places.keys()) this.SetCard(cardArea, undefined);
    for (const hand of this.sides.keys()) this.SetTotal(hand, '');
    this.SetWinner([]);
    this.Show(false);
  }

  private Side(hand: Hand) {
    const total = <b id={`${hand.name}-goal`} />;
    const cards = hand.cardAreas.map((cardArea) => {
      const slot = <div id={`miCardContainer${cardArea}`} class="poker_item" />;
      this.places.set(cardArea, { slot });
      return slot;
    });
    const box = (
      <div class={['hand', `hue-${hand.tone}`]}>
        <div class="hand-name">
          <Text id={hand.text} />
          {total}
        </div>
        <div class="hand-cards">{cards}</div>
      </div>
    );
    this.sides.set(hand, { box, total });
    return box;
  }

  private Hold(): void {
    if (Layout().bHoldHidesCards) this.holdTimer.Start(() => this.element.classList.add('off'), HOLD_TIME);
  }

  private Release(): void {
    this.holdTimer.Stop();
    this.element.classList.remove('off');
  }
}
