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
import type { RoomModule } from '../../room/RoomModule';

const yesString = 'Stage2Bet';

/** "Place a bet?": put once by itself, again at a tap on the call area, and withdrawn when a yes would come too late. */
export class CallQuestion implements RoomModule {
  /** The round in which it was last put. */
  private askedIn?: number;
  /** It may still be on show: a no is not reported. */
  private bStanding = false;

  // The ante's record may come after the countdown, and a call's from another device.
  readonly tableMessages: ServerHandlers = { [Protocol.MemberBet]: () => this.Review() };
  readonly frameMessages: Handlers<ToFrame> = { Stage2Bet: () => this.Stage2Bet() };

  constructor(
    private readonly game: PokerGame,
    private readonly bet: BetPanel,
    private readonly betTime: BetTime,
    private readonly OnAsk: () => void,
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

  /** A yes would send the call now. */
  get bOpen(): boolean {
    return this.betTime.bRunning && MayCall(this.bet.book);
  }

  /** On the call area. */
  Tap(): void {
    if (this.bet.book.Admit() === 'barred') return;
    PlaySound(Effect.Chip);
    if (this.bOpen) this.Ask();
  }

  private Stage2Bet(): void {
    if (this.bOpen) this.bet.Tell(Stage2Bet(this.bet.book, this.game));
  }

  private Review(): void {
    if (!this.bOpen) this.Withdraw();
    else if (this.askedIn !== this.bet.book.group?.roundSerial) this.Ask();
  }

  private Ask(): void {
    this.askedIn = this.bet.book.group?.roundSerial;
    this.bStanding = true;
    this.OnAsk();
    PostToTop('ShowConfirm', { data: { msgID: Message.AskToCall, args: null }, yesString, bAside: true });
  }

  private Withdraw(): void {
    if (this.bStanding) PostToTop('HideMessage', { yesString });
    this.bStanding = false;
  }
}
