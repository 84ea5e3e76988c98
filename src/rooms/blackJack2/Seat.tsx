/*
 * Builds the DOM of one blackjack seat once and then updates it in place. The constructor joins
 * the tab, name plate, hands, stakes and decision boxes, but the bet spots stay empty until Init
 * gets them from the bet panel. SetSeatsInfo and CleanSeatsInfo switch between a held and a free
 * seat; both wipe the shown decision, so SetState has to come after them. DrawSpots reads the
 * group and the panel's book to mark closed spots and stack the other members' chips. Nothing in
 * the class fills `hands` and `totals`.
 */
import { ChipStack } from '../../art/Chip';
import { Icon } from '../../art/Icon';
import { Portrait } from '../../art/Portrait';
import { blackJackRules } from '../../betting/blackJackBets';
import { format } from '../../common/format';
import { Fill } from '../../common/jsx';
import { Sum } from '../../common/money';
import { Text } from '../../common/Text';
import { BetKind, blackJack, PaysByHand, SeatArea } from '../../games/blackJack';
import type { GroupRecord, SeatRecord } from '../../protocol/records';
import type { BetPanel } from '../../room/bet/BetPanel';
import { Layout } from '../../room/layouts';
import { SetOn } from '../../room/marks';
import { gData } from '../../store/gData';
import type { TextID } from '../../texts/texts';
import { type Answers, DecisionBoxes, looks, SeatName } from './DecisionBoxes';
import { ShownDecision } from './offers';

const spots = [
  { kind: BetKind.Pair, classes: 'pair hue-blue' },
  { kind: BetKind.Ante, classes: 'ante hue-green' },
  { kind: BetKind._21Plus3, classes: 'three hue-red' },
  { kind: BetKind.SideAnte, classes: 'behind hue-plain' },
];

/** The stakes that decisions add. They have no spot. */
const addedStakes: { kinds: number[]; text: TextID }[] = [
  { kinds: [BetKind.Split], text: 'blackJack_split' },
  { kinds: [BetKind.DoubleH1, BetKind.DoubleH2], text: 'blackJack_double' },
  { kinds: [BetKind.Insurance, BetKind.SideInsurance], text: 729 },
];

/**
 * All four functions are handed on bare: DecisionBoxes destructures Take and Decline, and Sit and
 * Choose go straight to onClick. None of them may rely on `this`.
 */
interface SeatActions extends Answers {
  Sit(): void;
  /** A phone shows one seat at a time. */
  Choose(): void;
}

/** One seat's place: its holder, hands, bet spots and decisions. */
export class Seat {
  readonly element: HTMLElement;
  readonly tab: HTMLElement;
  readonly boxes: DecisionBoxes;
  readonly hands = <div class="seat-hands" />;
  /** The hands' totals once more, for the seats that a phone does not show. */
  readonly totals = <span class="seat-totals" />;
  private readonly face = <span class="seat-face" />;
  private readonly state = <span class="state" />;
  private readonly name = <span class="playerName ellipsis" />;
  private readonly balance = <b class="playerBalance ellipsis" />;
  private readonly nameBox = (
    <div class="playerNameMoney">
      {this.name}
      {this.balance}
    </div>
  );
  private readonly sit: HTMLElement;
  private readonly spotBox = <div class="seat-spots" />;
  private readonly added = <div class="seat-added" />;
  /**
   * Empty until Init has run; until then DrawSpots has nothing to draw on and bStaked is false.
   */
  private spots: { areaID: number; spot: HTMLElement; others: HTMLElement }[] = [];

  constructor(
    readonly number: number,
    private readonly bet: BetPanel,
    actions: SeatActions,
  ) {
    // The order matters: the section built last takes in the boxes, the sit button and the tab, so
    // these must exist before it.
    this.boxes = new DecisionBoxes(number, actions);
    this.sit = (
      <button type="button" class="btn enterTableBtn" data-index={number} onClick={actions.Sit}>
        <Text id={722} />
      </button>
    );
    this.tab = (
      <button type="button" class="seat-tab" onClick={actions.Choose}>
        {this.face}
        <SeatName seat={number} />
        {this.totals}
        {this.state}
        <span class="seat-ask">
          ?<Text id="blackJack_turn" class="sr" />
        </span>
      </button>
    );
    this.element = (
      <section id={`seat${number}`} class="betLocation">
        {this.tab}
        <div class="seat-plate">
          {this.nameBox}
          {this.sit}
        </div>
        {this.hands}
        {this.added}
        {this.spotBox}
        {this.boxes.element}
      </section>
    );
  }

