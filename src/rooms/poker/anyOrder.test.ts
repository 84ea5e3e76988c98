// @vitest-environment happy-dom
// A poker table that answers late, twice, out of turn or not at all, and a player who says yes to every question.

import assert from 'node:assert';
import fc from 'fast-check';
import { expect, test, vi } from 'vitest';
import { BetBook } from '../../betting/BetBook';
import { betDesk, On, Total } from '../../betting/betDesk';
import { IsLate } from '../../betting/gates';
import { MayCall, PokerRules } from '../../betting/pokerBets';
import { Sum } from '../../common/money';
import { caribbeanPoker as game } from '../../games/caribbeanPoker';
import { CALL_ROUND, PokerArea } from '../../games/poker';
import { Stage } from '../../protocol/gameID';
import { Protocol } from '../../protocol/protocol';
import type { SentBet } from '../../protocol/records';
import type { BetSlip } from '../../protocol/requests';
import type { ServerData } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';
import { CallQuestion } from './CallQuestion';

/**
 * vi.mock is moved above the imports, so the state its factory uses has to be hoisted along with
 * it.
 */
const screen = vi.hoisted(() => ({ bAsked: false, announced: [] as SentBet[] }));
vi.mock('../../common/frames', async (original) => ({
  ...(await original<object>()),
  // The other exports of the module stay real. These three messages are enough to tell which bets
  // went out and whether the question is on screen.
  PostToTop(name: string, content: SentBet) {
    if (name === 'BetSent') screen.announced.push(content);
    if (name === 'ShowConfirm') screen.bAsked = true;
    if (name === 'HideMessage') screen.bAsked = false;
  },
}));

const ME = 7;
const { Ante, Call } = PokerArea;
const ids = { gameID: game.id, groupID: 1 };
const nothing = { CatchUp() {}, ShowTips() {}, Tell() {} };

type Manner = 'polite' | 'twice' | 'an old record first' | 'a late record' | 'refusal';

interface Slip extends BetSlip {
  /**
   * The round the client believed it was in when it sent the slip, which may be over by the time
   * the slip is served.
   */
  round: number;
  /** The client has had its yes, or a record that holds it. */
  bHeard?: boolean;
}

/**
 * Plays the server and the line to it, around a real BetBook and CallQuestion. What the client
 * sends waits in requests until Serve, and what the server answers waits in said until Deliver, so
 * a sequence of steps can put any delay between the two. The checks sit in Take, for each slip
 * sent, and in Second, for each tick.
 */
class Casino {
  private round = 0;
  private betTimeCount = 1;
  /** What the server has taken. */
  private booked: Slip[] = [];
  private requests: Slip[] = [];
  /**
   * Messages on their way to the client, oldest first, each a function that delivers it.
   */
  private said: (() => void)[] = [];
  /**
   * Fields are initialised from top to bottom. These two defaults must stand above the question,
   * or they would overwrite the callbacks handed to Watch while it is being built.
   */
  private Tick = () => {};
  private EndCountdown = (_: 'left') => {};

  readonly book = new BetBook({
    ...PokerRules(game),
    game,
    Group: () => gData.GetGroup(game.id, 1),
    OnChange() {},
    Send: (slip, { gameNoRound: round }) => this.Take({ ...slip, round }),
  });
  /**
   * Whether betting runs is read from the stored group each time, so there is no second clock to
   * keep in step. Watch stores its callbacks on the casino, which lets the steps decide when a
   * second passes or the countdown ends.
   */
  private readonly betTime = {
    get bRunning() {
      const group = gData.GetGroup(game.id, 1);
      return group !== undefined && !IsLate(group);
    },
    Watch: ({ Second, End }: { Second(): void; End(why: 'left'): void }) => {
      Object.assign(this, { Tick: Second, EndCountdown: End });
    },
  };
  private readonly question = new CallQuestion(
    game,
    { ...nothing, book: this.book } as never,
    this.betTime as never,
    nothing as never,
    nothing as never,
  );

  /**
   * The store, the desk and the screen are shared by all runs, so each casino starts by resetting
   * them. NextRound moves the round from 0 to 1, and Rejoin then drops its queued messages and has
   * the stage and countdown heard at once. Only the record is still on its way when the first step
   * is played.
   */
  constructor() {
    Object.assign(screen, { bAsked: false, announced: [] });
    gData.dtGame = {};
    Object.assign(gData.myData, { memberID: ME, accountType: 1, balance: 10_000 });
    betDesk.Restore();
    this.Hear(Protocol.TableInfo, { minBet01: 10, maxBet01: 1000 });
    this.NextRound();
    this.Rejoin();
  }

  Ante(): void {
    this.book.Tap(Ante, 50);
    this.book.Submit();
    this.Relay();
  }

