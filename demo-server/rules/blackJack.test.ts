/*
 * Plays blackjack through real client connections, with a clock that the tests move by hand and
 * mostly with cards fixed in advance. Players join, bet and answer prompts; the tests then compare
 * balances, settlements and seats with worked results. All tests share one table, so whoever
 * joined must leave afterwards and a new betting stage must begin. The last test leaves the server
 * aside and simulates many rounds to measure what the ante returns.
 */
import { afterAll, afterEach, expect, test } from 'vitest';
import { Sum } from '../../src/common/money';
import { Range } from '../../src/common/numbers';
import { BetKind, blackJack, SeatArea } from '../../src/games/blackJack';
import { Protocol } from '../../src/protocol/protocol';
import { ManualClock } from '../clock';
import { PlayOut } from '../engine/playOut';
import { DECISION_TIME, IDLE_ROUNDS } from '../engine/seats';
import { Shoe } from '../engine/shoe';
import type { Data } from '../hub';
import { Random } from '../random';
import { StartDemoServer } from '../server';
import { Last, TestClient } from '../testClient';
import { blackJackRules } from './blackJack';
import { SeatThreeDraws, ToPrompt } from './testBlackJack';
import { Cards } from './testCards';

const clock = new ManualClock();
const server = await StartDemoServer({
  root: '.',
  seed: 7,
  clock,
  // Runs no table but the one under test, so that nothing else needs to be played.
  TablesFor: (rules) => (rules === blackJackRules ? [{ groupID: 1 }] : []),
});
const table = server.Table(blackJack.id);
const clients: TestClient[] = [];

afterAll(() => server.Close());
afterEach(async () => {
  // Taking the clients out of the list while leaving keeps the next test from asking them again.
  for (const client of clients.splice(0)) await client.Ask(Protocol.LeaveTable);
  table.ToBetting();
});

const Seated = () => table.Roster().map(({ seatID }) => seatID);

/**
 * Without a seat number the guest joins the table standing, which is how the tests get a bettor
 * behind and a mere onlooker.
 */
async function Join(seatID?: number, login: Data = {}) {
  const member = server.casino.members.AddGuest();
  const client = await TestClient.LogIn(server, blackJack.id, { sid: member.sid, ...login });
  clients.push(client);
  const joined = await client.Ask(Protocol.JoinTable, { groupID: 1, seatID });

  /** "AnteP3 50" is a bet, and "HitP3H1" an action at seat 3. Gives whether the server took it. */
  async function Do(move: string): Promise<boolean> {
    const [name = '', amount] = move.split(' ');
    const { gameNo, gameNoRound } = table.round;
    const betArr = [{ betArea: blackJack.betAreaStrToInt[name], addBetMoney: Number(amount) }];
    // The presence of an amount decides the kind of request: doubling, splitting and surrendering
    // travel as bets, while hitting, standing and declining are seat actions.
    const protocol = amount ? Protocol.PlaceBet : Protocol.SeatAction;
    const replies = await client.Ask(protocol, amount ? { gameNo, gameNoRound, betArr } : { seatID: 3, action: name });
    // Anything but an explicit refusal counts as accepted, even a reply without the flag.
    return Last(replies, protocol)?.bOk !== false;
  }
  return { member, client, joined, Do };
}

/** A player at seat 3 with an ante of 50, in a round whose cards are fixed. */
async function Begin(...draws: Parameters<typeof SeatThreeDraws>) {
  table.ToBetting();
  const player = await Join(3);
  // The cards are fixed once the new betting stage has begun and before the ante, so they belong
  // to the round this player bets on.
  table.FixNext(SeatThreeDraws(...draws));
  await player.Do('AnteP3 50');
  return player;
}

