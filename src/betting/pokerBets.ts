import { Exact } from '../common/money';
import { CALL_ROUND, PokerArea, type PokerGame } from '../games/poker';
import type { BetBook, GameRules } from './BetBook';
import { type Gate, IsLate, WhileCounting } from './gates';
import type { Refusal } from './refusal';

const { Ante, Call, Side } = PokerArea;

const FirstCountdown =
  (afterwards: Refusal): Gate =>
  (group) =>
    group.betTimeCount === CALL_ROUND ? afterwards : WhileCounting(group);

/** Chips go on the ante, and beside an ante on the side bet. An ante keeps back the price of its call. */
export const PokerRules = ({ callFactor }: PokerGame): GameRules => ({
  bLaysRest: false,
  TapGate: FirstCountdown('dealing'),
  RepeatGate: FirstCountdown('closed'),
  bDealsEarly: true,
  Repeats: (areaID) => areaID !== Call,
  Cover: (areaID, book) => (areaID === Ante && book.Stake(Call).amount === 0 ? 1 + callFactor : 1),
  Refuse(areaID, { betTimeCount }, book) {
    const bLacksAnte = areaID === Side && book.Stake(Ante).amount === 0;
    return areaID === Call || betTimeCount === CALL_ROUND || bLacksAnte ? 'closed' : undefined;
  },
});

/** The question "Place a bet?" stands for as long as this holds: there is an ante and no call. */
export function MayCall(book: BetBook): boolean {
  const shut = book.Admit((group) => (group.betTimeCount !== CALL_ROUND || IsLate(group) ? 'closed' : undefined));
  return !shut && book.Taken(Ante) > 0 && book.Stake(Call).amount === 0;
}

export const CallPrice = (book: BetBook, { callFactor }: PokerGame): number => Exact(callFactor * book.Taken(Ante));

/** The call. */
export const Stage2Bet = (book: BetBook, game: PokerGame): Refusal | undefined =>
  MayCall(book) ? book.Answer({ betArea: Call, addBetMoney: CallPrice(book, game) }) : 'closed';
