import { MayCall, Stage2Bet } from '../../betting/pokerBets';
import { PostToTop } from '../../common/frames';
import { Message } from '../../common/messages';
import { Effect, PlaySound } from '../../common/sounds';
import { PokerArea, type PokerGame } from '../../games/poker';
import type { Handlers, ToFrame } from '../../protocol/frameMessages';
import { Protocol } from '../../protocol/protocol';
import type { ServerData, ServerHandlers } from '../../protocol/serverMessage';
import type { BetTime } from '../../room/BetTime';
import type { BetPanel } from '../../room/bet/BetPanel';
import type { OpenCard } from '../../room/cardTable/OpenCard';
import { ClearAway } from '../../room/clearAway';
import type { RoomModule } from '../../room/RoomModule';
import type { TipPanel } from '../../room/tip/TipPanel';
import { gData } from '../../store/gData';

const yesString = 'Stage2Bet';

/** The question would replace the message that says why a call was refused. */
const AFTER_REFUSAL_MS = 1500;

/**
 * "Place a bet?": put once by itself, and withdrawn when a yes would come too late. After a yes it comes again by itself
 * only when the server has said that there is no call: a slow one would book both. A tap on the call area puts it at
 * any time.
 */
export class CallQuestion implements RoomModule {
  /** The round in which the question was last put, while its countdown runs. */
  private askedIn?: number;
  /** The round in which a yes has gone out that the server has not undone. */
  private calledIn?: number;
  /** The player has joined, and the server has yet to say what stands at the table. */
  private bUnknown = true;
  /** The round in which the player's record had a call. */
  private bookedIn?: number;
  /** The question may still be on show: a no is not reported. */
  private bStanding = false;
  private quietUntil = 0;
  /** The call's price, as the top window was last told it. */
  private reserve = 0;

  readonly tableMessages: ServerHandlers = {
    // The ante's record may come after the countdown, and a call's from another device.
    [Protocol.MemberBet]: ({ memberID, dtAreaBetMoney }) => {
      if (memberID === gData.myData.memberID) this.HearRecord(dtAreaBetMoney);
      this.Review();
    },
    [Protocol.DealCard]: () => this.bOpen && this.cards.CatchUp(),
  };
  // A refusal need not name its table.
  readonly serverMessages: ServerHandlers = {
    [Protocol.PlaceBet]: ({ bOk }, socketGameID) => !bOk && socketGameID === this.game.id && this.AskAgainSoon(),
  };
  readonly frameMessages: Handlers<ToFrame> = { Stage2Bet: () => this.Stage2Bet() };

  constructor(
    private readonly game: PokerGame,
    private readonly bet: BetPanel,
    private readonly betTime: BetTime,
    private readonly cards: OpenCard,
    private readonly tip: TipPanel,
  ) {
    bet.Watch(() => this.KeepPrice());
    betTime.Watch({
      Second: () => this.Review(),
      End: (why) => {
        if (why === 'replaced') return;
        this.Withdraw();
        this.askedIn = undefined;
      },
    });
  }

  Reset(): void {
    this.calledIn = undefined;
    this.bookedIn = undefined;
    this.bUnknown = true;
  }

  /** The call can be made now: a yes would send it. */
  get bOpen(): boolean {
    return this.betTime.bRunning && MayCall(this.bet.book);
  }

  /** A tap on the call area. */
  Tap(): void {
    if (this.bet.book.Admit() === 'barred') return;
    PlaySound(Effect.Chip);
    if (this.bOpen) this.Ask();
  }

  /** A call that the casino has given back is asked for again. */
  private HearRecord(stakes: ServerData['dtAreaBetMoney']): void {
    this.bUnknown = false;
    if (stakes?.[PokerArea.Call]) this.bookedIn = this.round;
    else if (stakes && this.bookedIn === this.round) this.calledIn = this.askedIn = this.bookedIn = undefined;
  }

  private Stage2Bet(): void {
    if (!this.bOpen) return;
    const refusal = Stage2Bet(this.bet.book, this.game);
    this.bet.Tell(refusal);
    if (!refusal) this.calledIn = this.round;
  }

  private get round(): number | undefined {
    return this.bet.book.group?.roundSerial;
  }

  /** A quick bet from the table switcher must not leave the player unable to call. */
  private KeepPrice(): void {
    const amount = this.bet.book.reserve;
    if (amount !== this.reserve) PostToTop('SetReserve', { amount });
    this.reserve = amount;
  }

  private Review(): void {
    // A question that is withdrawn while its price is in doubt comes back.
    if (!this.bOpen && this.bStanding) this.askedIn = undefined;
    const bDone = this.bUnknown || [this.calledIn, this.askedIn].includes(this.round) || this.bMayStand;
    if (!this.bOpen) this.Withdraw();
    else if (!bDone && Date.now() >= this.quietUntil) this.Ask();
  }

  /** The player has a call on the table, or has sent one that met with silence and may yet be booked. */
  private get bMayStand(): boolean {
    const { book } = this.bet;
    return book.Stake(PokerArea.Call).amount > 0 || book.MayBeStaked(PokerArea.Call);
  }

  /** A player who took the call for made would fold without knowing it. Another bet's refusal says nothing of the call. */
  private AskAgainSoon(): void {
    this.quietUntil = Date.now() + AFTER_REFUSAL_MS;
    if (this.calledIn !== this.round || this.bMayStand) return;
    this.askedIn = undefined;
    this.calledIn = undefined;
  }

  private Ask(): void {
    this.askedIn = this.round;
    this.bStanding = true;
    this.cards.CatchUp();
    ClearAway(this.tip);
    PostToTop('ShowConfirm', { data: { msgID: Message.AskToCall, args: null }, yesString, bAside: true });
  }

  private Withdraw(): void {
    if (this.bStanding) PostToTop('HideMessage', { yesString });
    this.bStanding = false;
  }
}