  /**
   * Answers the oldest waiting slip. The manner sets how many records go out and on which side of
   * the yes: 'twice' queues a yes and two records, 'a late record' a yes alone. With nothing
   * waiting it does nothing.
   */
  Serve(manner: Manner): void {
    const slip = this.requests.shift();
    if (!slip) return;
    // Spoken before the slip is booked, so this record lacks it even though the client hears it
    // after sending.
    if (manner === 'an old record first') this.SayRecord();
    // A slip of an earlier round is refused whatever the manner.
    const bOk = manner !== 'refusal' && slip.round === this.round;
    if (bOk) this.booked.push(slip);
    this.Say(Protocol.PlaceBet, { bOk }, bOk ? [slip] : []);
    if (manner !== 'a late record') this.SayRecord();
    if (manner === 'twice') this.SayRecord();
  }

  Deliver(): void {
    this.said.shift()?.();
  }

  /** The cards are out, and the call may follow. */
  Deal(): void {
    if (this.betTimeCount === CALL_ROUND) return;
    // By then the countdown has run out, and the antes have had their answers, though not their record.
    while (this.requests.length > 0) this.Serve('a late record');
    // One millisecond past the 20 000 that Countdown grants.
    vi.advanceTimersByTime(20_001);
    this.Countdown(CALL_ROUND);
  }

  NextRound(): void {
    // A line that is a whole round behind is a dead one.
    while (this.requests.length > 0) this.Serve('refusal');
    // This still carries the old round's number. Everything queued is delivered before the number
    // goes up, so no message of the old round reaches the client in the new one.
    this.Say(Protocol.TableStage, this.StageOf(Stage.Dealing));
    while (this.said.length > 0) this.Deliver();
    this.round++;
    this.Say(Protocol.TableStage, this.StageOf(Stage.Betting));
    this.Countdown(1);
  }

  /** The socket logs in again, and what was on its way is lost. */
  Rejoin(): void {
    // Requests lost here were never booked, but a booked slip stays booked though its yes is gone.
    // The next record is then the client's only news of it.
    this.requests = [];
    this.said = [];
    betDesk.AnswersLost(game.id, Date.now());
    this.EndCountdown('left');
    this.Hear(Protocol.TableStage, this.StageOf(Stage.Betting));
    this.Hear(Protocol.BetCountdown, { betTimeCount: this.betTimeCount, timeMillisecond: 20_000 });
    // The stage and countdown above are heard at once while the record is queued, so a step such
    // as a new ante can fall between the login and its first record.
    this.SayRecord();
  }

  /** The room is drawn anew, in another layout or after a look at the lobby. */
  Redraw(): void {
    // The clone shares no object with the state before it, so nothing can survive the redraw
    // through an old reference.
    betDesk.Restore(structuredClone(betDesk.state));
    this.EndCountdown('left');
    this.SayRecord();
  }

  Second(): void {
    vi.advanceTimersByTime(1000);
    // Taken after the clock has moved and before the tick, because answering the question sends a
    // call and would change what is due.
    const bDue = MayCall(this.book);
    this.Tick();
    assert(screen.bAsked === bDue, 'the question is put to all who have an ante and no call, and to no others');
    if (screen.bAsked) this.question.frameMessages.Stage2Bet?.({}, { source: window });
    // Cleared so that the next second is judged by its own question alone.
    screen.bAsked = false;
    this.Relay();
  }

  private Countdown(betTimeCount: number): void {
    this.betTimeCount = betTimeCount;
    this.Say(Protocol.BetCountdown, { betTimeCount, timeMillisecond: 20_000 });
  }

  private StageOf(gameStage: number): ServerData {
    return { gameNo: 1, gameNoRound: this.round, gameStage };
  }

  /**
   * Passes the bets announced to the top frame on to the desk. splice(0) empties the list as it is
   * read, so a bet is entered once.
   */
  private Relay(): void {
    for (const bet of screen.announced.splice(0)) betDesk.Enter(bet);
  }

  /**
   * Checks a slip against those of its round, both booked and still waiting. A call may come only
   * when all of those hold an ante, since one without would be an earlier call. Its price counts
   * just the antes the client has heard of: with one of 50 confirmed and another unanswered, the
   * call must be callFactor times 50.
   */
  private Take(slip: Slip): void {
    const slips = [...this.booked, ...this.requests].filter(({ round }) => round === slip.round);
    const antes = slips.filter((each) => On(each.betArr, Ante).length > 0);
    if (On(slip.betArr, Call).length > 0) {
      assert(antes.length === slips.length, 'a second call');
      const known = antes.filter((each) => each.bHeard).flatMap((each) => each.betArr);
      expect(Total(slip.betArr)).toBe(game.callFactor * Total(known));
    } else assert(gData.GetGroup(game.id, 1)?.betTimeCount !== CALL_ROUND, 'an ante after the cards');
    this.requests.push(slip);
  }

