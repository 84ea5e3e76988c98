// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { blackJackRules } from '../../betting/blackJackBets';
import { main } from '../../frame/main';
import { BetKind, blackJack, SeatArea } from '../../games/blackJack';
import { Stage } from '../../protocol/gameID';
import { Protocol } from '../../protocol/protocol';
import type { ServerData } from '../../protocol/serverMessage';
import { BetPanel } from '../../room/bet/BetPanel';
import { Dispatcher } from '../../room/Dispatcher';
import { BuildSlots } from '../../room/slots';
import { gData } from '../../store/gData';
import { SeatPanel } from './SeatPanel';

// PostToTop alone is replaced; the rest of the module stays real.
vi.mock('../../common/frames', async (original) => ({ ...(await original<object>()), PostToTop: () => undefined }));

const ME = 7;
const ids = { gameID: blackJack.id, groupID: 1, areaID: 1001 };

/**
 * Fields of `data` override `ids`, so `groupID: 2` speaks of another table and `groupID:
 * undefined` of none.
 */
const Receive = (protocol: number, data: ServerData) =>
  gData.SetDataFromServer({ protocol, data: { ...ids, ...data } }, ids.gameID);

/** The player comes to a new table, where seats 3 and 6 are theirs and have cards. */
function Sit() {
  // The fake clock has to be in place before the tick starts, so that advancing it can drive the
  // tick.
  vi.useFakeTimers();
  Object.assign(gData, { myGameID: ids.gameID, dtGame: {} });
  gData.myData.memberID = ME;
  main.showNow = true;
  main.tick.StartRun();
  const bet = new BetPanel({ game: blackJack, rules: blackJackRules });
  const panel = new SeatPanel(bet, () => undefined);
  // The slots are built before the modules' Init, because the seat panel appends its seats to
  // `slots.board` there.
  new Dispatcher([bet, panel]).Init();
  BuildSlots();
  for (const module of [bet, panel]) module.Init?.();

  // An ante at both seats lets a question to the whole table reach each of them.
  const dtAreaBetMoney = { [SeatArea(3, BetKind.Ante)]: 50, [SeatArea(6, BetKind.Ante)]: 50 };
  function Join(): void {
    Receive(Protocol.JoinTable, { bOk: true, startAreaID: ids.areaID, gameStage: Stage.Dealing });
    for (const seatID of [3, 6]) Receive(Protocol.TakeSeat, { memberID: ME, seatID, dtAreaBetMoney });
  }
  // With -1 the entry applies to every seat, and OffersOf then picks those with an ante; a
  // positive number asks that seat alone.
  function Ask(nowSeatID: number, ...checkArr: string[]): void {
    const betTimeContent = { nowSeatID, actionArr: [{ seatID: nowSeatID, checkArr }] };
    Receive(Protocol.BetCountdown, { betTimeCount: 2, timeMillisecond: 12_000, betTimeContent });
    vi.advanceTimersByTime(50);
  }
  return { Join, Ask };
}

// The tick was started under the fake clock, so it is stopped before the real one returns.
afterEach(() => {
  main.tick.StopRun();
  vi.useRealTimers();
});

const Chosen = () => document.querySelector('.chosen')?.id;
const Tab = (seat: number) => document.querySelector<HTMLElement>(`#seat${seat} .seat-tab`)?.click();

test('a phone shows the cards of the seat that is asked, also after a new join', () => {
  const { Join, Ask } = Sit();
  // The second round asks the same seat the same thing. It still has to count as news, which is
  // why Prompt empties `asking` first.
  for (let joins = 0; joins < 2; joins++) {
    Join();
    Ask(6, 'Hit', 'Stand');
    expect(Chosen()).toBe('seat6');
    expect(document.querySelector('.asking')?.id).toBe('seat6');
  }
});

// The numbers are the seat tapped, the seat expected once betting begins and after joining the
// same table again, and the seat expected at another table. A free seat 7 is kept at table 1, but
// at table 2 the pick is forgotten and the first own seat, 3, shows.
test.each([
  ['their own seat stays', 6, 6, 6],
  ['a free one stays, at this table', 7, 7, 3],
  ['another’s gives way to their own', 5, 3, 3],
])('of the seats that a seated player may have picked when betting begins, %s', (_, seat, kept, elsewhere) => {
  const { Join } = Sit();
  const Seen = () => {
    vi.advanceTimersByTime(500);
    return Chosen();
  };
  // The player holds seats 3 and 6 at the new table too, so a seat 6 on show stays even there.
  const seatArr = [3, 6].map((seatID) => ({ memberID: ME, seatID }));
  const Rejoin = (groupID: number) =>
    Receive(Protocol.JoinTable, { bOk: true, groupID, startAreaID: ids.areaID, gameStage: Stage.Betting, seatArr });
  Join();
  // Seat 5 gets another holder, which makes it the one pick that KeepShown drops.
  Receive(Protocol.TakeSeat, { memberID: ME + 1, seatID: 5 });
  Receive(Protocol.TableStage, { gameStage: Stage.Result });
  Seen();
  Tab(seat);
  Receive(Protocol.TableStage, { gameStage: Stage.Betting });
  expect(Seen()).toBe(`seat${kept}`);
  Rejoin(1);
  expect(Seen()).toBe(`seat${kept}`);
  Rejoin(2);
  expect(Seen()).toBe(`seat${elsewhere}`);
});

