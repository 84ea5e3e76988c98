import type { BetBook } from '../../betting/BetBook';
import { Decide, DecisionArea, IsOwnSeat } from '../../betting/blackJackBets';
import { IsLate } from '../../betting/gates';
import type { Refusal } from '../../betting/refusal';
import type { Protocol } from '../../protocol/protocol';
import type { Requests } from '../../protocol/requests';
import type { SeatPrompt, ServerData } from '../../protocol/serverMessage';
import { BetOf, type Offers, OffersOf, type Play, type Question, questions } from './offers';

type SeatAction = Requests[typeof Protocol.SeatAction];

/** An answer that is no bet. */
interface Said {
  seatID: number;
  declined?: Question;
  /** The server's word on it, once that has come. */
  bOk?: boolean;
}

/**
 * The table's latest prompt and the player's answers to it. What is open follows from the seats as they are now,
 * so a change at one seat touches no other. A prompt takes one answer, and another only if that one is refused: after
 * a mere silence, a second hit could be taken for the answer to the next prompt.
 */
export class Decisions {
  private prompt: SeatPrompt = {};
  private said: Said[] = [];
  /** By seat, the area of an answer that is a bet. A new countdown need not bring a new prompt. */
  private readonly staked = new Map<number, number>();

  constructor(
    private readonly book: BetBook,
    private readonly Send: (request: SeatAction) => void,
    private readonly OnChange: () => void,
  ) {}

  /** The seat that is being asked to play, whoever holds it. */
  get turn(): number | undefined {
    const { actionArr = [], nowSeatID = 0 } = this.running;
    return nowSeatID > 0 && actionArr.length > 0 ? nowSeatID : undefined;
  }

  /** The hand, 1 or 2, that the seat is being asked to play. An action names it at its end, as in "HitP3H2". */
  get hand(): number | undefined {
    const actions = this.running.actionArr?.find(({ seatID }) => seatID === this.turn)?.checkArr ?? [];
    return [1, 2].find((hand) => actions.some((action) => String(action).endsWith(`H${hand}`)));
  }

  /** A question goes once it is answered. The plays stay until the next prompt. */
  get offers(): Map<number, Offers> {
    const { book } = this;
    if (!book.group) return new Map();
    const bySeat = OffersOf(this.running, book.group, (areaID) => book.Stake(areaID).amount);
    for (const [seatID, offers] of bySeat) {
      for (const question of questions) {
        const bDeclined = this.SaidAt(seatID).some(({ declined }) => declined === question);
        if (bDeclined || this.IsAnswered(seatID)) delete offers[question];
      }
      if (Object.keys(offers).length === 0) bySeat.delete(seatID);
    }
    return bySeat;
  }

  IsAnswered(seatID: number): boolean {
    const areaID = this.staked.get(seatID);
    const bStaked = areaID !== undefined && this.book.Stake(areaID).amount > 0;
    return bStaked || this.SaidAt(seatID).some(({ declined }) => !declined);
  }

  SetActionButtons(prompt: SeatPrompt): void {
    this.prompt = prompt;
    this.said = [];
    this.staked.clear();
    this.OnChange();
  }

  CloseActionButtons(): void {
    this.SetActionButtons({});
  }

  /**
   * The server's word on an action. A refusal need not name its seat, so it reopens all that had no word yet, and a yes
   * closes its seat again. The table tells what a seat's holder has said, but not what was said from behind it.
   */
  Hear({ seatID = 0, bOk }: ServerData): void {
    const about = this.said.filter((each) => !seatID || each.seatID === seatID);
    if (bOk === false) for (const each of about) each.bOk ??= false;
    else if (IsOwnSeat(this.book.group, seatID)) for (const each of about) each.bOk = true;
    this.OnChange();
  }

  Take(seatID: number, word: Play | Question): Refusal | undefined {
    const action = this.offers.get(seatID)?.[word];
    if (action === undefined || this.IsAnswered(seatID)) return 'locked';
    const bet = BetOf(word, action);
    if (bet) {
      this.staked.set(seatID, DecisionArea(this.book.group, seatID, bet));
      return Decide(this.book, seatID, bet);
    }
    this.Say({ seatID }, action);
    return undefined;
  }

  Decline(seatID: number, question: Question): void {
    if (this.offers.get(seatID)?.[question]) this.Say({ seatID, declined: question }, `No${question}`);
  }

  private get running(): SeatPrompt {
    const { group } = this.book;
    return group && !IsLate(group) ? this.prompt : {};
  }

  private Say(said: Said, action: string): void {
    this.said.push(said);
    this.Send({ seatID: said.seatID, action });
    this.OnChange();
  }

  /** What stands as said at a seat: all that was not refused. */
  private SaidAt(seatID: number): Said[] {
    return this.said.filter((each) => each.seatID === seatID && each.bOk !== false);
  }
}
