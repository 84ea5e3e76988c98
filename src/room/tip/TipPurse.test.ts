import { beforeEach, expect, test, vi } from 'vitest';
import { betDesk } from '../../betting/betDesk';
import { ME, TestTable } from '../../betting/testTable';
import { baccarat } from '../../games/baccarat';
import { Protocol } from '../../protocol/protocol';
import type { ServerData } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';
import { TipPurse } from './TipPurse';

vi.mock('../../common/frames');

let table: TestTable;
let purse: TipPurse;

beforeEach(() => {
  TestTable.Reset(100);
  gData.myGameID = baccarat.id;
  table = new TestTable(baccarat, { maxBet02: 500 });
  purse = new TipPurse(() => {});
  gData.messageEventFromServerFuncArray = [(message) => purse.SetDataFromServer(message)];
});

const Answer = (data: ServerData) => table.Hear(Protocol.DealerTip, data);
const Balance = (balance: number) => table.Hear(Protocol.BalanceUpdate, { memberID: ME, balance });
const events = {
  yes: () => Answer({ bOk: true, memberID: ME, tipMoney: 30 }),
  no: () => Answer({ bOk: false }),
  'another’s yes': () => Answer({ bOk: true, memberID: ME + 1, tipMoney: 30 }),
  'a bet’s no': () => table.Hear(Protocol.PlaceBet, { bOk: false }),
  'old balance': () => Balance(100),
  'new balance': () => Balance(70),
  'next round': () => table.NextRound(),
  login: () => betDesk.AnswersLost(baccarat.id, Date.now()),
};

test.each<[(keyof typeof events)[], left: number, total: number]>([
  [['old balance', 'a bet’s no'], 70, 30],
  [['another’s yes', 'no'], 100, 0],
  [['yes', 'new balance'], 70, 30],
  [['yes', 'login', 'new balance'], 70, 30],
  [['new balance', 'yes', 'next round'], 70, 30],
  [['next round'], 100, 0],
  [['login'], 100, 0],
  [['next round', 'yes', 'new balance'], 70, 30],
])('a tip of 30 out of 100, then %j, leaves %d and counts as %d', (names, left, total) => {
  purse.Take(1, 30);
  for (const name of names) events[name]();
  expect([betDesk.unspent, purse.Total(1)]).toEqual([left, total]);
});

test('a yes is to the tip of its sum, though an older one has had no answer', () => {
  for (const amount of [10, 30]) purse.Take(1, amount);
  events.yes();
  events['new balance']();
  expect([betDesk.unspent, purse.Total(1)]).toEqual([60, 40]);
});

test('tips are exact, and a refusal gives back the oldest', () => {
  expect([0.1, 0.2, 99.8, 0].map((amount) => purse.Take(1, amount))).toEqual([true, true, false, false]);
  expect([betDesk.unspent, purse.Total(1)]).toEqual([99.7, 0.3]);
  events.no();
  expect([betDesk.unspent, purse.Total(1)]).toEqual([99.8, 0.2]);
});

test('unsent chips leave a tip alone, a tip on its way counts against them, and neither is taken for the other', () => {
  const book = table.Book();
  book.Tap(1, 60);
  expect([purse.Take(1, 50), book.affirmative, book.Submit()]).toEqual([true, true, 'balance']);
  events.no();
  purse.Take(1, 30);
  book.Submit();
  table.Accept();
  expect([book.Stake(1).amount, book.affirmative, betDesk.unspent]).toEqual([60, true, 10]);
});