test('of two seats that are asked the player’s choice stays on show, and no press answers for another question', () => {
  const { Join, Ask } = Sit();
  const sent = vi.spyOn(main, 'SendToServer');
  const Find = (button: string) => document.querySelector(`.chosen .on > .${button}`);
  // The two halves of a press are apart, so that a new question can come between them.
  const Down = (button: string) => Find(button)?.dispatchEvent(new Event('pointerdown', { bubbles: true }));
  const Up = (button: string) => Find(button)?.dispatchEvent(new MouseEvent('click', { bubbles: true, detail: 1 }));
  function Press(button: string): void {
    Down(button);
    Up(button);
  }
  // Empties the log as it reads, so each check sees just what was sent since the last one.
  const Said = () => sent.mock.calls.splice(0).map(([, data]) => data);

  Join();
  Ask(-1, 'Surrender');
  expect(Chosen()).toBe('seat3');
  Tab(6);
  // The question is repeated after the tap: seat 6 is among those asked, so Ask keeps it rather
  // than going back to 3.
  Ask(-1, 'Surrender');
  expect(Chosen()).toBe('seat6');
  Press('actionNoSurrenderBtn');
  expect([Said(), Chosen()]).toEqual([[{ seatID: 6, action: 'NoSurrender' }], 'seat3']);
  // The finger that has just answered lifts over the next seat's question.
  Up('actionNoSurrenderBtn');
  // A refusal that names no table still reaches the decisions, as it comes from this game's
  // socket. Both seats ask again, yet seat 3 stays on show.
  Receive(Protocol.SeatAction, { groupID: undefined, bOk: false });
  expect([Said(), Chosen(), document.querySelectorAll('.asking').length]).toEqual([[], 'seat3', 2]);
  Tab(5);
  expect(Find('btn')).toBeNull();

  document.querySelector<HTMLElement>('#seat5 .seat-tab')?.focus();
  // The focus leaves the tab of seat 5, because news brings seat 3 into sight and TakeFocus runs
  // on the seat picked.
  Ask(3, 'HitP3H1');
  expect(document.activeElement?.matches('#seat3 .betBtn')).toBe(true);
  Down('actionHitBtn');
  // The second hand's question replaces the first's while the finger is down, so lifting it must
  // send nothing. Only the full press afterwards answers, with the string of the second hand.
  Ask(3, 'HitP3H2');
  Up('actionHitBtn');
  expect([Said(), Chosen()]).toEqual([[], 'seat3']);
  Press('actionHitBtn');
  expect(Said()).toEqual([{ seatID: 3, action: 'HitP3H2' }]);
});

test('a seat shows its holder’s balance at once, whichever message tells of it', () => {
  const { Join } = Sit();
  Join();
  Receive(Protocol.TakeSeat, { memberID: ME + 1, seatID: 5, balance: 10 });
  vi.advanceTimersByTime(500);
  const Balances = () => [3, 5, 6].map((seat) => document.querySelector(`#seat${seat} .playerBalance`)?.textContent);
  // The clock stands still from here on, so each balance has to be drawn by the message itself and
  // not by a later tick.
  Receive(Protocol.BalanceUpdate, { memberID: ME, balance: 90 });
  expect(Balances()).toEqual(['90.00', '10.00', '90.00']);
  // A bet at another table changes the balance as well, since the panel updates it before it asks
  // which table a message is for.
  Receive(Protocol.MemberBet, { memberID: ME, groupID: 2, balance: 80 });
  expect(Balances()).toEqual(['80.00', '10.00', '80.00']);
  Receive(Protocol.MemberBet, { memberID: ME + 1, balance: 5 });
  Receive(Protocol.RoundSettlement, { memberID: ME, balance: 120 });
  expect(Balances()).toEqual(['120.00', '5.00', '120.00']);
});