// The columns are the hand, the dealer's open card, the cards that follow, the moves and the net
// gain on an ante of 50. In the split, the eights become 18 and, doubled, 20; against the dealer's
// 19 that loses 50 and wins 100, so the net is 50. Insurance of 25 gains 50 when the dealer has a
// blackjack, which just covers the lost ante.
test.each<[string, hand: string, dealer: string, later: string, moves: string[], net: number]>([
  ['a hit', 'Tc 4d', '9c', '6s Th', ['NoSurrender', 'HitP3H1', 'StandP3H1'], 50],
  ['a bust, though the dealer busts too', 'Tc 4d', '6c', 'Ks Th Td', ['NoSurrender', 'HitP3H1'], -50],
  ['a push', 'Tc 9d', '9c', 'Th', ['NoSurrender', 'StandP3H1'], 0],
  ['silence, which declines and stands', 'Tc 2d', '6c', 'Th Td', [], 50],
  ['a blackjack', 'Ac Kd', '9c', 'Th', [], 75],
  ['a double, which gets one card', '6c 5d', '6h', '2s Th Td', ['NoSurrender', 'DoubleP3H1 50'], 100],
  ['five cards, which stand', '2c 3d', '9c', '2s 2h 3s Th', ['NoSurrender', 'HitP3H1', 'HitP3H1', 'HitP3H1'], -50],
  [
    'a split with its second hand doubled',
    '8c 8d',
    '9c',
    'Ts 3s 9h Th',
    ['NoSurrender', 'SplitP3 50', 'StandP3H1', 'DoubleP3H2 50'],
    50,
  ],
  ['split aces, whose 21 is no blackjack', 'Ac Ad', '9c', 'Ks Kh Th', ['NoSurrender', 'SplitP3 50'], 100],
  ['insurance that pays', 'Tc 9d', 'Ah', 'Kh', ['InsuranceP3 25', 'StandP3H1'], 0],
  ['insurance that is lost', 'Tc 9d', 'Ah', '7h', ['InsuranceP3 25', 'StandP3H1'], 25],
  ['a surrender', 'Tc 6d', '6c', 'Th Td', ['SurrenderP3 50'], -25],
])('%s ends in the right balance', async (_name, hand, dealer, later, moves, net) => {
  const { member, client, Do } = await Begin(hand, dealer, later);
  for (const move of moves) {
    // Each move waits for its own prompt, because one that comes early is refused.
    ToPrompt(table, 3);
    expect(await Do(move), move).toBe(true);
  }
  // Going on to the next betting stage lets unanswered prompts run out, which is how the cases
  // with no moves finish their round.
  table.ToBetting();
  const { moneyWin, totalBetMoney = 0, dtMoneyWin = {} } = Last(await client.Take(), Protocol.RoundSettlement) ?? {};
  // The balance starts at 20,000, a guest's grant of 2,000,000 cents.
  expect([member.balance, moneyWin]).toEqual([20_000 + net, net]);
  expect(Sum([...Object.values(dtMoneyWin), -totalBetMoney])).toBe(net);
});

// A stake of 15 follows the hand but not its extra bets: when the holder doubles and wins, it
// gains 15 and no more. Surrender costs half, 7.5. Insurance of 7.5 gains 15 and so makes up for
// the lost stake.
test.each<[string, dealer: string, later: string, own: string[], behind: string, net: number]>([
  ['wins with the hand, undoubled', '6h', 'Ts Th Td', ['NoSurrender', 'DoubleP3H1 50'], 'NoSurrender', 15],
  ['is given up by itself', '6h', 'Th Td', ['NoSurrender', 'StandP3H1'], 'SideSurrenderP3 15', -7.5],
  ['is given up with the hand', '6h', 'Th Td', ['SurrenderP3 50'], 'NoSurrender', -7.5],
  ['is insured below the minimum', 'Ah', 'Kh', ['NoInsurance', 'StandP3H1'], 'SideInsuranceP3 7.5', 0],
])('a bet behind %s', async (_name, dealer, later, own, answer, net) => {
  const holder = await Begin('6c 5d', dealer, later);
  const behind = await Join();
  await behind.Do('SideAnteP3 15');
  ToPrompt(table, 3);
  // The bettor behind answers for itself, in the prompt where the holder makes the first move.
  expect(await behind.Do(answer)).toBe(true);
  for (const move of own) {
    ToPrompt(table, 3);
    expect(await holder.Do(move), move).toBe(true);
  }
  table.ToBetting();
  expect(behind.member.balance).toBe(20_000 + net);
});