  /** The bet panel forgets its places with every layout. */
  Init(): void {
    const { bet, number } = this;
    this.spots = spots.flatMap(({ kind, classes }) => {
      const area = blackJack.areaByID.get(SeatArea(number, kind));
      // A kind for which the game has no area at this seat simply gets no spot.
      if (!area) return [];
      const others = <span class="others" />;
      const odds = PaysByHand(area.id) ? false : undefined;
      return { areaID: area.id, others, spot: bet.Area(area, { class: ['table_item', classes], odds, extra: others }) };
    });
    Fill(
      this.spotBox,
      this.spots.map(({ spot }) => spot),
    );
    // One tag can stand for several areas: a double on either hand comes under the same text.
    const Tag = ({ kinds, text }: (typeof addedStakes)[number]) =>
      bet.Show(
        kinds.map((kind) => SeatArea(number, kind)),
        <span>
          <Text id={text} />
        </span>,
      );
    Fill(this.added, addedStakes.map(Tag));
  }

  CleanSeatsInfo(): void {
    this.MarkHeld(false);
    this.element.classList.remove('mine');
    Fill(this.face, <Icon name="plus" />);
    this.name.textContent = '';
    this.balance.textContent = '0';
  }

  SetSeatsInfo(holder: SeatRecord): void {
    const { memberID, headID, userName } = holder;
    this.MarkHeld(true);
    this.element.classList.toggle('mine', memberID === gData.myData.memberID);
    Fill(this.face, <Portrait headID={headID} />);
    this.name.textContent = userName;
    this.SetBalance(holder);
  }

  /**
   * The player's own seat shows the balance from the store, whatever the record passed in says.
   */
  SetBalance({ memberID, balance }: Pick<SeatRecord, 'memberID' | 'balance'>): void {
    this.balance.textContent = format(memberID === gData.myData.memberID ? gData.myData.balance : balance, 2);
  }

  /** Shows the seat's latest decision, or none. */
  SetState(action = ''): void {
    const decision = ShownDecision(action);
    const look = decision && looks[decision];
    // The whole class name is replaced, so no class of an earlier decision lingers: 'DoubleP3H1'
    // gives "state double", and an action without a decision gives plain "state".
    this.state.className = look ? `state ${look.state}` : 'state';
    Fill(this.state, look && [<Icon name={look.icon} />, <Text id={look.text} />]);
  }

  /** Marks the spots that take no chip from the player, and draws what the others have on each. */
  DrawSpots(group: GroupRecord): void {
    const others = Object.values(group.dtArea)
      .flatMap((area) => Object.values(area.dtMember))
      .filter(({ memberID }) => memberID !== gData.myData.memberID);
    for (const { areaID, spot, others: box } of this.spots) {
      spot.classList.toggle('shut', Boolean(blackJackRules.Refuse?.(areaID, group, this.bet.book)));
      const amount = Sum(others.map((member) => member.dtAreaBetMoney[areaID] ?? 0));
      // An unchanged total counts as an unchanged picture and spares the redraw. A new box has no
      // amount yet, so even a total of 0 is drawn once, and after Init the stacks return only with
      // the next DrawSpots.
      if (box.dataset.amount === String(amount)) continue;
      box.dataset.amount = String(amount);
      // Only the last chips go into the stack, while the amount still counts them all: with
      // chipsShow at 5, eight chips show as the last five.
      const chips = others.flatMap((member) => member.dtAreaBetMoneyArr[areaID] ?? []).slice(-Layout().chipsShow);
      Fill(box, amount > 0 && <ChipStack amount={amount} chips={chips} />);
    }
  }

  /** The player has chips here, as its holder or not. */
  get bStaked(): boolean {
    // This asks about the seat's bet spots alone; stakes that decisions add, such as a split, are
    // not looked at.
    return this.spots.some(({ areaID }) => this.bet.book.Stake(areaID).amount > 0);
  }

  /**
   * The name box and the sit button take turns: exactly one is on. The decision is cleared too,
   * since it belonged to the seat as it was before.
   */
  private MarkHeld(bHeld: boolean): void {
    SetOn(this.nameBox, bHeld);
    SetOn(this.sit, !bHeld);
    this.element.classList.toggle('free', !bHeld);
    this.SetState();
  }
}
