/*
 * Answers the ranking commands from the members' ledgers, computed afresh on each call. Rounds are
 * narrowed to the last day, flattened to their bets and reduced to one score per member, which
 * `Board` ranks. `Table.PayOut` appends a round to the ledger, so a settled round counts here only
 * once it is paid.
 */
import { Sum } from '../../src/common/money';
import { Net, type SettledRound, Staked, Valid } from '../ledger';
import type { Member } from '../member';
import { allRules } from '../rules/allRules';
import { type Call, Caller, type Commands } from './command';

/** "Today" is the last 24 hours, so that the boards never stand empty. */
const DAY = 86_400_000;
const BOARD_SIZE = 50;
const NOT_RANKED = '尚未入榜';

const IsToday = ({ casino }: Call, time: number) => time >= casino.clock.Now() - DAY;
const RoundsToday = (call: Call, member: Member) =>
  member.ledger.rounds.filter((round) => IsToday(call, round.settleTime));
const Bets = (rounds: readonly SettledRound[]) => rounds.flatMap(({ bets }) => bets);
const BetsToday = (call: Call, member: Member) => Bets(RoundsToday(call, member));

/** The accounts with a score above zero, best first. */
function Board(call: Call, Score: (member: Member) => number, Values: (score: number, member: Member) => object) {
  // The sort is stable, so equal scores keep their order in `members.all`. The cut must follow the
  // sort, or the best could be lost.
  return call.casino.members.all
    .filter(({ kind }) => kind !== 'guest')
    .map((member) => ({ member, score: Score(member) }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score)
    .slice(0, BOARD_SIZE)
    .map(({ member, score }) => ({
      mid: member.memberID,
      nickname: member.userName,
      headid: member.headID,
      ...Values(score, member),
    }));
}

/**
 * The parameter's name becomes the reply's key, so renaming it changes what the client receives.
 */
const TotalBoard = (call: Call, Score: (member: Member) => number) =>
  Board(call, Score, (HistoryTotal) => ({ HistoryTotal }));

/**
 * Without a member both numbers are 0. A round that nets exactly 0 adds to `TotalCount` but not to
 * `WinTotal`.
 */
function WinRecord(call: Call, member: Member | undefined, gameID: number) {
  const rounds = member ? RoundsToday(call, member).filter((round) => round.gameID === gameID) : [];
  return { WinTotal: rounds.filter(({ bets }) => Net(bets) > 0).length, TotalCount: rounds.length };
}

/**
 * A whole percentage: 2 wins in 3 rounds give 67. No rounds give undefined, which lets callers
 * tell "not played" from 0%.
 */
const WinRate = ({ WinTotal, TotalCount }: ReturnType<typeof WinRecord>) =>
  TotalCount > 0 ? Math.round((100 * WinTotal) / TotalCount) : undefined;

const PerGame = (Make: (gameID: number) => unknown) =>
  Object.fromEntries(allRules.map(({ game }) => [game.id, Make(game.id)]));

export const leaderboardCommands: Commands = {
  /** The caller's place by today's stakes; 0 for none. */
  GetTodayBet(call) {
    // Only larger stakes count as ahead, so equals share a place: stakes of 500, 300 and 300 rank
    // 1, 2 and 2.
    const own = Staked(BetsToday(call, Caller(call)));
    const ahead = call.casino.members.all.filter((member) => Staked(BetsToday(call, member)) > own);
    return { rank: own > 0 ? ahead.length + 1 : 0 };
  },

  GetMemberInfo(call) {
    const member = Caller(call);
    // `winrate` is a number, or the `NOT_RANKED` text for a game without rounds today.
    return {
      TodayWirate: PerGame((gameID) => ({ winrate: WinRate(WinRecord(call, member, gameID)) ?? NOT_RANKED })),
      TodayVaildbet: Valid(BetsToday(call, member)),
      HistoryBet: Valid(Bets(member.ledger.rounds)),
    };
  },

  GetRichKing: (call) => ({
    richRanking: Board(
      call,
      ({ balance }) => balance,
      (richTotal) => ({ richTotal }),
    ),
  }),
  // A net loss is a negative score, which `Board` drops.
  GetWinnerKing: (call) => ({ todayallRanking: TotalBoard(call, (member) => Net(BetsToday(call, member))) }),
  GetBetKing: (call) => ({ todayallRanking: TotalBoard(call, (member) => Staked(BetsToday(call, member))) }),
  GetTipKing: (call) => ({
    todayTipking: TotalBoard(call, ({ ledger }) =>
      Sum(ledger.tips.filter(({ time }) => IsToday(call, time)).map(({ amount }) => amount)),
    ),
  }),

  /** A guest asks without a session id. */
  GetTodayWinrate(call) {
    // `Caller` would throw a `Refusal` here; an undefined caller just gets a rate of 0 for each
    // game.
    const caller = call.casino.members.BySid(call.form.get('sid'));
    return {
      TodayWirate: PerGame((gameID) => ({ winrate: WinRate(WinRecord(call, caller, gameID)) ?? 0 })),
      TdallRank: PerGame((gameID) =>
        Board(
          call,
          (member) => WinRate(WinRecord(call, member, gameID)) ?? 0,
          (_, member) => WinRecord(call, member, gameID),
        ),
      ),
    };
  },
};