test('what is out of turn, not on offer, of the wrong amount or beyond the balance moves no money', async () => {
  const { member, Do } = await Begin('8c 7d', '9c', '2s Th');
  const other = await Join(6);
  const Refused = async (player: { Do: typeof Do }, ...moves: string[]) => {
    // Both balances are compared, so that a refused move cannot shift money to the other player
    // unnoticed.
    const balances = [member.balance, other.member.balance];
    for (const move of moves) expect(await player.Do(move), move).toBe(false);
    expect([member.balance, other.member.balance]).toEqual(balances);
  };

  // Betting is still open, so a hit or a double comes too early, and seat 1 is not this player's.
  await Refused({ Do }, 'DoubleP3H1 50', 'SideAnteP3 50', 'AnteP1 50', 'SideAnteP6 50', 'HitP3H1');
  await Refused(other, 'AnteP3 50', 'AnteP2 50', 'PairP6 50');
  ToPrompt(table, 3);
  // The first prompt asks about surrender only, and that must come with the full 50, as a bet.
  await Refused({ Do }, 'HitP3H1', 'InsuranceP3 25', 'SurrenderP3 25', 'SurrenderP3', 'AnteP3 50');
  await Refused(other, 'NoSurrender', 'SideSurrenderP3 50');
  await Do('NoSurrender');
  await Refused({ Do }, 'SurrenderP3 50', 'HitP3H1', 'DoubleP3H1 50');
  ToPrompt(table, 3);
  // An 8 and a 7 cannot be split, there is no second hand to double, and a double must equal the
  // ante exactly.
  await Refused({ Do }, 'SplitP3 50', 'DoubleP3H2 50', 'DoubleP3H1 49', 'DoubleP3H1 100', 'DoubleP3H1');
  await Refused(other, 'HitP3H1', 'DoubleP3H1 50');
  // Brings the available money to 49.99, one cent short of the double.
  member.Move('tip', 49_99 - member.available);
  await Refused({ Do }, 'DoubleP3H1 50');
  // With money restored, the refusal at the end can only be due to the hand, which has three cards
  // by then.
  member.Move('deposit', 1000_00);
  // One prompt takes one hit; the second has to wait for the next prompt.
  expect([await Do('HitP3H1'), await Do('HitP3H1')]).toEqual([true, false]);
  ToPrompt(table, 3);
  await Refused({ Do }, 'DoubleP3H1 50');
});

test('a natural cannot surrender, and the other hands are then asked in turn', async () => {
  table.ToBetting();
  const [natural, other] = [await Join(3), await Join(6)];
  // Cards go round seats 2, 3, 5, 6 and 7 with the dealer after them, so seat 3 gets an ace and a
  // king, and seat 6 a ten and a six.
  table.FixNext(Cards('Kc Ac Kd Th Kh', '9c', 'Qd Kd Qh 6h Qs', 'Th'));
  expect([await natural.Do('AnteP3 50'), await other.Do('AnteP6 50')]).toEqual([true, true]);
  ToPrompt(table, 6);
  expect(table.round.betTimeContent).toEqual({ actionArr: [{ seatID: 6, checkArr: ['Surrender'] }], nowSeatID: 6 });
  expect([await natural.Do('SurrenderP3 50'), await other.Do('SurrenderP6 50')]).toEqual([false, true]);
  table.ToBetting();
  // The natural wins one and a half times its 50, and the surrender loses half.
  expect([natural.member.balance, other.member.balance]).toEqual([20_000 + 75, 20_000 - 25]);
});

test('a side bet rules out insurance, and is paid on the cards that were dealt', async () => {
  const { member, Do } = await Begin('8c 8s', 'Ah', 'Ts Td 9h');
  await Do('PairP3 10');
  ToPrompt(table, 3);
  // The dealer shows an ace, yet the seat is prompted for play and not for insurance.
  expect(table.round.betTimeContent?.nowSeatID).toBe(3);
  await Do('SplitP3 50');
  table.ToBetting();
  // Both split hands make 18 and lose to the dealer's 20, which costs 100. The pair bet of 10
  // still gains 120, as splitting does not undo the pair.
  expect(member.balance).toBe(20_000 - 100 + 120);
});

