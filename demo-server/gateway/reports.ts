/*
 * Builds the bet report and the trade report from the caller's ledger. Each command reads a period
 * from the form, filters the oldest-first list by it, puts the entries into words and cuts them
 * into pages. Totals are taken over the whole filtered list, while subtotals belong to a page or a
 * round.
 */
import { Exact, Sum } from '../../src/common/money';
import { Range } from '../../src/common/numbers';
import { Net, type SettledBet, type SettledRound, Staked, Valid } from '../ledger';
import { Caller, type Commands, ErrorCode, Refusal } from './command';
import { Wording } from './wording';

const PAGE_SIZE = 10;
/** Reports run on the clock of UTC+8. */
const ZONE_OFFSET = 8 * 3_600_000;

/**
 * Shifting the time and then formatting it as UTC makes the text independent of the machine's own
 * zone: 03:59:59.500 UTC becomes 11:59:59. Milliseconds are cut off, not rounded.
 */
const Written = (time: number) => new Date(time + ZONE_OFFSET).toISOString().slice(0, 19).replace('T', ' ');

function ReadTime(form: URLSearchParams, name: string): number {
  const fields = /^(\d{4})-(\d\d?)-(\d\d?) (\d\d):(\d\d):(\d\d)$/.exec(form.get(name) ?? '');
  if (!fields) throw new Refusal(ErrorCode.BadField, `invalid ${name}`);
  const [year = 0, month = 1, ...rest] = fields.slice(1).map(Number);
  // The inverse of Written: the fields are taken as UTC and the offset is subtracted. Date.UTC
  // counts months from 0, hence the month less one.
  return Date.UTC(year, month - 1, ...rest) - ZONE_OFFSET;
}

/** The period includes all of its last second. */
function ReadPeriod(form: URLSearchParams): (time: number) => boolean {
  const [start, end] = [ReadTime(form, 'startTime'), ReadTime(form, 'endTime')];
  return (time) => time >= start && time < end + 1000;
}

/** Newest first. */
function Paged<T>(entries: readonly T[]): T[][] {
  // Copied first, because reverse works in place and the caller's list must keep its order.
  const newestFirst = [...entries].reverse();
  // The last page may be short: 23 entries make pages of 10, 10 and 3.
  return Range(1, Math.ceil(entries.length / PAGE_SIZE)).map((page) =>
    newestFirst.slice((page - 1) * PAGE_SIZE, page * PAGE_SIZE),
  );
}

/**
 * Shared by a single bet, a round, a page and the whole report, so the sums at each level follow
 * the same rules.
 */
const Sums = (bets: readonly SettledBet[]) => ({ bet: Staked(bets), validbet: Valid(bets), winLoss: Net(bets) });
const SumsOfRounds = (rounds: readonly SettledRound[]) => Sums(rounds.flatMap(({ bets }) => bets));

function RoundGroup(round: SettledRound, wording: Wording) {
  const shared = {
    gid: round.gameID,
    gname: wording.Table(round),
    tableId: round.groupID,
    event: round.gameNo,
    eventChild: round.gameNoRound,
    betTime: Written(round.betTime),
    settime: Written(round.settleTime),
    ...wording.Result(round),
  };
  const rows = round.bets.map((bet) => ({
    ...shared,
    betResult: wording.Area(round.gameID, bet.area),
    ...Sums([bet]),
  }));
  // Spreading an array into an object gives the keys 0, 1 and so on, which lets the rows sit
  // beside subtotal. The pages below are built the same way.
  return { ...rows, subtotal: Sums(round.bets) };
}

export const reportCommands: Commands = {
  GetGameReport(call) {
    const { ledger } = Caller(call);
    const { form } = call;
    const [Within, gameID, wording] = [ReadPeriod(form), Number(form.get('gid')), new Wording(form.get('lang'))];
    // The settling time decides the period, not the time of the bet. A gid that is missing, 0 or
    // not a number selects every game.
    const rounds = ledger.rounds.filter((round) => Within(round.settleTime) && (!gameID || round.gameID === gameID));
    return {
      report: Paged(rounds).map((page) => ({
        ...page.map((round) => RoundGroup(round, wording)),
        subtotal: SumsOfRounds(page),
      })),
      total: SumsOfRounds(rounds),
    };
  },

  /** Every movement is listed whatever the game, so that each line's balance leads to the next. */
  GetTradeReport(call) {
    const { ledger } = Caller(call);
    const [Within, wording] = [ReadPeriod(call.form), new Wording(call.form.get('lang'))];
    // The ledger stores only the balance after a movement, so the one before is derived from the
    // signed amount: -100 that left 900 gives 1000. Exact is applied because the subtraction is
    // done on fractional numbers.
    const rows = ledger.trades
      .filter(({ time }) => Within(time))
      .map(({ time, kind, amount, balance }) => ({
        time: Written(time),
        opCode: wording.Trade(kind),
        beforeMoney: Exact(balance - amount),
        afterMoney: balance,
        money: amount,
      }));
    return { report: Paged(rows), total: { money: Sum(rows.map(({ money }) => money)) } };
  },
};
