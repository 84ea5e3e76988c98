/*
 * Turns the gateway's untyped reports into typed pages of rows. Pages opens the common shape, a
 * report of keyed pages with keyed entries, and each reader then converts the fields it needs
 * through Decimal and Words. The page keys are dropped and the order of Entries is kept. The row
 * types are derived from the readers, so changing a reader changes the type for its users.
 */
import { Decimal, Entries, Fields, Words } from '../replies';

/**
 * This key sits among the rounds of a page and again among the bets of a round, so both levels
 * have to tell it from real rows.
 */
const SUBTOTAL = 'subtotal';

function ReadSums(value: unknown) {
  const { bet, validbet, winLoss } = Fields(value);
  return { bet: Decimal(bet), validbet: Decimal(validbet), winLoss: Decimal(winLoss) };
}
export type Sums = ReturnType<typeof ReadSums>;

function ReadBet(value: unknown) {
  const row = Fields(value);
  return {
    ...ReadSums(row),
    gid: Decimal(row.gid),
    gname: Words(row.gname),
    tableId: Words(row.tableId),
    event: Words(row.event),
    eventChild: Words(row.eventChild),
    settime: Words(row.settime),
    betTime: Words(row.betTime),
    betResult: Words(row.betResult),
    gameResult: Words(row.gameResult),
    resultAnalysis: Words(row.resultAnalysis),
  };
}
export type BetRow = ReturnType<typeof ReadBet>;

/** A round with its bets, or, without any, the subtotal of its page. */
export interface BetEntry {
  sums: Sums;
  bets?: [BetRow, ...BetRow[]];
}

/**
 * Returns a list so that flatMap can drop an entry: a round without a single bet gives an empty
 * one.
 */
function ReadBetEntry([key, value]: [string, unknown]): BetEntry[] {
  if (key === SUBTOTAL) return [{ sums: ReadSums(value) }];
  // The round's own subtotal is skipped here, or it would be read as one more bet; the next line
  // takes it as the sums.
  const [first, ...others] = Entries(value).flatMap(([name, row]) => (name === SUBTOTAL ? [] : ReadBet(row)));
  return first ? [{ sums: ReadSums(Fields(value)[SUBTOTAL]), bets: [first, ...others] }] : [];
}

function ReadTrade(value: unknown) {
  const { time, opCode, beforeMoney, afterMoney, money } = Fields(value);
  return {
    time: Words(time),
    opCode: Words(opCode),
    beforeMoney: Decimal(beforeMoney),
    afterMoney: Decimal(afterMoney),
    money: Decimal(money),
  };
}
export type TradeRow = ReturnType<typeof ReadTrade>;

const Pages = (result: unknown) => Entries(Fields(result).report).map(([, page]) => Entries(page));

/**
 * The total stands beside the pages in the result, not inside them.
 */
export const ReadBetReport = (result: unknown): { pages: BetEntry[][]; total: Sums } => ({
  pages: Pages(result).map((page) => page.flatMap(ReadBetEntry)),
  total: ReadSums(Fields(result).total),
});

export const ReadTradeReport = (result: unknown): TradeRow[][] =>
  Pages(result).map((page) => page.map(([, row]) => ReadTrade(row)));
