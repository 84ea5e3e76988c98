import { MayCall, Stage2Bet } from '../../betting/pokerBets';
import { PostToTop } from '../../common/frames';
import { Message } from '../../common/messages';
import { Effect, PlaySound } from '../../common/sounds';
import type { PokerGame } from '../../games/poker';
import type { Handlers, ToFrame } from '../../protocol/frameMessages';
import { Protocol } from '../../protocol/protocol';
import type { ServerHandlers } from '../../protocol/serverMessage';
import type { BetTime } from '../../room/BetTime';
import type { BetPanel } from '../../room/bet/BetPanel';
import type { OpenCard } from '../../room/cardTable/OpenCard';
import { ClearAway } from '../../room/clearAway';
import type { RoomModule } from '../../room/RoomModule';
import type { TipPanel } from '../../room/tip/TipPanel';

const yesString = 'Stage2Bet';

/**
 * "Place a bet?": put once in each call round to a player who has an ante and no call, and once more when a call has been
 * refused. A tap on the call area puts it at any time.
 */
export class CallQuestion implements RoomModule {
  /** The round in which the question was last put. A yes settles it for as long as the call stands. */
  private askedIn?: number;
  /** The question may still be on show: a no is not reported. */
  private bStanding = false;

  readonly tableMessages: ServerHandlers = {
    // The ante's record may come after the countdown, and a call's from another device.
    [Protocol.MemberBet]: () => this.Review(),
    [Protocol.DealCard]: () => this.bOpen && this.cards.CatchUp(),
  };
  readonly frameMessages: Handlers<ToFrame> = { Stage2Bet: () => this.Stage2Bet() };

  constructor(
    private readonly game: PokerGame,
    private readonly bet: BetPanel,
    private readonly betTime: BetTime,
    private readonly cards: OpenCard,
    private readonly tip: TipPanel,
  ) {
    betTime.Watch({
      Second: () => this.Review(),
      End: (why) => {
        if (why === 'replaced') return;
        this.Withdraw();
        this.askedIn = undefined;
      },
    });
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

  private Stage2Bet(): void {
    if (!this.bOpen) return;
    const refusal = Stage2Bet(this.bet.book, this.game);
    this.bet.Tell(refusal);
    if (!refusal) this.askedIn = undefined;
  }

  private get round(): number | undefined {
    return this.bet.book.group?.roundSerial;
  }

  private Review(): void {
    if (!this.bOpen) this.Withdraw();
    else if (this.askedIn !== this.round) this.Ask();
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
