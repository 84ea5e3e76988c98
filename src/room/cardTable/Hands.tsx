import { Card } from '../../art/Card';
import { type Child, Fill } from '../../common/jsx';
import { SetText, Text } from '../../common/Text';
import type { CardCode } from '../../games/cards';
import type { TextID } from '../../texts/texts';
import { Layout } from '../layouts';
import { SetOn } from '../marks';
import { SceneBox } from '../SceneBox';
import { slots } from '../slots';

const marks = { won: 29, tied: 26 } as const;

export interface Hand {
  /** Its label's element has the id "<name>-goal", unless `labelID` is given. */
  name: string;
  labelID?: string;
  text?: TextID;
  /** Of a "hue-" class. */
  tone: string;
  /** Its keys of `dtCard`, in dealing order. */
  cardAreas: readonly number[];
  /** A long row shows only this many, its last. */
  newest?: number;
}

export interface HandsLook {
  /** From left to right. */
  hands: readonly Hand[];
  /**
   * Without it, two short hands stand in the middle. "spread" shares the video's width between longer or more hands,
   * in two lines where it is narrow. "rows" has the first hand at the left and the others one over the other.
   */
  arrangement?: 'spread' | 'rows';
  /** 1em wide: a playing card unless given. */
  Face?(props: { code: CardCode }): HTMLElement;
  /** "miCardContainer<cardArea>" unless given. */
  PlaceID?(cardArea: number): string;
  /** What a screen reader calls a hand without a `text`. */
  Name?(hand: Hand): Child;
  /** Each hand says whether it won or tied, as where several can win at once. */
  bWinMarks?: boolean;
}

export interface HandsOutcome {
  winners: readonly Hand[];
  ties?: readonly Hand[];
  /** The result in words. They show in the layouts with `bWinText`. */
  words?: TextID;
}

function FateOf(hand: Hand, { winners, ties = [] }: HandsOutcome): keyof typeof marks | undefined {
  if (winners.includes(hand)) return 'won';
  return ties.includes(hand) ? 'tied' : undefined;
}

interface Place {
  hand: Hand;
  slot: HTMLElement;
  code?: CardCode;
}

const Width = ({ newest, cardAreas }: Hand) => newest ?? cardAreas.length;

/** The hands of a card table over the video: cards, labels and the winners. */
export class Hands extends SceneBox {
  private readonly places = new Map<number, Place>();
  private readonly sides = new Map<Hand, { box: HTMLElement; total: HTMLElement; mark: HTMLElement }>();
  private readonly winText = <div id="win_text" />;

  constructor(private readonly look: HandsLook) {
    super(slots.hands);
    const { element } = this;
    element.className = look.arrangement ?? '';
    element.style.setProperty('--hands', String(look.hands.length));
    element.style.setProperty('--places', String(Math.max(...look.hands.map(Width))));
    element.append(...look.hands.map((hand) => this.Side(hand)), this.winText);
  }

  /** For a room that lays its hands elsewhere, such as at seats. `--card` is the width of a card there. */
  BoxOf(hand: Hand): HTMLElement | undefined {
    return this.sides.get(hand)?.box;
  }

  CardsOf(hand: Hand): (CardCode | undefined)[] {
    return hand.cardAreas.map((cardArea) => this.CardAt(cardArea));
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
    const { Face = Card } = this.look;
    Fill(place.slot, code !== undefined && <Face code={code} />);
    this.KeepNewest(place.hand);
  }

  SetTotal(hand: Hand, label: Child): void {
    const total = this.sides.get(hand)?.total;
    if (total) Fill(total, label);
  }

  /** Lights these hands, and no others. */
  Mark(hands: readonly Hand[]): void {
    for (const [hand, { box }] of this.sides) SetOn(box, hands.includes(hand));
  }

  /** Tells a screen reader every hand's total and fate; without an outcome, only the totals. */
  ReportResult(outcome: HandsOutcome = { winners: [] }): void {
    const { winners, words } = outcome;
    const Name = (hand: Hand) => (hand.text === undefined ? this.look.Name?.(hand) : <Text id={hand.text} />);
    const lines = [...this.sides].map(([hand, { total }]): Child => {
      const fate = FateOf(hand, outcome);
      const label = [...total.cloneNode(true).childNodes].map((word) => [' ', word]);
      return (fate || label.length > 0) && [Name(hand), label, fate && [' ', <Text id={marks[fate]} />], '. '];
    });
    this.Report([lines, winners.length === 0 && words !== undefined && <Text id={words} />]);
  }

  SetWinner(outcome: HandsOutcome): void {
    const { winners, words } = outcome;
    this.Mark(winners);
    for (const [hand, { mark }] of this.sides) {
      const fate = FateOf(hand, outcome);
      mark.className = `hand-mark ${fate ?? ''}`;
      SetText(mark, fate && marks[fate]);
    }
    SetText(this.winText, words);
    SetOn(this.winText, words !== undefined && Layout().bWinText);
  }

  Close(): void {
    for (const cardArea of this.places.keys()) this.SetCard(cardArea, undefined);
    for (const hand of this.sides.keys()) this.SetTotal(hand, undefined);
    this.SetWinner({ winners: [] });
    this.Report([]);
    this.Show(false);
  }

  private Side(hand: Hand) {
    const { PlaceID = (cardArea) => `miCardContainer${cardArea}`, bWinMarks } = this.look;
    const total = <b id={hand.labelID ?? `${hand.name}-goal`} />;
    const mark = <span class="hand-mark" />;
    const cards = hand.cardAreas.map((cardArea) => {
      const slot = <div id={PlaceID(cardArea)} class="poker_item" />;
      this.places.set(cardArea, { hand, slot });
      return slot;
    });
    const box = (
      <div class={['hand', `hue-${hand.tone}`]} data-hand={hand.name}>
        <div class="hand-name">
          {hand.text !== undefined && <Text id={hand.text} />}
          {total}
          {bWinMarks && mark}
        </div>
        <div class="hand-cards">{cards}</div>
      </div>
    );
    this.sides.set(hand, { box, total, mark });
    this.KeepNewest(hand);
    return box;
  }

  private KeepNewest({ cardAreas, newest }: Hand): void {
    if (!newest) return;
    const places = cardAreas.flatMap((cardArea) => this.places.get(cardArea) ?? []);
    const shown = places.filter(({ code }) => code !== undefined).slice(-newest);
    for (const place of places) place.slot.hidden = !shown.includes(place);
  }
}
