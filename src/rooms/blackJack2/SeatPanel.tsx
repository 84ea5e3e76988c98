import { IsOwnSeat, SeatRecordOf } from '../../betting/blackJackBets';
import { GetGeometry } from '../../common/appearance';
import { Fill } from '../../common/jsx';
import { Effect, PlaySound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { main } from '../../frame/main';
import { seats } from '../../games/blackJack';
import { Stage } from '../../protocol/gameID';
import { Protocol } from '../../protocol/protocol';
import type { GroupRecord } from '../../protocol/records';
import type { SeatPrompt, ServerData, ServerHandlers, ServerMessage } from '../../protocol/serverMessage';
import type { BetPanel } from '../../room/bet/BetPanel';
import { IsJoinedTable } from '../../room/Dispatcher';
import type { RoomModule } from '../../room/RoomModule';
import { slots } from '../../room/slots';
import { gData } from '../../store/gData';
import type { TextID } from '../../texts/texts';
import { SeatName } from './DecisionBoxes';
import { Decisions } from './Decisions';
import { type Offers, questions } from './offers';
import { Seat } from './Seat';

const HolderOf = (seat: Seat) => SeatRecordOf(gData.GetJoinedGroup(), seat.number);

/** The table's seats. A desktop shows them all; a phone shows a row of tabs and, under it, the one that matters. */
export class SeatPanel implements RoomModule {
  readonly seats: readonly Seat[];
  private readonly decisions: Decisions;
  /** The seat that the player tapped or was last asked at. */
  private picked?: Seat;
  /** The table at which it was. */
  private groupID?: number;
  /** The one whose cards and chips a phone shows. */
  private shown?: Seat;
  /** Those at which the player has to decide, each with its question. */
  private asking = '';
  private lastTurn?: Seat;
  /** Names them to a screen reader. */
  private readonly call = <p class="sr" role="status" />;

  readonly tableMessages: ServerHandlers = {
    [Protocol.TableStage]: ({ gameStage }) => gameStage !== undefined && this.SetStage(gameStage),
    [Protocol.MemberBet]: () => this.Draw(),
    [Protocol.SeatAction]: ({ seatID, action, bOk }) => action && bOk !== false && this.SetState(seatID, action),
    [Protocol.TakeSeat]: ({ seatID }) => seatID && this.SetSeatsInfo(seatID),
    [Protocol.LeaveSeat]: ({ seatID }) => this.SetSeatsInfo(seatID),
  };

  /** `Uncover` clears away whatever lies over the cards and the decisions. */
  constructor(
    bet: BetPanel,
    private readonly Uncover: () => void,
  ) {
    const decisions = new Decisions(
      bet.book,
      (request) => main.SendToServer(Protocol.SeatAction, request),
      () => this.Draw(),
    );
    this.decisions = decisions;
    this.seats = seats.map((seatID) => {
      const seat: Seat = new Seat(seatID, bet, {
        Sit: () => {
          main.SendToServer(Protocol.TakeSeat, { seatID });
          this.Pick(seat);
        },
        Choose: () => {
          PlaySound(Effect.Button);
          this.Pick(seat);
        },
        Take: (word) => bet.Tell(decisions.Take(seatID, word)),
        Decline: (question) => decisions.Decline(seatID, question),
      });
      return seat;
    });
    bet.Watch(() => this.Draw());
  }

  /** The words that open a countdown, unless it is one for bets. */
  get notice(): TextID | undefined {
    const offers = [...this.decisions.offers.values()];
    if (offers.some((each) => each.Insurance)) return 6625;
    if (offers.some((each) => each.Surrender)) return 6626;
    return gData.GetJoinedGroup()?.gameStage === Stage.Dealing ? 'blackJack_deciding' : undefined;
  }

  Init(): void {
    for (const seat of this.seats) seat.Init();
    // Seat 1 is at the dealer's left hand.
    slots.board.append(
      <div id="table_box">
        {this.seats.map((seat) => seat.element).reverse()}
        {this.call}
      </div>,
    );
  }

  Reset(): void {
    const group = gData.GetJoinedGroup();
    if (group?.groupID !== this.groupID) this.picked = undefined;
    this.groupID = group?.groupID;
    this.KeepShown();
    this.lastTurn = undefined;
    this.SetSeatsInfo();
    if (group && group.gameStage !== Stage.Result) this.Prompt(group.betTimeContent);
    else this.decisions.CloseActionButtons();
  }

  ResponsiveView(): void {
    for (const { tab } of this.seats) tab.toggleAttribute('disabled', GetGeometry() === 'desktop');
  }

  /** A prompt counts at once, not from the next tick: a press in between would answer it with the last one's offers. */
  SetDataFromServer({ protocol, data }: ServerMessage, socketGameID: number): void {
    this.UpdatePlayerBalance(data);
    const bJoined = IsJoinedTable(data);
    if (protocol === Protocol.BetCountdown && bJoined && data.betTimeContent?.actionArr) {
      this.Prompt(data.betTimeContent);
    }
    if (protocol === Protocol.TableStage && bJoined && (data.gameStage ?? Stage.Dealing) !== Stage.Dealing) {
      this.decisions.CloseActionButtons();
    }
    const bBare = data.groupID === undefined && socketGameID === gData.myGameID;
    if (protocol === Protocol.SeatAction && (bJoined || bBare)) this.decisions.Hear(data);
  }

  /** Sets or clears the icon of a seat or, without one, of every seat. */
  SetState(seatID?: number, action?: string): void {
    for (const seat of this.Named(seatID)) seat.SetState(action);
  }

  Draw(): void {
    const group = gData.GetJoinedGroup();
    if (!group) return;
    const { decisions } = this;
    const { offers, turn, hand } = decisions;
    this.lastTurn = this.seats.find(({ number }) => number === turn) ?? this.lastTurn;
    const bNews = this.Ask(offers, group);
    const chosen = this.Chosen(group);
    this.shown = chosen;
    main.container.classList.toggle('deciding', offers.size > 0);

    for (const seat of this.seats) {
      const { number, element, tab } = seat;
      const marks = {
        chosen: seat === chosen,
        asking: offers.has(number),
        turn: number === turn,
        staked: seat.bStaked,
      };
      for (const [name, bOn] of Object.entries(marks)) element.classList.toggle(name, bOn);
      element.dataset.hand = String((marks.turn && hand) || '');
      tab.setAttribute('aria-pressed', String(marks.chosen));
      seat.boxes.OpenActionButtons(offers.get(number) ?? {}, decisions.IsAnswered(number));
      seat.DrawSpots(group);
    }
    if (bNews) this.picked?.boxes.TakeFocus();
  }

  /** A prompt brings back a player who has been looking at another seat. */
  private Prompt(prompt: SeatPrompt): void {
    this.asking = '';
    for (const { boxes } of this.seats) boxes.Renew();
    this.decisions.SetActionButtons(prompt);
  }

  /**
   * Unless the seat on show is among those that ask, one of them is brought into sight: time runs out in seconds.
   * Says whether others ask now than before, or something else.
   */
  private Ask(offers: ReadonlyMap<number, Offers>, group: GroupRecord): boolean {
    const numbers = [...offers.keys()];
    const asking = [...offers].map(([seat, open]) => [seat, questions.find((question) => question in open)]).join();
    if (asking === this.asking) return false;
    this.asking = asking;
    const names = numbers.map((seat) => [<SeatName seat={seat} />, ', ']);
    Fill(this.call, names.length > 0 && [names, <Text id="blackJack_turn" />]);
    if (names.length === 0) return false;
    this.picked = [this.Chosen(group), ...this.seats].find((seat) => seat && numbers.includes(seat.number));
    this.Uncover();
    return true;
  }

  private Named(seatID: number | undefined): Seat[] {
    return this.seats.filter(({ number }) => !seatID || number === seatID);
  }

  private Pick(seat: Seat): void {
    this.picked = seat;
    this.Draw();
  }

  /** Who has no part in the round is shown a free seat while bets are taken, and then the play. */
  private Chosen(group: GroupRecord): Seat | undefined {
    const { gameStage } = group;
    const own = this.seats.filter(({ number }) => IsOwnSeat(group, number));
    const held = this.seats.filter(HolderOf);
    const free = this.seats.filter((seat) => !held.includes(seat));
    const staked = [...own, ...held].filter((seat) => seat.bStaked);
    const bPlaying = gameStage === Stage.Dealing || gameStage === Stage.Result;
    const wanted = bPlaying ? [...staked, this.lastTurn, ...held] : [...own, ...staked, ...free];
    return [this.picked, ...wanted, ...this.seats].find(Boolean);
  }

  private SetStage(stage: number): void {
    if (stage !== Stage.Betting && stage !== Stage.Dealing) this.SetState();
    if (stage === Stage.Betting) {
      this.lastTurn = undefined;
      this.KeepShown();
    } else if (stage === Stage.Dealing && !this.asking) this.picked = undefined;
    this.Draw();
  }

  /**
   * A finger may be on its way to the seat on show, so the player's own stays, and one that was picked. Not another's
   * before a seated player, though: it has the bet behind where their own seats have the ante.
   */
  private KeepShown(): void {
    const { shown, picked } = this;
    const own = this.seats.filter(({ number }) => IsOwnSeat(gData.GetJoinedGroup(), number));
    if (shown && own.includes(shown)) this.picked = shown;
    else if (picked && own.length > 0 && HolderOf(picked)) this.picked = undefined;
  }

  /** Draws a seat's holder, or every seat's, from the store. */
  private SetSeatsInfo(seatID?: number): void {
    for (const seat of this.Named(seatID)) {
      const holder = HolderOf(seat);
      if (holder) seat.SetSeatsInfo(holder);
      else seat.CleanSeatsInfo();
    }
    this.Draw();
  }

  private UpdatePlayerBalance({ memberID, balance }: ServerData): void {
    if (memberID === undefined || balance === undefined) return;
    for (const seat of this.seats) if (HolderOf(seat)?.memberID === memberID) seat.SetBalance({ memberID, balance });
  }
}