  /**
   * The record is put together now, not on delivery, so a bet booked while it waits is missing
   * from it. It covers the current round only: two antes of 50 give a sum of 100 and the list [50,
   * 50].
   */
  SayRecord(): void {
    const booked = this.booked.filter(({ round }) => round === this.round);
    const bets = booked.flatMap((slip) => slip.betArr);
    const chips = [Ante, Call].map((id) => [id, On(bets, id).map((bet) => bet.addBetMoney)] as const);
    const data = {
      ...{ areaID: 1, memberID: ME },
      dtAreaBetMoney: Object.fromEntries(chips.map(([id, list]) => [id, Sum(list)])),
      dtAreaBetMoneyArr: Object.fromEntries(chips),
    };
    this.Say(Protocol.MemberBet, data, booked);
  }

  private Say(protocol: number, data: ServerData, about: Slip[] = []): void {
    // The slips are marked on delivery, so an answer lost with the socket leaves them unheard.
    this.said.push(() => {
      for (const slip of about) slip.bHeard = true;
      this.Hear(protocol, data);
    });
  }

  private Hear(protocol: number, data: ServerData): void {
    const message = { protocol, data: { ...ids, ...data } };
    // The desk takes the message first, so the question's handler works on the state that includes
    // it.
    betDesk.SetDataFromServer(message, game.id);
    this.question.tableMessages[protocol]?.(message.data, game.id);
  }
}

const manner = fc.constantFrom<Manner>('polite', 'twice', 'an old record first', 'a late record', 'refusal');
/**
 * Deliver has the largest share, 8 in 26, because one Serve can queue three messages and the queue
 * would otherwise mostly grow.
 */
const step = fc.oneof(
  { weight: 2, arbitrary: fc.tuple(fc.constant('Ante')) },
  { weight: 3, arbitrary: fc.tuple(fc.constant('Serve'), manner) },
  { weight: 8, arbitrary: fc.tuple(fc.constant('Deliver')) },
  { weight: 2, arbitrary: fc.tuple(fc.constant('Deal')) },
  { weight: 2, arbitrary: fc.tuple(fc.constant('SayRecord')) },
  { weight: 1, arbitrary: fc.tuple(fc.constant('NextRound')) },
  { weight: 1, arbitrary: fc.tuple(fc.constant('Rejoin')) },
  { weight: 1, arbitrary: fc.tuple(fc.constant('Redraw')) },
  { weight: 6, arbitrary: fc.tuple(fc.constant('Second')) },
);
/**
 * The union of the step tuples, which lets the test call a method of Casino by the step's first
 * element.
 */
type Step = typeof step extends fc.Arbitrary<infer Each> ? Each : never;

/**
 * More deliveries than a single answer needs; Deliver on an empty queue does nothing.
 */
const hear: Step[] = [['Deliver'], ['Deliver'], ['Deliver'], ['Deliver']];
/**
 * One ante from tap to record, then the deal and a second in which the call falls due. The call is
 * left waiting for its answer.
 */
const call: Step[] = [...hear, ['Ante'], ['Serve', 'polite'], ...hear, ['Deal'], ...hear, ['Second']];
/** The call is booked, and its yes and its record go down with the socket. */
const lostRecord: Step[] = [...call, ['Serve', 'polite'], ['Rejoin'], ['Second']];

/** The call has met with silence when the room is drawn anew. */
const redrawn: Step[] = [...call, ['Second'], ['Redraw'], ...hear, ['Second']];
/** The ante's own record comes seconds after its yes, and an older one came before that. */
const lateRecord: Step[] = [
  ...[['Ante'], ['Serve', 'an old record first'], ['Second'], ['Deal'], ['Deliver'], ['Deliver'], ['Second']],
  ...[['Second'], ['Deliver'], ['Second'], ['Second'], ['Ante'], ['Deliver'], ['Deliver'], ['Second']],
] as Step[];
/** An ante goes out before the first record after a login, which holds only the one before it. */
const rejoined: Step[] = [['Ante'], ['Serve', 'polite'], ['Rejoin'], ['Ante'], ...hear, ['Deal'], ...hear, ['Second']];

test('however the table answers, it is asked for one call a round, at the price of the ante', () => {
  // The steps let whole countdowns pass, which only a fake clock makes quick. It governs Date.now
  // as well as the timers.
  vi.useFakeTimers();
  // With size 'max' the sequences may grow to the full 80 steps, enough for several rounds and
  // logins in one run.
  const Play = fc.property(fc.array(step, { maxLength: 80, size: 'max' }), (steps) => {
    const casino = new Casino();
    for (const next of steps) {
      if (next[0] === 'Serve') casino.Serve(next[1]);
      else casino[next[0]]();
    }
    casino.book.Close();
  });
  // The fixed seed gives the same sequences each time. The examples are played first, each wrapped
  // in an array because it is the list of the property's arguments.
  fc.assert(Play, {
    seed: 7,
    numRuns: 300,
    examples: [[lostRecord], [redrawn], [lateRecord], [rejoined]],
  });
}, 60_000);