test.each([3000, 8000])('a prompt waits for a video that lags %i ms, and runs out by itself', async (videoDelay) => {
  const { client, Do } = await Begin('2c 3d', '9c', '4s Th');
  // A second client with a lagging video is enough to hold back the prompt for the whole table.
  await Join(undefined, { videoDelay });
  for (const move of ['NoSurrender', 'HitP3H1']) {
    ToPrompt(table, 3);
    await Do(move);
  }
  // The prompt is still missing when the lag has passed, and appears within another 500 ms. It
  // offers no double, since the hand has three cards.
  clock.Advance(videoDelay);
  expect(table.round.betTimeContent).toBeUndefined();
  clock.Advance(500);
  expect(Last(await client.Take(), Protocol.BetCountdown)?.betTimeContent).toEqual({
    actionArr: [{ seatID: 3, checkArr: ['StandP3H1', 'HitP3H1'] }],
    nowSeatID: 3,
  });
  clock.Advance(DECISION_TIME);
  // The time to decide is over, so the hit is refused although the seat is still shown as the one
  // to act.
  expect(await Do('HitP3H1')).toBe(false);
  // The table goes on only once the players' clocks have run out too.
  expect(table.round.betTimeContent?.nowSeatID).toBe(3);
  clock.Advance(500);
  expect(table.round.betTimeContent?.nowSeatID).not.toBe(3);
});

test('seats are given once, told to newcomers, and lost by leaving or by not betting', async () => {
  const first = await Begin('Tc 9d', '9c', 'Th');
  await first.client.Ask(Protocol.TakeSeat, { seatID: 1 });
  const second = await Join(3);
  // Of these only the last succeeds: 1 and 2 are taken, 4 and 9 are not given, and the text '6' is
  // not accepted as a number.
  for (const seatID of [1, 2, 4, 9, '6', 6]) await second.client.Ask(Protocol.TakeSeat, { seatID });
  const told = second.joined.filter(({ protocol }) => protocol === Protocol.TakeSeat).map(({ data }) => data);
  // A newcomer is told of the crowd's seats 2, 5 and 7 first, then of the others in the order they
  // were taken.
  expect(told.map(({ seatID }) => seatID)).toEqual([2, 5, 7, 3, 1]);
  expect(told[3]).toMatchObject({ memberID: first.member.memberID, dtAreaBetMoney: { 301: 50 } });

  // Joining the same table again must not cost the player the seats held.
  await first.client.Ask(Protocol.JoinTable, { groupID: 1 });
  expect(Seated()).toEqual([2, 5, 7, 3, 1, 6]);
  await first.client.Ask(Protocol.LeaveTable);
  expect(Last(await second.client.Take(), Protocol.LeaveSeat)?.seatID).toBe(1);
  // Leaving frees seat 1 at once, but seat 3 has an ante in play and stays until later.
  expect(Seated()).toEqual([2, 5, 7, 3, 6]);
  // The range includes both ends, so this starts one round fewer than the limit. Seat 6 survives
  // that, and the next round without a bet takes it away.
  for (const _ of Range(2, IDLE_ROUNDS)) table.ToBetting();
  expect(Seated()).toEqual([2, 5, 7, 6]);
  table.ToBetting();
  expect(Seated()).toEqual([2, 5, 7]);
});

test('played by the book, the ante returns between 97 and 100 %', () => {
  const shoe = new Shoe(blackJackRules.deck ?? [], new Random(11));
  const wager = { stakes: new Map(), commission: 0 };
  // What was not split or doubled comes back as it is, and so adds nothing.
  const kinds = [BetKind.Ante, BetKind.Split, BetKind.DoubleH1, BetKind.DoubleH2];
  const seats = blackJackRules.crowdSeats ?? [];
  // Areas that the game does not have are dropped instead of being passed on as undefined.
  const areas = seats.flatMap((seat) => kinds.flatMap((kind) => blackJack.areaByID.get(SeatArea(seat, kind)) ?? []));
  const rounds = 40_000;
  let net = 0;
  for (let round = 0; round < rounds; round++) {
    if (round % 20 === 0) shoe.Shuffle();
    const { outcome } = PlayOut(blackJackRules, shoe);
    // A multiple less 1 is the gain per unit staked, so net counts in antes: a lost double takes
    // off 2, a push nothing.
    for (const area of areas) net += blackJackRules.Pays(area, outcome, wager) - 1;
  }
  // Divides by rounds and seats, because each seat of each round puts up one ante.
  const returned = 1 + net / rounds / seats.length;
  expect(returned).toBeGreaterThan(0.97);
  expect(returned).toBeLessThan(1);
}, 60_000);
